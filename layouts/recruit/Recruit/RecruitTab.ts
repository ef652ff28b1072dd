/*
 * Lays out a tab with a banner, an icon, a name and a plate for the time. The selection frame goes
 * 5 beyond each side: 184 + 10 = 194 and 140 + 10 = 150.
 */
import { cell, darkPlate, dot, hbox, image, label, on, text } from '../../kit/index.ts';

const FRAME = { x: 0, y: 0, w: 184, h: 140 } as const;
/**
 * Serves the banners of tabs 2 to 4; its size repeats that of `x_bg`, so change both together.
 */
const SCENERY = { kind: 'banner', width: 172, height: 96 } as const;
const also = Object.fromEntries([2, 3, 4].map((tab) => [`Recruit1/RecruitTypeBg${tab}.png`, SCENERY]));

/** A kind of recruit on the strip. */
export default cell(
  FRAME.w,
  FRAME.h,
  [
    darkPlate(FRAME),
    image('x_bg', 'Recruit1/RecruitTypeBg1.png', { kind: 'banner', x: 6, y: 6, w: 172, h: 96, also }),
    image('x_icon', 'image/PropIcon/props12.png', { centerX: 0, y: 18, w: 72 }),
    label('x_name', '高级招募', { style: 'name', size: 22, align: 'center', y: 108 }),
    on(darkPlate({ as: 'x_timeBox', x: 12, y: 72, w: 160, h: 30 }), [
      hbox('', [label('x_time', '23:59:59', { style: 'good', size: 18 }), text('后免费', 'minor')], {
        centerX: 0,
        centerY: 0,
      }),
    ]),
    image('x_select', 'PublicSource/stageFrame.png', {
      kind: 'selection',
      x: -5,
      y: -5,
      w: 194,
      h: 150,
      outside: 'it lies around the tab',
    }),
    dot('x_red'),
  ],
  'azure',
);

/*
 * Lays out the dungeon screen, with the kinds of dungeon on the left, the levels beside them, and
 * the free sweeps at the foot. The panel is built first; the export then copies it and adds the
 * title ribbon and the rules button.
 */
import {
  button,
  flatList,
  fullPanel,
  group,
  hbox,
  image,
  inset,
  label,
  list,
  on,
  picture,
  type Scene,
} from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

const everywhere = { left: 0, right: 0, top: 0, bottom: 0, w: 720, h: 1280 };
/**
 * Pictures 1 to 5 that the title can change to; it starts with picture 0, which is therefore not
 * in the map.
 */
const others = Object.fromEntries([1, 2, 3, 4, 5].map((number) => [`DayCopy/DayCopyTitle${number}.png`, {}]));

/**
 * The level list gets 664 - 169 = 495, less a pad of 8 on both sides, which leaves 479, exactly
 * the width of a level cell.
 */
const panel = fullPanel(
  {
    ground: picture('DayCopy/peaks.jpg', { kind: 'prospect', ...everywhere, touch: true }),
    foot: [
      hbox(
        '',
        [
          label('x_lab', '今日免费次数剩余', { size: 22, bold: true }),
          label('x_numLab', '3', { size: 24, style: 'good' }),
        ],
        {
          gap: 8,
        },
      ),
      button('x_onceMopUp', 'yellow', '一键扫荡'),
    ],
  },
  [
    group(
      [
        list('x_list', { cell: 'DayCopy/DayCopyList', gap: 4, left: 0, w: 157, top: 0, bottom: 0 }),
        {
          ...inset(flatList('x_levelList', { cell: 'DayCopy/DayCopyLevelList', gap: 4 }), { pad: 8 }),
          place: { left: 169, right: 0, top: 0, bottom: 0 },
        },
      ],
      { w: 664 },
    ),
  ],
);

/**
 * Setting parts replaces the panel's own, so they are spread in again first; without that the
 * lists and the foot would be lost.
 */
export default {
  ...panel,
  parts: [
    ...panel.parts,
    on(picture('PublicSource/ribbon.png', { kind: 'titleRibbon', centerX: 0, top: 106, w: 380, h: 72 }), [
      image('x_title', 'DayCopy/DayCopyTitle0.png', { centerX: 0, top: 10, w: 180, h: 45, also: others }),
    ]),
    rulesButton('x_tan', { x: 640, top: 116 }),
  ],
} satisfies Scene;

/*
 * The loading screen, held in a 720 by 1280 box that stays centred both ways.
 */
import { box, free, image, label, OUTLINE } from '../kit/index.ts';

/**
 * Shared by the bar and its mask, so that both cover one rectangle. Its ground reaches 4 further
 * on each side: 96 to 624 around 100 to 620.
 */
const bar = { x: 100, y: 1191.5, w: 520, h: 12 };

/** Code moves the bar and the hint with the height of the screen. */
export default free([
  box(
    '',
    [
      image('bg', '', { x: 0, y: 0, w: 720, h: 1280, touch: true }),
      image('barBg', 'HtmlRes/barBg.png', { kind: 'barGround', grid: '0,12,0,12', x: 96, y: 1187.5, w: 528, h: 20 }),
      image('bar', 'HtmlRes/barImg.png', { kind: 'goldBar', grid: '0,7,0,7', ...bar }),
      image('barMask', '', bar),
      label('tip', '资源加载中...', {
        x: 20,
        y: 1150,
        w: 680,
        align: 'center',
        size: 20,
        bold: true,
        color: '#ffffff',
        stroke: 4,
        strokeColor: OUTLINE,
      }),
    ],
    { w: 720, h: 1280, centerX: 0, centerY: 0 },
  ),
]);

/**
 * Sample values by part name; at 0.6 the 520 wide mask measures 312.
 */
export const sample = { bg: { skin: 'HtmlRes/loadBg0.jpg' }, barMask: { scaleX: 0.6 } };

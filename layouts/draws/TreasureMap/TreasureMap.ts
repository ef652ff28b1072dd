/*
 * Lays out 24 prizes in a grid on a chart, with a frame to mark one of them and two buttons below.
 * The nearly invisible cover is listed last, so it lies over everything, the buttons included, and
 * takes the taps as long as it is shown.
 */
import { button, group, hbox, image, itemIcon, label, picture, times } from '../../kit/index.ts';
import { scene } from '../../kit/scenes.ts';
import { ribbon } from '../../kit/windows.ts';
import { prizeFrame } from '../../shared/prizeRing.ts';

const COLUMNS = 4;
/**
 * Index 23 is in column 3 of row 5, at x 534 and y 878, so the grid ends at 1016, above the
 * buttons at 1032. The frame starts 8 to the left of index 0 and 5 above it.
 */
const at = (i: number) => ({ x: 54 + 160 * (i % COLUMNS), y: 138 + 148 * Math.floor(i / COLUMNS) });

const prizes = times(24, (i) =>
  group(
    [
      image(`x_place${i}`, 'TreasureMap/place.png', { kind: 'listGround', x: 0, y: 0, w: 132, h: 138 }),
      itemIcon(`x_icon${i}`, { x: 19, y: 8, touch: true }),
      label(`x_name${i}`, '九转还魂丹', { size: 18, bold: true, align: 'center', x: 0, y: 106, w: 132 }),
    ],
    { ...at(i), w: 132, h: 138, ground: 'silk' },
  ),
);

/** A map full of prizes; a frame runs over them to the one that was found. */
export default scene('popup', [
  picture('TreasureMap/chart.png', { kind: 'treasureChart', x: 10, y: 78, touch: true }),
  ribbon('藏宝图', { centerX: 0, y: 44, w: 360 }),
  ...prizes,
  prizeFrame('x_choice', { x: 46, y: 133, w: 148 }),
  hbox(
    'x_btnBox',
    [
      button('x_btn2', 'blue', '关闭', { caption: 'x_lab2' }),
      button('x_btn1', 'yellow', '再挖一处（5秒）', { caption: 'x_autoLab', w: 250 }),
    ],
    { gap: 40, centerX: 0, y: 1032 },
  ),
  image('x_bg', 'TreasureMap/blocker.png', {
    kind: 'cover',
    x: -400,
    y: -300,
    w: 1520,
    h: 1880,
    touch: true,
    alpha: 0.01,
    outside: 'it keeps taps away while the frame runs',
    sample: false,
  }),
]);

import { darkPlate, flatCell, image, label } from '../../kit/index.ts';

/** A contest between servers and when it opens. Headings have a ground and a dot; code hides them on other rows. */
export default flatCell(
  488,
  38,
  [
    darkPlate({ as: 'x_bg', x: 0, y: 0, w: 488, h: 38 }),
    image('x_dianImg', 'Challenge/point.png', { kind: 'goldSignal', x: 10, y: 10, w: 18 }),
    label('x_label', '  跨服王座争霸赛', { bold: true, x: 24, y: 9 }),
    label('x_openTime', '12月31日 20:00 开启', { color: '#5cff5c', align: 'right', x: 236, y: 9, w: 240 }),
  ],
  'azure',
);

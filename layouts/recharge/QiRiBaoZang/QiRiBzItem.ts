import { flatCell, image, label } from '../../kit/index.ts';

/** A day of the seven-day treasure. */
export default flatCell(96, 96, [
  image('x_bg', 'QiRiBaoZang/SevenD_db2.png', { x: 0, y: 0, w: 96, h: 96 }),
  label('x_dayLab', '7天', { style: 'heading', align: 'center', x: 0, y: 10, w: 96 }),
  image('', 'QiRiBaoZang/dayChest.png', { kind: 'chest', x: 23, y: 38, w: 50 }),
  image('x_signImg', 'QiRiBaoZang/SevenD_img4.png', { x: 8, y: 34, w: 80 }),
]);

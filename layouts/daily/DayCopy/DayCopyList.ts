import { cell, dot, image, label, rowGround } from '../../kit/index.ts';

/** A kind of dungeon. */
export default cell(157, 112, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_img', 'DayCopy/DayCopyBtn0.png', { x: 42, y: 6, w: 74, touch: true, area: [157, 112] }),
  label('x_name', '金币副本', { style: 'strong', size: 18, align: 'center', x: 0, y: 84, w: 157 }),
  image('x_lock', 'PublicImage/img_unlock.png', { x: 98, y: 46, w: 34, hidden: true }),
  image('x_select', 'PublicImage/img_select.png', { x: 0, y: 0, w: 157, h: 112, hidden: true }),
  dot('x_red', { x: 128, y: 4 }),
]);

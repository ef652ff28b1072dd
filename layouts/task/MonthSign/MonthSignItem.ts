import { flatCell, image, itemIcon, label, rowGround } from '../../kit/index.ts';

/** A day of the month. The rows overlap: the lowest 25 pixels stay empty. */
export default flatCell(128, 170, [
  rowGround({ as: 'x_db', x: 2, y: 2, w: 124, h: 138, touch: true }),
  label('x_day', '第31天', { size: 18, bold: true, align: 'center', x: 2, y: 10, w: 124 }),
  itemIcon('x_icon2', { x: 17, y: 34, touch: true }),
  image('x_icon', 'image/smallIcon/smallIcon1_1.png', { x: 22, y: 98, w: 26, hidden: true }),
  image('x_type', 'Sign/double.png', { kind: 'seal', word: '倍', x: 88, y: 4, w: 34, hidden: true }),
  image('x_mask', 'PublicImage/img_mask_grey.png', { x: 8, y: 8, w: 112, h: 126, hidden: true }),
  image('x_select', 'Sign/signSelect.png', { x: 0, y: 0, w: 128, h: 142, hidden: true }),
  image('x_signImg', 'Sign/sign1.png', { x: 17, y: 52, w: 94, hidden: true }),
]);

import { flatCell, image, itemIcon, label, rowGround } from '../../kit/index.ts';

/** A day of the month. The rows overlap: the lowest 25 pixels stay empty. */
export default flatCell(128, 170, [
  rowGround({ as: 'x_db', x: 2, y: 2, w: 124, h: 138, touch: true }),
  label('x_day', '第31天', { size: 18, bold: true, align: 'center', x: 2, y: 10, w: 124 }),
  itemIcon('x_icon2', { x: 17, y: 34, touch: true }),
  image('x_mask', 'PublicImage/img_mask_grey.png', { x: 17, y: 34, w: 94, h: 94, alpha: 0.5, hidden: true }),
  image('x_select', 'Sign/signSelect.png', {
    name: 'claimFrame',
    x: 0,
    y: 0,
    w: 128,
    h: 142,
    touch: true,
    hidden: true,
  }),
  image('x_signImg', 'Sign/sign1.png', { x: 17, y: 52, w: 94, hidden: true }),
]);

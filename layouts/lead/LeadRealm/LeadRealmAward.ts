import { cell, dot, image, itemIcon, label } from '../../kit/index.ts';

const TILE = { x: 8, y: 8, w: 94, h: 94 } as const;

/**
 * What a realm brings. x_red1 frames what can be taken and takes the tap, x_mask and the lock x_mask1 lie over what is
 * still ahead, x_mask2 under the stamp.
 */
export default cell(110, 130, [
  itemIcon('x_propRT', { ...TILE, touch: true }),
  image('x_red1', 'PublicImage/img_select.png', { x: 0, y: 0, w: 110, h: 110, hidden: true, touch: true }),
  image('x_mask', 'PublicImage/img_mask_grey.png', { ...TILE, alpha: 0.5, hidden: true }),
  image('x_mask1', 'PublicImage/img_unlock.png', { x: 10, y: 10, w: 32, hidden: true }),
  image('x_mask2', 'PublicImage/img_mask_grey.png', { ...TILE, alpha: 0.5, hidden: true }),
  image('x_draw', 'PublicImage/img_receiveed.png', { x: 8, y: 27, w: 94, hidden: true }),
  label('x_name', '太乙金仙', { size: 18, bold: true, align: 'center', x: 0, y: 110, w: 110 }),
  dot('x_red', { right: 0, top: 0 }),
]);

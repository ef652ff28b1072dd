import { button, flatCell, image, itemIcon, label, rowGround } from '../../kit/index.ts';

const taken = { w: 94, hidden: true } as const;
const locked = { y: 66, w: 34 } as const;

/** What a realm brings to everybody, and what to those who have the pass. */
export default flatCell(690, 116, [
  rowGround({ x: 0, y: 0, w: 690, h: 116 }),
  label('x_lab', '太乙金仙后期', { style: 'strong', align: 'center', x: 8, y: 48, w: 136 }),
  itemIcon('x_propRT1', { x: 152, y: 11, touch: true }),
  itemIcon('x_propRT2', { x: 304, y: 11, touch: true }),
  itemIcon('x_propRT3', { x: 408, y: 11, touch: true }),
  button('x_receive', 'yellow', '领取', { small: true, x: 540, y: 35, dot: 'x_red' }),
  image('x_rec0', 'PublicImage/img_receiveed.png', { ...taken, x: 152, y: 30 }),
  image('x_rec1', 'PublicImage/img_unlock.png', { ...locked, x: 308 }),
  image('x_rec2', 'PublicImage/img_unlock.png', { ...locked, x: 412 }),
]);

import { box, dot, flatCell, image, itemIcon, label } from '../../kit/index.ts';

/** A first-clear award at its place over the award bar. */
export default flatCell(85, 112, [
  itemIcon('x_icon', { x: 4, y: 4, scale: 0.82, touch: true }),
  image('x_got', 'PublicImage/img_receiveed.png', { x: 2, y: 26, w: 81, hidden: true }),
  box('x_claim', [], { x: 0, y: 0, w: 85, h: 85, touch: true, hidden: true, name: 'claimFrame' }),
  dot('x_red', { x: 64, y: -4 }),
  label('x_level', '第10关', {
    size: 18,
    ground: 'azure',
    align: 'center',
    x: -10,
    y: 88,
    w: 105,
    outside: 'as wide as its words',
  }),
]);

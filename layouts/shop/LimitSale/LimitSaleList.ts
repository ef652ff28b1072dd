/*
 * A head with 8 free on each side, where the larger selection frame shows around it.
 */
import { dot, flatCell, image } from '../../kit/index.ts';

export default flatCell(110, 110, [
  image('x_face', 'image/HeroHead/hero12_5_0.png', { x: 8, y: 8, w: 94, h: 94, touch: true }),
  image('x_select', 'PublicImage/img_select.png', { x: 0, y: 0, w: 110, h: 110, hidden: true }),
  dot('x_red', { right: 0, top: 0 }),
]);

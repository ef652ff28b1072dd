import { digits, dot, flatCell, image } from '../../../kit/index.ts';

/** A hero by how fond he is of the player. Four cells in a row lie over each other's empty edges. */
export default flatCell(196, 279, [
  image('x_icon', 'image/HeroCard/hero12_5_6.png', { x: 8, y: 12, w: 180, touch: true }),
  image('x_battle', 'PublicImage/img_public_enable.png', { x: 14, y: 18, w: 44, hidden: true, sample: true }),
  image('x_img', 'Favorability/heart.png', { kind: 'sign', sign: 'hearts:red', x: 122, y: 10, w: 64 }),
  digits('x_lvBox', 'x_fntRunTime', '100', { font: 'DISCOUNT', x: 122, y: 32, w: 64, pack: 'middle' }),
  dot('x_red', { right: 0, top: 4 }),
]);

import { flatCell, image } from '../../kit/index.ts';

/** One of the enemies from whom the player picks one. */
export default flatCell(106, 106, [
  image('x_di', 'Fight/FightImg11.png', { x: 11, y: 11, w: 84 }),
  image('x_head', 'image/HeroHead/herocircle12.png', { x: 11, y: 11, w: 84, touch: true }),
  image('x_select', 'AsgardIndiana/AsgardIndiana_img33.png', { x: 0, y: 0, w: 106, hidden: true }),
  image('x_kuang', 'AsgardIndiana/AsgardIndiana_img5.png', { x: 3, y: 3, w: 100 }),
]);

import { cell, digits, image } from '../../kit/index.ts';

/** A hero of a recorded team. */
export default cell(98, 123, [
  image('x_icon', 'image/HeroHead/hero12_4.png', { x: 2, y: 14, w: 94, touch: true }),
  digits('x_lvBox', 'x_lvRunTime', '188', { size: 18, x: 8, y: 18, w: 82, pack: 'end' }),
]);

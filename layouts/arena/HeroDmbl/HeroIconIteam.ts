import { box, cell, digits, image } from '../../kit/index.ts';

/** A hero or a piece of equipment of another player, with its level. */
export default cell(104, 104, [
  image('x_icon', 'PublicImage/img_quality_00.png', {
    x: 5,
    y: 5,
    w: 94,
    touch: true,
    sample: 'image/HeroHead/hero12_5_6.png',
  }),
  box('x_mcBox', [], { x: 5, y: 5, w: 94, h: 94 }),
  digits('x_fntBox', 'x_fntRunTime', '168', { x: 33, y: 11, w: 60, pack: 'end' }),
  image('x_support', 'PublicImage/img_support1.png', { x: 4, y: 4, w: 34, hidden: true }),
]);

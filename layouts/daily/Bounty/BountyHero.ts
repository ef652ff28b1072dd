import { digits, flatCell, image } from '../../kit/index.ts';

/** A hero who can be sent. */
export default flatCell(94, 94, [
  image('x_icon', 'PublicImage/img_quality_00.png', {
    x: 0,
    y: 0,
    w: 94,
    touch: true,
    sample: 'image/HeroHead/hero12_5_6.png',
  }),
  digits('x_fntBox', 'x_fntRunTime', '168', { x: 4, y: 5, w: 84, pack: 'end' }),
  image('x_cover', 'PublicImage/img_placed_mask.png', {
    kind: 'cover',
    x: 4,
    y: 4,
    w: 86,
    h: 86,
    alpha: 0.6,
    hidden: true,
  }),
  image('x_select', 'PublicImage/img_select_icon.png', { x: 23, y: 23, w: 48, hidden: true }),
]);

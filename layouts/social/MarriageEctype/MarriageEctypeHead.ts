import { digits, flatCell, image } from '../../kit/index.ts';

/** A hero of the couple. */
export default flatCell(94, 94, [
  image('x_icon', 'PublicImage/img_quality_00.png', {
    x: 0,
    y: 0,
    w: 94,
    touch: true,
    name: 'coupleHero',
    sample: 'image/HeroHead/hero12_5_6.png',
  }),
  digits('x_lvBox', 'x_fntRunTime', '168', { x: 4, y: 5, w: 84, pack: 'end' }),
  image('x_zhenwang', 'DunJia/DunJiaImg12.png', { x: 22, y: 22, w: 50, hidden: true }),
]);

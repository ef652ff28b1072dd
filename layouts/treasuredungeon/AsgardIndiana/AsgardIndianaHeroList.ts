import { digits, flatCell, image, label } from '../../kit/index.ts';

/** A hero of the dungeon with the health that the last fights have left. */
export default flatCell(94, 113, [
  image('x_heroIcon', 'PublicImage/img_quality_00.png', {
    x: 0,
    y: 0,
    w: 94,
    touch: true,
    sample: 'image/HeroHead/hero12_5_6.png',
  }),
  digits('x_fntBox', 'x_fntRunTime', '168', { x: 4, y: 5, w: 84, pack: 'end' }),
  image('x_proBgImg', 'Fight/fightBarBg.png', { x: 0, y: 99, w: 94, h: 12 }),
  image('x_conductPro', 'Fight/fightBar3.png', { x: 1, y: 101, w: 92, h: 8, sample: { width: 60 } }),
  image('x_zhenwang', 'DunJia/DunJiaImg12.png', { x: 22, y: 22, w: 50, hidden: true }),
  image('x_select', 'PublicImage/img_select_icon.png', { x: 23, y: 23, w: 48, hidden: true }),
  label('x_num', '', { size: 18, align: 'center', x: 0, y: 76, w: 94, hidden: true }),
]);

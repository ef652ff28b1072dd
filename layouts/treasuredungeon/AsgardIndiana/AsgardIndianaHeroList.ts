import { flatCell, image, label } from '../../kit/index.ts';
import { woundedHero } from '../../shared/woundedHero.ts';

/** A hero of the dungeon with the health that the last fights have left. */
export default flatCell(94, 113, [
  ...woundedHero({
    touch: true,
    names: {
      icon: 'x_heroIcon',
      levelBox: 'x_fntBox',
      level: 'x_fntRunTime',
      barGround: 'x_proBgImg',
      bar: 'x_conductPro',
      fallen: 'x_zhenwang',
    },
  }),
  image('x_select', 'PublicImage/img_select_icon.png', { x: 23, y: 23, w: 48, hidden: true }),
  label('x_num', '66.67%', {
    size: 18,
    bold: true,
    color: '#ffffff',
    stroke: 3,
    strokeColor: '#2a2238',
    align: 'center',
    x: 0,
    y: 74,
    w: 94,
    hidden: true,
  }),
]);

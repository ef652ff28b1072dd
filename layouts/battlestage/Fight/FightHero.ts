import { image, label, type Part, view } from '../../kit/index.ts';

/** Code puts the bars where the head of a small figure would be; ours are taller. */
const outside = 'it stands above the head';
const UP = -62;

const fill = (as: string, path: string, y = 3, h = 8): Part =>
  image(as, path, { x: 0, y: UP + y, w: 74, h, outside, sample: h === 8 });

/** The whole width of a fill is 74. */
export default view(
  [
    image('bg', 'Fight/fightBarBg.png', { x: -4, y: UP, w: 82, h: 14, outside }),
    fill('effectBar', 'Fight/fightBar2.png'),
    fill('hpBar', 'Fight/fightBar3.png'),
    fill('hdBar1', 'Fight/fightBarHd.png', 3, 3),
    fill('hdBar', 'Fight/fightBarHd2.png', 3, 3),
    fill('jinGuHd', 'Fight/fightBarHd1.png', 8, 3),
    image('zhiYe', 'Fight/Fight_Licon1.png', { x: -24, y: UP - 5, w: 24, outside }),
    label('label', '', { size: 18, color: '#e5d200', centerX: 0, y: UP - 24, outside }),
  ],
  { w: 74, h: 20 },
);

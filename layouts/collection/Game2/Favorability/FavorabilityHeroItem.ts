import { digits, dot, flatCell, image, label } from '../../../kit/index.ts';

/** A hero with his affinity level. */
export default flatCell(166, 240, [
  image('x_icon', 'image/HeroCard/hero12_5_6.png', { x: 5, y: 10, w: 156, touch: true, name: 'heroCard' }),
  image('x_battle', 'PublicImage/img_public_enable.png', { x: 10, y: 16, w: 40, hidden: true, sample: true }),
  image('x_img', 'Favorability/heart.png', { kind: 'sign', sign: 'hearts:red', x: 98, y: 14, w: 58 }),
  digits('x_lvBox', 'x_fntRunTime', '100', { font: 'DISCOUNT', x: 98, y: 32, w: 58, pack: 'middle' }),
  label('x_name', '降龙尊者', {
    bold: true,
    color: '#ffffff',
    stroke: 4,
    strokeColor: '#0f2336',
    align: 'center',
    x: 5,
    y: 174,
    w: 156,
  }),
  dot('x_red', { right: 0, top: 2 }),
]);

import { digits, dot, flatCell, image, label } from '../../kit/index.ts';

/** A hero's card among all that the player has. */
export default flatCell(160, 226, [
  image('x_icon', 'image/HeroCard/hero12_5_6.png', { x: 0, y: 0, w: 160, touch: true }),
  image('x_race', 'PublicImage/img_race_3.png', { x: 4, y: 4, w: 40 }),
  image('x_class', 'PublicImage/img_class_1.png', { x: 4, y: 48, w: 40 }),
  digits('x_lvBox', 'x_fntRunTime', '168', { x: 70, y: 10, w: 80, pack: 'end' }),
  image('x_battle', 'PublicImage/img_public_enable.png', { x: 112, y: 36, w: 40, hidden: true }),
  label('x_name', '太乙救苦天尊', {
    ...{ bold: true, color: '#ffffff', stroke: 4, strokeColor: '#0f2336', align: 'center', x: 0, y: 170, w: 160 },
  }),
  dot('x_red', { right: 0, top: 0 }),
]);

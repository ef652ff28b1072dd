import { darkPlate, digits, dot, flatCell, image, label } from '../../kit/index.ts';

const outlined = { bold: true, stroke: 4, strokeColor: '#0f2336', align: 'center' } as const;

/** A hero's card among all that the player has. */
export default flatCell(156, 220, [
  image('x_icon', 'image/HeroCard/hero12_5_6.png', { x: 0, y: 0, w: 156, h: 220, touch: true }),
  image('x_race', 'PublicImage/img_race_3.png', { x: 6, y: 6, w: 36 }),
  image('x_class', 'PublicImage/img_class_1.png', { x: 6, y: 44, w: 36 }),
  digits('x_lvBox', 'x_fntRunTime', '168', { x: 66, y: 14, w: 74, pack: 'end' }),
  darkPlate({ as: 'x_stateBg', x: 36, y: 132, w: 84, h: 28 }),
  label('x_state', '可召唤', { ...outlined, size: 18, color: '#8ee88f', x: 36, y: 137, w: 84 }),
  label('x_name', '降龙尊者', { ...outlined, color: '#ffffff', x: 0, y: 165, w: 156 }),
  dot('x_red', { right: 0, top: 0 }),
]);

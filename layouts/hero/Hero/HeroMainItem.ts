import { darkPlate, digits, dot, flatCell, image, label } from '../../kit/index.ts';

const [W, H] = [152, 215];
const outlined = { bold: true, stroke: 4, strokeColor: '#0f2336', align: 'center', x: 0, w: W } as const;

/** A hero's card among all that the player has. */
export default flatCell(W, H, [
  image('x_icon', 'image/HeroCard/hero12_5_6.png', { x: 0, y: 0, w: W, h: H, touch: true, name: 'guideHero' }),
  image('x_race', 'PublicImage/img_race_3.png', { x: 6, y: 6, w: 36 }),
  image('x_class', 'PublicImage/img_class_1.png', { x: 6, y: 44, w: 36 }),
  digits('x_lvBox', 'x_fntRunTime', '168', { x: 54, y: 12, w: 74, pack: 'end' }),
  darkPlate({ as: 'x_stateBg', x: 34, y: 128, w: 84, h: 28 }),
  label('x_state', '可召唤', { ...outlined, size: 18, color: '#8ee88f', x: 34, y: 133, w: 84 }),
  label('x_name', '降龙尊者', { ...outlined, color: '#ffffff', y: 160 }),
  // In place of the stars, which the cards of ascended heroes don't have.
  label('x_ascension', '半仙', { ...outlined, size: 18, color: '#ffe56f', y: 186, hidden: true }),
  dot('x_red', { right: 0, top: 0 }),
]);

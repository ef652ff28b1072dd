/*
 * Draws a tall card whose portrait fills the cell and takes the touch. The badges, state plate,
 * name, note and red dot come after the portrait in the list because they overlap it.
 */
import { cell, darkPlate, dot, image, label, on } from '../../kit/index.ts';

const [W, H] = [152, 215];
/**
 * Spread first into a label, so a size or colour written after it wins.
 */
const outlined = { bold: true, stroke: 4, strokeColor: '#0f2336', align: 'center' } as const;

/** The card of a hero or of a skin in the codex. */
export default cell(W, H, [
  image('x_icon', 'image/HeroCard/hero12_5_0.png', { x: 0, y: 0, w: W, h: H, touch: true }),
  image('x_race', 'PublicImage/img_race_3.png', { x: 6, y: 6, w: 36 }),
  image('x_class', 'PublicImage/img_class_1.png', { x: 6, y: 44, w: 36 }),
  on(darkPlate({ as: 'x_mask', x: 34, y: 128, w: 84, h: 28 }), [
    label('x_state', '未获得', { ...outlined, size: 18, color: '#e6e6ff', top: 5 }),
  ]),
  label('x_name', '降龙尊者', { ...outlined, color: '#ffffff', x: 0, y: 160, w: W }),
  label('x_note', '爆发输出', { ...outlined, size: 18, color: '#ffe9a6', x: 0, y: 186, w: W }),
  dot('x_red', { right: 0, top: 0 }),
]);

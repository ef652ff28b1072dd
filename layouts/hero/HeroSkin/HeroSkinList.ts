/*
 * Builds one skin card in a 160 by 204 cell: art, lock mask, name, worn mark, selection frame and
 * red dot. The mask starts hidden.
 */
import { cell, dot, image, label } from '../../kit/index.ts';

/**
 * Centred in the cell: 13 + 134 leaves 13 at the right, 7 + 190 leaves 7 below.
 */
const CARD = { x: 13, y: 7, w: 134, h: 190 } as const;
const outlined = { bold: true, color: '#ffffff', stroke: 4, strokeColor: '#0f2336', align: 'center' } as const;

export default cell(160, 204, [
  image('x_bg', 'image/HeroCard/hero12_5_0.png', { ...CARD, touch: true }),
  image('x_mask', 'PublicImage/img_unlock.png', { x: 58, y: 76, hidden: true }),
  label('x_name', '踏雪寻梅', { ...outlined, x: 13, y: 154, w: 134 }),
  image('x_wear', 'PublicImage/img_public_dress.png', { x: 16, y: 10, w: 40 }),
  image('x_select', 'PublicImage/img_select.png', { x: 6, y: 0, w: 148, h: 204 }),
  dot('x_red', { right: 2, top: 0 }),
]);

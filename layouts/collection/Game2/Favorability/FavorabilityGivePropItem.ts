/*
 * Draws one gift that can be picked, with its count, a heart sign, and how many were already
 * given.
 */
import { cell, image, label, ownRowGround, rowGround } from '../../../kit/index.ts';

/**
 * One rectangle serves the cell and both grounds, so showing the hidden x_select marks the choice
 * without shifting anything.
 */
const CARD = { x: 0, y: 0, w: 136, h: 176 } as const;

export default cell(CARD.w, CARD.h, [
  rowGround({ as: 'x_ground', ...CARD, touch: true }),
  ownRowGround({ as: 'x_select', ...CARD, hidden: true }),
  image('x_icon', 'image/PropIcon/props44.png', { x: 21, y: 14, w: 94 }),
  label('x_num', '9999', { bold: true, color: '#ffffff', stroke: 4, align: 'right', x: 40, y: 82, w: 68 }),
  image('x_like', 'Favorability/heart.png', { kind: 'sign', sign: 'hearts:red', x: 4, y: 4, w: 40 }),
  label('x_name', '和田玉佩', { style: 'strong', align: 'center', y: 114 }),
  label('x_given', '已赠 10/10', { style: 'minor', align: 'center', y: 142 }),
]);

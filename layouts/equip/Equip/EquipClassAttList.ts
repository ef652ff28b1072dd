import { cell, image } from '../../kit/index.ts';
import { attributeChange, CHANGE } from '../../shared/attributeChange.ts';

/** An attribute before and after a step. A new one has a mark in place of its sign. */
export default cell(CHANGE.w, CHANGE.h, [
  ...attributeChange(),
  image('x_newMark', 'Equip/newAttribute.png', { kind: 'seal', word: '新', left: 0, centerY: 0, w: 32, hidden: true }),
]);

import { cell, image } from '../../../kit/index.ts';

/** A face of the die. */
export default cell(96, 96, [
  image('x_select', 'BigRisk/chosenFace.png', { kind: 'selection', x: 0, y: 0, w: 96, hidden: true }),
  image('x_icon', 'BigRisk/bigRisk_touzi1.png', { x: 9, y: 9, w: 78, touch: true }),
]);

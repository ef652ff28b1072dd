import { cell, label } from '../../kit/index.ts';

/** A level that is asked for, and how far the mount is. */
export default cell(270, 30, [
  label('x_words', '血脉赤焰血脉12级', { x: 0, y: 5 }),
  label('x_count', '(10/12)', { style: 'good', align: 'right', right: 22, y: 5, w: 80 }),
]);

/*
 * An icon button with its name beneath; zero left and right stretch the label over the cell's 88,
 * which centres the words.
 */
import { cell, dot, iconButton, label } from '../kit/index.ts';

export default cell(
  88,
  100,
  [
    iconButton('x_icon', 'NavigationBar/cultivate1.png', {
      kind: 'activityIcon',
      sign: 'anvil:steel',
      x: 6,
      y: 0,
      w: 76,
    }),
    label('x_name', '锻坊', { size: 18, bold: true, align: 'center', left: 0, right: 0, y: 76 }),
    dot('x_red', { x: 62, y: 0 }),
  ],
  'scenery',
);

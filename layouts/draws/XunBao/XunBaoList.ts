/*
 * Lays out one line of the wins as four small labels side by side, so a longer name pushes the
 * rest along.
 */
import { cell, hbox, label } from '../../kit/index.ts';

const small = { size: 18 } as const;

/** Who has won what. */
export default cell(
  280,
  20,
  [
    hbox(
      'x_box',
      [
        label('x_lab0', '六个字的名字', { ...small, bold: true, tone: 'title' }),
        label('x_lab1', '获得', small),
        label('x_lab2', '高级召唤券', { ...small, bold: true }),
        label('x_lab3', 'x10', small),
      ],
      { gap: 4, x: 0, y: 0 },
    ),
  ],
  'azure',
);

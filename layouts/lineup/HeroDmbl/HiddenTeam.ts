/*
 * A small plate with three rows to tick, one for each team.
 */
import { box, cell, darkPlate, image, label, numbered, type Part, picture, text } from '../../kit/index.ts';

/**
 * Used for the cell and for the plate that fills it.
 */
const SIZE = { w: 132, h: 150 } as const;

/**
 * The whole row takes the tap, and the tick lies exactly on its box. Rows start at 34, 71 and 108,
 * so the third ends at 144, within the plate's 150.
 */
const line = (as: string, n: number): Part =>
  box(
    as,
    [
      picture('SetUser/checkBox.png', { kind: 'checkBox', x: 0, y: 2, w: 32 }),
      image(`x_gou${n}`, 'SetUser/tick.png', { kind: 'tick', x: 0, y: 2, w: 32, hidden: true, sample: n === 2 }),
      label(`x_hideLab${n}`, `第${n}队`, { bold: true, x: 40, y: 8 }),
    ],
    { x: 12, y: 34 + 37 * (n - 1), w: 112, h: 36, touch: true },
  );

/** Which of the defence's teams a challenger doesn't see. */
export default cell(
  SIZE.w,
  SIZE.h,
  [
    darkPlate({ x: 0, y: 0, ...SIZE, alpha: 0.85 }),
    text('隐藏阵容', { bold: true, tone: 'title', ground: 'azure', align: 'center', x: 0, y: 9, w: SIZE.w }),
    ...numbered('x_hide', 3, line),
  ],
  'azure',
);

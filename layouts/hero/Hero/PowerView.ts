import { cell, darkPlate, digits, label, text, times } from '../../kit/index.ts';

/** Shown for a moment when the player's power has changed, where the top bar tells his power. */
export default cell(
  300,
  36,
  [
    // A single plate would let the old number shine through.
    ...times(3, () => darkPlate({ x: 0, y: 0, w: 300, h: 36 })),
    text('战力', { size: 18, bold: true, tone: 'title', x: 10, y: 10 }),
    digits('x_power', 'x_fntRunTime', '1y2345w', { font: 'POWER', size: 30, x: 52, y: 4, w: 150 }),
    label('x_change', '▲ 1286万', { size: 20, bold: true, align: 'right', x: 180, y: 8, w: 110 }),
  ],
  'azure',
);

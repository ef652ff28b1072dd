import { cell, digits, label, namePlate, on, text } from '../../kit/index.ts';

/** Shown for a moment when the player's power has changed. */
export default cell(520, 64, [
  on(namePlate({ x: 0, y: 0, w: 520, h: 64 }), [
    text('战力', { size: 24, bold: true, tone: 'title', x: 48, y: 19 }),
    digits('x_power', 'x_fntRunTime', '12865432', { font: 'POWER', size: 36, x: 108, y: 14 }),
    label('x_change', '▲ 1286万', { size: 24, bold: true, align: 'right', x: 322, y: 19, w: 150 }),
  ]),
]);

import { cell, darkPlate, image, label, on, picture } from '../../kit/index.ts';

const tick = { x: 4, y: 9, w: 30 } as const;

/** Whether the fights that follow are skipped. It fits between the talismans and the tools beside them. */
export default cell(
  76,
  48,
  [
    on(darkPlate({ as: 'x_checkBg', x: 0, y: 0, w: 76, h: 48, touch: true }), [
      picture('SetUser/checkBox.png', { kind: 'checkBox', ...tick }),
      image('x_check', 'SetUser/tick.png', { kind: 'tick', ...tick, hidden: true, sample: true }),
      label('', '跳过\n战斗', { size: 18, bold: true, leading: 2, x: 37, y: 5 }),
    ]),
  ],
  'azure',
);

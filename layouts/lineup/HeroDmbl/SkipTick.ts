import { cell, darkPlate, image, on, picture, text } from '../../kit/index.ts';

/** Whether the fights that follow are skipped. */
export default cell(
  150,
  40,
  [
    on(darkPlate({ as: 'x_checkBg', x: 0, y: 0, w: 150, h: 40, touch: true }), [
      picture('SetUser/checkBox.png', { kind: 'checkBox', x: 10, y: 4, w: 32 }),
      image('x_check', 'SetUser/tick.png', { kind: 'tick', x: 10, y: 4, w: 32, hidden: true, sample: true }),
      text('跳过战斗', { bold: true, x: 50, y: 10 }),
    ]),
  ],
  'azure',
);

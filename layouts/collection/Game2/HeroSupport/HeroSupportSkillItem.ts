/*
 * Draws one skill level on a dark plate, with up to two lines of text and its unlock condition
 * below.
 */
import { cell, darkPlate, label, on } from '../../../kit/index.ts';

export default cell(488, 96, [
  on(darkPlate({ x: 0, y: 0, w: 488, h: 96 }), [
    label('x_text', 'Lv.5 战斗开始时，我方全体攻击提升百分之十，持续三回合。', {
      lines: 2,
      leading: 6,
      x: 18,
      y: 14,
      w: 452,
    }),
    label('x_lockLab', '(助战十阶解锁)', { size: 18, tone: 'minor', align: 'right', right: 18, y: 66, w: 200 }),
  ]),
]);

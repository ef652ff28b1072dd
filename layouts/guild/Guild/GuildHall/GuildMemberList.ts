import { button, cell, hbox, headIcon, label, rowGround } from '../../../kit/index.ts';

/** A player whom the guild deals with, and what can be done about him. */
export default cell(644, 104, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  headIcon('x_head', { x: 10, y: 10, w: 82, touch: true }),
  label('x_name', '一剑霜寒十四州', { style: 'strong', x: 104, y: 18 }),
  label('x_power', '战力:12亿8650万', { style: 'minor', x: 104, y: 46 }),
  label('x_note', '副会长  23小时前', { style: 'minor', x: 104, y: 72 }),
  hbox(
    '',
    [
      button('x_noBtn', 'red', '移出', { small: true, w: 112 }),
      button('x_yesBtn', 'blue', '任命', { small: true, w: 112 }),
    ],
    {
      right: 14,
      centerY: 0,
      gap: 10,
    },
  ),
]);

import { button, cell, hbox, headIcon, label, rowGround } from '../../kit/index.ts';

/** A player: he may be invited, or answered. */
export default cell(648, 134, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  headIcon('x_head', { x: 16, y: 18, w: 96, touch: true }),
  label('x_name', 'S12.云海听风孤客', { style: 'heading', x: 126, y: 22 }),
  hbox('', [label('x_lv', '88级', 'strong'), label('x_power', '战力:1286万', { style: 'strong', tone: 'quality4' })], {
    x: 126,
    y: 56,
    gap: 16,
  }),
  label('x_online', '在线', { style: 'minor', x: 126, y: 88 }),
  hbox(
    '',
    [
      button('x_no', 'red', '拒绝', { small: true, w: 100 }),
      button('x_yes', 'green', '同意', { small: true, w: 100 }),
      button('x_ask', 'yellow', '邀请', { small: true, sample: false }),
    ],
    { right: 14, centerY: 0, gap: 10 },
  ),
]);

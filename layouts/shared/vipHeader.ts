import { bar, digits, hbox, label, type Part, text } from '../kit/index.ts';

/** The player's VIP level and his way to the next, on a poster: `showVipHeader(this)`. */
export const vipHeader: readonly Part[] = [
  hbox('', [text('当前 VIP', 'title'), digits('x_levelBox', 'x_levelFnt', '12', { font: 'VIP2', size: 34 })], {
    gap: 8,
    x: 26,
    y: 14,
  }),
  hbox(
    'x_nextLine',
    [
      text('再充值', 'strong'),
      digits('x_toPayBox', 'x_toPayFnt', '8000y', { font: 'VIP1', size: 24 }),
      text('即可成为 VIP', 'strong'),
      digits('x_nextBox', 'x_nextFnt', '12', { font: 'VIP1', size: 24 }),
    ],
    { gap: 6, x: 26, y: 58 },
  ),
  label('x_topLine', '已达到最高 VIP 等级', { style: 'strong', x: 26, y: 60, hidden: true }),
  bar('x_bar', 340, { color: 'gold', x: 26, y: 92, h: 24 }),
  digits('x_expBox', 'x_expFnt', '120000/200000', { x: 26, y: 94, w: 348, pack: 'middle' }),
];

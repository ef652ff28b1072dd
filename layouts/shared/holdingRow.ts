import { button, label, type Part, placed, row, rowGround } from '../kit/index.ts';

/** A row with one thing that the player owns, how strong it is, and what he can do with it: x_receive. */
export const holdingRow = (icon: Part): Part[] => [
  rowGround({ x: 0, y: 0, w: 636, h: 116 }),
  placed({ x: 14, y: 11 }, icon),
  label('x_name', '九天玄铁星盘', { style: 'name', tone: 'quality4', x: 124, y: 26 }),
  row([label('x_powerLab', '战力:', 'caption'), label('x_power', '12亿8650万', 'good')], { gap: 8, x: 124, y: 66 }),
  button('x_receive', 'yellow', '佩戴', { small: true, caption: 'x_btnLab', x: 492, y: 35 }),
];

/*
 * Lays out a member's row in the guild hall, with head, name and post at the left and three
 * centred columns after them.
 */
import { flatCell, headIcon, label, rowGround } from '../../../kit/index.ts';

/**
 * Keeps the three columns on one line.
 */
const middle = { align: 'center', y: 38 } as const;

/**
 * The columns are centred at 262 + 60 = 322, 386 + 45 = 431 and 496 + 70 = 566. GuildHall centres
 * their headings at 323, 437 and 569, so move both together.
 */
export default flatCell(654, 94, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  headIcon('x_head', { x: 10, y: 9, w: 76, touch: true }),
  label('x_name', '一剑霜寒十四州', { style: 'strong', x: 96, y: 20, w: 170 }),
  label('x_duty', '副会长', { style: 'minor', x: 96, y: 52, w: 120 }),
  label('x_power', '12亿8650万', { style: 'strong', tone: 'quality4', ...middle, x: 262, w: 120 }),
  label('x_week', '12800', { style: 'strong', ...middle, x: 386, w: 90 }),
  label('x_state', '23小时前', { ...middle, x: 496, w: 140 }),
]);

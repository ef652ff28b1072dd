/*
 * Lays out one unit's row of statistics: its head, its name and three tallies, in the order of the
 * headings in FightHitInfo.
 */
import { bar, cell, image, label, type Part, rowGround } from '../../kit/index.ts';

/**
 * The kind is the start of both names, as in atkLabel and atkBar. Columns begin at 216, 354 and
 * 492, and the last label ends at 623 of 640.
 */
const tally = (kind: string, color: 'red' | 'blue' | 'green', i: number): Part[] => [
  label(`${kind}Label`, '12840000', { style: 'strong', align: 'center', x: 216 + 138 * i, y: 20, w: 131 }),
  bar(`${kind}Bar`, 123, { color, x: 216 + 138 * i, y: 48 }),
];

export default cell(640, 92, [
  rowGround(),
  image('headImg', '', { x: 10, y: 10, w: 72, h: 72, sample: 'image/HeroHead/herocircle7.png' }),
  label('nameLabel', '青竹林之主', { style: 'strong', lines: 2, valign: 'middle', x: 88, y: 22, w: 124 }),
  ...tally('atk', 'red', 0),
  ...tally('hit', 'blue', 1),
  ...tally('addHp', 'green', 2),
]);

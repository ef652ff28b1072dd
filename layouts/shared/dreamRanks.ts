/*
 * Lays out two plates of equal height at the same `top`, one held to the left edge and one to the
 * right. The left plate lists three ranks with a link below them, the right one shows the player's
 * own score, rank and awards.
 */
import { awaited, awardStrip, darkPlate, group, label, numbered, type Part, piece } from '../kit/index.ts';

/** The three best of the dream's damage ranking, and beside them the player: `showRanks(this.ranks)`. */
export function dreamRanks(top: number): Part[] {
  const node = piece<'more' | 'score' | 'rank' | 'awards'>('ranks', { more: 'x_clickDetails' });
  // With `i` from 1 to 3 the rows start at y 8, 36 and 64. The last ends at 88, just above the
  // link at 94, so a fourth row would run into it.
  const best = numbered('x_rankName', 3, (as, i) =>
    group(
      [
        label('', String(i), { bold: true, tone: 'title', x: 0, y: 2 }),
        label(as, 'S12.云海听风孤客', { bold: true, x: 28, y: 2, w: 180 }),
        label(`x_rankGrade${i}`, '12亿8650万', { bold: true, tone: 'title', align: 'right', right: 0, y: 2, w: 120 }),
      ],
      { x: 20, y: 8 + (i - 1) * 28, w: 330, h: 24 },
    ),
  );
  // The plates need a parent at least 8 + 370 + 326 + 8 = 712 wide, or they overlap.
  return [
    group(
      [
        darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
        ...best,
        node('more', (as) =>
          label(as, '查看更多', { bold: true, tone: 'good', underline: true, x: 20, y: 94, touch: true }),
        ),
      ],
      { left: 8, top, w: 370, h: 122, ground: 'azure' },
    ),
    group(
      [
        darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
        node('score', (as) => awaited(label(as, '累计伤害 12亿8650万', { bold: true, x: 16, y: 10 }))),
        node('rank', (as) => awaited(label(as, '我的排名 1286', { bold: true, x: 16, y: 36 }))),
        node('awards', (as) => awardStrip(as, { size: 50, x: 16, y: 64, w: 290, sample: 3 })),
      ],
      { right: 8, top, w: 326, h: 122, ground: 'azure' },
    ),
  ];
}

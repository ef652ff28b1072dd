/*
 * Builds one row for a duel: a player on either side of a versus sign, a title above the sign and
 * a button at the right end. One helper makes both sides, so their parts differ only in position,
 * in the picture of the mark and in the bet seal's sample.
 */
import {
  awaited,
  button,
  headIcon,
  image,
  label,
  type Names,
  type Part,
  picture,
  piece,
  rowGround,
} from '../kit/index.ts';

type Role = `${'left' | 'right'}${'Head' | 'Name' | 'Mark' | 'Bet'}` | 'title' | 'look';

/** The row fits a pop-up that is 704 wide. */
export const DUEL_RECORD = { w: 616, h: 132 } as const;

/** Two players who have met, or will, and on whom the player has bet: `showDuelRecord(this.duel, record)`. */
export function duelRecordRow(names?: Names<Role>): Part[] {
  const node = piece('duel', names);
  // `middle` is the centre line of the head and name, while `mark` is a left edge. With `middle`
  // 84 the head spans 44 to 124 and the name 8 to 160.
  const side = (on: 'left' | 'right', middle: number, mark: number): Part[] => [
    node(`${on}Head`, (as) => headIcon(as, { x: middle - 40, y: 12, w: 80 })),
    node(`${on}Name`, (as) =>
      awaited(label(as, '云海听风孤客', { size: 18, bold: true, align: 'center', x: middle - 76, y: 98, w: 152 })),
    ),
    node(`${on}Mark`, (as) => image(as, `Arena/img_arena_${on === 'left' ? 23 : 22}.png`, { x: mark, y: 52, w: 48 })),
    node(`${on}Bet`, (as) =>
      image(as, 'ThronePeak/betMark.png', {
        kind: 'blueSeal',
        word: '押',
        x: middle + 22,
        y: 4,
        w: 34,
        hidden: true,
        sample: on === 'left',
      }),
    ),
  ];
  // Everything but the button mirrors around x 230: (84 + 376) / 2 for the players, 206 + 24 for
  // the sign, 138 + 92 for the title. Moving one side means moving the other by as much.
  return [
    rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    ...side('left', 84, 134),
    ...side('right', 376, 278),
    picture('PublicSource/versus.png', { kind: 'sign', sign: 'crossed-swords:steel', x: 206, y: 50, w: 48 }),
    node('title', (as) =>
      label(as, '三十二强赛首轮', { size: 18, bold: true, tone: 'caption', align: 'center', x: 138, y: 18, w: 184 }),
    ),
    node('look', (as) => button(as, 'blue', '详情', { small: true, right: 20, centerY: 0 })),
  ];
}

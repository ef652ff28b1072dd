/*
 * Builds one row for a finished fight: attacker and defender with the result between them, then a
 * column with a note above an arrow and points, and a replay button at the right end. Roles name
 * the parts, and `names` is handed on to `piece` with them.
 */
import { awaited, hbox, headIcon, image, label, type Names, type Part, piece, rowGround, vbox } from '../kit/index.ts';
import { replay } from './replay.ts';

type Role = `${'attacker' | 'defender'}${'Head' | 'Name'}` | 'result' | 'arrow' | 'points' | 'note' | 'replay';

/** The row fits a pop-up that is 704 wide. */
export const RECORD_ROW = { w: 616, h: 132 } as const;

/** Who fought whom, how it ended for the player, and the replay: `showFightRecord(this.record, entry)`. */
export function fightRecordRow(names?: Names<Role>): Part[] {
  const node = piece('record', names);
  // Both parts are centred on `middle`: for 92 the head spans 50 to 134 and the name 9 to 175.
  const side = (role: 'attacker' | 'defender', middle: number): Part[] => [
    node(`${role}Head`, (as) => headIcon(as, { x: middle - 42, y: 10, w: 84 })),
    node(`${role}Name`, (as) =>
      awaited(label(as, '一剑霜寒十四州', { size: 18, bold: true, align: 'center', x: middle - 83, y: 98, w: 166 })),
    ),
  ];
  // The result is centred at 180, halfway between 92 and 268. The defender's name ends at 351, the
  // column runs from 360 to 510, and in a row 616 wide the replay starts at 520, so a wider note
  // would reach it.
  return [
    rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    ...side('attacker', 92),
    ...side('defender', 268),
    node('result', (as) => image(as, 'Arena/img_arena_23.png', { x: 152, y: 26, w: 56 })),
    vbox(
      '',
      [
        node('note', (as) => label(as, '进攻胜利\n12月28日 20:36', { size: 18, tone: 'caption', w: 150 })),
        hbox(
          '',
          [
            node('arrow', (as) => image(as, 'Arena/img_arena_18.png', { w: 28 })),
            node('points', (as) => awaited(label(as, '24', 'good'))),
          ],
          { gap: 4 },
        ),
      ],
      { x: 360, y: 24, gap: 8 },
    ),
    node('replay', (as) => replay(as, { right: 24, y: 28, w: 72 })),
  ];
}

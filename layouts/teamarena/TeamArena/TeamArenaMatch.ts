/*
 * Lays out a popup with both teams' names and points on top and their members in two lists side by
 * side below. The swap signs share a group with the lists, so they depend on the list numbers: 103
 * is one cell of 91 plus the gap of 12. Three cells and two gaps make the list height of 297, so
 * another cell height or gap means changing both.
 */
import { button, group, image, inset, label, list, type Part, popup, row, text } from '../../kit/index.ts';
import { roundSign } from '../../shared/arenaScreen.ts';

/**
 * Team 1 aligns to the left edge and team 2 to the right, and n also ends the field names, as in
 * x_points2. Two blocks of 270, the seal of 64 and two gaps of 14 fill the row's 632.
 */
const team = (n: 1 | 2, tone: 'quality2' | 'quality5'): Part => {
  const side = n === 1 ? 'left' : 'right';
  return group(
    [
      label(`x_name${n}`, '凌云三侠', { style: 'heading', tone, align: side, left: 0, right: 0, top: 0 }),
      label(`x_points${n}`, '积分:12860', { style: 'strong', align: side, left: 0, right: 0, top: 32 }),
    ],
    { w: 270, h: 56 },
  );
};

/** Swaps two members of the player's team who fight one after the other. */
const swap = (n: number): Part =>
  roundSign(`x_swap${n}`, '换位', 'cycle:gold', { centerX: 0, top: 8 + 103 * n - 29, w: 56 });

/** Both teams of a match, in the order in which their members meet. */
export default popup(
  {
    title: '对战匹配',
    w: 704,
    foot: [
      button('x_refresh', 'green', '刷新'),
      button('x_lineups', 'blue', '查看阵容'),
      button('x_start', 'yellow', '开始挑战'),
    ],
  },
  [
    row(
      [
        team(1, 'quality2'),
        group([image('', 'TeamArena/versus.png', { kind: 'seal', word: '战', w: 64 })]),
        team(2, 'quality5'),
      ],
      {
        w: 632,
        h: 64,
        gap: 14,
      },
    ),
    inset(
      group(
        [
          list('x_own', {
            cell: 'TeamArena/TeamArenaMatchItemL',
            gap: 12,
            left: 4,
            top: 4,
            w: 265,
            h: 297,
            sample: [{}, {}, {}],
          }),
          list('x_enemies', {
            cell: 'TeamArena/TeamArenaMatchItemR',
            gap: 12,
            right: 4,
            top: 4,
            w: 265,
            h: 297,
            sample: [{}, {}, {}],
          }),
          swap(1),
          swap(2),
        ],
        { w: 600, h: 305 },
      ),
      { pad: 16, w: 632 },
    ),
    text('双方队员依次单挑，先胜两场的队伍获胜', { style: 'note', align: 'center' }),
  ],
);

/*
 * Shows a match before it is fought: both players on top, then one row for each of the three team
 * sizes, and the choices at the foot.
 */
import { box, button, group, type Part, popup, row, space, text } from '../../../kit/index.ts';
import { facingHeight, facingTeams } from '../../../shared/facingTeams.ts';
import { rival } from '../../../shared/rivals.ts';
import { tickBox } from '../../../shared/tickBox.ts';

/**
 * Sets both the heads and the height of the row, so the two change together.
 */
const HEAD = 56;
const ROW = { w: 632, h: facingHeight(HEAD) } as const;

const player = (n: 1 | 2): Part =>
  rival(n === 1 ? 'left' : 'right', '段位:', {
    head: `x_head${n}`,
    name: `x_name${n}`,
    caption: `x_gradeLab${n}`,
    value: `x_grade${n}`,
  });

/**
 * `n` is the number of the team, not its size: the row of five heroes has the field `team3`.
 */
const teams = (words: string, n: number): Part =>
  box(
    '',
    [
      ...facingTeams({ size: HEAD, field: `team${n}`, isAhead: true }),
      text(words, { style: 'title', centerX: 0, centerY: 16 }),
    ],
    ROW,
  );

/** An opponent was found: his three teams against the player's. */
export default popup(
  {
    title: '王座对阵',
    w: 704,
    foot: [
      group([tickBox({ as: 'x_jumpBox', tick: 'x_jump', words: '跳过战斗', sample: false })]),
      button('x_dmblBtn', 'blue', '布阵'),
      button('x_fightBtn', 'yellow', '开战'),
    ],
  },
  [row([player(1), space, player(2)], { w: ROW.w, h: 80 }), teams('2V2', 1), teams('3V3', 2), teams('5V5', 3)],
);

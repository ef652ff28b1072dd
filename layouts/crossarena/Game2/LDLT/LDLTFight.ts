import { box, button, group, iconButton, type Part, popup, row, space } from '../../../kit/index.ts';
import { facingHeight, facingTeams } from '../../../shared/facingTeams.ts';
import { rival } from '../../../shared/rivals.ts';
import { tickBox } from '../../../shared/tickBox.ts';

const HEAD = 56;
const ROW = { w: 632, h: facingHeight(HEAD) } as const;

const player = (n: 1 | 2): Part =>
  rival(n === 1 ? 'left' : 'right', '积分:', {
    head: `x_headRunTime${n}`,
    name: `x_lab${n}`,
    caption: `x_rankGrade${n}`,
    value: `x_rankGradeNum${n}`,
  });

/** Swaps an own team with the one below it. */
const swap = (n: number): Part =>
  iconButton(`x_huhuan${n}`, 'Ldlt/swap.png', {
    kind: 'roundButton',
    sign: 'cycle:gold',
    words: '换位',
    centerX: 0,
    top: -42,
    w: 64,
    outside: 'it stands between two teams',
  });

const team = (n: number): Part =>
  box('', [...facingTeams({ size: HEAD, field: `team${n}`, isAhead: true }), ...(n > 1 ? [swap(n - 1)] : [])], ROW);

/** The player's three attack teams against the defence of his target. */
export default popup(
  {
    title: '六道对阵',
    w: 704,
    foot: [
      group([tickBox({ as: 'x_checkBg', tick: 'x_check', words: '跳过战斗', sample: false })]),
      button('x_change', 'blue', '布阵'),
      button('x_fight', 'yellow', '挑战'),
    ],
  },
  [row([player(1), space, player(2)], { w: ROW.w, h: 80 }), ...[1, 2, 3].map(team)],
);

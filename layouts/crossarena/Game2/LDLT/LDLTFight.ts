import {
  box,
  button,
  group,
  hbox,
  headIcon,
  iconButton,
  label,
  type Part,
  popup,
  row,
  space,
} from '../../../kit/index.ts';
import { facingHeight, facingTeams } from '../../../shared/facingTeams.ts';
import { tickBox } from '../../../shared/tickBox.ts';

const HEAD = 56;
const ROW = { w: 632, h: facingHeight(HEAD) } as const;

const player = (n: 1 | 2): Part => {
  const side = n === 1 ? { left: 8 } : { right: 8 };
  const beside = n === 1 ? { left: 92 } : { right: 92 };
  return group(
    [
      headIcon(`x_headRunTime${n}`, { ...side, top: 0, w: 76 }),
      label(`x_lab${n}`, 'S12.云海听风孤客', { style: 'heading', ...beside, top: 12 }),
      hbox('', [label(`x_rankGrade${n}`, '积分:', 'caption'), label(`x_rankGradeNum${n}`, '12860', 'strong')], {
        ...beside,
        top: 44,
        gap: 4,
      }),
    ],
    { w: 312, h: 80 },
  );
};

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

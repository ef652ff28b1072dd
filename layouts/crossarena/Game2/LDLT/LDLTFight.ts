import { button, group, type Part, popup, row, space } from '../../../kit/index.ts';
import { SWAPPABLE, swappableFights } from '../../../shared/facingTeams.ts';
import { rival } from '../../../shared/rivals.ts';
import { tickBox } from '../../../shared/tickBox.ts';

const player = (n: 1 | 2): Part =>
  rival(n === 1 ? 'left' : 'right', '积分:', {
    head: `x_headRunTime${n}`,
    name: `x_lab${n}`,
    caption: `x_rankGrade${n}`,
    value: `x_rankGradeNum${n}`,
  });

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
  [row([player(1), space, player(2)], { w: SWAPPABLE, h: 80 }), ...swappableFights(3, 'team', 'x_huhuan')],
);

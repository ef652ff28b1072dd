import { button, label, popup, tabs } from '../../../kit/index.ts';
import { rankAwards, rankBoard, rankPages } from '../../../shared/rank.ts';

/** The rankings of the peak arena, each with what its places win at the end of the round. */
export default popup(
  {
    title: '巅峰排行',
    w: 704,
    h: 980,
    tabs: tabs('x_tab', ['名次', '胜场', '连胜']),
    foot: [button('x_swapBtn', 'blue', '排名奖励')],
  },
  [
    rankPages({
      ranking: 'x_rankBox',
      board: rankBoard({ score: '战力' }),
      awards: 'x_awardBox',
      list: [
        rankAwards('x_awardList'),
        label('x_note', '周日午夜结算，奖励通过邮件发放', { style: 'minor', align: 'center' }),
      ],
    }),
  ],
);

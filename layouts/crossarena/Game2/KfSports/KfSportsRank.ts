import { hbox, label, popup, tabs, text } from '../../../kit/index.ts';
import { rankAwards, rankBoard, rankPages } from '../../../shared/rank.ts';

/** Who holds the ranks of the ladder, and what they win each day. */
export default popup({ title: '跨服排行', w: 704, h: 960, tabs: tabs('x_tab', ['天梯排行', '排名奖励']) }, [
  rankPages({
    ranking: 'x_rankBox',
    board: rankBoard({ score: '战力', cell: 'Droiyan/DroiyanRankList', w: 620 }),
    awards: 'x_awardBox',
    list: [
      rankAwards('x_awardList'),
      hbox('', [text('我的排名', 'caption'), label('x_myRank', '999+', 'heading')], { gap: 8, centerX: 0 }),
      label('x_note', '每日零点按排名结算，奖励通过邮件发放', { style: 'minor', align: 'center' }),
    ],
  }),
]);

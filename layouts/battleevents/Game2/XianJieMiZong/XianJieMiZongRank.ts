import { label, popup, tabs } from '../../../kit/index.ts';
import { ownRankAward, rankAwards, rankBoard, rankPages } from '../../../shared/rank.ts';

/** The ranking of an event with battles, and what its places win. */
export default popup({ title: '排行榜', w: 704, h: 960, tabs: tabs('x_tab', ['活动排行', '排行奖励']) }, [
  rankPages({
    ranking: 'x_ranks',
    board: rankBoard({ score: '积分', names: { scoreHead: 'x_score' } }),
    awards: 'x_awards',
    list: [
      rankAwards('x_awardList'),
      ownRankAward('x_myRank', 'x_myAward'),
      label('', '排行奖励在活动结束后通过邮件发放', { style: 'minor', align: 'center' }),
    ],
  }),
]);

import { column, label, popup, tabs } from '../../kit/index.ts';
import { ownRankAward, rankAwards, rankBoard, rankPages } from '../../shared/rank.ts';

/** The ranking by damage in the dream, and what its places win. */
export default popup({ title: '梦境排行', w: 704, h: 960, tabs: tabs('x_btn', ['伤害排行', '排名奖励']) }, [
  rankPages({
    ranking: 'x_rank_l',
    board: column(
      [rankBoard({ score: '累计伤害' }), label('x_tips', '排行榜每5分钟刷新一次', { style: 'minor', align: 'center' })],
      { gap: 8 },
    ),
    awards: 'x_rank_r',
    list: [
      rankAwards('x_r_list'),
      ownRankAward('x_r_b_rankLab', 'x_list'),
      label('', '活动结束后，排名奖励通过邮件发放', { style: 'minor', align: 'center' }),
    ],
  }),
]);

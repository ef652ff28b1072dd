import { popup, tabs, text } from '../../kit/index.ts';
import { ownRankAward, rankAwards, rankBoard, rankPages } from '../../shared/rank.ts';

/** The ranking by damage, and what its places win. */
export default popup({ title: '异界首领', w: 704, h: 960, tabs: tabs('x_tab', ['排行榜', '排行奖励']) }, [
  rankPages({
    ranking: 'x_ranking',
    board: rankBoard({ score: '伤害' }),
    awards: 'x_awards',
    list: [
      rankAwards('x_awardList'),
      ownRankAward('x_myPlace', 'x_myAward'),
      text('奖励通过邮件发放', { style: 'minor', align: 'center' }),
    ],
  }),
]);

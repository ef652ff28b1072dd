import { popup, tabs, text } from '../../kit/index.ts';
import { rankAwards, rankBoard, rankPages } from '../../shared/rank.ts';

/** The ranking by cleared tiers, and what its places win. */
export default popup({ title: '摘星排行', w: 704, h: 960, tabs: tabs('x_tab', ['排行榜', '排行奖励']) }, [
  rankPages({
    ranking: 'x_ranking',
    board: rankBoard({ score: '通关层数' }),
    awards: 'x_awards',
    list: [rankAwards('x_awardList'), text('活动结束后，奖励通过邮件发放', { style: 'minor', align: 'center' })],
  }),
]);

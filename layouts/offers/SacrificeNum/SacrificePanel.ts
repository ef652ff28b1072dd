import { label, popup, tabs } from '../../kit/index.ts';
import { rankAwards, rankBoard, rankPages } from '../../shared/rank.ts';

/** The ranking by count, and what its places win. */
export default popup({ title: '排行榜', w: 704, h: 960, tabs: tabs('x_tab', ['排行榜', '排行奖励']) }, [
  rankPages({
    ranking: 'x_rankBox',
    board: rankBoard({ score: '累计次数' }),
    awards: 'x_awardBox',
    list: [rankAwards('x_awardList'), label('', '活动结束后排行奖励通过邮件发送', { style: 'minor', align: 'center' })],
  }),
]);

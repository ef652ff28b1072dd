import { column, group, popup, tabs } from '../../kit/index.ts';
import { rankBoard } from '../../shared/rank.ts';

/** The championship's ranking, and the one that decides who takes part. */
export default popup({ title: '排行榜', w: 704, h: 960, tabs: tabs('x_tab', ['争霸榜', '资格榜']) }, [
  column([group([], { h: 8 }), rankBoard({ score: '积分', cell: 'ZhengBa/ZhengBaKfRankList' })], { gap: 0 }),
]);

/*
 * Lists goals that one player reaches and the whole server may then claim.
 */
import { inset, list, popup, text } from '../../kit/index.ts';

export default popup({ title: '进度奖励', w: 704, h: 940 }, [
  text('本服任意一名玩家达成目标，全服玩家均可领取', { style: 'caption', align: 'center' }),
  inset(list('x_list', { cell: 'Rank/RankAwardList', gap: 4, empty: '暂无排行' }), { pad: 8 }),
]);

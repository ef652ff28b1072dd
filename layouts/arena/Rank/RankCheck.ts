/*
 * Lists the first five players of a ranking in a pop-up.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '前五名玩家', w: 704 }, [
  inset(list('x_list', { cell: 'Rank/RankCheckList', gap: 4, h: 556, empty: '暂无排行' }), { pad: 8 }),
]);

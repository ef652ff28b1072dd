/*
 * Pops up the battle reports in a list slightly wider than its normal bounds.
 */
import { inset, list, popup } from '../../../kit/index.ts';

export default popup({ title: '战报', w: 704, h: 900 }, [
  inset(list('x_list', { cell: 'Game2/WangZuoWar/WZWZhanBaoList', gap: 4, empty: '暂无战报' }), {
    pad: 8,
    left: -10,
    right: -10,
  }),
]);

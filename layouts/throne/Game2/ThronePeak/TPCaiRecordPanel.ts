/*
 * Pops up a list of bet records whose cell is named by path, not imported.
 */
import { inset, list, popup } from '../../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '竞猜记录' }, w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'Game2/ThronePeak/TPCaiRecordItem', gap: 4, empty: '暂无记录' }), { pad: 8 }),
]);

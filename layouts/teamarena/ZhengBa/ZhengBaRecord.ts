import { inset, list, popup } from '../../kit/index.ts';

/** The player's fights, or his bets. */
export default popup({ title: { as: 'x_title', text: '战斗记录' }, w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'ZhengBa/ZhengBaRecordList', gap: 4, empty: '暂无记录' }), { pad: 8 }),
]);

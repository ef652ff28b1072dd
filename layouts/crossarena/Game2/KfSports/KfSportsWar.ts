import { inset, list, popup } from '../../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '战报' }, w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'Game2/KfSports/KfSportsMyWarList', gap: 4, empty: '暂无战报' }), { pad: 8 }),
]);

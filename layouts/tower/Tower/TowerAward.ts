import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '通关奖励', w: 704, h: 940 }, [
  inset(list('x_list', { cell: 'Tower/TowerAwardList', gap: 4, empty: '暂无奖励' }), { pad: 8 }),
]);

import { inset, list, popup, text } from '../../kit/index.ts';

export default popup({ title: '首通奖励', w: 704, h: 660 }, [
  text('本服任意一名玩家通关该层，全服玩家均可领取', { style: 'caption', align: 'center' }),
  inset(list('x_list', { cell: 'Tower/TowerAwardList', gap: 4, empty: '暂无奖励' }), { pad: 8 }),
]);

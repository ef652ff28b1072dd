import { flatList, inset, popup, tabs } from '../../../kit/index.ts';

/** Who has cleared each floor with the least power, or in the fewest rounds. */
export default popup({ title: '通关记录', w: 704, h: 960, tabs: tabs('x_tab', ['最低战力', '最少回合']) }, [
  inset(flatList('x_list', { cell: 'Game2/ZiWeiShenDian/ZiWeiShenDianRankItem', gap: 6, empty: '还没有人通关' }), {
    pad: 14,
  }),
]);

import { inset, list, popup, tabList } from '../../kit/index.ts';

/** The awards of the war, or its reports. */
export default popup(
  {
    title: { as: 'x_title', text: '军功奖励' },
    w: 704,
    h: 900,
    tabs: tabList('x_btnList', { words: ['军功奖励', '占领奖励'] }),
  },
  [inset(list('x_list', { cell: 'Defense/DefenseOccupyAwardItem', gap: 4, empty: '暂无战报' }), { pad: 12 })],
);

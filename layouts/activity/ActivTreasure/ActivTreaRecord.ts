/*
 * One list of openings under two tabs: everyone's records and one's own.
 */
import { inset, list, popup, tabs } from '../../kit/index.ts';

export default popup(
  { title: { as: 'x_title', text: '开启记录' }, w: 704, h: 720, tabs: tabs('x_tab', ['全服记录', '个人记录']) },
  [inset(list('x_list', { cell: 'ActivTreasure/ActivTreaRecordItem', gap: 16, empty: '还没有开启过宝库' }))],
);

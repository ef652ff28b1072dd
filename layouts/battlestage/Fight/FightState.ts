/*
 * Lists the units of one side and their states, with a tab for each side and a line of text for an
 * empty list.
 */
import { inset, list, popup, tabs } from '../../kit/index.ts';

export default popup({ title: '战场状态', w: 704, h: 940, tabs: tabs('x_tab', ['我方', '敌方']) }, [
  inset(list('x_list', { cell: 'Fight/FightStateItem', gap: 4, empty: '场上没有人' }), { pad: 14 }),
]);

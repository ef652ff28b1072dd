/*
 * Pops up the grade awards, with three tabs above a single list.
 */
import { inset, list, popup, tabs } from '../../../kit/index.ts';

export default popup({ title: '段位奖励', w: 704, h: 920, tabs: tabs('x_tab', ['段位', '赛季', '每日']) }, [
  inset(list('x_list', { cell: 'Game2/WangZuoWar/WZWAwardItem', gap: 4 }), { pad: 8 }),
]);

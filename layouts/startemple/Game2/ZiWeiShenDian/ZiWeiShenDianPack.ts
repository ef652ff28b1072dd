/*
 * Popup that shows pieces under four tabs; 516 holds four rows of 120 high cells and three gaps of
 * 12.
 */
import { flatList, inset, popup, tabs } from '../../../kit/index.ts';

export default popup({ title: '星匣', w: 640, tabs: tabs('x_tab', ['全部', '南斗', '中天', '北斗']) }, [
  inset(
    flatList('x_list', {
      cell: 'Game2/ZiWeiShenDian/ZiWeiShenDianPackItem',
      columns: 5,
      gap: 20,
      gapY: 12,
      h: 516,
      empty: '还没有星辰装备',
    }),
    { pad: 22 },
  ),
]);

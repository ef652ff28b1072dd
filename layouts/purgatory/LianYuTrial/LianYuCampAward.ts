/*
 * Puts one list under four tabs, so changing the tab means filling the same list again, not
 * showing another page.
 */
import { group, inset, list, popup, tabs } from '../../kit/index.ts';

/**
 * The tabs stand in this order.
 */
const CAMPS = ['天庭', '幽冥', '蓬莱', '人间洪荒'];

/** First-clear awards, camp by camp. */
export default popup(
  { title: '首通奖励', w: 704, h: 956, tabs: tabs('x_btn', CAMPS, { label: 'x_btnTxt', dot: 'x_red' }) },
  [
    inset(
      group(
        [
          list('x_list1', {
            cell: 'Game2/LianYuCamp/LianYuCampBsAwardItem',
            gap: 4,
            w: 636,
            centerX: 0,
            top: 4,
            bottom: 4,
          }),
        ],
        { w: 0, h: 0 },
      ),
      { pad: 8 },
    ),
  ],
);

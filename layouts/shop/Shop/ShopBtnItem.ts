/*
 * A tab of the shop; its picture is anchored at the middle of the cell.
 */
import { dot, flatCell } from '../../kit/index.ts';
import { tabPicture, tabWords } from '../../shared/tab.ts';

export default flatCell(127, 46, [
  tabPicture('x_btn', { x: 63, y: 23, anchor: 0.5, name: '商店按钮' }),
  dot('x_red', { name: '商店按钮红点' }),
  tabWords('x_name', 'label', { name: '商店按钮名字', sample: '杂货' }),
]);

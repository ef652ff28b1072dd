/*
 * Lays out the helper's popup, which has one tab for daily affairs and one for shop purchases.
 * Each tab has its own header and its own list in the same place, and the shop pair starts hidden,
 * so header and list must be switched together.
 */
import {
  bar,
  box,
  button,
  darkPlate,
  group,
  inset,
  list,
  placed,
  popup,
  row,
  space,
  tabList,
  tabs,
  text,
} from '../../../kit/index.ts';
import { tickBox } from '../../../shared/tickBox.ts';

/**
 * Stretches a part over its whole parent. Keys written after the spread win, which is how the
 * option list keeps 8 free at top and bottom.
 */
const all = { left: 0, right: 0, top: 0, bottom: 0 } as const;

const progress = box(
  'x_progressBox',
  [
    text('今日进度', { style: 'heading', x: 14, y: 12 }),
    bar('x_countProgressT1', 500, { label: 'x_count', words: '12/16', x: 124, y: 9, h: 28 }),
  ],
  { x: 0, y: 0, w: 654, h: 46 },
);
/**
 * Shares the header strip with the progress bar, so it is wrapped as hidden below.
 */
const shops = tabList('x_list1', { words: ['道具商店', '竞技商店'], x: 6, y: 0 });

/**
 * The inset starts at 60, below the header that ends at 8 + 46 = 54, and stops 84 from the bottom,
 * above the button row that reaches 14 + 54 = 68.
 */
export default popup({ title: '贴身小仙', w: 704, h: 1000, tabs: tabs('x_tab', ['日常事务', '商店采购']) }, [
  group([progress, placed({ hidden: true }, shops)], { top: 8, h: 46 }),
  inset(
    group(
      [
        list('x_list', { cell: 'Game2/LittleMaid/LittleMaidTransactionItem', gap: 4, empty: '暂无事务', ...all }),
        list('x_shopList', {
          cell: 'Game2/LittleMaid/LittleMaidShopItem',
          gap: 4,
          empty: '暂无限购商品',
          ...all,
          hidden: true,
        }),
      ],
      { w: 0, h: 0 },
    ),
    { pad: 12, top: 60, bottom: 84 },
  ),
  row(
    [
      tickBox({ as: 'x_check2', tick: 'x_check2_1', words: '全选' }),
      tickBox({ as: 'x_check1', tick: 'x_check1_1', words: '所有商店' }),
      space,
      button('x_btn', 'yellow', '一键执行', { w: 190 }),
    ],
    { left: 24, right: 24, bottom: 14, h: 54, gap: 36 },
  ),
  button('x_rightBtn', 'blue', '关闭', { small: true, right: 4, top: -52 }),
  // The options of an affair; code puts them below its option box.
  box(
    'x_combo',
    [
      darkPlate({ ...all, touch: true }),
      list('x_comboList', { cell: 'Game2/LittleMaid/LittleMaidTransactionChoseItem', ...all, top: 8, bottom: 8 }),
    ],
    { x: 330, y: 170, w: 220, h: 160, hidden: true },
  ),
]);

/*
 * The bag: eight tabs, a grid of goods in six columns, and a foot with capacity and recycling.
 */
import { button, flatList, fullPanel, inset, label, tabList } from '../kit/index.ts';

const counts = '3 12 1 45 8 120 2 66 5 999 38 14 7 250 31 18 4 520 73 9 27 1.2w 64 300 11 88 5.6w 42 19 6 150 33'.split(
  ' ',
);
/**
 * Icons start at props3, so the count at index 1 takes props4, and it alone gets the red dot.
 */
const goods = counts.map((count, i) => ({
  x_icon: `image/PropIcon/props${i + 3}.png`,
  x_fntRunTime: count,
  x_red: i === 1,
}));
/**
 * Ten blanks bring the 32 goods to 42, seven full rows of six. They are one shared object, so
 * changing one changes all ten.
 */
const empty = Array(10).fill({ x_fntRunTime: '' });

const tabs = tabList('x_tabList', {
  cell: 'Shop/ShopBtnItem',
  words: ['道具', '英雄', '装备', '法宝', '材料', '碎片', '军魂', '子女'],
});

export default fullPanel(
  {
    title: '背包',
    tabs,
    foot: [label('x_capacity', '40/500', 'heading'), button('x_btn3', 'blue', '回收', { dot: 'x_btn3Red' })],
  },
  [inset(flatList('x_list', { cell: 'Pack/PackList', columns: 6, gap: 12, gapY: 14, sample: [...goods, ...empty] }))],
);

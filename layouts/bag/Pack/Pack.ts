/*
 * Lays out the bag: tabs for the kinds of goods, a grid of six columns, and a foot with the
 * capacity and the button for recycling. The grid and the notice for an empty bag share one group,
 * and the notice starts hidden.
 */
import { box, button, flatList, fullPanel, group, image, inset, label, tabList } from '../../kit/index.ts';

/**
 * There are 32 counts here, and with the ten free cells the sample comes to 42, which fills seven
 * rows of six.
 */
const counts = '3 12 1 45 8 120 2 66 5 999 38 14 7 250 31 18 4 520 73 9 27 1.2w 64 300 11 88 5.6w 42 19 6 150 33'.split(
  ' ',
);
/**
 * The keys are names of parts in PackList. The first entry takes props3.png, and just the second
 * one shows its red dot.
 */
const goods = counts.map((count, i) => ({
  x_icon: `image/PropIcon/props${i + 3}.png`,
  x_fntRunTime: count,
  x_red: i === 1,
}));
/**
 * fill puts the same object into all ten places, so a change to one entry would show in each of
 * them.
 */
const free = Array(10).fill({ x_fntRunTime: '' });

const tabs = tabList('x_tabList', {
  cell: 'Shop/ShopBtnItem',
  words: ['道具', '英雄碎片', '材料', '装备', '圣物', '碎片', '战魂'],
});

const nothing = box(
  'x_emptyBox',
  [
    image('x_emptyImg', 'Pack/nothing.png', {
      kind: 'sign',
      sign: 'knapsack:wood',
      centerX: 0,
      y: 0,
      w: 120,
      alpha: 0.5,
    }),
    label('x_emptyLab', '还没有英雄碎片，去秘境与奇货坊看看吧', { tone: 'minor', align: 'center', y: 136, w: 560 }),
  ],
  { centerX: 0, centerY: -40, w: 560, hidden: true },
);

/**
 * The list is tied to all four edges of its group and has no size of its own, so it follows the
 * room that the panel gives it.
 */
export default fullPanel(
  {
    title: '背包',
    tabs,
    foot: [label('x_capacity', '容量 40/500', 'heading'), button('x_btn3', 'blue', '回收', { dot: 'x_btn3Red' })],
  },
  [
    inset(
      group(
        [
          flatList('x_list', {
            cell: 'Pack/PackList',
            columns: 6,
            gap: 12,
            gapY: 14,
            sample: [...goods, ...free],
            left: 0,
            right: 0,
            top: 0,
            bottom: 0,
          }),
          nothing,
        ],
        { w: 0, h: 0 },
      ),
    ),
  ],
);

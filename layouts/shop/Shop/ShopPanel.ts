/*
 * The shop's page: tabs choose a shop, its goods fill two columns, and a strip of 54 at the bottom
 * holds what that shop needs.
 */
import { box, button, flatList, fullPanel, group, hbox, inset, label, tabList, text, vbox } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { signFilter } from '../../shared/signFilter.ts';

/**
 * Shared by the strip and its contents, so that the hint is centred and the refresh button ends at
 * the right edge.
 */
const WIDTH = 624;

/**
 * Starts hidden, as does the filter by race, which leaves the hint to show until code chooses.
 * x_freeBox can be hidden without the count above it.
 */
const refresh = box(
  'x_refreshBox',
  [
    vbox(
      '',
      [
        label('x_flushNum', '刷新次数: 10/10', 'caption'),
        hbox('x_freeBox', [text('免费刷新:', 'caption'), label('x_time', '02:15:33', 'good')], { gap: 4 }),
      ],
      { gap: 4, x: 0, y: 0, w: 300, h: 54, pack: 'middle' },
    ),
    costLine({ right: 170, y: 10 }),
    button('x_flushBtn', 'green', '刷新', { right: 0, y: 0 }),
  ],
  { w: WIDTH, h: 54, x: 0, y: 0, hidden: true },
);

/** Each shop shows one of these below its goods. */
const foot = [
  refresh,
  box('x_classGroup', [signFilter('race')], { centerX: 0, y: 2, hidden: true }),
  label('x_hint', '达成条件即可解锁特惠商品', { style: 'minor', align: 'center', x: 0, y: 18, w: WIDTH }),
];

export default fullPanel(
  {
    underStrip: true,
    tabs: tabList('x_btnList', { cell: 'Shop/ShopBtnItem', words: ['道具商店', '种族商店'], w: 654 }),
  },
  [
    inset(flatList('x_shopList', { cell: 'Shop/ShopItem', columns: 2, gap: 8, empty: '暂无商品' }), { pad: 12 }),
    group([group(foot, { centerX: 0, y: 0, w: WIDTH, h: 54 })], { w: 0, h: 54 }),
  ],
);

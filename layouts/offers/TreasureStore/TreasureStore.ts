/*
 * Builds a panel with a level plate first and a list of goods in three columns after it. `target`
 * is nested in `progress`, and `progress` in the panel, so their places count from the plate's
 * corner and not from the page's.
 */
import {
  activityPanel,
  bar,
  box,
  button,
  digits,
  dot,
  flatList,
  group,
  iconButton,
  itemIcon,
  label,
  on,
  rowGround,
  text,
} from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Serves as the path and as the key in `also`, which must be equal for the entry to belong to this
 * poster.
 */
const path = 'TreasureStore/poster.jpg';

/**
 * Spans 398 to 668 of the 690 wide plate. Its words begin at 398 + 106 = 504, which is also the x
 * of the button below them.
 */
const target = box(
  'x_target',
  [
    itemIcon('x_propRT', { x: 0, y: 0 }),
    text('下一宝库奖励', { style: 'caption', x: 106, y: 0 }),
    label('x_need', '累计消耗 12.8万', { style: 'strong', size: 18, x: 106, y: 26 }),
  ],
  { x: 398, y: 18, w: 270, h: 94, touch: true },
);

/**
 * `x_done` begins at 410, within the place of `target`, and is hidden at first. Showing both would
 * lay their words over each other.
 */
const progress = group(
  [
    rowGround({ x: 0, y: 0, w: 690, h: 130 }),
    text('商店等级', { style: 'heading', x: 24, y: 24 }),
    digits('x_lvBox', 'x_fntLv', '5', { font: 'FUND', size: 34, x: 150, y: 16, w: 60 }),
    bar('x_bar', 330, { color: 'gold', x: 24, y: 66, h: 28 }),
    digits('x_numBox', 'x_fntNum', '1280/6000', { x: 92, y: 70, w: 200, pack: 'middle' }),
    text('消耗珍宝币可提升等级', { style: 'minor', x: 24, y: 102 }),
    target,
    label('x_done', '宝库奖励已全部达成', { style: 'good', x: 410, y: 32, hidden: true }),
    on(button('x_detailBtn', 'green', '宝库', { small: true, x: 504, y: 75 }), [dot('x_red')]),
  ],
  { w: 690, h: 130, ground: 'silk' },
);

/** Goods for a currency of its own; what is spent raises the level of the store. */
export default activityPanel(
  {
    poster: { as: '', path, also: { [path]: { kind: 'poster' } } },
    offer: [
      text('倾囊寻珍，满载而归', { style: 'name', x: 26, y: 52 }),
      timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 140 }),
      iconButton('x_ruleBtn', 'PublicImage/img_tip_btn.png', { x: 634, y: 14, w: 42, area: [64, 64] }),
    ],
    window: ['折扣', '珍宝', '兑换'],
  },
  [progress, flatList('x_list', { cell: 'TreasureStore/TreasureStoreItem', columns: 3, gap: 12, gapY: 12 })],
);

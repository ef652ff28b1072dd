/*
 * The page of a purchase that pays out over fourteen days. Two tabs stand over one area that holds
 * both the offer, with its shelves and the buy button, and the list of daily awards. The list
 * starts hidden, and showing it calls for hiding the offer.
 */
import {
  activityPanel,
  awardStrip,
  box,
  button,
  dot,
  group,
  hbox,
  image,
  label,
  list,
  on,
  type Part,
  rowGround,
  text,
} from '../../kit/index.ts';
import { band, title } from '../../shared/awardRow.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

const fill = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/**
 * The top of 56 has to follow the spread to replace its 0; it leaves 10 below the 46 high tabs.
 */
const belowTabs = { ...fill, top: 56 } as const;

/**
 * The number ties picture, words and dot of a tab together, as x_tabImg2, x_tabLab2 and x_redImg2.
 */
const tab = (number: number, words: string, x: number): Part =>
  on(image(`x_tabImg${number}`, 'Mail/img_mail_1.png', { x, y: 0, w: 170, h: 46, touch: true }), [
    label(`x_tabLab${number}`, words, { size: 22, bold: true, color: '#4f3b33', align: 'center', top: 10 }),
    dot(`x_redImg${number}`),
  ]);

/**
 * The strip keeps 50 from the top and 12 from the bottom, so a shelf of 246 leaves it 184, enough
 * for two rows of 86 with a gap of 8.
 */
const shelf = (as: string, words: string, place: { top: number; h: number }): Part =>
  group(
    [
      rowGround(fill),
      band(),
      title('', words),
      awardStrip(as, { size: 86, gap: 8, rows: 2, left: 20, right: 20, top: 50, bottom: 12, h: 0, sample: 9 }),
    ],
    { left: 0, right: 0, w: 0, ground: 'silk', ...place },
  );

/**
 * Heights are set by hand: the shelves end at 246 and 508, and the words follow at 526. A taller
 * shelf needs all below it moved.
 */
const offer = box(
  'x_buyBox',
  [
    shelf('x_list1', '自选好礼 · 每次任选其一', { top: 0, h: 246 }),
    shelf('x_list2', '每日好礼 · 累计可得', { top: 252, h: 256 }),
    hbox(
      '',
      [
        label('x_txLab1', '现在购买立即获得', 'heading'),
        label('x_txLab2', '14日', { style: 'name', size: 28 }),
        label('x_txLab3', '奖励', 'heading'),
      ],
      {
        gap: 6,
        centerX: 0,
        top: 526,
      },
    ),
    button('x_oneKeyBtn', 'yellow', '128元', { caption: 'x_payLab', w: 200, centerX: 0, top: 572 }),
  ],
  { ...belowTabs, w: 0, h: 0 },
);

/**
 * The list's sides of 29 come after belowTabs, whose zeros would otherwise win.
 */
export default activityPanel(
  {
    poster: 'ActivityWeekDouble/weekDoublePoster5.png',
    offer: [
      text('一次购买，连领十四日', { style: 'title', x: 26, y: 24 }),
      text('购买后，错过的日子也能补领', { style: 'strong', x: 26, y: 72 }),
      label('x_txLab0', '查看全部奖励', { bold: true, underline: true, tone: 'title', x: 26, y: 108, touch: true }),
      timeLeft('x_timeLab1', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 146 }),
    ],
    window: ['登录', '任务', '双周'],
  },
  [
    group(
      [
        tab(2, '豪华礼包', 168),
        tab(3, '至尊礼包', 352),
        offer,
        list('x_awardList', {
          cell: 'ActivityWeekDouble/ActivityWeekDoubleList',
          gap: 7,
          ...belowTabs,
          left: 29,
          right: 29,
          hidden: true,
        }),
      ],
      { w: 0, h: 0 },
    ),
  ],
);

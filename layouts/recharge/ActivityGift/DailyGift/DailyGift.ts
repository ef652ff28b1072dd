/*
 * Builds one page for three kinds of packs, chosen by the sub-tabs, with a single list for all of
 * them. The poster starts with the picture of the day, and the other two are listed as its
 * alternatives. Buying everything at once, its award and its explanation start hidden.
 */
import { activityPanel, box, button, dot, flatList, iconButton, image, itemIcon, label } from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

const posters = {
  'ActivityGift/week_gift_img.jpg': { word: '每周上新，数量有限' },
  'ActivityGift/month_gift_img.jpg': { word: '每月一度，不容错过' },
};
/**
 * Spread into three parts of the offer, so that they start out in the same state.
 */
const daily = { hidden: true, sample: true } as const;

/**
 * The red bar crosses out the old price: both are centred on x 79, as 158 / 2 and as 26 + 106 / 2.
 */
const oneKey = [
  label('x_xianjia', '原价128元', { style: 'strong', align: 'center', x: 0, y: 0, w: 158 }),
  image('', 'PublicSource/redBar.png', { kind: 'redBar', x: 26, y: 10, w: 106, h: 3 }),
  button('x_oneKeyBtn', 'yellow', '68元全买', { x: 0, y: 28 }),
];
const allBought = [
  itemIcon('x_awardIcon2', { x: 38, y: 0, scale: 0.8 }),
  dot('x_red2', { right: 28, top: -8 }),
  label('x_awardLab1', '全部购买10/3天', { size: 18, bold: true, align: 'center', x: 0, y: 80, w: 152 }),
];
/**
 * The tip button's area of 64 by 64 is larger than its picture, which is 42 wide.
 */
const offer = [
  timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 150 }),
  box('x_priceBox', oneKey, { x: 36, y: 58, ...daily }),
  box('x_awardBox', allBought, { x: 216, y: 40, touch: true, ...daily }),
  iconButton('x_explainBtn', 'PublicImage/img_tip_btn.png', { x: 636, y: 12, w: 42, area: [64, 64], ...daily }),
];

/** The packs of the day, the week or the month. */
export default activityPanel(
  {
    poster: { as: 'x_bg', path: 'ActivityGift/day_gift_img.jpg', also: posters },
    offer,
    window: ['礼包', '直购', '培养'],
    subTabs: ['每日礼包', '每周礼包', '每月礼包'],
  },
  [flatList('x_list', { cell: 'ActivityGift/DayLimitGift/DayLimitGiftItem', gap: 4, empty: '暂无礼包' })],
);

/*
 * Lays out an activity page with the offer over its poster and the days of the fund in four
 * columns below. x_bought starts hidden at the left edge of x_buyBtn, so the two can take turns in
 * one spot.
 */
import { activityPanel, button, flatList, label } from '../../../kit/index.ts';

const path = '128Fund/fund128.jpg';
/**
 * The computed key ties the first entry to the very path the poster uses.
 */
const also = { [path]: { kind: 'poster' }, '128Fund/fund328.jpg': { kind: 'poster' } } as const;

/** The page of both investment funds. */
export default activityPanel(
  {
    poster: { as: 'x_poster', path, also },
    offer: [
      label('x_title', '128基金', { style: 'title', size: 40, x: 26, y: 20 }),
      label('x_note', '激活至尊月卡后可购买，每日领取一份', { style: 'strong', x: 26, y: 82 }),
      button('x_buyBtn', 'yellow', '128元激活', { x: 26, y: 120 }),
      label('x_bought', '已激活', { style: 'good', size: 24, x: 26, y: 132, hidden: true }),
    ],
    window: ['基金'],
    subTabs: ['七日基金', '关卡基金', '投资基金'],
  },
  [flatList('x_list', { cell: 'Game2/128Fund/OTEFundItem', columns: 4, gap: 14 })],
);

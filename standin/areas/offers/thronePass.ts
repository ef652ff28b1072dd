/*
 * Runs a pass of twenty levels whose experience is an item type of its own, so any award text can
 * carry it. pointsSeasons keeps the state of each 28-day season and sells the advanced tier; the
 * three answers here show that state, hand out rows and sell experience. Points, purchase and
 * claimed marks all live in the season's object, which starts anew with the next season. The rows
 * are both sent as tables and read back when awards are claimed.
 */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, grant, joined, type Pictures, pay, type Rows, refuse, rowsOf, times } from '../../area.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { claimPassRow, marksAsTexts } from '../common/pass.ts';
import { OrderType } from '../recharge/orders.ts';
import { pointsSeasons } from './pointsPass.ts';
import { way } from './ways.ts';

const [MSG, RECEIVE, BUY_INTEGRAL] = [33523, 33524, 33525] as const;

/** The item type of the pass's experience, which the throne war brings. */
const DECREE_TYPE = 264;
/** For the awards of the throne war: so much experience of its pass. */
export const decrees = (num: number): string => `1:${DECREE_TYPE}:${num}`;

const PRICE = 98;
const OWN_AWARD = '1:1:980#32:5:2';
const [BOUGHT, BOUGHT_FOR] = [decrees(50), '1:1:100'];
const LEVELS = 20;
const EXP_PER_LEVEL = 100;

builtIn([ActivityCMD.WANGZUOORDER]);
export const pictures: Pictures = {
  ...pagePictures('WangZuoOrder/page', 'WangZuoOrder/pageTitle.png', {
    name: '王座战令',
    word: '王座',
    sign: 'throne-king:gold',
  }),
  'image/PropIcon/currency264_1.png': { sign: 'scroll-unfurled:gold' },
};

const awards = [
  ['2:1:50000', '1:1:150#2:5:30'],
  ['1:5:30', '32:5:1#1:5:200'],
  ['3:5:2', '1:1:200#3:5:10'],
] as const;

export const rows: Rows = {
  warmakesThroneConfig: Array.from({ length: LEVELS }, (_, i) => {
    // The three pairs of awards repeat, so level 4 has those of level 1. Experience starts at 0,
    // which makes level 1 reached from the beginning, and level 20 needs 1900.
    const [award, superAward] = awards[i % awards.length]!;
    return { id: i + 1, lv: i + 1, exp: EXP_PER_LEVEL * i, award, superAward };
  }),
  currencyConfig: [
    {
      currencyId: 1,
      type: DECREE_TYPE,
      name: '王座经验',
      quality: 4,
      intro: '在王座之战中建功所得，用来提升王座战令的等级。',
      source: String(way.contests),
      icon: 'image/PropIcon/currency264_1.png',
    },
  ],
  gameConfig: [
    { name: 'warmakes_throne_award', value: OWN_AWARD },
    { name: 'warmakes_throne_topup', value: String(PRICE) },
    { name: 'warmakes_throne_points', value: BOUGHT },
    { name: 'warmakes_throne_points_price', value: BOUGHT_FOR },
  ],
};

/**
 * This call also registers the item type and the order, so it has to run even where the season
 * isn't read. The veteran's 560 points reach level 6, which needs 500; with ids 1 to 3 claimed, 4
 * to 6 are still open.
 */
const season = pointsSeasons({
  name: 'thronePass',
  days: 28,
  item: DECREE_TYPE,
  orderType: OrderType.thronePass,
  topUpId: PRICE,
  award: OWN_AWARD,
  veteranPoints: 560,
  veteranIds: [1, 2, 3],
});

answer(MSG, (_, player) => {
  const { marks, isBought, points } = season.of(player);
  const { beginTime, endTime } = season.timesOf(player);
  return { order: isBought, decreeExp: points, startTime: beginTime, endTime, ...marksAsTexts(marks) };
});
answer(RECEIVE, ({ ids }, player) => {
  const { marks, isBought, points } = season.of(player);
  // Goes through the table and not through the request, so unknown ids drop out and a repeated id
  // is claimed once. The ids are separated by # here.
  const claimed = rowsOf('warmakesThroneConfig').filter(({ id }) => ids.split('#').includes(String(id)));
  if (!claimed.length) refuse('奖励不存在');
  const given = claimed.map((row) => claimPassRow(player, marks, row, { isReached: points >= row.exp, isBought }));
  // The marks are turned into texts only after all rows have been through claimPassRow, so the
  // answer shows their state after the claims.
  return { award: joined(given), ...marksAsTexts(marks) };
});
answer(BUY_INTEGRAL, ({ count }, player) => {
  // A fraction, zero or a negative count would give a wrong cost and amount, so it is refused
  // before anything is paid.
  if (!Number.isInteger(count) || count < 1) refuse('数量有误');
  // Payment comes first: if it throws, no experience is granted. A count of 3 costs 1:1:300 and
  // brings 150 experience.
  const cost = pay(player, times(BOUGHT_FOR, count));
  return { cost, award: grant(player, times(BOUGHT, count)) };
});

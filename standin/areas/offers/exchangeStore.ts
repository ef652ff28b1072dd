/** The exchange store. Its goods cost a currency that nothing else takes. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Counts, type Rows, refuse, textEntries } from '../../area.ts';
import { EXCHANGE_STORE } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { sell } from '../common/deals.ts';
import { runCurrency } from '../common/runCurrency.ts';
import { way } from './ways.ts';

const BUY = 22007;

/**
 * Awards and costs are written as id, type and amount, so 60 of this currency is '1:23:60'.
 */
const [TOKEN, TOKEN_TYPE] = [1, 23];
/** The store's currency, which other activities add to their awards. */
export const tokens = (num: number): string => `${TOKEN}:${TOKEN_TYPE}:${num}`;

const listing = announced([
  {
    id: EXCHANGE_STORE,
    type: ActivityCMD.EXCHANGE_STORE,
    name: '兑换商店',
    word: '兑换',
    sign: 'scroll-unfurled:gold',
  },
]);
const ICON = 'image/PropIcon/currency23_1.png';
export const pictures = { ...listing.pictures, [ICON]: { sign: 'scroll-unfurled:gold' } };

/**
 * The columns are award, price in tokens, how many can be bought, and isShow. The first row costs
 * '1:23:60' apiece and can be bought 5 times.
 */
const goods = (
  [
    ['32:5:1', 60, 5, 1],
    ['31:5:5', 40, 10, 0],
    ['3:5:10', 30, 10, 0],
    ['2:5:50', 10, 20, 0],
    ['121:5:50', 15, 20, 0],
    ['102:5:10', 25, 10, 0],
    ['2701:5:10', 20, 10, 0],
    ['1:1:100', 30, 5, 0],
    ['2:1:100000', 5, 50, 0],
  ] as const
).map(([award, price, num, isShow], i) => ({
  id: i + 1,
  award,
  cost: tokens(price),
  num,
  isShow,
  version: 1,
}));

export const rows: Rows = {
  ...listing.rows,
  activityExchangeConfig: goods,
  currencyConfig: [
    {
      currencyId: TOKEN,
      type: TOKEN_TYPE,
      name: '仙符',
      quality: 4,
      intro: '在兑换商店中换取珍宝，活动结束后作废。',
      source: String(way.reachAwards),
      icon: ICON,
    },
  ],
};

/**
 * Balance and purchases share one state of the run, so they begin and end together.
 */
const state = ofRun(EXCHANGE_STORE, ({ isVeteran }) => ({
  tokens: isVeteran ? 200 : 0,
  bought: {} as Counts,
}));
// Ties currency type 23 to the tokens field of that state. Nothing else in this module changes the
// balance, so the field name here and in the state must stay the same.
runCurrency(TOKEN_TYPE, EXCHANGE_STORE, state, 'tokens');

// The balance is sent in a map under the currency's id, beside the purchase counts by goods id.
atLogin(1000387, (player) => ({
  recordMap: textEntries(state(player).bought),
  propMap: textEntries({ [TOKEN]: state(player).tokens }),
  activityId: EXCHANGE_STORE,
}));
answer(BUY, ({ activityNum, awardId, count }, player) => {
  openRun(player, activityNum);
  const row = goods.find(({ id }) => id === awardId) ?? refuse('商品不存在');
  // The row's num is handed over as limit, together with the run's stored counts, so that earlier
  // purchases are weighed too.
  return sell(player, state(player).bought, { ...row, limit: row.num }, count);
});

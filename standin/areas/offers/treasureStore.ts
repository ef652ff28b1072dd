/** A store with a currency of its own, and awards for what is spent in it. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Counts, type Player, type Rows, refuse, textEntries } from '../../area.ts';
import { TREASURE_STORE } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim, sell } from '../common/deals.ts';
import { runCurrency } from '../common/runCurrency.ts';
import { way } from './ways.ts';

const [STORE, BUY, VAULT, CLAIM] = [33092, 33093, 33094, 33095] as const;

const COIN_TYPE = 265;
const ICON = 'image/PropIcon/treasureCoin.png';
/** For other areas' awards. */
export const storeCoins = (num: number): string => `1:${COIN_TYPE}:${num}`;

const listing = announced([
  {
    id: TREASURE_STORE,
    type: ActivityCMD.TREASURE_STORE,
    name: '珍宝商店',
    word: '珍宝',
    sign: 'locked-chest:jade',
  },
]);
export const pictures = { ...listing.pictures, [ICON]: { sign: 'two-coins:jade' } };

/**
 * Each tuple holds the store level needed, the award, the price in coins and the purchase limit.
 * Ids come from the position, so a ware put in the middle shifts the ids of those after it, which
 * requests and the veteran's `bought` refer to.
 */
const goods = (
  [
    [1, '31:5:1', 40, 10],
    [1, '102:5:10', 30, 10],
    [1, '2:1:100000', 20, 20],
    [2, '32:5:1', 80, 5],
    [2, '103:5:10', 50, 10],
    [3, '121:5:50', 60, 10],
    [3, '3:5:10', 60, 10],
    [4, '104:5:5', 120, 5],
    [5, '32:5:10', 600, 1],
  ] as const
).map(([type, award, price, num], i) => ({
  id: i + 1,
  type,
  award,
  cost: storeCoins(price),
  limitationType: 2,
  num,
  isShow: 1,
  version: 1,
}));

/**
 * `num` is the spending at which a level ends, not where it begins: level 1 lasts until 100 coins
 * are spent. The last level has -1 as its `nextId`.
 */
const levels = [100, 300, 600, 1200, 2400].map((num, i) => ({
  id: i + 1,
  storeLv: i + 1,
  nextId: i === 4 ? -1 : i + 2,
  num,
  version: 1,
}));

const vault = (
  [
    [50, '1:1:100'],
    [200, '31:5:3#1:1:200'],
    [500, '32:5:2#1:1:300'],
    [1000, '32:5:5#1:1:500'],
    [2400, '32:5:10#1:1:1000'],
  ] as const
).map(([num, award], i) => ({ id: i + 1, num, award, version: 1 }));

export const rows: Rows = {
  ...listing.rows,
  activityBaozangStoreConfig: goods,
  activityBaozangLvConfig: levels,
  activityBaozangAddConfig: vault,
  gameConfig: [{ name: 'activity_baozang_store_coin', value: storeCoins(1) }],
  currencyConfig: [
    {
      currencyId: 1,
      type: COIN_TYPE,
      name: '珍宝币',
      quality: 4,
      intro: '在珍宝商店中换取珍宝，活动结束后作废。',
      source: String(way.mergeSignIn),
      icon: ICON,
    },
  ],
};

/**
 * The veteran's numbers agree: two of ware 1 at 40 coins each make the 80 spent.
 */
const state = ofRun(TREASURE_STORE, ({ isVeteran }) => ({
  coins: isVeteran ? 360 : 0,
  spent: isVeteran ? 80 : 0,
  bought: (isVeteran ? { 1: 2 } : {}) as Counts,
  claimed: [] as number[],
}));
// The field is passed by name, so renaming `coins` in the state needs the same change here.
runCurrency(COIN_TYPE, TREASURE_STORE, state, 'coins');

const storeOf = (player: Player) => {
  const { coins, spent, bought } = state(player);
  return { num: coins, costNum: spent, storeBuyMsg: textEntries(bought) };
};
const recordOf = (player: Player) => ({ ...storeOf(player), activityId: TREASURE_STORE });
atLogin(33092, recordOf);
answer(STORE, ({ activityNum }, player) => openRun(player, activityNum) && recordOf(player));

answer(BUY, ({ activityNum, reqId }, player) => {
  openRun(player, activityNum);
  const ware = goods.find(({ id }) => id === reqId) ?? refuse('商品不存在');
  // Takes the first level whose `num` is still above the spending. With 80 spent that is level 1,
  // with exactly 100 it is level 2, and from 2400 on no level matches, so the last one is used.
  const level = levels.find(({ num }) => num > state(player).spent) ?? levels.at(-1)!;
  if (ware.type > level.storeLv) refuse('珍宝商店等级不足');
  // Comes after the level check, so a ware above the player's level is refused before any deal.
  // The ware's `num` is passed on as the `limit`.
  const deal = sell(player, state(player).bought, { ...ware, limit: ware.num });
  // The price is the third field of the cost: '1:265:40' adds 40. It is added after `sell`, so a
  // deal that is refused there doesn't raise the store level.
  state(player).spent += Number(ware.cost.split(':')[2]);
  return { ...deal, ...storeOf(player) };
});

const claimedOf = (player: Player): string => state(player).claimed.join('#');
answer(
  VAULT,
  ({ activityNum }, player) =>
    openRun(player, activityNum) && { costNum: state(player).spent, addBuyMsg: claimedOf(player) },
);
answer(CLAIM, ({ activityNum, reqId }, player) => {
  openRun(player, activityNum);
  const row = vault.find(({ id }) => id === reqId);
  // The condition is met once the total spent reaches the row's `num`; claiming doesn't lower that
  // total. An unknown id leaves `row` undefined and compares with 0, so `claim` has to deal with
  // the absent row itself.
  const award = claim(player, state(player).claimed, row, state(player).spent >= (row?.num ?? 0));
  return { award, addBuyMsg: claimedOf(player) };
});

/** The limited store with its second run, and the super discount. */
import { answer, atLogin, type Counts, grant, type Player, pay, type Rows, refuse } from '../../area.ts';
import { LIMIT_STORE, SOUL_STORE, SUPER_DISCOUNT } from '../activity/ids.ts';
import { pack } from '../activity/packs.ts';
import { entriesOf, openRun, startOfRun } from '../activity/runs.ts';
import { OrderType, sell } from '../recharge/orders.ts';
import { SOUL_VERSION } from './calendar.ts';

const YB_BUY = 31931;

const limited = [
  pack(1, '到店好礼', '1:1:30#2:1:20000', 'free', { ever: 1 }),
  pack(2, '修行补给', '1:5:100#2:5:30#3:5:2', '1:1:188', { ever: 3 }),
  pack(3, '封将礼包', '32:5:5#31:5:10#1:1:300', 30, { ever: 2 }),
  pack(4, '强化礼包', '121:5:200#122:5:20#2:1:300000', '1:1:680', { ever: 5 }),
  pack(5, '至尊礼包', '32:5:30#14:5:3#13:5:2#1:1:1980', 198, { ever: 1 }),
];
/**
 * These packs share a config table with the limited store's, and the version sets them apart.
 */
const ofSouls = [
  pack(11, '养魂小礼', '6:5:5', 'free', { ever: 1 }),
  pack(12, '养魂礼包', '6:5:30#2603:5:200', '1:1:288', { ever: 3 }),
  pack(13, '战魂豪礼', '6:5:100#2603:5:1000#1:1:680', 68, { ever: 2 }),
].map((row) => ({ ...row, version: SOUL_VERSION }));
/** `showValue` is what the same things cost in the mall. */
const discounted = [
  { ...pack(21, '每日特惠', '1:1:60#31:5:2#2:1:50000', 1, { daily: 1 }), showValue: '140元宝' },
  { ...pack(22, '丹药特惠', '1:1:60#3:5:5#2:5:50#1:5:100', 6, { daily: 2 }), showValue: '450元宝' },
  { ...pack(23, '名将特惠', '1:1:300#32:5:10#14:5:1', 30, { ever: 3 }), showValue: '2050元宝' },
  { ...pack(24, '天机特惠', '1:1:980#13:5:5#32:5:20#202:5:3', 98, { ever: 2 }), showValue: '5600元宝' },
];

/**
 * A negative `topUpId` is written as 0 for the client, while the server goes on using the original
 * rows. The discount table leaves out `cost`.
 */
export const rows: Rows = {
  activityLimitStoreConfig: [...limited, ...ofSouls].map((row) => ({ ...row, topUpId: Math.max(0, row.topUpId) })),
  activityValueGiftConfig: discounted.map(({ cost: _, ...row }) => ({ ...row, isShow: 1 })),
};

/**
 * Packs are looked up within their own run, so an id from another run is not found.
 */
const runs = new Map([
  [LIMIT_STORE, limited],
  [SOUL_STORE, ofSouls],
  [SUPER_DISCOUNT, discounted],
]);

/**
 * The day or the start of the run is part of the key, so a new day or a new run begins with empty
 * counts and nothing has to be reset.
 */
const countsIn = (player: Player, activityId: number, isDaily: boolean): Counts =>
  player.part(
    `packs of ${activityId} ${isDaily ? `on day ${player.serverDay}` : `from ${startOfRun(player, activityId)}`}`,
    () => ({}),
  );
/**
 * Joins both kinds of counts into one list. A pack is counted in just one of them, so neither
 * overwrites the other.
 */
const entriesIn = (player: Player, activityId: number) =>
  entriesOf({ ...countsIn(player, activityId, false), ...countsIn(player, activityId, true) });

/**
 * Checks shared by both ways of buying. `isForMoney` must fit the pack: one with a `topUpId` above
 * 0 is found only through an order, any other only through the direct request. Nothing is counted
 * until the caller runs `sold`, which writes into the player's stored counts.
 */
function onSale(player: Player, activityId: number, id: number, isForMoney: boolean) {
  openRun(player, activityId);
  const ware =
    runs.get(activityId)?.find((it) => it.id === id && it.topUpId > 0 === isForMoney) ?? refuse('商品不存在');
  // Type 1 is counted by the day, every other type over the whole run.
  const counts = countsIn(player, activityId, ware.limitationType === 1);
  const count = counts[id] ?? 0;
  if (count >= ware.num) refuse('购买次数不足');
  return { ...ware, sold: () => Object.assign(counts, { [id]: count + 1 }) };
}

// One handler does for both order types, because `activityId` picks the run. War soul packs for
// money are thus found here, too.
for (const type of [OrderType.limitStore, OrderType.superDiscount]) {
  sell(type, ({ id, activityId }, player) => onSale(player, activityId, id, true));
}
answer(YB_BUY, ({ configId, activityNum }, player) => {
  const ware = onSale(player, activityNum, configId, false);
  // A cost of '-1' means that there is nothing to pay, and it goes back to the client as it is.
  const cost = ware.cost === '-1' ? ware.cost : pay(player, ware.cost);
  // Comes after the payment, so that a purchase that fails there doesn't use up the limit.
  ware.sold();
  return { cost, award: grant(player, ware.award), data: entriesIn(player, activityNum) };
});

// A message tells of one activity only. The limited store's counts are the login answer, and those
// of the war soul store follow in a second message, which is left out if nothing was bought there.
atLogin(31324, (player) => {
  const msg = entriesIn(player, SOUL_STORE);
  if (msg.length) player.pushAfter(31324, { activityId: SOUL_STORE, msg });
  return { activityId: LIMIT_STORE, msg: entriesIn(player, LIMIT_STORE) };
});
atLogin(31325, (player) => ({ activityId: SUPER_DISCOUNT, msg: entriesIn(player, SUPER_DISCOUNT) }));

/** Packs for levels, in two tiers that run at the same time. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Counts, grant, type Player, type Rows, refuse, textEntries } from '../../area.ts';
import { HIGH_LIFETIME_PACKS, LIFETIME_PACKS } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { role } from '../player/role.ts';
import { OrderType, sell } from '../recharge/orders.ts';

const DRAWFREEAWARD = 33705;

const look = { type: ActivityCMD.LIFELONG, name: '终身礼包', word: '终身', sign: 'infinity:gold' };
const listing = announced([
  { ...look, id: LIFETIME_PACKS, version: 1, days: 14 },
  { ...look, id: HIGH_LIFETIME_PACKS, version: 2, days: 7 },
]);
export const { pictures } = listing;

/**
 * Ids run through both tiers without a break: 1 to 4 belong to version 1, and 5 to 7 to version 2.
 * Purchases are counted under these ids, so new rows belong at the end.
 */
const packs = (
  [
    [1, 20, 0, 1, 0, '1:1:100#31:5:2'],
    [1, 20, 6, 2, 5, '1:1:60#2:5:40#2:1:100000'],
    [1, 40, 30, 2, 6, '1:1:300#121:5:150#31:5:5'],
    [1, 60, 68, 1, 6.5, '1:1:680#3:5:20#32:5:3'],
    [2, 60, 0, 1, 0, '1:1:200#32:5:1'],
    [2, 60, 98, 2, 5, '1:1:980#32:5:5#102:5:50#2701:5:60'],
    [2, 80, 198, 1, 4.5, '1:1:1980#32:5:10#2:1:800000'],
  ] as const
).map(([version, lv, topUpId, num, discount, award], i) => ({
  id: i + 1,
  version,
  lv,
  topUpId,
  num,
  discount,
  award,
}));
export const rows: Rows = { ...listing.rows, activityLifetimeConfig: packs };

/** The veteran has taken the first free pack. */
const states = {
  [LIFETIME_PACKS]: ofRun(LIFETIME_PACKS, ({ isVeteran }): Counts => (isVeteran ? { 1: 1 } : {})),
  [HIGH_LIFETIME_PACKS]: ofRun(HIGH_LIFETIME_PACKS, (): Counts => ({})),
};
type Tier = keyof typeof states;
const stateOf = (player: Player, activityId: Tier) => ({
  buyRecord: textEntries(states[activityId](player)),
  activityId,
});
// Both tiers use the same command, but an answer holds one state. The higher tier is therefore
// pushed separately, and the other is the return value.
atLogin(33704, (player) => {
  player.pushAfter(33704, stateOf(player, HIGH_LIFETIME_PACKS));
  return stateOf(player, LIFETIME_PACKS);
});

/**
 * Holds the checks that free and paid packs share. It changes no count itself: the caller gets the
 * pack together with sold, and has to run that when the pack is really handed over.
 */
function buyable(player: Player, id: number, activityId: number) {
  const { version } = openRun(player, activityId);
  const bought = states[activityId as Tier](player);
  // Id and version must both fit, so id 5 asked for in the run of version 1 is refused although
  // the pack exists.
  const pack = packs.find((it) => it.id === id && it.version === version) ?? refuse('商品不存在');
  if (role(player).userLv < pack.lv) refuse('等级不足');
  // A num of 0 would mean no limit, since it skips this check. A pack without an entry counts as
  // bought 0 times.
  if (pack.num && (bought[id] ?? 0) >= pack.num) refuse('购买次数不足');
  // Keeps hold of the record that the check above has read, so check and count work on the same
  // tier.
  const sold = () => {
    bought[id] = (bought[id] ?? 0) + 1;
  };
  return { ...pack, sold };
}
answer(DRAWFREEAWARD, ({ id, activityNum }, player) => {
  const { topUpId, award, sold } = buyable(player, id, activityNum);
  // Any topUpId other than 0 is a price. Without this line, a paid pack could be drawn through the
  // free command.
  if (topUpId) refuse('需要付费');
  sold();
  return { award: grant(player, award) };
});
// The result of buyable already has the topUpId, award and sold that an order needs, so it is
// passed on as it is.
sell(OrderType.lifetimePack, ({ id, activityId }, player) => buyable(player, id, activityId));

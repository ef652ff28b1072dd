/** The recipe event: draws, learning, exchange, boxes, and gifts among friends. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  book,
  type Counts,
  crowd,
  daily,
  grant,
  HOUR,
  itemKind,
  itemType,
  joined,
  onTime,
  type Player,
  pay,
  type Rows,
  refuse,
  setting,
  startOfDay,
  textEntries,
  times,
} from '../../area.ts';
import { RECIPES } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { isRunning, ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { wayTo } from '../common/ways.ts';
import { friends } from '../social/friends.ts';
import { boxes, boxKind, fragmentOf, MOST_GIFTS, recipes, recipeThing, SPICE, TICKET } from './recipeRows.ts';
import { way } from './ways.ts';

const LEARN = 33731;
const DRAW = 33732;
const DECOMPOSE = 33733;
const EXCHANGE = 33734;
const GIVE = 33735;
const COLLECT = 33736;
const OPEN = 33737;
const COUNTS = 33738;
const BUY = 33739;

const listing = announced([
  { id: RECIPES, type: ActivityCMD.FOURFOOD, name: '四时食谱', word: '食谱', sign: 'hot-meal:gold' },
]);
export const { pictures } = listing;
export const rows: Rows = {
  ...listing.rows,
  gainWayConfig: [wayTo(way.recipes, '四时食谱', { activityId: ActivityCMD.FOURFOOD })],
};

/** The veteran knows two dishes of spring and can learn the third. */
const LEARNED = [1, 5];
/**
 * Recipes 1 and 5 are known and need 3 and 4 fragments, so holding 5 of each leaves 2 and 1 to
 * spare. Recipe 9 needs exactly the 5 held.
 */
const VETERAN: Counts = {
  [TICKET]: 12,
  [SPICE]: 9,
  [fragmentOf(1)]: 5,
  [fragmentOf(2)]: 2,
  [fragmentOf(3)]: 1,
  [fragmentOf(5)]: 5,
  [fragmentOf(6)]: 3,
  [fragmentOf(8)]: 2,
  [fragmentOf(9)]: 5,
  [fragmentOf(12)]: 1,
};
/**
 * The veteran's things and recipes are copied, because handlers change them in place and would
 * otherwise change the constants.
 */
const state = ofRun(RECIPES, ({ isVeteran }) => ({
  things: isVeteran ? { ...VETERAN } : ({} as Counts),
  learned: isVeteran ? [...LEARNED] : ([] as number[]),
  opened: [] as number[],
}));
/**
 * `received` counts both collected gifts and bought tickets, which share one daily limit.
 */
const today = daily('recipeGifts', () => ({ given: [] as number[], collected: [] as number[], received: 0 }));

/**
 * Serves for taking too, with a negative number. A thing not yet held counts as 0.
 */
const addThings = (player: Player, id: number, num: number): void => {
  const { things } = state(player);
  things[id] = (things[id] ?? 0) + num;
};
itemKind(itemType.recipeThing, {
  ids: [TICKET, SPICE, ...recipes.map(({ id }) => fragmentOf(id))],
  // Outside the run nothing counts as held, although the state may still have it.
  count: (player, id) => (isRunning(player, RECIPES) ? (state(player).things[id] ?? 0) : 0),
  add: addThings,
  take: (player, id, num) => addThings(player, id, -num),
});

// ---- gifts: each of these friends gives at his hour, and receives something from others

const givers = [0, 1, 3, 4, 7].map((place) => crowd[place]!.userId);
/**
 * Matched with `givers` by position, so both lists must keep the same length and order.
 */
const hours = [7, 8, 9, 14, 19];
/**
 * The friends whose hour has come today. At ten o'clock these are the first three.
 */
const generous = (player: Player): number[] =>
  givers.filter((_, i) => player.now >= startOfDay(player.now) + hours[i]! * HOUR);
/**
 * Gifts not yet collected today. They wait for the veteran only; other players have none.
 */
const waiting = (player: Player): number[] =>
  player.isVeteran ? generous(player).filter((id) => !today(player).collected.includes(id)) : [];
/**
 * At most 2: one once the friend's own hour has come, and one if the player has given to him
 * today.
 */
const receivedBy = (player: Player, friendId: number): number =>
  Number(generous(player).includes(friendId)) + Number(today(player).given.includes(friendId));

const giftTimes = (day: number, player: Player): number[] =>
  isRunning(player, RECIPES) ? hours.map((hour) => day + hour * HOUR) : [];
/**
 * Turns a time from `giftTimes` back into its giver. It works for those hours only; another time
 * has no place in `hours` and gives undefined.
 */
const giverAt = (time: number): number => givers[hours.indexOf(Math.round((time - startOfDay(time)) / HOUR))]!;
onTime(33740, giftTimes, (_, time) => ({ userId: giverAt(time), time }));
onTime(33741, giftTimes, (_, time) => ({ userId: giverAt(time), time }));

const waitingGifts = (player: Player) =>
  textEntries(Object.fromEntries(waiting(player).map((id) => [id, setting('activity_food_prop')])));
const friendCounts = (player: Player) =>
  textEntries(Object.fromEntries(friends(player).friend.map((id) => [id, receivedBy(player, id)])));

// ---- requests

const learnedOf = (player: Player, group: number): string =>
  state(player)
    .learned.filter((id) => recipes[id - 1]?.type === group)
    .join(':');
/**
 * Both kinds of boxes share the list `opened`, so the kind has to be looked up for each id.
 */
const openedOf = (player: Player, kind: number): string =>
  state(player)
    .opened.filter((id) => boxes.find((box) => box.id === id)?.type === kind)
    .join(':');
/** Only groups with something in them have an entry. */
const entries = (textOf: (key: number) => string, keys: readonly number[]) =>
  textEntries(Object.fromEntries(keys.flatMap((key) => (textOf(key) ? [[key, textOf(key)]] : []))));

atLogin(1000360, (player) => ({
  propMap: textEntries(state(player).things),
  learnMap: entries((group) => learnedOf(player, group), [1, 2, 3, 4]),
  awardMap: entries((kind) => openedOf(player, kind), Object.values(boxKind)),
  recordMap: waitingGifts(player),
  friendNumMap: friendCounts(player),
  giveNum: today(player).given.join(':'),
  beGiveNum: today(player).received,
  activityId: RECIPES,
}));
// `toSorted` returns copies, so the player's own lists keep their order. The doubled brackets are
// needed because `concat` unpacks one level: the last entry is a list holding the count.
book('recipes', (player) => {
  if (!isRunning(player, RECIPES)) return [];
  const { learned, opened } = state(player);
  const { given, received } = today(player);
  const inOrder = (ids: readonly number[]) => ids.toSorted((one, other) => one - other);
  return [learned, opened, given, waiting(player)].map(inOrder).concat([[received]]);
});

/**
 * Ids are positions counted from 1, so 0 and 13 find nothing and are refused.
 */
const recipeOf = (id: number) => recipes[id - 1] ?? refuse('食谱不存在');

answer(LEARN, ({ activityNum, goodsId }, player) => {
  openRun(player, activityNum);
  const { award: _, numMax, rewards, type } = recipeOf(goodsId);
  const { learned, things } = state(player);
  if (learned.includes(goodsId)) refuse('该食谱已经学会');
  if ((things[fragmentOf(goodsId)] ?? 0) < numMax) refuse('碎片不足');
  // The fragments stay with the player. DECOMPOSE likewise holds back `numMax` of them, whether
  // the recipe is known or not.
  learned.push(goodsId);
  return { award: grant(player, rewards), learnRecord: learnedOf(player, type) };
});

/**
 * Each recipe stands here as often as its weight, so a plain pick is a weighted one. There are 4 ×
 * (5 + 3 + 2) = 40 entries: an easy recipe has 5 in 40, a hard one 2 in 40.
 */
const pool = recipes.flatMap((recipe) => Array.from({ length: Number(recipe.recruit) }, () => recipe));
answer(DRAW, ({ activityNum, number }, player) => {
  openRun(player, activityNum);
  if (number !== 1 && number !== 10) refuse('数量有误');
  const cost = pay(player, recipeThing(TICKET, number));
  // Each draw is made from the full pool, so one recipe may come up several times.
  const found = Array.from({ length: number }, () => player.random.pick(pool).award);
  return { cost, award: grant(player, joined(found)) };
});

answer(DECOMPOSE, ({ activityNum, resolve }, player) => {
  openRun(player, activityNum);
  const chosen = resolve.split('#').map((it) => it.split(':').map(Number));
  // Only what exceeds the need of the recipe may go. With 5 fragments of recipe 1, which needs 3,
  // up to 2 are spare. A missing or unreadable number fails the first comparison.
  const isSpare = ([id = 0, num = 0]: number[]) =>
    num > 0 && num <= (state(player).things[fragmentOf(id)] ?? 0) - recipeOf(id).numMax;
  if (!chosen.every(isSpare)) refuse('碎片不足');
  // Paid as one sum after all entries have passed. Two fragments of recipe 1 then bring 2 spice,
  // and two of recipe 9 bring 6.
  const cost = pay(player, joined(chosen.map(([id, num]) => recipeThing(fragmentOf(id!), num!))));
  return { cost, award: grant(player, joined(chosen.map(([id, num]) => times(recipeOf(id!).recover, num!)))) };
});

answer(EXCHANGE, ({ activityNum, conversion }, player) => {
  openRun(player, activityNum);
  const id = Number.parseInt(conversion, 10);
  const { award, cost, numMax } = recipeOf(id);
  // The reverse of the rule for decomposing: spice buys fragments only until the recipe's need is
  // met.
  if ((state(player).things[fragmentOf(id)] ?? 0) >= numMax) refuse('碎片已集齐');
  return { cost: pay(player, cost), award: grant(player, award) };
});

answer(GIVE, ({ activityNum, friendId }, player) => {
  openRun(player, activityNum);
  const { given } = today(player);
  if (!friends(player).friend.includes(friendId)) refuse('对方不是你的好友');
  // One gift a day for each friend, and no more than MOST_GIFTS altogether.
  if (given.includes(friendId) || given.length >= MOST_GIFTS) refuse('今日赠送次数已用完');
  if (receivedBy(player, friendId) >= MOST_GIFTS) refuse('对方今日已收满');
  // Comes before the reply, whose `num` and `giveNum` are to include this gift.
  given.push(friendId);
  return { num: receivedBy(player, friendId), giveNum: given.join(':') };
});

answer(COLLECT, ({ activityNum, parameter }, player) => {
  openRun(player, activityNum);
  const from = parameter.split(':').map(Number);
  const day = today(player);
  if (!from.every((id) => waiting(player).includes(id))) refuse('没有可领取的赠礼');
  // The gifts are taken all together or not at all: with 3 received today, a request for three is
  // refused though two would fit.
  if (day.received + from.length > MOST_GIFTS) refuse('今日可获得的赠礼已达上限');
  day.received += from.length;
  // Must precede the reply, where `waitingGifts` leaves out those collected.
  day.collected.push(...from);
  return { award: grant(player, recipeThing(TICKET, from.length)), recordMap: waitingGifts(player) };
});

answer(OPEN, ({ activityNum, awardId, type }, player) => {
  openRun(player, activityNum);
  const box = boxes.find((it) => it.id === awardId && it.type === type);
  const { learned, opened } = state(player);
  // For a top box the number of known recipes counts. For a bottom one, each recipe must either
  // belong to another season or be known. If no box was found, both tests pass, and turning the
  // request away is left to `claim`.
  const isReached =
    type === boxKind.top
      ? learned.length >= (box?.need ?? 0)
      : recipes.every((recipe) => recipe.type !== box?.need || learned.includes(recipe.id));
  return { award: claim(player, opened, box, isReached), awardRecord: openedOf(player, type) };
});

answer(COUNTS, ({ activityNum }, player) => {
  openRun(player, activityNum);
  return { friendNumMap: friendCounts(player) };
});

answer(BUY, ({ activityNum, number }, player) => {
  openRun(player, activityNum);
  const day = today(player);
  // Bought tickets use up the same allowance as collected gifts: after 3 gifts, 2 more can be
  // bought.
  if (number < 1 || day.received + number > MOST_GIFTS) refuse('今日可获得的赠礼已达上限');
  const cost = pay(player, times(setting('activity_food_prize'), number));
  // Follows the payment, so a refused one leaves the allowance untouched.
  day.received += number;
  return { cost, award: grant(player, recipeThing(TICKET, number)), num: day.received };
});

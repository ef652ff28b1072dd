/** The wandering merchant. */
import { answer, atLogin, daily, grant, type Player, part, pay, type Rows, refuse } from '../../area.ts';
import { lottery } from '../activity/treasure.ts';
import { role } from '../player/role.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';

const [MSG, BUY, REFRESH, RECOVERY] = [30401, 30402, 30403, 30404] as const;

/**
 * Both the stock at the start and the limit up to which refreshes come back.
 */
const FREE_REFRESHES = 5;
const REGAIN_SECONDS = 3600;
const REFRESH_COST = '1:1:20';
const SLOTS = 6;
const FREE = 1;
/**
 * Serves as the row's `type` and as the hundreds of its id, so VIP level 3 has the id 603.
 */
const VIP_REFRESHES = 6;
const VIP_LEVELS = 13;
/** The `type` of the treasure lottery's tasks that count the merchant's goods. */
const GOODS_TASK = 11;

/**
 * Ids follow the order of the lines, and a player's offer is kept as ids, so append new goods at
 * the end.
 */
const lines: readonly (readonly [award: string, cost: string, rebate: number])[] = [
  ['1:5:20', '2:1:3000', 8],
  ['31:5:1', '1:1:25', 5],
  ['2:5:10', '2:1:12000', 0],
  ['3:5:1', '3:1:20', 0],
  ['32:5:1', '1:1:140', 7],
  ['121:5:20', '2:1:16000', 8],
  ['4:5:5', '1:1:48', 8],
  ['301:8:10', '1:1:120', 6],
  ['122:5:5', '3:1:17', 9],
  ['44:5:1', '2:1:80000', 0],
  ['14:5:1', '1:1:300', 6],
  ['12:5:1', '2:1:45000', 9],
];
const goods = lines.map(([award, cost, rebate], i) => ({
  id: i + 1,
  award,
  cost,
  rebate,
  lvMax: 999,
  probability: 100,
}));

/**
 * Limits free and paid refreshes together: 20 a day at VIP 0, 80 at VIP 12.
 */
const dayCap = (vipLv: number): number => 20 + 5 * vipLv;

export const rows: Rows = {
  storeMysticalConfig: goods,
  gameConfig: [
    { name: 'renovate_max', value: String(FREE_REFRESHES) },
    { name: 'renovate_resume_time', value: String(REGAIN_SECONDS) },
    { name: 'renovate_cost', value: REFRESH_COST },
  ],
  vipAuthorityConfig: Array.from({ length: VIP_LEVELS }, (_, lv) => ({
    id: VIP_REFRESHES * 100 + lv,
    lv,
    type: VIP_REFRESHES,
    num: dayCap(lv),
    isShow: 0,
    intro: `云游商人每日可刷新{#009b04|${dayCap(lv)}}次。`,
  })),
};

/** `bought` holds the numbers of slots, which count from 1. */
export const merchant = part('merchant', () => ({
  offer: goods.slice(0, SLOTS).map(({ id }) => id),
  bought: [] as number[],
  flushNum: FREE_REFRESHES,
  recoverTime: 0,
}));
/**
 * Kept apart from the merchant's own state, so that a new day resets this count but neither the
 * offer nor the free refreshes.
 */
const today = daily('merchant today', () => ({ alreadyFlushNum: 0 }));

/**
 * Credits the free refreshes that came back since the last look; a `recoverTime` of 0 means that
 * no timer runs. The next time is counted from the last due time and not from now, so no part of
 * an hour is lost. With 2 left, due at 10:00 and a look at 12:30, the loop credits 10:00, 11:00
 * and 12:00, reaches 5 and stops the timer.
 */
function regained(player: Player) {
  const state = merchant(player);
  while (state.recoverTime > 0 && state.recoverTime <= player.now) {
    state.flushNum++;
    state.recoverTime = state.flushNum < FREE_REFRESHES ? state.recoverTime + REGAIN_SECONDS * 1000 : 0;
  }
  return { flushNum: state.flushNum, recoverTime: state.recoverTime };
}
/**
 * The goods are written as slot:id pairs, such as '1:7#2:3'.
 */
const offerOf = (player: Player) => ({
  ...regained(player),
  ...today(player),
  storeCommodity: merchant(player)
    .offer.map((id, i) => `${i + 1}:${id}`)
    .join('#'),
});

const stateOf = (player: Player) => ({ ...offerOf(player), buyMsg: merchant(player).bought.join(':') });

atLogin(1000223, stateOf);
answer(MSG, (_, player) => stateOf(player));
answer(RECOVERY, (_, player) => regained(player));

answer(BUY, ({ commodityId }, player) => {
  const { offer, bought } = merchant(player);
  // The request names slots and not goods, and may hold several, as in '2#5'.
  const slots = commodityId.split('#').map(Number);
  if (slots.some((slot) => bought.includes(slot))) refuse('商品已售罄');
  // A slot outside the offer finds no goods and is refused before anything is paid.
  const wares = slots.map((slot) => goods.find(({ id }) => id === offer[slot - 1]) ?? refuse('商品不存在'));
  const cost = pay(player, wares.map((it) => it.cost).join('#'));
  bought.push(...slots);
  // The deed counts once for a request, while the lottery's task below counts every slot bought.
  did(player, TaskDataMsg.YUNYOU_COUNT);
  const { progress } = lottery(player);
  progress[GOODS_TASK] = (progress[GOODS_TASK] ?? 0) + slots.length;
  return { cost, award: grant(player, wares.map((it) => it.award).join('#')), buyMsg: bought.join(':') };
});

answer(REFRESH, ({ type }, player) => {
  const state = merchant(player);
  if (today(player).alreadyFlushNum >= dayCap(role(player).vipLv)) refuse('今日刷新次数已用完');
  // `regained` has to run before the stock is tested, or a refresh that has just come back would
  // be missed.
  if (type === FREE && regained(player).flushNum === 0) refuse('免费次数不足');
  const cost = type === FREE ? '' : pay(player, REFRESH_COST);
  if (type === FREE) {
    state.flushNum--;
    // Starts the timer only if none runs, so that a second free refresh doesn't put off the first
    // one's return.
    state.recoverTime ||= player.now + REGAIN_SECONDS * 1000;
  }
  today(player).alreadyFlushNum++;
  state.offer = player.random.some(goods, SLOTS).map(({ id }) => id);
  // Slot numbers refer to the current offer, so the list must be emptied whenever the offer
  // changes.
  state.bought = [];
  did(player, TaskDataMsg.YUNYOUSHOP_UPDATA);
  return { cost, ...offerOf(player) };
});

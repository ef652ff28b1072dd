/** The couple dungeon and its shop. The veteran's stage is a close fight for him, and an easy one for his partner. */
import { SUPPORT_SLOT } from '../../../src/game/lineup/record.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  daily,
  grant,
  HOUR,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  rowOf,
  textEntries,
  times,
} from '../../area.ts';
import { gearOf } from '../arena/gear.ts';
import { npcFighters, npcTeam } from '../battle/foes.ts';
import { sell } from '../common/deals.ts';
import { fightersOf } from '../hero/others.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { mainLineup } from '../lineup/lineups.ts';
import { role } from '../player/role.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { partnerOf } from './marriage.ts';

const ME_BUYNUM = 31032;
const ME_SAODANG = 31033;
const ME_MSG = 31035;
const ME_HUAN = 31036;
const ME_FIGHT1 = 31037;
const ME_FIGHT = 31038;
const MESHOP_MSG = 31040;
const MESHOP_RES = 31041;
const ME_SHOP_BUY = 31042;

const STAGES = 20;
const FREE_TRIES = 2;
const TRY_PRICE = '1:1:50';
/**
 * Levels run from 0 to 12, so `levels` is a count and not the highest level.
 */
const VIP = { type: 11, levels: 13 };
const SHOP = { size: 8, price: '1:1:20', pause: 8 * HOUR };

/**
 * Levels 0 and 1 may buy one try, level 5 three, and level 12 seven.
 */
const limitAt = (vipLv: number): number => 1 + Math.floor(vipLv / 2);
const beans = (count: number): string => `208:5:${count}`;

/**
 * Each team gets a block of a hundred ids. Power grows by a third per stage: 12,000, then 15,960,
 * then 21,227.
 */
const teams = Array.from({ length: STAGES }, (_, i) =>
  npcTeam({ firstId: 100 * (i + 1), lv: 30 + 5 * i, power: Math.round(12_000 * 1.33 ** i) }),
);
/**
 * The last stage has -1 as `nextId`, which ends the chain.
 */
const stages = teams.map(({ npc }, i) => ({
  id: i + 1,
  yinyuanId: i + 1,
  nextId: i + 1 < STAGES ? i + 2 : -1,
  npc,
  isShow: '1',
  awardShoutong: `1:1:${50 + 10 * i}#${beans(40 + 10 * i)}`,
  awardSaodang: `${beans(15 + 3 * i)}#2:1:${10_000 + 2000 * i}#2:5:${3 + i}`,
}));

/**
 * Ten wares. The way `deal` steps through them relies on this length, and `ME_SHOP_BUY` relies on
 * ids that follow the position.
 */
const wares = (
  [
    ['31:5:1', 40, 3],
    ['32:5:1', 160, 1],
    ['30:5:1', 120, 2],
    ['2:5:20', 30, 5],
    ['3:5:2', 80, 2],
    ['121:5:30', 25, 5],
    ['122:5:5', 60, 2],
    ['102:8:5', 200, 1],
    ['205:8:5', 200, 1],
    ['2:1:50000', 20, 5],
  ] as const
).map(([award, price, num], i) => ({ id: i + 1, award, cost: beans(price), num }));

export const rows: Rows = {
  yinyuanConfig: stages,
  npcYinyuanConfig: teams.flatMap((team) => team.rows),
  yinyuanNumConfig: Array.from({ length: limitAt(VIP.levels) }, (_, i) => ({ id: i + 1, num: i + 1, cost: TRY_PRICE })),
  storeYinyuanConfig: wares,
  vipAuthorityConfig: Array.from({ length: VIP.levels }, (_, lv) => ({
    id: VIP.type * 100 + lv,
    lv,
    type: VIP.type,
    num: limitAt(lv),
    isShow: 0,
    intro: `情缘副本每日可购买{#009b04|${limitAt(lv)}}次。`,
  })),
  gameConfig: [
    { name: 'map_yinyuan_free_num', value: String(FREE_TRIES) },
    { name: 'store_yinyuan_refresh', value: SHOP.price },
  ],
};

/**
 * `customsPass` is the stage to fight next, counted from 1, not the last one cleared. So 16 means
 * that 15 are cleared, and `sweepAward` subtracts 2 to reach the index of stage 15.
 */
export const dungeon = part('coupleDungeon', (player) => ({
  customsPass: player.isVeteran ? 16 : 1,
  isPartnerFirst: false,
  /** The round of the running challenge; 0: none runs. */
  round: 0,
}));
/** A sweep's award is that of the highest cleared stage. */
export const sweepAward = (player: Player): string | undefined => stages[dungeon(player).customsPass - 2]?.awardSaodang;

/**
 * `freeCount` and `consumeCount` are tries used up, free and bought; `buyCount` is tries bought.
 */
export const tries = daily('coupleTries', () => ({ freeCount: 0, buyCount: 0, consumeCount: 0 }));

atFirst((player) => {
  if (player.isVeteran) grant(player, beans(600));
});
atLogin(1000305, (player) => ({ ...tries(player), customsPass: dungeon(player).customsPass }));
book('coupleDungeon', (player) => ({ ...tries(player), customsPass: dungeon(player).customsPass }));

/**
 * Keys '1' and '2' are the places in the order of fighting. `ids` is a new array at each call, so
 * it can be reversed in place.
 */
function placeMap(player: Player) {
  const ids = [player.userId, partnerOf(player).userId];
  if (dungeon(player).isPartnerFirst) ids.reverse();
  return ids.map((id, i) => ({ key: String(i + 1), value: String(id) }));
}

/** Which count the next try goes to. */
function nextTry(player: Player): 'freeCount' | 'consumeCount' {
  const { freeCount, buyCount, consumeCount } = tries(player);
  if (freeCount < FREE_TRIES) return 'freeCount';
  return consumeCount < buyCount ? 'consumeCount' : refuse('挑战次数不足');
}

answer(ME_MSG, (_, player) => ({
  customsPass: dungeon(player).customsPass,
  heroList: gearOf(partnerOf(player)).hero,
  placeMap: placeMap(player),
}));
answer(ME_HUAN, (_, player) => {
  // Called ahead of the change, so that a refusal here would leave the order as it was.
  partnerOf(player);
  dungeon(player).isPartnerFirst = !dungeon(player).isPartnerFirst;
  return { placeMap: placeMap(player) };
});
answer(ME_BUYNUM, ({ buyNum }, player) => {
  // Zero and negative numbers are refused, as they would lower the count. The limit covers the
  // day's purchases together: at level 4 it is 3, so after 2 a request for 2 more fails.
  if (buyNum < 1 || tries(player).buyCount + buyNum > limitAt(role(player).vipLv)) refuse('购买次数不足');
  const cost = pay(player, times(TRY_PRICE, buyNum));
  tries(player).buyCount += buyNum;
  return { cost, buyCount: tries(player).buyCount };
});
answer(ME_SAODANG, (_, player) => {
  partnerOf(player);
  // With no stage cleared the index is -1 and there is no award. Finding this out first means that
  // the refusal uses no try.
  const award = sweepAward(player) ?? refuse('请先通关第一关');
  // Refuses when no try is left, so it must stand before the grant.
  tries(player)[nextTry(player)]++;
  const { freeCount, consumeCount } = tries(player);
  return { award: grant(player, award), freeCount, consumeCount };
});

/**
 * After the last stage `customsPass` is 21, which finds no entry and is refused.
 */
const stageOf = (player: Player) => stages[dungeon(player).customsPass - 1] ?? refuse('已全部通关');

const teamOfPlayer = (player: Player) =>
  heroesIn(player, mainLineup(player)).filter(({ position }) => position !== SUPPORT_SLOT);

// Sends the fighters of one round. The partner fights when `isPartnerFirst` equals `round === 1`:
// in round 1 if he goes first, in round 2 if he doesn't. The player's own team takes the other
// round.
answer(ME_FIGHT1, ({ type: round }, player) => {
  const [state, partner] = [dungeon(player), partnerOf(player)];
  // The request for a round may come again, when its reply was lost.
  if (round === 2 && !state.round) refuse('请重新挑战');
  // Called for its refusal alone. The try is used in `ME_FIGHT`, when the result is known, so a
  // repeated request costs nothing.
  nextTry(player);
  const enemies = npcFighters(stageOf(player).npc, (id) => rowOf('npcYinyuanConfig', id));
  // The stand-in doesn't replay the first round: in the second, one enemy has fallen, and the others have half health.
  const worn = enemies.map((it, i) => ({ ...it, nowHp: i && Math.ceil((it.hp ?? 0) / 2) }));
  // Set after the checks, so a refused request doesn't start a challenge.
  state.round = round;
  return {
    fightHero: state.isPartnerFirst === (round === 1) ? fightersOf(partner) : ownFighters(player, teamOfPlayer(player)),
    enemyFightHero: round === 1 ? enemies : worn,
  };
});
// Takes the client's word for the winner. A win in either round, or a loss in the second, ends the
// challenge and uses a try.
answer(ME_FIGHT, ({ winUserId }, player) => {
  const state = dungeon(player);
  const isWin = winUserId === player.userId;
  if (!state.round) refuse('请重新挑战');
  // A first round lost decides nothing yet: `round` stays 1, no try is used, and the second round
  // may follow.
  if (!isWin && state.round === 1) return { msg: [] };
  // Must come before `customsPass` is raised, or the award would be that of the next stage.
  const award = isWin ? grant(player, stageOf(player).awardShoutong) : '';
  tries(player)[nextTry(player)]++;
  // Closes the challenge, so the same result sent again is refused and brings no second award.
  state.round = 0;
  if (isWin) state.customsPass++;
  const { freeCount, consumeCount: customsCount } = tries(player);
  const result = { award, customsPass: state.customsPass, freeCount, customsCount };
  return { msg: textEntries(result) };
});

// ---- the shop

/** Deals the shop's goods. `shown` is the first of those until now, so that a refresh brings others. */
function deal(player: Player, shown?: number): { id: number; bought: Record<number, number> }[] {
  // Without `shown` no ware is left out. The id less one is the index at which the row of goods
  // starts.
  const first = player.random.pick(wares.filter(({ id }) => id !== shown)).id - 1;
  // Steps of 3 through ten wares share no factor with ten, so the eight are all different: from
  // index 4 they are 4, 7, 0, 3, 6, 9, 2, 5. A change in the number of wares must keep this so.
  return Array.from({ length: SHOP.size }, (_, i) => ({ id: wares[(first + 3 * i) % wares.length]!.id, bought: {} }));
}

/**
 * With `freeTime` 0 the first free refresh is open at once.
 */
const shop = part('coupleShop', (player) => ({ stock: deal(player), freeTime: 0 }));
const stockOf = (player: Player) =>
  shop(player).stock.map(({ id, bought }, i) => ({ key: String(i + 1), value: `${id}#${bought[id] ?? 0}` }));

answer(MESHOP_MSG, (_, player) => {
  const { freeTime } = shop(player);
  return { storeCommodity: stockOf(player), storeFreeTime: freeTime > player.now ? freeTime : 0 };
});
answer(MESHOP_RES, ({ costType }, player) => {
  const state = shop(player);
  // Cost type 1 asks for the free refresh, which then closes for eight hours; any other type pays
  // and leaves that time alone.
  if (costType !== 1) pay(player, SHOP.price);
  else if (state.freeTime > player.now) refuse('免费刷新时间未到');
  else state.freeTime = player.now + SHOP.pause;
  // The new stock starts with empty `bought` records, so the limits begin again.
  state.stock = deal(player, state.stock[0]?.id);
  return { storeCommodity: stockOf(player) };
});
answer(ME_SHOP_BUY, ({ commodityId, num }, player) => {
  // `commodityId` is the place in the stock, counted from 1, while the `id` found there is that of
  // the ware.
  const { id, bought } = shop(player).stock[commodityId - 1] ?? refuse('商品不存在');
  const ware = wares[id - 1]!;
  // In a ware `num` is the limit, but in the request it is the amount, so the limit is passed
  // under its own name.
  const sold = sell(player, bought, { ...ware, limit: ware.num }, num);
  did(player, TaskDataMsg.SHOP_COUNT, num);
  return { ...sold, storeCommodity: stockOf(player) };
});

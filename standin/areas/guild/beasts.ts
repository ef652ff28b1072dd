/** The beasts of the player's guild. */
import type { FactionBossInfo } from '../../../src/schema/types.ts';
import { answer, atFirst, book, grant, type Player, part, pay, refuse, rowOf, rowsOf } from '../../area.ts';
import { OrderType, paidOrders, sell } from '../recharge/orders.ts';
import { food, TOP_LEVEL } from './beastRows.ts';
import { FOUNDED, guildState, guildsOf } from './guilds.ts';

/**
 * Keeps the beasts of each guild the player looks at, and answers the requests to list, unlock and
 * feed them. The store is filled guild by guild on first use through beastsOf, whose arrays are
 * the stored ones, so pushing to them or changing a beast in them is what saves progress.
 * Unlocking goes through locked for its checks and unlock for the change, whether paid in goods or
 * sold as an order. Changes are announced by tellMembers.
 */
const PUSH = 888988;
const LIST = 31735;
const UNLOCK = 31736;
const FEED = 31737;

const EXP_OF_FEEDING = 100;
const FREE = '0';
const UNCONDITIONAL = '-1';
const TIGER = 2;
/** The veteran's tiger is one feeding away from its second realm. */
const almostTen: FactionBossInfo = { bossId: TIGER, bossLv: 9, bossExp: 5450 };

atFirst((player) => void (player.isVeteran && grant(player, food(68))));

/** The beasts by guild. One that the player founds begins without any. */
const beasts = part('guildBeasts', (player) => ({
  ofGuild: (player.isVeteran ? { 1: [{ ...almostTen }] } : {}) as Record<number, FactionBossInfo[]>,
}));

/**
 * Takes the first row of that level, whichever beast it belongs to. This works because exp in the
 * table depends on the level alone.
 */
const expAt = (lv: number): number => rowsOf('factionBossLvConfig').find((row) => row.lv === lv)?.exp ?? 0;
/** The members of an old guild have fed its tiger already. */
const raisedBy = (lv: number): FactionBossInfo => ({ bossId: TIGER, bossLv: lv, bossExp: expAt(lv) });

export function beastsOf(player: Player, guild = guildState(player).id): FactionBossInfo[] {
  if (!guild) return [];
  const { ofGuild } = beasts(player);
  // An old guild's tiger starts at the guild's own level. The result is stored, so a later change
  // of the guild's level doesn't touch it. The guild has to be in guildsOf, or this throws.
  ofGuild[guild] ??= guild === FOUNDED ? [] : [raisedBy(guildsOf(player).find(({ id }) => id === guild)!.lv)];
  return ofGuild[guild];
}

const levelAt = (factionId: number, lv: number) =>
  rowsOf('factionBossLvConfig').find((row) => row.factionId === factionId && row.lv === lv);

/** All beasts that a guild has. A free one is there also before anybody has fed it. */
export const unlockedBeasts = (player: Player, guild = guildState(player).id): FactionBossInfo[] =>
  rowsOf('factionBossConfig').flatMap(({ id: bossId, cost, taskCondition }) => {
    const isFree = guild > 0 && cost === FREE && taskCondition === UNCONDITIONAL;
    const known = beastsOf(player, guild).find((it) => it.bossId === bossId);
    // A known beast is the stored object itself, while an unfed free one is a new object that
    // isn't stored yet. Feeding relies on this difference.
    return known ?? (isFree ? { bossId, bossLv: 0, bossExp: 0 } : []);
  });

/** A push tells all members, also the player, how the beast is now. */
function tellMembers(player: Player, beast: FactionBossInfo): FactionBossInfo {
  // Sends a copy, since the stored beast goes on changing with later feedings.
  player.pushAfter(PUSH, { model: { ...beast } });
  return { ...beast };
}
function locked(player: Player, bossId: number) {
  if (!guildState(player).id) refuse('你还没有公会');
  if (beastsOf(player).some((it) => it.bossId === bossId)) refuse('神兽已解锁');
  return rowOf('factionBossConfig', bossId) ?? refuse('没有这只神兽');
}
function unlock(player: Player, bossId: number): FactionBossInfo {
  const beast = { bossId, bossLv: 0, bossExp: 0 };
  beastsOf(player).push(beast);
  return tellMembers(player, beast);
}

answer(LIST, (_, player) => ({ factionBoss: beastsOf(player) }));
answer(UNLOCK, ({ bossId }, player) => {
  const { cost, taskCondition } = locked(player, bossId);
  // '1:100' becomes type 1 and need 100; '-1' becomes type -1 and need 0, which passes the check
  // below. Type 2 is refused here because such a beast is sold as an order.
  const [type = 0, need = 0] = taskCondition.split(':').map(Number);
  const paid = paidOrders(player).reduce((sum, { price }) => sum + price, 0);
  if (type === 2 || (type === 1 && paid < need)) refuse('累计充值未达到要求');
  // The price is taken before the beast is added, so a payment that throws leaves the beast
  // locked.
  return { cost: cost === FREE ? '' : pay(player, cost), factionBossListModel: unlock(player, bossId) };
});
sell(OrderType.guildBeast, ({ id }, player) => {
  const [type, topUpId = 0] = locked(player, id).taskCondition.split(':').map(Number);
  if (type !== 2) refuse('商品不存在');
  // Only the callback unlocks the beast; quoting the order changes nothing.
  return { topUpId, award: '', sold: () => unlock(player, id) };
});

answer(FEED, ({ bossId }, player) => {
  const beast = unlockedBeasts(player).find((it) => it.bossId === bossId) ?? refuse('神兽尚未解锁');
  if (beast.bossLv >= TOP_LEVEL) refuse('神兽已满级');
  const price = pay(player, levelAt(bossId, beast.bossLv)!.cost!);
  // The first feeding of a free beast stores it, after the payment. Without this its experience
  // would be lost.
  if (!beastsOf(player).includes(beast)) beastsOf(player).push(beast);
  beast.bossExp += EXP_OF_FEEDING;
  // Experience is a running total and isn't reset on a new level. The veteran's tiger goes from
  // 5450 to 5550, passes the 5500 of level 10 and stops short of the 6600 of level 11. Above the
  // top level there is no row, so Infinity ends the loop.
  while (beast.bossExp >= (levelAt(bossId, beast.bossLv + 1)?.exp ?? Infinity)) beast.bossLv++;
  return { cost: price, factionBossListModel: tellMembers(player, beast) };
});

book('guildBeasts', (player) => beastsOf(player).map(({ bossId, bossLv, bossExp }) => [bossId, bossLv, bossExp]));

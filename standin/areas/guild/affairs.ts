/** The affairs that members run for their guild. A new set is dealt each day. */
import {
  answer,
  atLogin,
  countedItems,
  daily,
  grant,
  HOUR,
  inLogin,
  itemType,
  joined,
  MINUTE,
  onTime,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  rowOf,
  rowsOf,
  setting,
  startOfDay,
  times,
} from '../../area.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { guildState } from './guilds.ts';
import { mustBeIn, onGuildJoined } from './hall.ts';

const [MSG, START, RECEIVE, FLUSH, UPGRADE, ONCE] = [31718, 31719, 31720, 31721, 31722, 31731] as const;

/**
 * A state above 1 isn't a code but the moment when the affair ends: later than `player.now` means
 * that it is running, otherwise it is done and its award is waiting.
 */
const [IDLE, COLLECTED] = [0, 1];
const AFFAIRS_A_DAY = 8;

/** Name, quality, minutes and award. */
const kinds = [
  ['清扫山门', 1, 30, '2:1:8000'],
  ['喂养仙鹤', 1, 30, '5:5:2#2:1:5000'],
  ['采集灵草', 2, 60, '1:5:5#2:1:10000'],
  ['看守丹炉', 2, 60, '2:5:5#2:1:10000'],
  ['修补法器', 3, 120, '101:5:10#18:1:40'],
  ['抄录心法', 3, 120, '4:5:2#18:1:40'],
  ['护送灵石商队', 4, 240, '1:1:30#18:1:80'],
  ['探查妖气', 4, 240, '31:5:1#18:1:80'],
  ['迎接上仙', 5, 480, '1:1:60#32:5:1#18:1:120'],
] as const;
/**
 * Added to the award of each kind, so an affair of quality 5 brings 50 before the guild affair
 * level's bonus.
 */
const experience = (quality: number): string => `1:${itemType.guildAffair}:${10 * quality}`;

const LEVELS = 20;

/**
 * `exp` is a running total: 0, 100, 300, 600 and 1000 for the first five levels. An upgrade costs
 * the difference between two rows. The last level has -1 as `next`, which matches no row.
 */
export const rows: Rows = {
  associationAffairConfig: kinds.map(([name, quality, time, award], i) => ({
    id: i + 1,
    name,
    quality,
    time,
    award: `${award}#${experience(quality)}`,
    awardExtra: '0',
    probability: 10 * (6 - quality),
    probabilityRefresh: 10 * (6 - quality),
  })),
  associationAffairLvConfig: Array.from({ length: LEVELS }, (_, i) => ({
    id: i + 1,
    lv: i + 1,
    exp: 50 * i * (i + 1),
    cost: `2:1:${20_000 * (i + 1)}`,
    next: i + 1 < LEVELS ? i + 2 : -1,
    coefficient: 0.05 * i,
    text: '',
  })),
  gameConfig: Object.entries({
    association_affair_cost: '1:1:10',
    association_affair_num: 10,
    association_affair_max: AFFAIRS_A_DAY,
  }).map(([name, value]) => ({ name, value: String(value) })),
};

const level = part('guildAffairLevel', ({ isVeteran }) => ({ lv: isVeteran ? 4 : 1 }));
/**
 * Experience is held as a counted item, so awards can grant it like any other. Upgrades spend it,
 * so this is what is left and not the total ever earned.
 */
const expCounts = countedItems(itemType.guildAffair, [1], ({ isVeteran }) => ({ 1: isVeteran ? 430 : 0 }));
inLogin((player) => ({
  userModel: { associationAffairLv: level(player).lv, associationAffairExp: expCounts(player)[1] ?? 0 },
}));

/** Draws an affair. The better it is, the rarer. */
function deal(player: Player): number {
  // Each affair is put in once for every ten points of probability: five times at quality 1, once
  // at quality 5. A probability that isn't a multiple of ten would make `Array` throw.
  const all = rowsOf('associationAffairConfig').flatMap(({ id, probability }) =>
    Array<number>(probability / 10).fill(id),
  );
  return player.random.pick(all);
}

const today = daily('guildAffairsToday', () => ({ refreshes: 0 }));
/** The veteran finds an affair in each state, and a second rare one to start. */
const dealt = part('guildAffairsDealt', (player) => ({
  day: startOfDay(player.now),
  affairs: Array.from({ length: AFFAIRS_A_DAY }, (_, i) => ({
    id: i + 1,
    affairId: (player.isVeteran && [5, 7, 8, 3, 8][i]) || deal(player),
    state: player.isVeteran ? ([player.now - HOUR, IDLE, player.now + 2 * HOUR, COLLECTED][i] ?? IDLE) : IDLE,
  })),
}));
/** A new day replaces the affairs that nobody has started and those whose award is collected. */
function affairsOf(player: Player) {
  const state = dealt(player);
  // The day changes when the affairs are next read, not by a timer. Storing the new day at once
  // keeps a second reading from dealing again.
  if (state.day < startOfDay(player.now)) {
    state.day = startOfDay(player.now);
    // States above `COLLECTED` are running affairs and finished ones with an award waiting, so
    // neither is lost overnight. The others keep their place's id.
    state.affairs = state.affairs.map((it) =>
      it.state > COLLECTED ? it : { id: it.id, affairId: deal(player), state: IDLE },
    );
  }
  return state.affairs;
}
const stateOf = (player: Player) => ({
  refreshNum: today(player).refreshes,
  arrair: guildState(player).id ? affairsOf(player) : [],
});
atLogin(1000294, stateOf);
answer(MSG, (_, player) => stateOf(player));
onTime(1000294, (midnight) => [midnight], stateOf);
// The list is empty for a player without a guild, so it has to be sent again once he joins.
onGuildJoined.push((player) => player.pushAfter(1000294, stateOf(player)));

function affairOf(player: Player, id: number) {
  mustBeIn(player);
  // Reads through `affairsOf`, so a new day's set is in place before the id is looked up.
  return affairsOf(player).find((it) => it.id === id) ?? refuse('事务不存在');
}
function collect(player: Player, id: number): string {
  const affair = affairOf(player, id);
  // The first test refuses both idle and collected affairs, whose states are codes and would
  // otherwise pass as times long gone.
  if (affair.state <= COLLECTED || affair.state > player.now) refuse('事务尚未完成');
  // Marked before the award is granted, so an id that appears twice in one request is refused the
  // second time.
  affair.state = COLLECTED;
  const bonus = 1 + (rowOf('associationAffairLvConfig', level(player).lv)?.coefficient ?? 0);
  const { award, quality } = rowOf('associationAffairConfig', affair.affairId)!;
  // The bonus can leave fractions: at level 4 it is 1.15, and 10 becomes 11.5. The pattern takes
  // only the last number of each item, the amount, and rounds it down to 11, leaving ids and types
  // alone.
  const gained = times(award, bonus).replace(/:([\d.]+)(?=#|$)/g, (_, num) => `:${Math.floor(Number(num))}`);
  return grant(player, gained || experience(quality));
}

answer(START, ({ affairId }, player) => {
  const affair = affairOf(player, affairId);
  if (affair.state !== IDLE) refuse('事务已经开始');
  affair.state = player.now + (rowOf('associationAffairConfig', affair.affairId)?.time ?? 0) * MINUTE;
  did(player, TaskDataMsg.MENGPAISHIWU);
  return { arrair: affair };
});
answer(RECEIVE, ({ affairId }, player) => {
  const award = collect(player, affairId);
  // The affair is read after collecting, so the reply shows it as collected.
  return { arrair: affairOf(player, affairId), award };
});
answer(ONCE, ({ affairIds }, player) => ({
  award: joined(affairIds.split(':').map((id) => collect(player, Number(id)))),
}));
answer(FLUSH, (_, player) => {
  mustBeIn(player);
  const affairs = affairsOf(player);
  const { refreshes } = today(player);
  const idle = affairs.filter(({ state }) => state === IDLE);
  if (!idle.length) refuse('没有尚未开始的事务');
  if (refreshes >= Number(setting('association_affair_num'))) refuse('今日刷新次数已用完');
  // The price is for each idle affair, so five cost five times the setting, yet it uses up one
  // refresh. Running and finished affairs are neither charged for nor replaced.
  const cost = pay(player, times(setting('association_affair_cost'), idle.length));
  for (const affair of idle) affair.affairId = deal(player);
  // `refreshes` above is a copy of the number, so the count must be raised on the stored object.
  today(player).refreshes++;
  return { cost, arrair: affairs };
});
answer(UPGRADE, (_, player) => {
  const row = rowOf('associationAffairLvConfig', level(player).lv);
  const next = row && rowOf('associationAffairLvConfig', row.next);
  if (!next) refuse('已达上限');
  const need = next.exp - row.exp;
  const counts = expCounts(player);
  // Checked before the payment, so a player short of experience doesn't lose the other cost.
  if ((counts[1] ?? 0) < need) refuse('事务经验不足');
  const cost = pay(player, row.cost);
  // What is left over carries on. From level 4 to 5 the need is 1000 - 600 = 400, so a player with
  // 430 keeps 30.
  counts[1] = (counts[1] ?? 0) - need;
  level(player).lv = next.id;
  return { cost, affairExp: counts[1], affairLv: next.id };
});

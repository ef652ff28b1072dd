/** The beacon cities: the siege, what the taken cities yield, rankings and store. */
import { mostOf } from '../../../src/game/common/limit.ts';
import { incomeBetween, incomeStart, refillsBetween } from '../../../src/game2/festival/beacons/reckoning.ts';
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  book,
  type Counts,
  DAY,
  grant,
  HOUR,
  idNums,
  MINUTE,
  ofCrowd,
  type Player,
  refuse,
  rowOf,
  rowsOf,
  setting,
  textEntries,
} from '../../area.ts';
import { BEACON_CITIES } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { atEndOf, isRunning, ofRun, openRun } from '../activity/runs.ts';
import { npcFighters } from '../battle/foes.ts';
import { hasLevelFor } from '../city/features.ts';
import { claim, sell } from '../common/deals.ts';
import { ranking } from '../common/ranking.ts';
import { runCurrency } from '../common/runCurrency.ts';
import { mailAward } from '../social/mail.ts';
import { cities, token } from './beaconRows.ts';

const [BUY, GET_RANKS, GET_INCOME, DEFENDERS, REPORT, GET_AWARD] = [33671, 33672, 33674, 33676, 33677, 33678] as const;

/**
 * Only `book` at the end reads this. Below that feature's level its entry is empty.
 */
const FEATURE = 272;
/** What a lost fight takes off each defender, as a share of his full health. */
const WOUND = 0.3;
/**
 * Granted for each reported fight, won or lost: ten of the city token and 30,000 of thing `2:1`.
 * Entries are parted by "#", and each reads id, type, number.
 */
const SPOILS = `1:${token.type}:10#2:1:30000`;

export const { rows, pictures } = announced([
  {
    id: BEACON_CITIES,
    type: ActivityCMD.FIRECITY,
    name: '烽火连城',
    word: '烽火',
    sign: 'fire-bowl:fire',
    daysAgo: 3,
    days: 14,
  },
]);

/**
 * The full line-up of a city, built anew on each call from its `npc` column. The order matters:
 * `afterFights` matches shares by index, and REPORT treats the first defender differently from the
 * rest. Elsewhere wounds are found by `positionAtt`.
 */
const fightersOf = (city: number) =>
  npcFighters(rowOf('activityCityConfig', city)?.npc ?? '', (id) => rowOf('npcCityConfig', id) as never);

/** The defenders' hit points by position, if fights have left them these shares of their health. */
const afterFights = (city: number, shares: readonly number[]): Counts =>
  Object.fromEntries(
    fightersOf(city).map(({ positionAtt, hp = 0 }, i) => [positionAtt!, Math.ceil(hp * (shares[i] ?? 1))]),
  );

/** The veteran holds the first city and has wounded the next one. */
export const beacons = ofRun(BEACON_CITIES, ({ isVeteran, now }) => ({
  used: isVeteran ? 3 : 0,
  /** The time up to which `used` takes refilled points into account. */
  usedAt: now,
  /** When each taken city fell. */
  taken: (isVeteran ? { 1: now - 5 * HOUR - 25 * MINUTE } : {}) as Counts,
  hurt: (isVeteran ? { 2: afterFights(2, [0, 0.35, 0.6]) } : {}) as Record<number, Counts>,
  opened: [] as number[],
  collectedAt: 0,
  tokens: isVeteran ? 85 : 0,
  bought: {} as Counts,
  damage: isVeteran ? 860_000 : 0,
  /** The city under attack; the report doesn't name it. */
  attacked: 0,
}));

// Names `tokens` as the field for this type of currency. No handler here changes the field
// directly; they go through `grant`.
runCurrency(token.type, BEACON_CITIES, beacons, 'tokens');

// ---- points and income, which come with time

const lastAttack = (player: Player): number =>
  openRun(player, BEACON_CITIES).overTime - Number(setting('activity_city_day')) * DAY;

/**
 * Points come back lazily: nothing runs on a timer, so code that needs a current `used` must read
 * the state through here. Outside the run the state is returned as it stands.
 */
function stateOf(player: Player) {
  const state = beacons(player);
  if (!isRunning(player, BEACON_CITIES)) return state;
  const refills = refillsBetween(state.usedAt, player.now, lastAttack(player));
  // `used` counts upwards, so a refill lowers it. It stops at 0, and refills beyond that are lost:
  // with 3 used and a refill worth 2, two refills leave 0, not -1.
  state.used = Math.max(0, state.used - refills * Number(setting('activity_city_re')));
  // Without this step the next call would count the same refills again.
  state.usedAt = player.now;
  return state;
}
/**
 * Refuses without changing points. The callers go on as if all is well, so they rely on `refuse`
 * not returning. The bound is inclusive: with a limit of 10 and 8 used, a cost of 2 passes and 3
 * is refused.
 */
const checkPoints = (player: Player, points: number): void => {
  if (player.now >= lastAttack(player)) refuse('攻城时间已结束');
  if (stateOf(player).used + points > Number(setting('activity_city_num'))) refuse('行动力不足');
};
/**
 * The check comes first, so a refusal leaves `used` as it was. Exploring pays through here too and
 * therefore ends together with the attacks.
 */
const spend = (player: Player, points: number): void => {
  checkPoints(player, points);
  stateOf(player).used += points;
};

/**
 * Reads `beacons` directly, as refills of points have no bearing on the taken cities. Each id in
 * `taken` must have a row, or reading `num` throws.
 */
const held = (player: Player) =>
  Object.entries(beacons(player).taken).map(([id, since]) => ({
    since,
    num: rowOf('activityCityConfig', Number(id))!.num!,
  }));
/**
 * Uncollected income stops growing after `activity_city_time` hours from its start. If that were
 * 12, a player who comes back after 20 hours would find the income of the first 12. A start of 0
 * gives an empty list.
 */
function incomeOf(player: Player) {
  const start = incomeStart(held(player), beacons(player).collectedAt);
  const end = Math.min(player.now, start + Number(setting('activity_city_time')) * HOUR);
  return start ? incomeBetween(held(player), start, end) : [];
}

/**
 * The part of the state that login and REPORT both send. Cities without wounds or losses have no
 * entry in `cityHpMap`.
 */
const siege = (player: Player) => {
  const { hurt, taken } = beacons(player);
  // Walks the line-up rather than the stored wounds, so the text keeps the defenders' order. It
  // relies on `hurt[city]` holding every position, which `afterFights` and REPORT both see to.
  const leftIn = (city: number) =>
    fightersOf(city)
      .map(({ id, positionAtt }) => `${id}:${positionAtt}:${hurt[city]![positionAtt!]}`)
      .join('#');
  return {
    cityHpMap: Object.keys(hurt).map((key) => ({ key, value: leftIn(Number(key)) })),
    cityMap: textEntries(taken),
  };
};

// `executionNumber` carries the points used, not those left. Going through `stateOf` brings it up
// to date first.
atLogin(33673, (player) => {
  const { used, opened, collectedAt, bought, tokens } = stateOf(player);
  return {
    ...siege(player),
    executionNumber: used,
    awardRecord: opened.join('#'),
    userAttackCity: { lastActiveTime: 0, lastGetAwardTime: collectedAt, idleAward: '' },
    activityId: BEACON_CITIES,
    resultMap: idNums(bought),
    logMap: incomeOf(player).map(({ time, num }) => ({ key: String(time), value: String(num) })),
    count: tokens,
  };
});

// ---- attacks

answer(DEFENDERS, ({ activityNum, cityId }, player) => {
  openRun(player, activityNum);
  const { taken, hurt } = stateOf(player);
  const city = cities.find(({ id }) => id === cityId) ?? refuse('没有这座城池');
  // Each city named in `needId` must have fallen. "1#2" asks for both, while an entry of "0" turns
  // into a falsy number and asks for nothing.
  if (city.needId.split('#').some((id) => Number(id) && !taken[Number(id)])) refuse('须先攻占前面的城池');
  // Only a check; the points are taken when the fight is reported.
  checkPoints(player, Number(setting('activity_city_cost')));
  // No fight is opened for a city already taken, so `attacked` keeps its value.
  if (taken[cityId]) return { fightHero: [] };
  // REPORT reads the city from here. Asking for another city's defenders before the report
  // replaces it.
  beacons(player).attacked = cityId;
  // A city never fought has no wounds stored, so full health stands in. `??` matters here: a
  // defender stored with 0 must stay at 0.
  return {
    fightHero: fightersOf(cityId).map((it) => ({ ...it, nowHp: hurt[cityId]?.[it.positionAtt!] ?? it.hp! })),
  };
});

// Settles the fight that DEFENDERS opened. A win takes the city whatever its defenders had left; a
// loss wounds each of them, and the wounds add up over later fights.
answer(REPORT, ({ activityNum, winUserId }, player) => {
  openRun(player, activityNum);
  const state = stateOf(player);
  const city = state.attacked || refuse('战斗已结束');
  // Comes before `attacked` is cleared, so that a refusal leaves the fight open.
  spend(player, Number(setting('activity_city_cost')));
  // From here on a second report of the same fight is refused.
  state.attacked = 0;
  const isTaken = winUserId === player.userId;
  let left = 0;
  for (const { positionAtt, hp = 0 } of fightersOf(city)) {
    const before = state.hurt[city]?.[positionAtt!] ?? hp;
    // One defender always keeps a hit point, because the city isn't taken.
    const after = isTaken ? 0 : Math.max(left ? 0 : 1, Math.ceil(before - hp * WOUND));
    // `left` is 0 only for the first defender, so he is the one who keeps a hit point; the others
    // may drop to 0. With 1,000 full health, he goes 1000, 700, 400, 100, 1 over four losses.
    left += after;
    state.hurt[city] = { ...state.hurt[city], [positionAtt!]: after };
    // The veteran's second city starts with its first defender at 0, and a loss sets him to 1. The
    // lower bound keeps that -1 out of the damage.
    state.damage += Math.max(0, before - after);
  }
  // The time of the fall is what income is reckoned from. Removing the wounds also drops the city
  // from `cityHpMap`.
  if (isTaken) {
    state.taken[city] = player.now;
    delete state.hurt[city];
  }
  return { ...siege(player), award: grant(player, SPOILS), executionNumber: state.used };
});

// ---- what a taken city gives

const deed = { chest: 1, exploration: 2 } as const;
// A chest goes through `claim` with the list `opened` and costs no points. Any other `type` counts
// as exploring, which costs points each time and gives one random entry of `randomAward`.
answer(GET_AWARD, ({ activityNum, cityId, type }, player) => {
  openRun(player, activityNum);
  const { taken, opened } = stateOf(player);
  const city = cities.find(({ id }) => id === cityId) ?? refuse('没有这座城池');
  if (!taken[cityId]) refuse('请先攻占这座城池');
  if (type === deed.chest) return { award: claim(player, opened, city, true), awardRecord: opened.join('#') };
  spend(player, Number(setting('activity_city_cost_time')));
  return { award: grant(player, player.random.pick(city.randomAward.split('#'))), awardRecord: opened.join('#') };
});

answer(GET_INCOME, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const num = incomeOf(player).reduce((sum, hour) => sum + hour.num, 0);
  if (!num) refuse('暂无可领取的收益');
  // Must follow the sum above, because `incomeOf` starts from `collectedAt`.
  beacons(player).collectedAt = player.now;
  return { award: grant(player, `${token.id}:${token.type}:${num}`) };
});

answer(BUY, ({ activityNum, commodityId, buyNum }, player) => {
  openRun(player, activityNum);
  const { bought } = beacons(player);
  const goods = rowOf('activityCityStoreConfig', commodityId) ?? refuse('商品不存在');
  const { id, award, cost, limitationType, limitationNum } = goods as Required<typeof goods>;
  const limit = mostOf(limitationType, limitationNum);
  // `sell` gets the live `bought` record, and the reply reads the same object afterwards.
  const deal = sell(player, bought, { id, award, cost, limit }, buyNum);
  return { ...deal, resultMap: idNums(bought) };
});

// ---- rankings

const outputOf = ofCrowd('beaconOutput', ({ power }, random) =>
  Math.round((power / 60_000) * random.between(0.6, 1.4)),
);
/**
 * Made-up scores for the other players, scaled by power. A power of 600,000 gives an output of 6
 * to 14 above and a damage of 1.2 to 7.2 million here.
 */
const damageOf = ofCrowd('beaconDamage', ({ power }, random) => power * random.between(2, 12));
const pointsOf = ofCrowd('beaconPoints', (_, random) => Math.floor(random.between(0, 12)));

const [OUTPUT, DAMAGE] = [1, 2];
/**
 * Output is the summed `num` of the cities held now, not the income collected so far. Any type
 * other than OUTPUT is ranked by damage.
 */
function standings(player: Player, type: number) {
  const output = held(player).reduce((sum, { num }) => sum + num, 0);
  return type === OUTPUT
    ? ranking(player, output, outputOf, true)
    : ranking(player, stateOf(player).damage, damageOf, true);
}
for (const [type, name] of [
  [OUTPUT, '烽火连城产出排名'],
  [DAMAGE, '烽火连城伤害排名'],
] as const) {
  mailAward(name, atEndOf(BEACON_CITIES), (player) => {
    const { rank } = standings(player, type).own;
    const bands = rowsOf('activityCityRankConfig').filter((row) => row.type === type);
    // Both ends of a band belong to it, so a band from 2 to 5 covers ranks 2 and 5. A rank outside
    // all bands yields no award.
    return [bands.find(({ start, end }) => start <= rank && rank <= end)?.award, rank];
  });
}

answer(GET_RANKS, ({ pageNum, type }, player) => {
  const { own, page } = standings(player, type);
  // The player's own points left. Rows of the crowd have `other` set and show an invented number
  // instead.
  const left = Number(setting('activity_city_num')) - stateOf(player).used;
  return {
    userRankMsg: page(pageNum).map(({ score, other, ...row }) => ({
      ...row,
      rankData: score,
      rankData2: other ? pointsOf(other) : left,
    })),
    userRank: own.rank,
    rankData: own.score,
    rankData2: left,
  };
});

book('fireCity', (player) => {
  const { used, taken, opened, bought, collectedAt } = stateOf(player);
  return isRunning(player, BEACON_CITIES) && hasLevelFor(player, FEATURE)
    ? [used, siege(player).cityHpMap, Object.keys(taken), opened, idNums(bought), collectedAt > 0]
    : [];
});

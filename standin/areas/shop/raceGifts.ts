/** The customisation: awards and gifts for the stars of one hero. */
import { answer, atLogin, type Counts, dayNumber, type Player, type Rows, refuse, textEntries } from '../../area.ts';
import { CAMP_GIFTS } from '../activity/ids.ts';
import { isRunning, ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { heroes } from '../hero/heroes.ts';
import { universalShards } from '../hero/prices.ts';
import { heroOf } from '../hero/roster.ts';
import { OrderType, sell } from '../recharge/orders.ts';

const [GETMSG, CHANGEHERO, FREEAWARD] = [31856, 31857, 31858] as const;

const CHANGES = 1;
const ROUND_DAYS = 14;
/**
 * `needStar` also serves as the key under which claims and purchases are kept, so it must stay
 * unique among the steps.
 */
const steps = [
  { needStar: 1, topUpId: 6 },
  { needStar: 3, topUpId: 30 },
  { needStar: 5, topUpId: 68 },
  { needStar: 8, topUpId: 128 },
  { needStar: 10, topUpId: 328 },
];
/**
 * Quality 5 with the third step gives id 52, a free award of 5 * 5 * 2 = 50, a fixed one of 680,
 * and '3' as the link to `optionalId` in `ofRaces`.
 */
const tiers = [4, 5].flatMap((heroQuality) =>
  steps.map((step, i) => ({
    ...step,
    id: heroQuality * 10 + i,
    heroQuality,
    num: 2,
    version: 1,
    awardFree: `2:5:${heroQuality * step.needStar * 2}`,
    awardFixed: `1:1:${step.topUpId * 10}`,
    awardOptional: String(i + 1),
  })),
);
/** Universal shards, which help whichever hero of the race is locked. */
const ofRaces = [1, 2, 3, 4, 5].flatMap((heroRace) =>
  steps.map((_, i) => ({
    id: heroRace * 10 + i,
    optionalId: i + 1,
    heroRace,
    version: 1,
    award: universalShards(5 * (i + 1)),
  })),
);

export const rows: Rows = {
  activityRaceConfig: tiers,
  activityRaceAwardConfig: ofRaces,
  gameConfig: [{ name: 'activity_race_change', value: String(CHANGES) }],
  tipsConfig: [{ id: 232, text: '请先选择并锁定英雄' }],
};

/**
 * A function, so that each new state gets lists of its own.
 */
const fresh = () => ({ heroId: 0, count: 0, claimed: [] as number[], bought: {} as Counts });
const stateNow = ofRun(CAMP_GIFTS, () => ({ ...fresh(), round: 0 }));

/** The player's state. It begins anew every fourteen days, if all gifts for the locked hero are bought by then. */
export function customized(player: Player): ReturnType<typeof fresh> {
  const state = stateNow(player);
  // `roundOf` needs an open run; outside one the stored round is kept and nothing is reset.
  const round = isRunning(player, CAMP_GIFTS) ? roundOf(player) : state.round;
  // Tested just when the round has changed. If gifts are still unbought then, the new round is
  // stored all the same, and the next chance comes with the next change.
  if (round !== state.round && isBoughtOut(state)) Object.assign(state, fresh());
  // Hands back the state object itself, not a copy, so callers can write to it. A reset puts new
  // lists in, so fetch them after this call.
  return Object.assign(state, { round });
}
/**
 * Days 1 to 14 give round 0, and day 15 gives round 1.
 */
const roundOf = (player: Player): number =>
  Math.floor((dayNumber(openRun(player, CAMP_GIFTS).startTime, player.now) - 1) / ROUND_DAYS);

function isBoughtOut({ heroId, bought }: ReturnType<typeof fresh>): boolean {
  const quality = heroes.find(({ id }) => id === heroId)?.quality;
  const gifts = tiers.filter(({ heroQuality }) => heroQuality === quality);
  // `every` is true for an empty list, so without the length test a state with no locked hero
  // would count as bought out.
  return gifts.length > 0 && gifts.every(({ needStar, num }) => (bought[needStar] ?? 0) >= num);
}

function stateOf(player: Player) {
  const { heroId, count, claimed, bought } = customized(player);
  return {
    activityId: CAMP_GIFTS,
    heroId: heroId ? String(heroId) : '',
    count,
    freeAward: claimed.join('#'),
    optionalAwardNum: textEntries(bought),
  };
}

/**
 * Finds the tier by the quality of the locked hero and the star asked for, then compares that star
 * with the hero's own. The race goes along for the choice of shards.
 */
function reachedTier(player: Player, activityId: number, star: number) {
  openRun(player, activityId);
  const { heroId, heroStar } = heroOf(player, customized(player).heroId);
  const hero = heroes.find(({ id }) => id === heroId);
  const tier = tiers.find((it) => it.heroQuality === hero?.quality && it.needStar === star) ?? refuse('奖励不存在');
  return heroStar >= star ? { ...tier, race: hero?.race } : refuse('英雄星级不足');
}

atLogin(31856, stateOf);
answer(GETMSG, (_, player) => stateOf(player));
answer(CHANGEHERO, ({ activityNum, heroId }, player) => {
  openRun(player, activityNum);
  heroOf(player, heroId);
  const state = customized(player);
  // The first choice is free and leaves the count at 0; one change raises it to 1, and the next is
  // refused. Claims and purchases stay with the state when the hero changes.
  if (state.heroId && state.count >= CHANGES) refuse('更换次数已用完');
  if (state.heroId) state.count++;
  state.heroId = heroId;
  return {};
});
answer(FREEAWARD, ({ activityNum, star }, player) => {
  const { awardFree } = reachedTier(player, activityNum, star);
  // The star serves as the id here, so `claimed` holds stars and not tier ids.
  return { award: claim(player, customized(player).claimed, { id: star, award: awardFree }, true) };
});
sell(OrderType.raceGift, ({ id: star, activityId }, player) => {
  const { topUpId, num, awardFixed, awardOptional, race } = reachedTier(player, activityId, star);
  const { bought } = customized(player);
  const count = bought[star] ?? 0;
  if (count >= num) refuse('购买次数不足');
  // For star 8 `awardOptional` is '4', which finds the row with 20 shards for the hero's race.
  const ofRace = ofRaces.find((it) => it.optionalId === Number(awardOptional) && it.heroRace === race);
  return { topUpId, award: `${awardFixed}#${ofRace?.award}`, sold: () => Object.assign(bought, { [star]: count + 1 }) };
});

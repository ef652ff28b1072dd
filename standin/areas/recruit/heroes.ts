/** The hero recruits. */
import {
  answer,
  atLogin,
  book,
  crowd,
  daily,
  elementsOf,
  grant,
  itemType,
  type Player,
  part,
  type Rows,
  refuse,
  rowOf,
  rowsOf,
  setting,
  times,
} from '../../area.ts';
import { lottery } from '../activity/treasure.ts';
import { heroes } from '../hero/heroes.ts';
import { findHero } from '../hero/roster.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { asMsg, awardOf, countOf, drawFrom, freeTimeOf, numberSetting, type Prize, payDraws, poolOf } from './pools.ts';

const [RECRUIT_MSG, RECRUIT, RACERECRUIT, RECRUIT_HIGHER, DRAW] = [31000, 31001, 31002, 31018, 31023] as const;

const [ORDINARY, FRIENDSHIP, SENIOR, POINTS] = [1, 2, 3, 4];
/**
 * Indexed by the costType of a hero request: 0 is free, 1 item, 2 ingots. summonMeans in pools.ts
 * has another order, so the two lists can't stand in for each other.
 */
const MEANS = ['free', 'item', 'ingots'] as const;
const RACES = [1, 2, 3, 4];
const RACE_RECRUITS = 21;
/** A new player's first senior recruit brings the first of these whom he lacks. */
const FIRST_HEROES = [202, 301];

const whole = (quality: number, from = heroes): string[] =>
  from.filter((hero) => hero.quality === quality).map(({ id }) => `${id}:${itemType.hero}:1`);
const shards = (quality: number, num: number): string[] =>
  heroes.filter((hero) => hero.quality === quality).map(({ id }) => `${id}:${itemType.heroShard}:${num}`);

/**
 * The keys serve twice: as the names that kinds refers to, and as the weight columns of
 * heroRecruitConfig. A tier's percentage is shared evenly by its awards, so the 4 % of senior
 * draws is the chance of getting some quality 5 hero, not a given one.
 */
const pools = {
  recruitShow: poolOf([
    [2, whole(4)],
    [18, whole(3)],
    [40, shards(3, 4)],
    [40, whole(2)],
  ]),
  friendRecruitShow: poolOf([
    [0.5, whole(5)],
    [2.5, whole(4)],
    [27, whole(3)],
    [70, whole(2)],
  ]),
  advancedRecruitShow: poolOf([
    [4, whole(5)],
    [12, whole(4)],
    [44, whole(3)],
    [40, whole(2)],
  ]),
  integralRecruit: poolOf([
    [40, whole(5)],
    [60, whole(4)],
  ]),
};
type Column = keyof typeof pools;

/**
 * An award that a pool lacks gets the weight 0, so every row of heroRecruitConfig has a number in
 * each column.
 */
const weightIn = (pool: readonly Prize[], award: string): number => pool.find((it) => it.award === award)?.weight ?? 0;
/**
 * Pools and rows are matched by the whole award text. The 4 in shards(3, 4) must therefore equal
 * the one in recruitShow, or those rows would show a weight of 0 although the shards are drawn.
 */
const awards = [...[5, 4, 3].flatMap((quality) => whole(quality)), ...shards(3, 4), ...whole(2)];

/** A pool for each race, but one for the two rarest together. `percents` are the chances by quality, from the best. */
const racePools = (percents: readonly number[]) =>
  RACES.flatMap((race) => {
    // Races above 4 are lowered to 4, so a hero of race 5 lands in the last pool together with
    // those of race 4.
    const own = heroes.filter((hero) => Math.min(hero.race, RACES.length) === race);
    // The position gives the quality: [8, 22, 70] means 8 % for quality 5, 22 % for 4 and 70 % for
    // 3. If a race has no hero of quality 5, poolOf hands those 8 % to the first quality 3 hero.
    const pool = poolOf(percents.map((percent, i) => [percent, whole(5 - i, own)]));
    return pool.map((prize) => ({ ...prize, race }));
  });

/**
 * The race draws read their weights back from these rows, while the other draws use pools
 * directly. An edit to racePools thus changes both what is shown and what is drawn.
 */
export const rows: Rows = {
  heroRecruitConfig: awards.map((award) => ({
    award,
    ...Object.fromEntries(Object.entries(pools).map(([column, pool]) => [column, weightIn(pool, award)])),
  })),
  heroRecruitRaceConfig: racePools([8, 22, 70]).map(({ award, race, weight }) => ({
    award,
    typeRace: race,
    recruitShow: weight,
  })),
  raceRecruitConfig: racePools([40, 60]).map(({ award, race, weight }) => ({ award, race, probabilityText: weight })),
};

/**
 * A freeTime of 0 lies in the past, so the first free draw is ready at once. Newcomers start with
 * empty balances and isNew set, which favour uses up.
 */
export const recruits = part('recruits', ({ isVeteran }) => ({
  ordinary: { freeTime: 0 },
  senior: { freeTime: 0 },
  points: isVeteran ? 1080 : 0,
  racePoints: isVeteran ? 520 : 0,
  fragments: isVeteran ? 34 : 0,
  hasBoughtTen: false,
  isNew: !isVeteran,
}));
const today = daily('recruitsToday', () => ({ hasHeardNews: false }));

function stateOf(player: Player) {
  const { ordinary, senior, points, fragments } = recruits(player);
  const freeTimes = { ordinaryTime: freeTimeOf(player, ordinary), advancedTime: freeTimeOf(player, senior) };
  return { ...freeTimes, recruitIntegral: points, specialNum: fragments };
}
const infoOf = (player: Player) => ({ ...stateOf(player), advancedFirstSign: Number(recruits(player).hasBoughtTen) });

atLogin(1000266, infoOf);
const racePointsOf = (player: Player) => ({ integral: recruits(player).racePoints });
atLogin(31022, racePointsOf);
book('recruits', (player) => {
  const { points, fragments, racePoints } = recruits(player);
  return [points, fragments, racePoints];
});

answer(RECRUIT_MSG, (_, player) => {
  const model = { name: crowd[7]!.name, type: SENIOR, award: '302#106' };
  // The news goes out once per state of today, and to veterans only. The flag is set for newcomers
  // too, without any effect on them.
  if (player.isVeteran && !today(player).hasHeardNews) player.pushAfter(888998, { model });
  today(player).hasHeardNews = true;
  return infoOf(player);
});

/**
 * The draws are independent, so a ten can hold the same award several times.
 */
const draw = (player: Player, column: Column, count: number): string[] =>
  drawFrom(player, pools[column], ({ weight }) => weight, count).map(({ award }) => award);
/**
 * Looks up the first element's id and ignores its type. That suffices for the senior pool, which
 * holds whole heroes alone. An id without a row counts as quality 0.
 */
const isTop = (award: string): boolean => (rowOf('heroConfig', elementsOf(award)[0]!.id)?.quality ?? 0) >= 4;

/**
 * Prices and points are names of settings, looked up at the time of the draw. A means that a kind
 * doesn't list is refused by payDraws, so ingots work for senior draws only. Points draws have no
 * entry because they branch off earlier.
 */
const kinds = {
  [ORDINARY]: { column: 'recruitShow', price: { item: ['recruit_consume'] }, points: 'recruit_recruit_integral' },
  [FRIENDSHIP]: {
    column: 'friendRecruitShow',
    price: { item: ['friend_recruit_consume'] },
    points: 'friend_recruit_integral',
  },
  [SENIOR]: {
    column: 'advancedRecruitShow',
    price: { item: ['advanced_recruit_consume'], ingots: ['advanced_recruit_price', 'ten_advanced_recruit_price'] },
    points: 'advanced_recruit_integral',
  },
} as const;

/** Puts a good hero into a new player's first draw, and into everybody's first ten for ingots. */
function favour(player: Player, drawn: string[], isTenForIngots: boolean): void {
  const state = recruits(player);
  // Undefined once he has both heroes; the draw then stays as it fell, but isNew is still cleared
  // below.
  const first = FIRST_HEROES.find((id) => !findHero(player, id));
  if (state.isNew && first) drawn[0] = `${first}:${itemType.hero}:1`;
  // The last place is used so that the hero put into place 0 above survives. The test runs after
  // that swap, so a first hero of quality 4 or more already fulfils the promise and nothing else
  // is replaced.
  if (isTenForIngots && !state.hasBoughtTen && !drawn.some(isTop)) drawn[9] = player.random.pick(whole(4));
  state.isNew = false;
  // Set even if luck alone brought a top hero: the promise covers the first ten for ingots, not
  // the first unlucky ten.
  state.hasBoughtTen ||= isTenForIngots;
}

const listeners: ((player: Player, heroId: number) => void)[] = [];
/** `listener` is called for each recruited hero, also for those who come as shards. */
export function onRecruit(listener: (player: Player, heroId: number) => void): void {
  listeners.push(listener);
}
function recruit(player: Player, award: string): string {
  // Listeners hear of a hero before grant hands him out. Shard awards from the pool have another
  // type and don't trigger them.
  for (const { id, type } of elementsOf(award)) {
    if (type === itemType.hero) for (const listener of listeners) listener(player, id);
  }
  return grant(player, award);
}

function drawForPoints(player: Player) {
  const price = numberSetting('integral_recruit');
  // The check comes before the deduction, and refuse ends the request, so a refusal costs nothing.
  // At a price of 1000, a veteran's 1080 points leave 80.
  if (recruits(player).points < price) refuse('积分不足');
  recruits(player).points -= price;
  return { award: recruit(player, draw(player, 'integralRecruit', 1).join('#')), ...stateOf(player) };
}

answer(RECRUIT, ({ type, recruitType, costType }, player) => {
  if (type === POINTS) return drawForPoints(player);
  const { column, price, points } = kinds[type] ?? refuse('没有这种招募');
  const [state, count, means] = [recruits(player), countOf(recruitType), MEANS[costType]];
  // Friendship has no entry, so free is undefined there and payDraws refuses a free draw of that
  // type.
  const free = { [ORDINARY]: state.ordinary, [SENIOR]: state.senior }[type];
  // Payment precedes everything that changes state: a refusal here leaves points, fragments and
  // the first-draw promises untouched.
  const cost = payDraws(player, price, count, means, free);
  const drawn = draw(player, column, count);
  state.points += numberSetting(points) * count;
  if (type === SENIOR) {
    // One fragment per senior draw, however it was paid. Thirty of them buy one exchange in
    // RECRUIT_HIGHER.
    state.fragments += count;
    // Edits drawn in place, so it has to run before the awards are joined and granted.
    favour(player, drawn, count === 10 && means === 'ingots');
  }
  return { cost, award: recruit(player, drawn.join('#')), ...stateOf(player) };
});

answer(RACERECRUIT, ({ raceId, recruitType }, player) => {
  const pool = rowsOf('heroRecruitRaceConfig').filter(({ typeRace }) => typeRace === raceId);
  // An unknown race must be refused before payDraws, or the tickets would be gone with nothing to
  // draw from.
  if (!pool.length) refuse('没有这个种族');
  const count = countOf(recruitType);
  const cost = payDraws(
    player,
    { item: ['hero_recruit_race_consume', 'hero_recruit_race_ten_consume'] },
    count,
    'item',
  );
  const { progress } = lottery(player);
  progress[RACE_RECRUITS] = (progress[RACE_RECRUITS] ?? 0) + count;
  did(player, TaskDataMsg.ZHENGYINGZHAOMU, count);
  recruits(player).racePoints += numberSetting('hero_recruit_race_integral') * count;
  // The argument is computed right here, so the points have to be added first for the push to
  // carry the new total.
  player.pushAfter(31022, racePointsOf(player));
  return asMsg({
    cost,
    award: recruit(player, awardOf(drawFrom(player, pool, (row) => row.recruitShow, count))),
    award2: grant(player, times(setting('hero_recruit_race_award'), count)),
    award3: grant(player, times('2:1:2000', count)),
  });
});

answer(DRAW, ({ raceId }, player) => {
  const pool = rowsOf('raceRecruitConfig').filter(({ race }) => race === raceId);
  if (!pool.length) refuse('没有这个种族');
  const [state, price] = [recruits(player), numberSetting('hero_recruit_race_integral_cost')];
  if (state.racePoints < price) refuse('积分不足');
  // One hero costs 500 and a race draw earns 10, so fifty draws pay for him. A veteran's 520 leave
  // 20.
  state.racePoints -= price;
  const drawn = drawFrom(player, pool, ({ probabilityText }) => probabilityText);
  return { award: recruit(player, awardOf(drawn)), ...racePointsOf(player) };
});

answer(RECRUIT_HIGHER, ({ num }, player) => {
  const [state, needed] = [recruits(player), num * numberSetting('recruit_special_num')];
  // Without num < 1 a negative num would make needed negative, pass the comparison and raise the
  // balance. One exchange takes 30, so 34 fragments leave 4.
  if (num < 1 || state.fragments < needed) refuse('碎片不足');
  state.fragments -= needed;
  return { award: grant(player, times(setting('recruit_special_award'), num)), specialNum: state.fragments };
});

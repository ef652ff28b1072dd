/** The war-soul draw and the research of machines: a prize that luck makes certain, and awards for counts. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  crowd,
  DAY,
  daily,
  grant,
  itemType,
  type Pictures,
  type Player,
  part,
  type Rows,
  refuse,
  rowOf,
  rowsOf,
  startOfDay,
} from '../../area.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { claim } from '../common/deals.ts';
import { role } from '../player/role.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { asMsg, awardOf, freeTimeOf, numberSetting, type Prize, payDraws, poolOf, summonMeans } from './pools.ts';

const GET_MSG = 31012;
const GET_AWARD = 31013;
const GET_RECRUIT = 31014;
const GET_RECORD_MSG = 31017;
const RECRUIT_MSG = 31019;
const RECRUIT = 31020;
const RECRUIT_AWARD = 31021;

const SINGLE = -1;
/** The war souls are open on so many days of each week of the server. */
const [OPEN_DAYS, WEEK] = [6, 7];

/**
 * Ids count from 1 and the thresholds are fixed by position: the third award is due at 60 draws. A
 * sixth award would need a sixth threshold here.
 */
const steps = (awards: readonly string[]) =>
  awards.map((award, i) => ({ id: i + 1, num: [10, 30, 60, 100, 150][i]!, award }));
const soulSteps = steps(['2603:5:100', '1603:5:2', '6:5:10', '1603:5:5', '1:1:500']);
const researchSteps = steps(['2:1:100000', '1604:5:2', '104:5:5', '1604:5:5', '1:1:500']);

export const rows: Rows = { soulRecruitAwardConfig: soulSteps, applianceRecruitAwardConfig: researchSteps };
builtIn([ActivityCMD.NITIANZHANHUN]);
export const pictures: Pictures = {
  'image/PropIcon/soulRecruit1.png': { sign: 'soul', quality: 3 },
  ...pagePictures('AntiHeavenWarSoul/page', 'AntiHeavenWarSoul/pageTitle.png', {
    name: '逆天战魂',
    word: '战魂',
    sign: 'soul',
  }),
};

/** The things of the best quality are the big prizes. */
function poolOfThings(things: readonly { id: number; quality: number }[], type: number, fillers: string[]): Prize[] {
  // Sorts a copy, so the table that the things come from keeps its order. The first entry then
  // tells the best quality.
  const sorted = things.toSorted((a, b) => b.quality - a.quality);
  // Ties all count as best. If the things share one quality, the second tier is empty and its 33 %
  // go to the first filler; without any things, that filler takes the whole pool.
  const awards = (isBest: boolean) =>
    sorted.filter(({ quality }) => (quality === sorted[0]?.quality) === isBest).map(({ id }) => `${id}:${type}:1`);
  return poolOf([
    [2, awards(true)],
    [33, awards(false)],
    [65, fillers],
  ]);
}
/**
 * The tier is reduced to a flag: tier 0 becomes isPrize 1, which is what drawWithLuck and the
 * records go by.
 */
const rowOfPrize = ({ award, weight, tier }: Prize) => ({
  award,
  tenProbability: weight,
  isShow: 1,
  isPrize: Number(tier === 0),
});

/**
 * A function, not a constant, because the rows depend on soulConfig and applianceEquipConfig,
 * which must be filled when it runs.
 */
export const derivedRows = (): Rows => ({
  soulRecruitConfig: poolOfThings(rowsOf('soulConfig'), itemType.soul, ['2603:5:10', '6:5:2', '2:1:20000']).map(
    (prize) => ({
      ...rowOfPrize(prize),
      type: prize.tier === 1 ? 1 : SINGLE,
    }),
  ),
  applianceRecruitConfig: poolOfThings(rowsOf('applianceEquipConfig'), itemType.machinePart, [
    '101:5:10',
    '103:5:3',
    '2:1:20000',
  ]).map(rowOfPrize),
});

/**
 * Builds a new object per call, so the two parts don't share a claimed array. A veteran's 36 draws
 * pass the steps at 10 and 30 and the first is claimed, which leaves the second ready to collect.
 */
const luckState = (isVeteran: boolean) => ({
  freeTime: 0,
  luck: isVeteran ? 36 : 0,
  count: isVeteran ? 36 : 0,
  claimed: isVeteran ? [1] : [],
});
/**
 * The state also serves as the FreeDraw that payDraws updates, hence freeTime at its top level.
 * won holds ids of rows in soulRecruitConfig, newest batch first.
 */
export const warSouls = part('warSoulDraw', ({ isVeteran }) => ({
  ...luckState(isVeteran),
  isClosed: false,
  won: [] as number[],
}));
export const research = part('research', ({ isVeteran }) => ({ ...luckState(isVeteran), won: [] as number[] }));
export const researchToday = daily('researchToday', () => ({ forIngots: 0 }));

interface LuckRow {
  id: number;
  award: string;
  tenProbability: number;
  isPrize: number;
}
function drawWithLuck(
  player: Player,
  state: { luck: number; count: number },
  pool: readonly LuckRow[],
  fullLuck: string,
  count: number,
): LuckRow[] {
  return Array.from({ length: count }, () => {
    // Luck is raised before the test, so with a full luck of 100 the hundredth draw in a row
    // without a big prize is certain. From 95, the fifth draw of a ten is certain at the latest;
    // after the reset the others count from 0 again.
    const isCertain = ++state.luck >= numberSetting(fullLuck);
    // When certain, isPrize itself is the weight: 1 for the big prizes and 0 for the rest, which
    // gives the big ones equal chances.
    const row = player.random.weighted(pool, ({ tenProbability, isPrize }) => (isCertain ? isPrize : tenProbability));
    // A big prize won by chance resets the luck as well. count is left alone because it feeds the
    // step awards.
    if (row.isPrize) state.luck = 0;
    state.count++;
    return row;
  });
}

/** The big prizes that the player has won, and with them those of others. */
function recordsOf(player: Player, { won }: { won: readonly number[] }, table: readonly LuckRow[]) {
  const prizes = table.filter(({ isPrize }) => isPrize);
  const own = won.map((awardId) => ({ name: role(player).petName, awardId }));
  // Walks through the prizes in turn and starts over when they run out, so the crowd's records
  // refer to ids in the same table. The table needs at least one big prize.
  const others = crowd.slice(0, 16).map(({ name }, i) => ({ name, awardId: prizes[i % prizes.length]!.id }));
  return { own, all: [...own, ...others] };
}
const prizesIn = (drawn: readonly LuckRow[]): number[] => drawn.filter(({ isPrize }) => isPrize).map(({ id }) => id);

// ---- war souls

/** The end of this week's window, and the next opening. */
function windowOf(player: Player) {
  // The week starts on days where serverDay + 1 is a multiple of 7. On day 6 the remainder is 0
  // and the week starts today; on day 5 it is 6, so six days have passed and the window is over.
  const weekStart = startOfDay(player.now) - ((player.serverDay + 1) % WEEK) * DAY;
  // isClosed moves the end back to the week's start, which has passed at any time of the week, so
  // openSouls refuses. The next opening stays the same.
  const intervalTime = weekStart + (warSouls(player).isClosed ? 0 : OPEN_DAYS * DAY);
  return { intervalTime, recruitTime: weekStart + WEEK * DAY };
}
/**
 * Guards draws and claims. The state and the records can still be asked for while the window is
 * closed.
 */
function openSouls(player: Player) {
  if (player.now >= windowOf(player).intervalTime) refuse('逆天战魂暂未开启');
  return warSouls(player);
}
function soulCounts(player: Player) {
  const state = warSouls(player);
  return { soulLuckyValue: state.luck, soulRecruitNum: state.count, freeTime: freeTimeOf(player, state) };
}

answer(GET_MSG, (_, player) =>
  asMsg({ ...soulCounts(player), ...windowOf(player), award: warSouls(player).claimed.join('#') }),
);

answer(GET_RECRUIT, ({ recruitNum, costType }, player) => {
  const state = openSouls(player);
  // recruitNum comes straight from the request, and payDraws accepts just 1 or 10. It must run
  // before drawWithLuck, which takes the number as the length of its result.
  const cost = payDraws(player, { item: ['soul_recruit_cost'] }, recruitNum, summonMeans[costType], state);
  const drawn = drawWithLuck(player, state, rowsOf('soulRecruitConfig'), 'soul_recruit_lucky_num', recruitNum);
  state.won.unshift(...prizesIn(drawn));
  return asMsg({ cost, award: grant(player, awardOf(drawn)), ...soulCounts(player) });
});

answer(GET_AWARD, ({ awardId }, player) => {
  const [state, step] = [openSouls(player), rowOf('soulRecruitAwardConfig', awardId)];
  claim(player, state.claimed, step, step !== undefined && state.count >= step.num);
  // After the last claim a new round begins. 150 draws are taken off and the surplus is kept: 163
  // becomes 13, which reaches the first step again. The result can't be negative, since one of the
  // claims needed 150.
  if (state.claimed.length === soulSteps.length) {
    state.claimed = [];
    state.count -= soulSteps.at(-1)!.num;
  }
  return asMsg({ awardMsg: state.claimed.join('#') });
});

answer(GET_RECORD_MSG, (_, player) => {
  const { own, all } = recordsOf(player, warSouls(player), rowsOf('soulRecruitConfig'));
  return { oneSoulRecord: own, allSoulRecord: all };
});

// ---- machines

function researchCounts(player: Player) {
  // forIngots comes from the daily part, the other numbers from the lasting one; the reply calls
  // it count, and state.count becomes studyCount.
  const state = research(player);
  return {
    freeTime: freeTimeOf(player, state),
    luckyCount: state.luck,
    studyCount: state.count,
    count: researchToday(player).forIngots,
  };
}

answer(RECRUIT_MSG, (_, player) => ({
  ...researchCounts(player),
  awardRecord: research(player).claimed.join('#'),
  recruitRecord: recordsOf(player, research(player), rowsOf('applianceRecruitConfig')).all,
}));

answer(RECRUIT, ({ recruitNum, costType }, player) => {
  const [state, today, means] = [research(player), researchToday(player), summonMeans[costType]];
  // The total as it would be after this draw; items and free draws add nothing. With a limit of
  // 30, a ten for ingots passes at 20 and is refused at 21.
  const forIngots = today.forIngots + (means === 'ingots' ? recruitNum : 0);
  if (forIngots > numberSetting('appliance_recruit_day_num')) refuse('今日元宝研究次数不足');
  const price = { item: ['appliance_recruit_cost_prop'], ingots: ['appliance_recruit_cost'] } as const;
  const cost = payDraws(player, price, recruitNum, means, state);
  // Stored after payment, so a payment that is refused doesn't use up the day's allowance.
  today.forIngots = forIngots;
  const drawn = drawWithLuck(
    player,
    state,
    rowsOf('applianceRecruitConfig'),
    'appliance_recruit_luckily_num',
    recruitNum,
  );
  state.won.unshift(...prizesIn(drawn));
  did(player, TaskDataMsg.WUXINGZHAOMU_COUNT, recruitNum);
  return { cost, award: grant(player, awardOf(drawn)), ...researchCounts(player) };
});

answer(RECRUIT_AWARD, ({ configId }, player) => {
  const [state, step] = [research(player), rowOf('applianceRecruitAwardConfig', configId)];
  // Unlike the war souls, research never starts a new round: count keeps growing and claimed steps
  // stay claimed.
  const award = claim(player, state.claimed, step, step !== undefined && state.count >= step.num);
  return { award, awardRecord: state.claimed.join('#'), studyCount: state.count };
});

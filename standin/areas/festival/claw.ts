/** A claw machine: each play brings a prize and luck, which makes a grand prize certain in the end. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  book,
  crowd,
  DAY,
  grant,
  HOUR,
  itemType,
  type Player,
  pay,
  type Rows,
  refuse,
  startOfDay,
  textEntries,
  times,
} from '../../area.ts';
import { CLAW_MACHINE } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { runCurrency } from '../common/runCurrency.ts';
import { wayTo } from '../common/ways.ts';
import { way } from './ways.ts';

const [GET_RECRUIT, GET_AWARD, GET_RECORD_MSG] = [33591, 33592, 33593] as const;

const BADGE = `1:${itemType.clawBadge}:1`;
const ICON = 'image/PropIcon/clawBadge.png';
/**
 * These belong to different things: FREE is a `type` in the request for a play, GRAND a `type` of
 * prize, and MOST_LUCK the play by which a grand prize is due.
 */
const [FREE, GRAND, MOST_LUCK] = [1, 2, 60];
/** One percent in the columns for chances, which hold hundred-thousandths of it. */
const PERCENT = 100_000;

const listing = announced([
  { id: CLAW_MACHINE, type: ActivityCMD.LUCKBABYMACHINE, name: '抓娃娃机', word: '抓娃娃', sign: 'panda:steel' },
]);
export const pictures = { ...listing.pictures, [ICON]: { sign: 'token:violet' } };

/**
 * The chances add up to 100 percent, of which the four grand prizes have 3. A chance of 0.5 is
 * stored as 50,000. Ids follow the order, so the grand prizes are 1 to 4; the invented winners
 * below depend on that.
 */
const prizes = (
  [
    ['32:5:10', GRAND, 0.5],
    ['13:5:5', GRAND, 0.5],
    ['14:5:3', GRAND, 1],
    ['1:1:1888', GRAND, 1],
    ['32:5:1', 1, 4],
    ['31:5:3', 1, 8],
    ['1:1:88', 1, 10],
    ['104:5:2', 1, 10],
    ['103:5:2', 1, 15],
    ['3:5:4', 1, 15],
    ['2:5:10', 1, 15],
    ['2:1:30000', 1, 20],
  ] as const
).map(([award, type, percent], i) => ({
  id: i + 1,
  type,
  award,
  recruit: percent * PERCENT,
  tenRecruit: percent * PERCENT,
  showRecruit: percent * PERCENT,
  version: 1,
}));
/**
 * The numbers are totals of plays since the start of the run. Claiming doesn't lower them.
 */
const countAwards = (
  [
    [10, '2:1:50000'],
    [20, '31:5:2'],
    [40, '1:1:100'],
    [50, '14:5:1'],
    [60, '32:5:2'],
    [70, '1:1:500'],
    [80, '32:5:10'],
  ] as const
).map(([num, award], i) => ({ id: i + 1, num, award, version: 1 }));

export const rows: Rows = {
  ...listing.rows,
  activityCraneConfig: prizes,
  activityCraneAwardConfig: countAwards,
  gameConfig: [
    { name: 'activity_crane_cost', value: BADGE },
    { name: 'activity_crane_num', value: `${MOST_LUCK}:1` },
  ],
  currencyConfig: [
    {
      currencyId: 1,
      type: itemType.clawBadge,
      name: '抓抓徽章',
      quality: 4,
      intro: '投入抓娃娃机可抓取一次，端午庆典中可获得。',
      source: String(way.stages),
      icon: ICON,
    },
  ],
  gainWayConfig: [wayTo(way.claw, '抓娃娃机', { activityId: ActivityCMD.LUCKBABYMACHINE })],
};

/**
 * With 23 plays and only the first award claimed, the veteran can still claim the one for 20.
 */
export const claws = ofRun(CLAW_MACHINE, ({ isVeteran, now }) => ({
  badges: isVeteran ? 24 : 0,
  plays: isVeteran ? 23 : 0,
  luck: isVeteran ? 23 : 0,
  /** When the next play is free; 0: now. */
  freeTime: 0,
  claimed: isVeteran ? [1] : [],
  /** Grand prizes by the time at which they were won. */
  won: (isVeteran ? { [now - 20 * HOUR]: 3 } : {}) as Record<number, number>,
}));
runCurrency(itemType.clawBadge, CLAW_MACHINE, claws, 'badges');

book('clawMachine', (player) => {
  const { claimed, freeTime, luck, plays } = claws(player);
  return [plays, luck, freeTime, claimed];
});
atLogin(33590, (player) => {
  const { badges, claimed, freeTime, luck, plays } = claws(player);
  return {
    awardRecord: claimed.join('#'),
    number: plays,
    freeTime,
    luckyValue: luck,
    activityId: CLAW_MACHINE,
    count: badges,
  };
});

/**
 * One play, already paid for. It changes `own` but grants nothing; the caller does that.
 */
function play(player: Player, own: ReturnType<typeof claws>, turn: number) {
  // At a luck of 59 this play is the sixtieth, and other prizes get a weight of 0. The grand
  // prizes keep their proportions among themselves. As winning one resets luck, the stored value
  // stays below 60.
  const isCertain = own.luck + 1 >= MOST_LUCK;
  const prize = player.random.weighted(prizes, ({ recruit, type }) => (isCertain && type !== GRAND ? 0 : recruit));
  own.plays++;
  own.luck = prize.type === GRAND ? 0 : own.luck + 1;
  // `turn` adds a millisecond for each play of a series. Without it, two grand prizes in one
  // series of ten would share a key and the first would be lost.
  if (prize.type === GRAND) own.won[player.now + turn] = prize.id;
  return prize;
}
answer(GET_RECRUIT, ({ activityNum, type, number }, player) => {
  openRun(player, activityNum);
  const own = claws(player);
  if (number !== 1 && number !== 10) refuse('次数有误');
  const isFree = type === FREE;
  // The free play is a single one; a series of ten must be paid for.
  if (isFree && (number !== 1 || own.freeTime > player.now)) refuse('免费次数已用完');
  const cost = isFree ? '' : pay(player, times(BADGE, number));
  // The next free play comes with the next day, not 24 hours after this one.
  if (isFree) own.freeTime = startOfDay(player.now) + DAY;
  // The plays run one after another on the same state, so luck carries through the series.
  // Starting at 55, the fifth play is certain if the first four bring no grand prize.
  const won = Array.from({ length: number }, (_, i) => play(player, own, i));
  for (const { award } of won) grant(player, award);
  // `award` lists the ids of the prizes, not their texts. `freeTime` is 0 in the reply to a paid
  // play.
  return {
    cost,
    award: won.map(({ id }) => id).join('#'),
    freeTime: isFree ? own.freeTime : 0,
    number: own.plays,
    luckyValue: own.luck,
  };
});

answer(GET_AWARD, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const { claimed, plays } = claws(player);
  const row = countAwards.find(({ id }) => id === awardId);
  // An unknown id needs an infinite number of plays and so never counts as reached.
  const award = claim(player, claimed, row, plays >= (row?.num ?? Infinity));
  return { award, awardRecord: claimed.join('#'), number: plays };
});

const OWN = 2;
answer(GET_RECORD_MSG, ({ type }, player) => {
  if (type === OWN) return { recordMap: textEntries(claws(player).won) };
  // The first name has a "#" in it, as players' names may, although that also separates name and prize.
  const winners = ['醉卧#云间', ...crowd.slice(0, 15).map(({ name }) => name)];
  // One winner for each hour back from the start of today, which keeps the keys distinct. The
  // prize ids run 1, 4, 3, 2 and repeat, all of them grand prizes.
  const others = winners.map((name, i) => ({
    key: String(startOfDay(player.now) - (i + 1) * HOUR),
    value: `${name}#${1 + ((3 * i) % 4)}`,
  }));
  return { recordMap: others };
});

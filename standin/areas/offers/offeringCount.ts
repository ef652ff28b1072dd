/** Events that count offerings, dispatches or quick idles, one after the other, each with a ranking. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Pictures, type Player, type Rows } from '../../area.ts';
import { DISPATCH_COUNT, OFFERING_COUNT, QUICK_IDLE_COUNT } from '../activity/ids.ts';
import { announced, pagePictures } from '../activity/listing.ts';
import { atEndOf, isRunning, ofRun, openRun } from '../activity/runs.ts';
import { allowQuickIdles } from '../adventure/idle.ts';
import { claim } from '../common/deals.ts';
import { ranking } from '../common/ranking.ts';
import { mailAward } from '../social/mail.ts';
import { type Deeds, TaskDataMsg, tally } from '../task/deeds.ts';
import { allowOfferings } from './goldOffering.ts';

const [DRAW_AWARD, GET_RANK] = [31854, 31855] as const;

/** The events in the order in which they run, a week each. Their rows have this place, from 1, as type and version. */
const events = [
  { id: OFFERING_COUNT, name: '供奉有礼', word: '供奉', sign: 'coins:gold', deed: TaskDataMsg.ZHAOCAIJINBAO_COUNT },
  { id: DISPATCH_COUNT, name: '派遣有礼', word: '派遣', sign: 'scroll-unfurled:paper', deed: TaskDataMsg.WEIPAI_COUNT },
  { id: QUICK_IDLE_COUNT, name: '挂机有礼', word: '挂机', sign: 'hourglass:gold', deed: TaskDataMsg.SPEED_FIGHT },
];
/**
 * daysAgo becomes 0, -7 and -14, so that the starts lie a week apart and match the seven days of
 * each run. The deed is taken out since it is of use only to the server.
 */
const listing = announced(
  events.map(({ deed: _, ...event }, i) => ({
    ...event,
    type: ActivityCMD.GONG_FENG_NUM,
    version: i + 1,
    daysAgo: -7 * i,
    days: 7,
  })),
);
/** The client chooses the pictures for tab and title by the version of the run. */
export const pictures: Pictures = Object.assign(
  listing.pictures,
  ...events.map((event, i) =>
    pagePictures(`Activity/activity_v_${i + 1}_tab1`, `Activity/activity_v_title${i + 1}.png`, event),
  ),
);

const awards = [
  [3, '1:1:60#2:5:20'],
  [8, '1:1:120#31:5:2'],
  [15, '1:1:200#31:5:5'],
  [25, '1:1:300#32:5:1'],
  [40, '1:1:600#32:5:3#3:5:10'],
] as const;
/**
 * Each event has its own block of ten ids: 1 to 5, 11 to 15 and 21 to 25. More than ten awards
 * would make the blocks overlap.
 */
const counts = events.flatMap(({ word }, i) =>
  awards.map(([num, award], row) => ({
    id: 10 * i + row + 1,
    text: `累计${word}${num}次`,
    type: i + 1,
    num,
    award,
    version: i + 1,
  })),
);
/**
 * The ranges follow each other without gaps, both ends included, and stop at 50. A lower rank
 * finds no row.
 */
const places = [
  [1, 1, '1:1:2000#32:5:10'],
  [2, 2, '1:1:1500#32:5:8'],
  [3, 3, '1:1:1200#32:5:6'],
  [4, 10, '1:1:800#32:5:4'],
  [11, 50, '1:1:400#32:5:2'],
] as const;
export const rows: Rows = {
  ...listing.rows,
  activityFunctionNumConfig: counts,
  activityFunctionRankConfig: events.flatMap((_, i) =>
    places.map(([start, end, award], row) => ({ id: 10 * i + row + 1, start, end, award, version: i + 1 })),
  ),
};

/** The veteran has made some offerings, and claimed the first award for them. */
const runs = events.map(({ id, deed }, i) => {
  // Only the first event starts with progress: 9 deeds reach the awards for 3 and 8, and the first
  // of these is already claimed.
  const isHalfWay = ({ isVeteran }: Player) => isVeteran && i === 0;
  const state = ofRun(id, (player) => ({
    deeds: (isHalfWay(player) ? { [deed]: 9 } : {}) as Deeds,
    claimed: isHalfWay(player) ? [1] : [],
  }));
  // While the event isn't running, the tally gets a new empty record each time. Nothing written to
  // that is kept, so deeds of other weeks don't count for this event.
  const progressOf = tally((player) => (isRunning(player, id) ? state(player).deeds : {}));
  const countFor = (player: Player) => progressOf(player, { taskCondition: deed, conditionNum: '0:1' });
  return { id, state, countFor };
});
const runWith = (activityId: number) => runs.find(({ id }) => id === activityId)!;

// The first event's record is always the answer, even when that event isn't running. The later
// ones are pushed under the same command, and only during their own week.
atLogin(31853, (player) => {
  const records = runs.map(({ id, state, countFor }) => ({
    typeNum: countFor(player),
    awardMsg: state(player).claimed.join('#'),
    activityId: id,
  }));
  for (const record of records.slice(1)) if (isRunning(player, record.activityId)) player.pushAfter(31853, record);
  return records[0]!;
});

answer(DRAW_AWARD, ({ awardId, activityNum }, player) => {
  const { version } = openRun(player, activityNum);
  const { state, countFor } = runWith(activityNum);
  // The version must fit the open run as well, so id 11 is not found while version 1 runs. An
  // unknown row needs 0 deeds by the fallback below and reaches claim as undefined.
  const row = counts.find((it) => it.id === awardId && it.version === version);
  const award = claim(player, state(player).claimed, row, countFor(player) >= (row?.num ?? 0));
  return { award, awardMsg: state(player).claimed.join('#') };
});

/**
 * Scores of the others are computed from their userId, so they stay the same between requests.
 * They lie between 4 and 41: userId 10 gives 70 % 38 = 32, and so a score of 36.
 */
const standings = (player: Player, activityId: number) =>
  ranking(player, runWith(activityId).countFor(player), ({ userId }) => 4 + ((userId * 7) % 38));
for (const { id, name } of events) {
  // Registers one mail for each event, tied to the end of its run. The callback returns the award
  // with the rank, and the award is undefined for ranks after 50.
  mailAward(`${name}排名`, atEndOf(id), (player) => {
    const { rank } = standings(player, id).own;
    return [places.find(([first, last]) => first <= rank && rank <= last)?.[2], rank];
  });
}

answer(GET_RANK, ({ activityNum, pageNum }, player) => {
  const { own, page } = standings(player, activityNum);
  // The ranking's own field names differ from those of this answer: score is sent as rankData, and
  // other is left out.
  const rankMsg = page(pageNum).map(({ other: _, score: rankData, ...row }) => ({ ...row, rankData }));
  return { num: own.score, rank: own.rank, rankMsg };
});

// Offerings get the activityNum of the request back while the first event runs, and 0 at other
// times.
allowOfferings((player, { activityNum }) => (isRunning(player, OFFERING_COUNT) ? activityNum : 0));
// Quick idles get one more free and two more paid only while their event runs.
allowQuickIdles((player) => (isRunning(player, QUICK_IDLE_COUNT) ? { free: 1, paid: 2 } : { free: 0, paid: 0 }));

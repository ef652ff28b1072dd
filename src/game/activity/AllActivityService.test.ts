/*
 * Runs the activity registry inside a fake game and checks which run is open, whose state is kept,
 * and what pages and entrances do about it. `begin` fills the tables, makes a fresh registry and
 * hands it the login reply; a test then feeds it further replies and reads back runs, states or
 * features. Time moves in two ways: `TimeUtil.setServiceTime` sets the clock that runs are
 * compared with, and `upDate`, called directly or through `passTime`, makes the registry notice.
 * The features and the default state live outside the registry, so `begin` has to come first in a
 * test, and `endGame` follows it.
 */
import { afterEach, expect, test } from 'vitest';
import { beginGame, endGame, makeFeatures, TipA } from '../../../test/support/FakeGame.ts';
import { HOUR } from '../../core/calendar.ts';
import { forgetAnswers } from '../../core/Freshness.ts';
import { getInstance, instanceArr, registerView } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { within } from '../../engine/background.ts';
import { passTime } from '../../engine/timer.ts';
import type { ActivityInfo } from '../../schema/types.ts';
import { ActivityCMD, defaultData } from '../../ui/activity/ActivityCMD.ts';
import { offerActivityPage, offerSmallActivity } from '../../ui/offers.ts';
import './AllActivityService.ts';
import { bookFor, heldInState } from './stateItems.ts';

const { names, features } = makeFeatures('race', 'gift', 'popUp');
registerView('TipA' as never, TipA as never);
/**
 * `UNKNOWN` gets the type 999 in `begin`, for which no page is offered, so its run can be
 * announced but never counts as open.
 */
const [RACE, SECOND_RACE, GIFT, UNKNOWN] = [501, 502, 503, 504];
const { ACTIVITYRANK, ACTIVITYRANKGIFT, SHOU_CHONG } = ActivityCMD;

/**
 * A run that began an hour ago and ends in an hour, unless `fields` says otherwise. Two runs count
 * as the same when `signId`, `version` and `startTime` agree, so a test that wants a second run
 * has to change one of these.
 */
function run(activityId: number, fields: Partial<ActivityInfo> = {}): ActivityInfo {
  const now = TimeUtil.now();
  const times = { startTime: now - HOUR, realStartTime: now - HOUR, overTime: now + HOUR };
  return { activityId, signId: 1, version: 1, isPublic: 1, isServer: 0, ...times, ...fields };
}

function begin(...runs: ActivityInfo[]) {
  offerActivityPage(ACTIVITYRANK, names.race);
  offerActivityPage(ACTIVITYRANKGIFT, names.gift);
  offerSmallActivity(SHOU_CHONG, names.popUp);
  // Made anew for each game. `claimed` is a list on purpose: a shallow copy of the defaults would
  // share it between activities.
  defaultData[ACTIVITYRANK] = { claimed: [], points: 0 };
  const types = { [RACE]: ACTIVITYRANK, [SECOND_RACE]: ACTIVITYRANK, [GIFT]: ACTIVITYRANKGIFT, [UNKNOWN]: 999 };
  // Entrance 1 names the lists 1 and 2, so it leads to both races, the gift and the unknown
  // activity, in that order. Entrance 2 leads to the pop-up alone and waits for day 7 of the
  // server.
  const views = beginGame({
    tables: {
      activityConfig: Object.entries(types).map(([id, activityType]) => ({ id: Number(id), activityType })),
      activityShowConfig: [
        { id: 1, type: 1, entranceId: '1#9#2', checkpointId: 0, conditionNum: '0' },
        { id: 2, type: 2, entranceId: '3', checkpointId: 1, conditionNum: '1:7' },
      ],
      activityShowIdConfig: [
        { id: 1, activityId: `${RACE}#${SECOND_RACE}` },
        { id: 2, activityId: `${GIFT}#${UNKNOWN}` },
        { id: 3, activityId: `${SHOU_CHONG}` },
      ],
    },
  });
  // The constructor reads the entrances from the tables, so the registry must be made after they
  // are filled. An instance left from an earlier test would also bring its runs and states along.
  instanceArr.delete('AllActivityService');
  const registry = getInstance('AllActivityService');
  registry.getMsgCall({ userActivityList: runs });
  views.takeOffers();
  return registry;
}
type Registry = ReturnType<typeof begin>;
/**
 * Has the shape of a push, so it serves `stateCall` as well as `setActivityMsg`.
 */
const POINTS = { activityId: RACE, points: 7 };
const openedDaysAgo = (days: number) =>
  instanceArr.set('SelectServiceService', { nowService: { open_time: TimeUtil.now() - days * 24 * HOUR } });
afterEach(endGame);

// Runs are looked through in order of arrival. The last open one wins, except that a run with
// `isServer` 1 is returned as soon as it is met: in the second case version 1 is the answer
// although version 2 follows.
test.each([
  ['the later of two', [{ version: 1 }, { version: 2 }], 2],
  ["the server's own before a common one", [{ version: 1, isServer: 1 }, { version: 2 }], 1],
  ['never one that is over', [{ version: 1 }, { version: 2, isServer: 1, overTime: 1 }], 1],
  ['none that has yet to begin', [{ realStartTime: Number.MAX_SAFE_INTEGER }], undefined],
])('the open run is %s', (_, runs, version) => {
  const registry = begin(...runs.map((fields) => run(RACE, fields)));
  expect(registry.getMsgByAcitvityId(RACE)?.version).toBe(version);
});

test('an activity is open only with a feature that is unlocked', () => {
  const registry = begin(run(RACE), run(SECOND_RACE), run(GIFT), run(UNKNOWN));
  features.gift.isLocked = true;
  const open = [ACTIVITYRANK, ACTIVITYRANKGIFT, 999].map((type) => registry.getActivityIdArr(type));
  expect(open).toEqual([[RACE, SECOND_RACE], [], []]);
});

test('asking about another run leaves the open page with its own, also when the feature asks back', () => {
  const registry = begin(run(RACE), run(SECOND_RACE, { version: 2 }));
  getInstance('ActivityControl').openByAcitvityId(RACE);
  const { race } = features;
  // The feature asks the registry about its own activity while the registry is asking the feature.
  // The answer must be the run being asked about: version 1 for `RACE`, which is refused, and
  // version 2 for `SECOND_RACE`. Afterwards `activityId` must be back at the open page's `RACE`.
  race.setOpenFun = () => registry.getMsgByAcitvityId(race.activityId)?.version === 2;
  expect([registry.getActivityIdArr(ACTIVITYRANK), race.activityId]).toEqual([[SECOND_RACE], RACE]);
  race.setOpenFun = () => true;
});

test('each activity has its own defaults, and a new run begins with them', () => {
  const registry = begin(run(RACE));
  // Changes the list in place, past `setActivityMsg`, so a list shared with the defaults would
  // show up in `SECOND_RACE` below.
  (registry.getAcitvityMsg(RACE) as { claimed: number[] }).claimed.push(7);
  registry.setActivityMsg(RACE, { points: 40 });
  expect(registry.getAcitvityMsg(SECOND_RACE)).toEqual({ claimed: [], points: 0, activityId: SECOND_RACE });
  expect(registry.getMsgByAcitvityId(RACE)?.msg).toEqual({ claimed: [7], points: 40, activityId: RACE });
  // This run has already begun, so it doesn't wait in `#next` and the state is reset at once.
  registry.addNewActivity({ newActivityList: [run(RACE, { version: 2 })] });
  expect(registry.getAcitvityMsg(RACE)).toEqual({ claimed: [], points: 0, activityId: RACE });
});

// The columns are the name, whether the next run comes by `addNewActivity` or with the login, what
// happens before `upDate`, and the points expected. In the third case the push itself must begin
// the run first, or the later reset would wipe its 7. In the last, the other announcement moves
// `#lookedAt` on, so `upDate` finds nothing new and the reset must have happened already.
test.each([
  ['announced while the last one is open', true, () => {}, 0],
  ['known since the login', false, () => {}, 0],
  ['told by the server a moment before', true, (it: Registry) => it.stateCall(POINTS), 7],
  ['while another one is announced', true, (it: Registry) => it.addNewActivity({ newActivityList: [run(GIFT)] }), 0],
])('a run that follows, %s, begins with its own state when its time has come', (_, isAnnounced, meanwhile, right) => {
  const now = TimeUtil.now();
  const [last, next] = [run(RACE), run(RACE, { version: 2, realStartTime: now + HOUR, overTime: now + 2 * HOUR })];
  const registry = begin(...(isAnnounced ? [last] : [last, next]));
  registry.setActivityMsg(RACE, { points: 40 });
  if (isAnnounced) registry.addNewActivity({ newActivityList: [next] });
  const points = () => (registry.getAcitvityMsg(RACE) as { points: number }).points;
  // The next run is known by now, but the state still belongs to the one that is open.
  expect(points()).toBe(40);
  TimeUtil.setServiceTime(now + HOUR);
  meanwhile(registry);
  registry.upDate(TimeUtil.now());
  expect(points()).toBe(right);
});

test('of two runs ahead each begins with its own state, and one that is called off takes nothing away', () => {
  const now = TimeUtil.now();
  // The runs last from hour 1 to 3, 2 to 4 and 3 to 5, so each later one is announced before its
  // forerunner is over.
  const ahead = [1, 2, 3].map((n) =>
    run(RACE, { signId: n, version: n, realStartTime: now + n * HOUR, overTime: now + (n + 2) * HOUR }),
  );
  const registry = begin(...ahead);
  // Puts the end of the third run into the past. It stays in `#next` until its hour comes, and is
  // then dropped without a reset, which is why the 50 survives hour 3.
  registry.initActivityRed({ activityId: RACE, signId: 3 });
  const pointsAt = (hours: number) => {
    TimeUtil.setServiceTime(now + hours * HOUR);
    registry.upDate(TimeUtil.now());
    return (registry.getAcitvityMsg(RACE) as { points: number }).points;
  };
  expect(pointsAt(1)).toBe(0);
  registry.setActivityMsg(RACE, { points: 40 });
  expect(pointsAt(2)).toBe(0);
  registry.setActivityMsg(RACE, { points: 50 });
  expect(pointsAt(3)).toBe(50);
});

test('a run that has begun while the player was away begins with its own state', () => {
  const old = run(RACE, { startTime: 1 });
  const registry = begin(old);
  // Repeats the login reply on the same registry, which compares the runs with those it held
  // before.
  const pointsAfter = (...runs: ActivityInfo[]) => {
    registry.getMsgCall({ userActivityList: runs });
    return registry.getAcitvityMsg(RACE);
  };
  registry.setActivityMsg(RACE, POINTS);
  // Acts as a new login: the state is still there, but no longer counts as told. The same run
  // keeps its 7 points all the same, while another `startTime` brings back the default 0.
  forgetAnswers();
  expect(pointsAfter(old)).toMatchObject({ points: 7 });
  expect(pointsAfter(run(RACE, { startTime: 2 }))).toMatchObject({ points: 0 });
  forgetAnswers();
  // The state of the next run has come before its announcement.
  registry.setActivityMsg(RACE, POINTS);
  expect(pointsAfter(run(RACE, { startTime: 3 }))).toMatchObject({ points: 7 });
});

test('a run that is announced twice keeps its state and its open page, and takes the new end', () => {
  const known = run(RACE);
  const registry = begin(known);
  getInstance('ActivityControl').openByAcitvityId(RACE);
  registry.setActivityMsg(RACE, { points: 40 });
  const overTime = known.overTime + HOUR;
  // Only the end differs, so the known run is updated in place: one entry remains, and no run
  // counts as new that would close the page.
  registry.addNewActivity({ newActivityList: [{ ...known, overTime }] });
  expect(registry.activityArr).toEqual([
    expect.objectContaining({ overTime, msg: expect.objectContaining({ points: 40 }) }),
  ]);
  expect(features.race.isShown).toBe(true);
});

test('what a reply brings counts in the activity of its request, not in the one on view', () => {
  const registry = begin(run(RACE), run(SECOND_RACE));
  getInstance('ActivityControl').openByAcitvityId(RACE);
  const points = heldInState(ACTIVITYRANK, 'points');
  // The 3 goes to the activity of the answered request. The next change has no request around it,
  // so its 5 goes to the race on view, and `count` reads 5 there, not 8.
  within({ answered: { activityNum: SECOND_RACE } }, () => points.change?.(0, 3));
  points.change?.(0, 5);
  const held = [RACE, SECOND_RACE].map((id) => (registry.getAcitvityMsg(id) as { points: number }).points);
  expect([held, points.count(0)]).toEqual([[5, 3], 5]);
});

test('what comes late for an activity that has ended is not counted in the one that follows', () => {
  const registry = begin(run(RACE), run(SECOND_RACE, { overTime: TimeUtil.now() - 1 }));
  const points = heldInState(ACTIVITYRANK, 'points');
  // Both races are of one type, so the 3 could easily land in the open one. It must be dropped,
  // because the activity it was booked for is over.
  bookFor(SECOND_RACE, () => points.change?.(0, 3));
  expect(registry.getAcitvityMsg(RACE)).toMatchObject({ points: 0 });
  // An order of another kind of activity may bring points of the race, too.
  bookFor(GIFT, () => points.change?.(0, 5));
  expect(registry.getAcitvityMsg(RACE)).toMatchObject({ points: 5 });
});

test('a new run closes the open page of its type, and no other', () => {
  const registry = begin(run(RACE));
  getInstance('ActivityControl').openByAcitvityId(RACE);
  registry.addNewActivity({ newActivityList: [run(GIFT)] });
  expect(features.race.isShown).toBe(true);
  // Another activity, but of the same type as the open page, and the type decides.
  registry.addNewActivity({ newActivityList: [run(SECOND_RACE)] });
  expect(features.race.isShown).toBe(false);
});

test('a run that is announced ahead closes that page when it begins', () => {
  const known = run(RACE);
  const registry = begin(known);
  getInstance('ActivityControl').openByAcitvityId(RACE);
  const next = { startTime: known.overTime, realStartTime: known.overTime, overTime: known.overTime + HOUR, signId: 2 };
  registry.addNewActivity({ newActivityList: [run(RACE, next)] });
  // Here the registry's own timer calls `upDate`, not the test.
  passTime(2000);
  expect(features.race.isShown).toBe(true);
  TimeUtil.setServiceTime(known.overTime + 1);
  passTime(2000);
  expect(features.race.isShown).toBe(false);
});

test('an entrance shows, leads on and is red as long as one of its activities does', () => {
  // Keeps entrance 2 hidden, since its condition asks for day 7, so the count of 1 below is
  // entrance 1 alone.
  openedDaysAgo(0);
  const registry = begin(run(GIFT));
  // A red dot of an activity without an open run must not reach the entrance. `firstOpenOf` passes
  // over both races for the same reason and gives the gift.
  features.race.red.add(RACE);
  expect([registry.getInfos(3).length, registry.firstOpenOf(1), registry.red(1)]).toEqual([1, GIFT, false]);
  features.gift.red.add(GIFT);
  expect(registry.red(1)).toBe(true);
  registry.initActivityRed({ activityId: GIFT, signId: 1 });
  expect([registry.getInfos(3), registry.red(1)]).toEqual([[], false]);
});

test('entrances wait for their day, and some stay off the idle map', () => {
  const registry = begin(run(RACE));
  const shown = (mainView: number) => registry.getInfos(mainView).map(([, entrance]) => entrance);
  openedDaysAgo(4);
  expect([shown(3), shown(2)]).toEqual([[1], []]);
  openedDaysAgo(7);
  // Entrance 1 has `checkpointId` 0, which keeps it out of main view 2 on any day.
  expect([shown(3), shown(2)]).toEqual([[1, 2], [2]]);
});

test('an activity that is a pop-up can be seen, and opens again after it was closed', () => {
  begin();
  Object.assign(features.popUp, { uiView: 'TipA' });
  const { smallPanel } = getInstance('ViewControl');
  for (const _ of [1, 2]) {
    getInstance('ActivityControl').openByAcitvityId(SHOU_CHONG);
    // A little more than one frame of 1000 / 60 ms, so that calls put off to the next frame have
    // run.
    passTime(17);
    expect([smallPanel.visible, smallPanel.numChildren]).toEqual([true, 1]);
    // Takes the pop-up down again. The second round then expects one child, not two, in a panel
    // that is visible once more.
    features.popUp.view?.cost();
  }
});

/*
 * Checks the game clock and its three owner lists against exact local times. The clock and the
 * lists are shared by the whole module, so the hooks set a fixed noon before each test and empty
 * the lists after it. Tests move time in two ways: `passClock` tells a new server time before
 * every frame it steps, while direct calls of `timerHandler` or `callArrHandler` hand over a
 * chosen moment without any frame.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { isInBackground } from '../engine/background.ts';
import { Node } from '../engine/Node.ts';
import type { Begun } from './calendar.ts';
import { passClock, TimeUtil } from './TimeUtil.ts';

const MINUTE = 60_000;
/**
 * A date and time without an offset is read as local time, so the cases hold in the time zone of
 * whatever machine runs them.
 */
const at = (text: string): number => new Date(text).getTime();
/** Sets the clock without any time passing, as the first answer of a server does. */
const setClock = (text: string): void => {
  // Forgetting comes first: it makes the next server time count as the first, which moves the day
  // of the game's state along with the clock. Otherwise a jump over midnight would run the
  // midnight list.
  TimeUtil.forgetServer();
  TimeUtil.setServiceTime(at(text));
};

function owner(told: string[] = [], name = 'owner') {
  return { upDate: () => void told.push(name) };
}

let warnings: unknown[];
beforeEach(() => {
  warnings = [];
  // Keeps the text alone; the owner that is passed as second argument is dropped, so tests compare
  // plain strings.
  vi.spyOn(console, 'warn').mockImplementation((text) => void warnings.push(text));
  setClock('2024-04-15T12:00:00');
});
afterEach(() => {
  // An entry left behind would still be called, or add warnings, in the tests that follow.
  for (const list of [TimeUtil.upDateArr, TimeUtil.timerArray, TimeUtil.zeroPointArr]) list.clear();
  vi.restoreAllMocks();
});

test('midnight is told once, when the new day has begun', () => {
  setClock('2024-04-14T23:59:59');
  const days: number[] = [];
  TimeUtil.pushZeroPointFunction(() => days.push(TimeUtil.getDayOrWeek().week), {});
  passClock(900);
  expect(days).toEqual([]);
  // From 23:59:59.9 to 00:00:02.9 on the 15th, a Monday, hence the 1.
  passClock(3000);
  expect(days).toEqual([1]);
  // Half a second before the same midnight again. The state already belongs to the 15th, so the
  // second crossing is not news.
  TimeUtil.setServiceTime(at('2024-04-14T23:59:59.5'));
  passClock(3000);
  expect(days).toEqual([1]);
});

test('nobody waits for what happens by the clock', () => {
  const asks: boolean[] = [];
  const owner = { upDate: () => void asks.push(isInBackground()) };
  TimeUtil.addTimer(owner);
  // One call is expected: the first frame is already due, and the next tick would come 1000 ms
  // after that frame, beyond the end.
  passClock(1000);
  TimeUtil.removeTimer(owner);
  expect(asks).toEqual([true]);
});

test('a new day is told once with all that has begun, however late the server tells its time, and none by its first answer', () => {
  const told: Begun[] = [];
  TimeUtil.pushZeroPointFunction((begun) => told.push(begun), {});
  // From the 15th to the 17th two days begin. The step back to the 16th and the return change
  // nothing. Up to 7 May it is 20 days, with the Mondays 22 and 29 April and 6 May, and one new
  // month.
  for (const day of ['04-17', '04-16', '04-17', '05-07']) TimeUtil.setServiceTime(at(`2024-${day}T08:00:00`));
  const all = [
    { days: 2, weeks: 0, months: 0 },
    { days: 20, weeks: 3, months: 1 },
  ];
  expect(told).toEqual(all);
  setClock('2024-05-30T08:00:00');
  passClock(100);
  expect(told).toEqual(all);
});

test('a login that was taken by the time of the device lies as far back by the time of the server', () => {
  const told: Begun[] = [];
  TimeUtil.pushZeroPointFunction((begun) => told.push(begun), {});
  TimeUtil.forgetServer();
  // The login lies 2 s back by the device's clock. The server's 00:00:01 therefore puts it at
  // 23:59:59 of the 15th, and one midnight has passed since.
  TimeUtil.beginDay(2000, () => {});
  TimeUtil.setServiceTime(at('2024-04-16T00:00:01'));
  expect(told).toEqual([{ days: 1, weeks: 0, months: 0 }]);
});

test('the second entry of an owner is ignored', () => {
  const view = owner();
  TimeUtil.addTimer(view, 60);
  TimeUtil.addTimer(view, 11);
  expect(TimeUtil.timerArray.get(view)?.second).toBe(60);
  expect(warnings).toEqual(['对象添加监听前没有移除监听，需要移除监听']);
});

test('an entry with a period runs on its first tick and then once in that time, also when the clock goes back', () => {
  const told: string[] = [];
  TimeUtil.addTimer(owner(told), 60);
  const start = TimeUtil.now();
  const runsAt = (now: number): boolean => {
    told.length = 0;
    TimeUtil.timerHandler(now);
    return told.length === 1;
  };
  const hour = 60 * MINUTE;
  // The run at 5000 makes the next one due at 65,000, so 64,999 is too early. The tick after it
  // comes at 66,000 because ticks less than a second apart are skipped. At 5 hours the clock is
  // behind the last run, which counts as due.
  expect([5000, 64_999, 66_000, 10 * hour, 5 * hour].map((ms) => runsAt(start + ms))).toEqual([
    true,
    false,
    true,
    true,
    true,
  ]);
});

test('a long pause is not made up for', () => {
  const told: string[] = [];
  TimeUtil.addTimer(owner(told));
  const later = TimeUtil.now() + 10 * MINUTE;
  TimeUtil.timerHandler(later);
  TimeUtil.timerHandler(later + 999);
  expect(told).toHaveLength(1);
});

test('handlers may leave, come back and bring others while the list runs, and one may fail', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const told: string[] = [];
  const add = (name: string, then = (_self: object) => {}) => {
    const it = { name };
    TimeUtil.addUpDate(() => {
      told.push(name);
      then(it);
    }, it);
  };
  add('leaves', TimeUtil.removeUpDate);
  add('fails', () => {
    throw new Error('on purpose');
  });
  // Coming back puts the owner at the end of the running list, where it is met again but skipped
  // as already seen. The owner of 'new' was not seen yet, so it is called in the same run.
  add('returns', (self) => {
    TimeUtil.removeUpDate(self);
    TimeUtil.addUpDate(() => told.push('returned'), self);
  });
  add('brings', () => add('new'));
  TimeUtil.callArrHandler(TimeUtil.upDateArr, 1);
  expect(told).toEqual(['leaves', 'fails', 'returns', 'brings', 'new']);
});

test('views that closed without a word lose their entries', () => {
  class View extends Node {
    upDate(): void {
      throw new Error('closed views are not called');
    }
  }
  // Has no parent but is not destroyed, so `timerHandler` drops it before the list runs. The
  // destroyed view is left to `callArrHandler`, which warns once for each list it stands in.
  const closed = new View();
  const destroyed = new View();
  TimeUtil.addTimer(closed);
  TimeUtil.addTimer(destroyed);
  TimeUtil.addUpDate(destroyed.upDate, destroyed);
  destroyed.destroy();
  TimeUtil.callArrHandler(TimeUtil.upDateArr, TimeUtil.now());
  TimeUtil.timerHandler(TimeUtil.now() + MINUTE);
  expect(TimeUtil.timerArray.size + TimeUtil.upDateArr.size).toBe(0);
  expect(warnings).toEqual(['被回收的对象在走UpDate!!', 'wran 少删除的监听', '被回收的对象在走UpDate!!']);
});

test.each([
  ['2024-04-15T22:00:00', 21, -60],
  ['2024-04-15T20:00:00', 21.5, 90],
  ['2024-04-15T21:00:00', 21.1, 6],
  ['2024-04-15T23:55:00', 24, 5],
])('from %s to %s o’clock it takes %s minutes', (time, hour, minutes) => {
  expect(TimeUtil.getTimeToZeroPoint(at(time), hour)).toBe(minutes * MINUTE);
});

test('days are counted from midnight to midnight', () => {
  const noon = at('2024-04-15T12:00:00');
  expect(TimeUtil.getDayByTime(at('2024-04-15T00:00:00'), noon)).toBe(1);
  expect(TimeUtil.getDayByTime(at('2024-04-14T23:59:59'), noon)).toBe(2);
  // The 366 days include 29 February 2024, and the first day counts as 1.
  expect(TimeUtil.getDayByTime(at('2023-04-15T23:59:59'), noon)).toBe(367);
  expect(TimeUtil.isSameDay(at('2024-04-15T23:55:00'), at('2024-04-16T00:05:00'))).toBe(false);
  expect(TimeUtil.isSameDay(at('2024-04-15T00:00:00'), noon)).toBe(true);
  expect(TimeUtil.isSameDay(0, 1)).toBe(false);
});

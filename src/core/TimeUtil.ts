import { inBackground } from '../engine/background.ts';
import { Node } from '../engine/Node.ts';
import { guard } from '../engine/report.ts';
import { timer } from '../engine/timer.ts';
import { type Begun, begunBetween, dateOf, dayNumber, isSameDay, timeToHour, weekday } from './calendar.ts';
import { doubtAnswers } from './Freshness.ts';

interface Entry {
  call: (told: never) => void;
  /** Seconds that lie between two runs at least. */
  second: number | undefined;
  /** Clock value of the last run. */
  lastRunTime?: number;
}

/** Who is called, in the order of adding; nobody stands in a list twice. */
export type OwnerList = Map<object, Entry>;

/** An owner of a once-a-second entry. */
export interface Ticking {
  upDate(now: number): void;
}

/** Milliseconds by which the device's clock and the page's move apart only when it was set, or the device has slept. */
const CLOCK_JUMP = 1000;

/** The device's clock minus the page's, in ms. */
const deviceOffset = (): number => Date.now() - performance.now();
let lastDeviceOffset = deviceOffset();
/**
 * The server's clock minus the page's, once a server has told its time; till then the device's clock serves. Nobody
 * can set the page's clock, but on some phones it stands still while they sleep: then `now` is late until the server
 * tells its time again. It is never early.
 */
let offset = 0;
/** How many ms ago the server told what is being taken just now. Meanwhile, the clock shows the time of then. */
let age = 0;
let lastTimerTime = 0;
/** A moment of the day to which the game's state belongs: the login, or when a midnight was last noticed. */
let stateTime = Infinity;

const now = (): number => (TimeUtil.isServerClock ? Math.round(performance.now() + offset) : Date.now()) - age;

function withAge(ago: number, take: () => void): void {
  const before = age;
  age = Math.round(ago);
  try {
    take();
  } finally {
    age = before;
  }
}

/** The game server's clock, and what it calls: on every frame, once a second and at midnight. */
export const TimeUtil = {
  upDateArr: new Map() as OwnerList,
  timerArray: new Map() as OwnerList,
  zeroPointArr: new Map() as OwnerList,

  /** Runs after the once-a-second list. For the base of all services. */
  onSecond: (_now: number): void => {},

  /** False until a server has told its time; till then the device's clock serves. */
  isServerClock: false,
  /** The device has slept since the server told its time, so the clock may be late. */
  isInDoubt: false,
  /** Set while a part of the game has yet to take what the login has told. Until then no midnight is noticed. */
  isDayHeld: false,

  now,
  setServiceTime(time: number): void {
    // The first time that a server tells moves the clock, but no time has passed: the login is as long ago as before.
    if (!TimeUtil.isServerClock) stateTime = Math.min(stateTime + time - now(), time);
    offset = time - performance.now();
    TimeUtil.isServerClock = true;
    TimeUtil.isInDoubt = false;
    TimeUtil.passMidnight();
  },
  /** Runs `take` with the clock of `ago` ms ago, when the login was made. A midnight since then is noticed later. */
  beginDay(ago: number, take: () => void): void {
    withAge(ago, () => {
      stateTime = now();
      take();
    });
  },
  /** For news that the game can't take yet: while `take` runs later, the clock shows the time of this call. */
  asOfNow<Given extends unknown[]>(take: (...given: Given) => void): (...given: Given) => void {
    const told = performance.now() - age;
    return (...given) => withAge(performance.now() - told, () => take(...given));
  },
  /** Another server has a clock of its own. */
  forgetServer(): void {
    TimeUtil.isServerClock = false;
    TimeUtil.isInDoubt = false;
    stateTime = Infinity;
  },
  /** Whether the clock may have stood still since the last call: the device's and the page's have moved apart. */
  hasSlept(): boolean {
    const before = lastDeviceOffset;
    lastDeviceOffset = deviceOffset();
    const hasJumped = TimeUtil.isServerClock && Math.abs(lastDeviceOffset - before) > CLOCK_JUMP;
    TimeUtil.isInDoubt ||= hasJumped;
    return hasJumped;
  },

  /** Calls on every frame. */
  addUpDate<T extends object>(call: (this: T, now: number) => void, owner: T): void {
    TimeUtil.addHandlerToArr(call, owner, TimeUtil.upDateArr);
  },
  removeUpDate(owner: object): void {
    TimeUtil.upDateArr.delete(owner);
  },
  /** Calls the owner's `upDate` once a second, or once in so many seconds. */
  addTimer(owner: Ticking, second?: number): void {
    TimeUtil.addHandlerToArr(owner.upDate, owner, TimeUtil.timerArray, second);
  },
  removeTimer(owner: object): void {
    TimeUtil.timerArray.delete(owner);
  },
  /** Calls when a new day begins, and tells what has begun with it: the page may have slept through days and weeks. */
  pushZeroPointFunction<T extends object>(call: (this: T, begun: Begun) => void, owner: T): void {
    TimeUtil.addHandlerToArr(call, owner, TimeUtil.zeroPointArr);
  },

  addHandlerToArr<T extends object>(
    call: (this: T, told: never) => void,
    owner: T,
    list: OwnerList | undefined,
    second?: number,
  ): void {
    if (!list) console.warn('对象添加监听没有数组', owner);
    else if (list.has(owner)) console.warn('对象添加监听前没有移除监听，需要移除监听', owner);
    else list.set(owner, { call, second });
  },

  /** Runs a list. Handlers may add and remove entries; an owner who leaves and comes back has to wait. */
  callArrHandler(list: OwnerList, now: number, told: number | Begun = now): void {
    const seen = new Set<object>();
    for (const [owner, entry] of list) {
      if (seen.has(owner)) continue;
      seen.add(owner);
      if (owner instanceof Node && owner.destroyed) {
        list.delete(owner);
        console.warn('被回收的对象在走UpDate!!', owner);
      } else if (isDue(entry, now)) {
        entry.lastRunTime = now;
        guard(`${owner.constructor.name}, called by the clock`, () => entry.call.call(owner, told as never));
      }
    }
  },

  /** Runs the midnight list once for all days that have begun since the last time, however late the game notices. */
  passMidnight(): void {
    const time = now();
    if (TimeUtil.isDayHeld || time < stateTime || isSameDay(time, stateTime)) return;
    const begun = begunBetween(stateTime, time);
    stateTime = time;
    doubtAnswers();
    inBackground(() => TimeUtil.callArrHandler(TimeUtil.zeroPointArr, time, begun));
  },

  upDate(): void {
    const time = now();
    TimeUtil.passMidnight();
    TimeUtil.callArrHandler(TimeUtil.upDateArr, time);
    TimeUtil.timerHandler(time);
  },

  timerHandler(now: number): void {
    if (Math.abs(now - lastTimerTime) < 1000) return;
    lastTimerTime = now;
    for (const owner of TimeUtil.timerArray.keys()) {
      // Destroyed nodes are left to `callArrHandler`, whose warning says more.
      if (!(owner instanceof Node) || owner.parent || owner.destroyed) continue;
      TimeUtil.timerArray.delete(owner);
      console.warn('wran 少删除的监听', owner);
    }
    inBackground(() => {
      TimeUtil.callArrHandler(TimeUtil.timerArray, now);
      guard('once a second', () => TimeUtil.onSecond(now));
    });
  },

  // ---- what the calendar says of now; for any other time, ask `calendar.ts`

  isSameDay(t0: number, t1 = now()): boolean {
    return isSameDay(t0, t1);
  },
  /** Milliseconds to an hour of the time's day, by default to the coming midnight; 0 or less once it has passed. */
  getTimeToZeroPoint(time = now(), hour = 24): number {
    return timeToHour(time, hour);
  },
  /** The number of a day, when the day of `start` is the first. */
  getDayByTime(start: number, time = now()): number {
    return dayNumber(start, time);
  },
  /** 1 is Monday, 7 is Sunday. */
  getWeek(): number {
    return weekday(now());
  },
  getHour(): number {
    return dateOf(now()).hour;
  },
  /** `week` is 1 on the day on which weekly counters begin anew. */
  getDayOrWeek(): { week: number } {
    return { week: TimeUtil.getWeek() };
  },
};

const isDue = ({ second, lastRunTime }: Entry, now: number): boolean =>
  !second || lastRunTime === undefined || lastRunTime + second * 1000 <= now || now < lastRunTime;

timer.onStep(TimeUtil.upDate);

/** For tests: lets frames go by with the server clock running along. */
export function passClock(ms: number): void {
  const end = timer.now + ms;
  const ahead = TimeUtil.now() - timer.now;
  while (timer.now < end) {
    const next = Math.min(end, timer.now + 1000 / 60);
    TimeUtil.setServiceTime(next + ahead);
    timer.step(next);
  }
}

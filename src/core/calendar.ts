/** In milliseconds, as are the two below. */
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** In every time zone, days begin and clocks are changed on the quarter of an hour. */
const QUARTER = 15 * MINUTE;
const MOST_KNOWN = 1000;

/** Works something out once for each quarter of an hour: red dots ask about the same few some hundred times at once. */
function byQuarter<Answer>(workOut: (start: number) => Answer) {
  const answers = new Map<number, Answer>();
  const ask = (time: number): Answer => {
    const quarter = Math.floor(time / QUARTER);
    const known = answers.get(quarter);
    if (known !== undefined) return known;
    if (answers.size === MOST_KNOWN) answers.clear();
    const answer = workOut(quarter * QUARTER);
    answers.set(quarter, answer);
    return answer;
  };
  return Object.assign(ask, { forget: () => answers.clear() });
}

// ---- the time zone

/** How far clocks on the wall are ahead of UTC, in ms. */
type Zone = (time: number) => number;

const deviceZone: Zone = (time) => -new Date(time).getTimezoneOffset() * MINUTE;

function namedZone(timeZone: string): Zone {
  const fields = { year: 'numeric', month: 'numeric', day: 'numeric', hour: 'numeric', minute: 'numeric' } as const;
  const format = new Intl.DateTimeFormat('en', { timeZone, hourCycle: 'h23', ...fields });
  return (time) => {
    if (Number.isNaN(new Date(time).getTime())) return Number.NaN;
    const parts = format.formatToParts(time).map(({ type, value }) => [type, Number(value)]);
    const { year, month, day, hour, minute } = Object.fromEntries(parts) as Record<keyof typeof fields, number>;
    return Date.UTC(year, month - 1, day, hour, minute) - time;
  };
}

let zone = deviceZone;
const aheadAt = byQuarter((time) => zone(time));

/** The time zone of all dates and hours, by its IANA name. Without any, it is the device's. */
export function setTimeZone(name: string): void {
  zone = deviceZone;
  try {
    if (name) zone = namedZone(name);
  } catch {
    console.error(`The settings name an unknown time zone: ${name}`);
  }
  aheadAt.forget();
  dayOf.forget();
}

/** What the clocks on the wall show, as if that were UTC. */
const wallAt = (time: number): number => time + aheadAt(time);

/** When the clocks show a time: the first of two moments if they are set back, and a later one if they skip it. */
export function timeOf(wall: number): number {
  const before = aheadAt(wall - DAY);
  const after = aheadAt(wall - before);
  return wall - (aheadAt(wall - after) === after ? after : before);
}

// ---- days

interface Day {
  start: number;
  /** The day's beginning as the clocks on the wall show it, as if that were UTC. */
  wall: number;
  /** 1 is Monday, 7 is Sunday. */
  weekday: number;
  /** Counted from the beginning of the calendar, as are months. */
  week: number;
  month: number;
}
const dayOf = byQuarter((time): Day => {
  const wall = Math.floor(wallAt(time) / DAY) * DAY;
  const date = new Date(wall);
  const weekday = date.getUTCDay() || 7;
  const week = (wall / DAY + 4 - weekday) / 7;
  const month = date.getUTCFullYear() * 12 + date.getUTCMonth();
  return { start: timeOf(wall), wall, weekday, week, month };
});

/** Days run from one midnight to the next. */
export const startOfDay = (time: number): number => dayOf(time).start;

/** False for a time of 0, which stands for "never". */
export const isSameDay = (t0: number, t1: number): boolean => t0 !== 0 && startOfDay(t0) === startOfDay(t1);

/** Milliseconds to an hour of the time's day, less than 0 when it has passed. 21.5 is half past nine in the evening. */
export const timeToHour = (time: number, hour: number): number =>
  timeOf(dayOf(time).wall + Math.round(hour * 60) * MINUTE) - time;

/** Which day a time lies on, when the day of `start` is the first. */
export const dayNumber = (start: number, time: number): number => (dayOf(time).wall - dayOf(start).wall) / DAY + 1;

/** 1 is Monday, 7 is Sunday. */
export const weekday = (time: number): number => dayOf(time).weekday;

/** Months are counted from the beginning of the calendar. */
export const monthOf = (time: number): number => dayOf(time).month;

/** How many days, weeks and months have begun between two times. */
export function begunBetween(since: number, now: number) {
  const [from, to] = [dayOf(since), dayOf(now)];
  return { days: (to.wall - from.wall) / DAY, weeks: to.week - from.week, months: to.month - from.month };
}
export type Begun = ReturnType<typeof begunBetween>;

/** The days of a time's month. */
export function daysInMonth(time: number): number {
  const { year, month } = dateOf(time);
  return new Date(Date.UTC(year, month, 0)).getUTCDate();
}

/** What calendar and clock show. January is month 1. */
export function dateOf(time: number) {
  const date = new Date(wallAt(time));
  return {
    year: date.getUTCFullYear(),
    month: date.getUTCMonth() + 1,
    day: date.getUTCDate(),
    hour: date.getUTCHours(),
    minute: date.getUTCMinutes(),
    second: date.getUTCSeconds(),
  };
}

export const partsOf = (ms: number) => ({
  days: Math.floor(ms / DAY),
  hours: Math.floor(ms / HOUR) % 24,
  minutes: Math.floor(ms / MINUTE) % 60,
  seconds: Math.floor(ms / 1000) % 60,
});

/** In milliseconds, as are the two below. */
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

interface Day {
  start: number;
  /** 1 is Monday, 7 is Sunday. */
  weekday: number;
  /** Counted from the beginning of the calendar. */
  month: number;
}
/** In every time zone, a day begins with a quarter of an hour. */
const QUARTER = 15 * MINUTE;
/** By the quarter of an hour: red dots ask about the same few some hundred times at once. */
const days = new Map<number, Day>();
const MOST_KNOWN = 1000;

function dayOf(time: number): Day {
  const quarter = Math.floor(time / QUARTER);
  const known = days.get(quarter);
  if (known) return known;
  if (days.size === MOST_KNOWN) days.clear();
  const date = new Date(time);
  const month = date.getFullYear() * 12 + date.getMonth();
  const day = { weekday: date.getDay() || 7, month, start: date.setHours(0, 0, 0, 0) };
  days.set(quarter, day);
  return day;
}

/** Days run from one midnight of the device's time zone to the next. */
export const startOfDay = (time: number): number => dayOf(time).start;

/** False for a time of 0, which stands for "never". */
export const isSameDay = (t0: number, t1: number): boolean => t0 !== 0 && startOfDay(t0) === startOfDay(t1);

/** Milliseconds to an hour of the time's day, less than 0 when it has passed. 21.5 is half past nine in the evening. */
export const timeToHour = (time: number, hour: number): number =>
  new Date(time).setHours(0, Math.round(hour * 60), 0, 0) - time;

/** What was asked last: red dots ask for the day since the server opened again and again. */
const asked = { start: Number.NaN, quarter: 0, number: 0 };

/** Which day a time lies on, when the day of `start` is the first. */
export function dayNumber(start: number, time: number): number {
  const quarter = Math.floor(time / QUARTER);
  if (asked.start !== start || asked.quarter !== quarter) {
    // Rounded, since a day on which the clocks are changed is an hour longer or shorter.
    const number = Math.round((startOfDay(time) - startOfDay(start)) / DAY) + 1;
    Object.assign(asked, { start, quarter, number });
  }
  return asked.number;
}

/** 1 is Monday, 7 is Sunday. */
export const weekday = (time: number): number => dayOf(time).weekday;

/** Months are counted from the beginning of the calendar. */
export const monthOf = (time: number): number => dayOf(time).month;

export const partsOf = (ms: number) => ({
  days: Math.floor(ms / DAY),
  hours: Math.floor(ms / HOUR) % 24,
  minutes: Math.floor(ms / MINUTE) % 60,
  seconds: Math.floor(ms / 1000) % 60,
});

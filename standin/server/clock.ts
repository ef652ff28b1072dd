export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** In every time zone, days begin and clocks are changed on the quarter of an hour. */
const QUARTER = HOUR / 4;
/** Midnights by the quarter in which a time lies. They are kept because every look at a daily state needs some. */
const midnights = new Map<number, number>();
const MOST_KNOWN = 10_000;

export function startOfDay(time: number): number {
  const quarter = Math.floor(time / QUARTER);
  const midnight = midnights.get(quarter) ?? new Date(time).setHours(0, 0, 0, 0);
  if (midnights.size === MOST_KNOWN) midnights.clear();
  midnights.set(quarter, midnight);
  return midnight;
}

/** 1 on the day of `since`, 2 on the next day, and so on. */
export const dayNumber = (since: number, now: number): number =>
  Math.round((startOfDay(now) - startOfDay(since)) / DAY) + 1;

/** The midnight so many days after that of a time's day. Found by its noon, because not every day has 24 hours. */
export const midnightAfter = (time: number, days: number): number => startOfDay(startOfDay(time) + (days + 0.5) * DAY);

const DAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];

/** The next time after `from` that is described so: "wed 21:31", or "21:31" on any day. */
export function nextTime(words: string, from: number): number {
  const [, name = '', hours, minutes] = /^(?:([a-z]{3}) )?(\d?\d):(\d\d)$/.exec(words.trim().toLowerCase()) ?? [];
  if (!hours || !minutes || (name && !DAYS.includes(name)))
    throw new Error(`"${words}" is no time: write "wed 21:31" or "21:31"`);
  const isRight = (time: number): boolean => time > from && (!name || new Date(time).getDay() === DAYS.indexOf(name));
  const times = [0, 1, 2, 3, 4, 5, 6, 7].map((days) =>
    new Date(midnightAfter(from, days)).setHours(Number(hours), Number(minutes)),
  );
  return times.find(isRight)!;
}

/** The time of one running stand-in: the machine's, unless a test has moved it. */
export class Clock {
  /** When the stand-in was started. */
  readonly start: number;
  private offset: number;

  constructor(start = Date.now()) {
    this.start = start;
    this.offset = start - Date.now();
  }

  get now(): number {
    return Date.now() + this.offset;
  }

  move(ms: number): void {
    this.offset += ms;
  }
}

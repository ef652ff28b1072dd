export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

export const startOfDay = (time: number): number => new Date(time).setHours(0, 0, 0, 0);

/** The midnight that lies so many days after the start of a time's day. */
export function midnightAfter(time: number, days: number): number {
  const date = new Date(startOfDay(time));
  return date.setDate(date.getDate() + days);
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

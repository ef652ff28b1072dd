/**
 * The three days of a sect tournament. After 23 hours of rest, three stages leave eight of 64 guilds. A day later,
 * three more stages leave one of these eight. In each stage, bets come first and then the fights.
 */
const SECOND = 1000;
const HOUR = 3600 * SECOND;
const BETS = 90 * SECOND;
const STAGE = BETS + 270 * SECOND;
const FIRST_STAGES = 23 * HOUR;
const LAST_STAGES = 47 * HOUR;
const STAGES_A_DAY = 3;
/** With fewer guilds, there is no knockout. */
const FEWEST_GUILDS = 8;

/** The states between the stages. Each stage has two numbers of 2 to 7 and 9 to 14: first its bets, then its fights. */
export const state = {
  none: 0,
  rest: 1,
  firstDayOver: 8,
  over: 15,
  tooFew: 16,
  ended: 17,
} as const;

/** The states one after the other, and how long after the tournament's start each of them ends. */
const windows: readonly (readonly [state: number, until: number])[] = [
  [state.rest, FIRST_STAGES],
  ...stagesFrom(2, FIRST_STAGES),
  [state.firstDayOver, LAST_STAGES],
  ...stagesFrom(9, LAST_STAGES),
];
function stagesFrom(first: number, from: number): [number, number][] {
  return Array.from({ length: STAGES_A_DAY }, (_, i) => from + i * STAGE).flatMap((begin, i) => [
    [first + 2 * i, begin + BETS],
    [first + 2 * i + 1, begin + STAGE],
  ]);
}

export interface Course {
  /** In ms; left out while nothing is known. */
  startTime?: number | undefined;
  endTime?: number | undefined;
  guilds: number;
}
export interface Phase {
  state: number;
  /** In ms; 0: nothing follows. */
  end: number;
}

export function phaseAt({ startTime, endTime = 0, guilds }: Course, now: number): Phase {
  if (startTime === undefined) return { state: state.none, end: 0 };
  if (now < startTime) return { state: state.none, end: startTime };
  const found = windows.find(([, until]) => now < startTime + until);
  if (found?.[0] !== state.rest && guilds < FEWEST_GUILDS && now < endTime)
    return { state: state.tooFew, end: endTime };
  if (found) return { state: found[0], end: startTime + found[1] };
  return now < endTime ? { state: state.over, end: endTime } : { state: state.ended, end: 0 };
}

const isFirstDay = (it: number): boolean => it > state.rest && it < state.firstDayOver;
const isLastDay = (it: number): boolean => it > state.firstDayOver && it < state.over;

/** The stage that is bet on or fought in a state, from 1 to 6; 0: none. */
export function stageOf(it: number): number {
  if (isFirstDay(it)) return Math.floor(it / 2);
  return isLastDay(it) ? Math.floor((it - 1) / 2) : 0;
}
export const isBetting = (it: number): boolean => (isFirstDay(it) && it % 2 === 0) || (isLastDay(it) && it % 2 === 1);

/** How many stages are over in a state. */
export function foughtBy(it: number): number {
  if (it === state.firstDayOver) return STAGES_A_DAY;
  if (it === state.over || it === state.ended) return 2 * STAGES_A_DAY;
  return Math.max(stageOf(it) - 1, 0);
}
/** When the bets of each stage open, and when its fights are over, counted from the tournament's start. */
export const stageBegins = windows.flatMap(([it], i) => (isBetting(it) ? windows[i - 1]![1] : []));
export const stageEnds = windows.flatMap(([it, until]) => (stageOf(it) && !isBetting(it) ? until : []));
/** How many stages the bracket of the groups has, which leave eight of the 64 guilds. */
export const GROUP_STAGES = STAGES_A_DAY;

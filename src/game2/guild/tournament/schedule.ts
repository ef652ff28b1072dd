/**
 * The three days of a sect tournament. It rests for 23 hours; then 64 guilds become eight in three stages, and a day later
 * these eight become one in three more. Each stage is bet on first, and then fought.
 */
const SECOND = 1000;
const HOUR = 3600 * SECOND;
const BETS = 90 * SECOND;
const STAGE = BETS + 270 * SECOND;
const FIRST_STAGES = 23 * HOUR;
const LAST_STAGES = 47 * HOUR;
const STAGES_A_DAY = 3;
/** With fewer there is no knockout. */
const FEWEST_GUILDS = 8;

/** The numbers of its states. Between them, even ones up to 6 and odd ones from 9 on are bets, the others fights. */
export const state = {
  none: 0,
  rest: 1,
  firstDayOver: 8,
  over: 15,
  tooFew: 16,
  ended: 17,
} as const;

/** The state of each window, and how long after the start it ends. */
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

/** Of the six stages, the one that is bet on or fought; 0: none. */
export function stageOf(it: number): number {
  if (isFirstDay(it)) return Math.floor(it / 2);
  return isLastDay(it) ? Math.floor((it - 1) / 2) : 0;
}
export const isBetting = (it: number): boolean => (isFirstDay(it) && it % 2 === 0) || (isLastDay(it) && it % 2 === 1);

/** How many stages are over. */
export function foughtBy(it: number): number {
  if (it === state.firstDayOver) return STAGES_A_DAY;
  if (it === state.over || it === state.ended) return 2 * STAGES_A_DAY;
  return Math.max(stageOf(it) - 1, 0);
}
/** The moments at which the stages are opened for bets, and at which they are over, counted from the start. */
export const stageBegins = windows.flatMap(([it], i) => (isBetting(it) ? windows[i - 1]![1] : []));
export const stageEnds = windows.flatMap(([it, until]) => (stageOf(it) && !isBetting(it) ? until : []));
/** So many stages end with the last 64 having become eight. */
export const GROUP_STAGES = STAGES_A_DAY;

import { DAY, MINUTE } from '../../core/calendar.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Row } from '../../schema/types.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { type CampAward, type CampLevel, campName, isUpTo, levelOf, levelsOf } from './camps.ts';

/** The values of a round's `isChange`. */
export const round = { closed: 1, open: 2 } as const;
/** How long before its end a round is closed for fights, in ms. */
const CLOSED_BEFORE_END = 30 * MINUTE;

export interface Chapter {
  nowChapter: number;
  /** The level that the player has reached in the chapter. */
  reached: number;
  last: number;
  state: 'passed' | 'current' | 'ahead';
}

/** The open camp and how far the player has come in it. Each round has a record of its own. */
export class LianYuTrialCampInfo {
  readonly id: number;
  /** The camp's name. */
  readonly race: string;
  /** The end of the round. */
  readonly overTime: number;
  readonly #row: Readonly<Row<'raceTrialConfig'>>;
  readonly #levels: readonly CampLevel[];
  #nowLevelId: number;
  #endPassId = 0;

  constructor(row: Readonly<Row<'raceTrialConfig'>>, endTime: number) {
    this.#row = row;
    this.id = row.id;
    this.race = row.race;
    this.overTime = endTime || TimeUtil.now() + row.days * DAY;
    this.#levels = levelsOf(row.id);
    this.#nowLevelId = this.#levels[0]?.id ?? 0;
  }

  // ---- the round

  /** Milliseconds until the round ends. */
  get nextStartTime(): number {
    return Math.max(this.overTime - TimeUtil.now(), 0);
  }
  /** Whether fights count: not in the last half hour of a round, if it ends today. */
  get isChange(): 1 | 2 {
    const left = this.nextStartTime;
    const isEnding = left > 0 && left <= CLOSED_BEFORE_END && TimeUtil.isSameDay(this.overTime);
    return isEnding ? round.closed : round.open;
  }
  getNextRace(): string {
    return fillIn(T.CAMP_NEXT, [campName(this.#row.nextId)]);
  }
  /** How many heroes of the camp have to be in the line-up. */
  getHeroLimited(): number {
    return Number(this.#row.heroLimitation) || 0;
  }

  // ---- levels

  /** The level that is fought next. */
  getNowLevelId(): number {
    return this.#nowLevelId;
  }
  /** The last level that was passed; 0: none. */
  getEndPassId(): number {
    return this.#endPassId;
  }
  getIsAllPass(): boolean {
    return this.#endPassId > 0 && this.#endPassId === this.#levels.at(-1)?.id;
  }
  /** Takes what the server tells. A 0 changes nothing, because it may stand for a field that was left out. */
  take({ passId, endPass }: { passId: number; endPass: number }): void {
    this.#nowLevelId = passId || this.#nowLevelId;
    this.#endPassId = endPass || this.#endPassId;
  }
  /** A run is over. The next one begins at the first level of the same chapter. */
  setStartId(): void {
    const chapter = levelOf(this.#nowLevelId)?.chapter;
    this.#nowLevelId = this.#levels.find((row) => row.chapter === chapter)?.id ?? this.#nowLevelId;
  }

  hasPassed(award: CampAward): boolean {
    const passed = levelOf(this.#endPassId);
    return award.type === this.id && passed !== null && isUpTo(award, passed);
  }

  /** The chapter that is being played, or the last one when all are passed. */
  get chapter(): number {
    return (this.#nextLevel() ?? this.#levels.at(-1))?.chapter ?? 1;
  }
  /** The first level that was never passed. */
  #nextLevel(): CampLevel | undefined {
    return this.#levels[this.#levels.findIndex(({ id }) => id === this.#endPassId) + 1];
  }
  getCampByTierAndType(): Chapter[] {
    const next = this.#nextLevel();
    const numbers = [...new Set(this.#levels.map(({ chapter }) => chapter))];
    return numbers.map((nowChapter) => {
      const last = Math.max(...this.#levels.filter((it) => it.chapter === nowChapter).map(({ level }) => level));
      if (!next || nowChapter < next.chapter) return { nowChapter, reached: last, last, state: 'passed' };
      if (nowChapter > next.chapter) return { nowChapter, reached: 0, last, state: 'ahead' };
      return { nowChapter, reached: next.level, last, state: 'current' };
    });
  }
}

/** The record of a camp's round; undefined if the tables don't know the camp. */
export function roundOf(camp: number, endTime: number): LianYuTrialCampInfo | undefined {
  const row = Table.get('raceTrialConfig', camp);
  return row ? new LianYuTrialCampInfo(row, endTime) : undefined;
}

/** The pools of the recruit board, and the prizes that are hot for some days. */
import { DAY, dateOf } from '../../../core/calendar.ts';
import { clamp } from '../../../core/clamp.ts';
import { TxtCoreContents as T } from '../../../core/frameTexts.ts';
import { ParseData, ParseData3 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { SelfOpenId } from '../../../game/city/SelfOpenId.ts';
import type { Row } from '../../../schema/types.ts';

export const pool = { low: 1, high: 2 } as const;
export type Pool = (typeof pool)[keyof typeof pool];
const CELLS = 16;

type PrizeRow = Readonly<Row<'totemRecruitConfig'>>;
type HotRow = Readonly<Row<'totemRecruitDayConfig'>>;
/** The `type` of prizes that never change. Rows of any other type are places for the hot prizes. */
const FIXED = 1;
const HIDDEN = '0';

const hotRows = (): readonly HotRow[] => Table.getAll('totemRecruitDayConfig');
export const getMaxDay = (): number => Math.max(0, ...hotRows().map(({ dayMax }) => dayMax));

/** Month and day with two digits each. */
export function getTimeStr(time: number): string {
  const date = dateOf(time);
  const [month, day] = [date.month, date.day].map((it) => String(it).padStart(2, '0'));
  return `${month}${T.YUE}${day}${T.RI}`;
}

/** The hot prizes of now and those of the next period, with the first and the last day of the present one. */
export function getHot(now = TimeUtil.now()): { hot: HotRow; next: HotRow; period: string } | undefined {
  const opens = Table.findArrByObj('systemOpenConfig', { type: SelfOpenId.TTZL })[0]?.day ?? 0;
  const day = TimeUtil.getDayByTime(getInstance('UserService').server_open_time + opens * DAY, now);
  const length = getMaxDay();
  // Before the feature has opened, the cycle counts backwards.
  const cycleDay = length && ((((day - 1) % length) + length) % length) + 1;
  const index = hotRows().findIndex(({ dayMin, dayMax }) => dayMin <= cycleDay && cycleDay <= dayMax);
  const hot = hotRows()[index];
  const next = hotRows()[(index + 1) % hotRows().length];
  if (!hot || !next) return undefined;
  const [from, to] = [now - (cycleDay - hot.dayMin) * DAY, now + (hot.dayMax - cycleDay) * DAY];
  return { hot, next, period: `${getTimeStr(from)}-${getTimeStr(to)}` };
}

export interface BoardPrize {
  award: string;
  /** The prize's cell on the board, from 1 on. */
  isShow: number;
}
const rowsOf = (type: Pool): readonly PrizeRow[] => Table.findArrByObj('totemRecruitConfig', { recruitType: type });

/** The prizes on the board. Today's hot prizes fill the places for such prizes, in turn. */
export function getArrByType(type: Pool): BoardPrize[] {
  const hot = ParseData3(getHot()?.hot.award);
  let place = 0;
  return rowsOf(type).map(({ type: kind, award, isShow }) => ({
    award: (kind !== FIXED && hot[place++ % hot.length]) || award,
    isShow,
  }));
}

export interface ShownOdds {
  award: string;
  words: string;
}

/** A chance such as "10%" for each of so many prizes, rounded up to three decimals. */
export function sharedChance(chance: string, prizes: number): string {
  const thousandths = ((Number.parseFloat(chance) || 0) / prizes) * 1000;
  // `toFixed` takes away the rounding error of the division, which would be rounded up.
  return `${Math.ceil(Number(thousandths.toFixed(6))) / 1000}%`;
}

/** The prizes of a pool with their chances. The hot prizes share the chance of their place. */
export function getShowProbaByType(type: Pool): ShownOdds[] {
  return rowsOf(type).flatMap(({ type: kind, award, showProbability }) => {
    if (kind === FIXED) return [{ award, words: showProbability }];
    const prizes = showProbability === HIDDEN ? [] : ParseData3(getHot()?.hot.award);
    const words = sharedChance(showProbability, prizes.length);
    return prizes.map((prize) => ({ award: prize, words }));
  });
}

/** The cell on which the frame stops: that of the first prize of the board that was won. */
export function cellOf(award: string, type: Pool, random = Math.random): number {
  const won = ParseData(award).map((element) => element.slice(0, 3).join(':'));
  const isWon = (prize: string) =>
    ParseData(prize).some((it) => it.length > 2 && won.includes(it.slice(0, 3).join(':')));
  const hit = getArrByType(type).find((prize) => isWon(prize.award));
  return clamp(hit?.isShow || Math.floor(random() * CELLS) + 1, 1, CELLS);
}

/** How many steps lead the frame to a cell, after at least one lap. `next`, from 0, is where its next step leads. */
export const getStep = (cell: number, next: number): number => CELLS + cell + (CELLS - (next % CELLS));

/** Turns the server's ranked players into the rows of a race's list. */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { ParseData1, ParseData3 } from '../../../core/parse.ts';
import type { Row } from '../../../schema/types.ts';

export type Bracket = Readonly<Row<'activityRankConfig'>>;
export type RaceType = Readonly<Row<'activityRankTypeConfig'>>;

/** The highest rank that the list shows. */
const LAST_RANK = 100;
const HIDDEN_SCORE = '???';

export interface Racer {
  userId: number;
  name: string;
  rank: number;
  sexId: number;
  score: number;
  serverId: number;
  fashion: number;
  mountId: number;
  mountStage: number;
  title: number;
  frameId: number;
  mountSkinId: number;
}

/** One line of the list. */
export interface Standing {
  rank: number;
  /** Absent where the line stands for a bracket whose last rank nobody holds. */
  racer?: Racer;
  /** The score as it is shown. */
  rankData: string;
  bracket: Bracket | undefined;
}

/** Null for an empty text. */
export function readRacer(text: string | undefined): Racer | null {
  const fields = ParseData3(text, ':');
  if (!fields.length) return null;
  const number = (index: number, otherwise = 0): number => Number(fields[index]) || otherwise;
  return {
    userId: number(0),
    name: fields[1] ?? '',
    rank: number(2),
    sexId: number(3),
    score: number(4),
    serverId: number(5, 1),
    fashion: number(6, 1),
    mountId: number(7),
    mountStage: number(8),
    title: number(9),
    frameId: number(10),
    mountSkinId: number(11),
  };
}

export const bracketOf = (brackets: readonly Bracket[], rank: number): Bracket | undefined =>
  brackets.find(({ start, end }) => start <= rank && rank <= end);

/** What a bracket asks of those who enter it, in words; empty when it asks nothing. */
export function entryCondition(bracket: Bracket | undefined, type: RaceType | null): string {
  const threshold = ParseData1(bracket?.num, ':')[1];
  return threshold && type ? type.text2.replace('#', digitalConversion(threshold)) : '';
}

const vacancy = (bracket: Bracket | undefined): Standing => ({
  rank: Math.min(bracket?.end ?? LAST_RANK, LAST_RANK),
  rankData: '0',
  bracket,
});

/** First place, and the lines below it. The player sees only his own score and those of his neighbours. */
export function standingsOf(
  racers: readonly Racer[],
  brackets: readonly Bracket[],
  userId: number,
): { firstData: Standing; rank_msg: Standing[] } {
  // A player who isn't on the list counts as right behind its last one.
  const ownRank = racers.find((it) => it.userId === userId)?.rank ?? Math.max(0, ...racers.map(({ rank }) => rank)) + 1;
  const held = racers.map((racer) => ({
    rank: racer.rank,
    racer,
    rankData: Math.abs(racer.rank - ownRank) <= 1 ? digitalConversion(racer.score) : HIDDEN_SCORE,
    bracket: bracketOf(brackets, racer.rank),
  }));
  const vacant = brackets.map(vacancy).filter(({ rank }) => !held.some((it) => it.rank === rank));
  const lines: Standing[] = [...vacant, ...held].sort((one, other) => one.rank - other.rank);
  return {
    firstData: held.find(({ rank }) => rank === 1) ?? vacancy(bracketOf(brackets, 1)),
    rank_msg: lines.filter(({ rank }) => rank !== 1),
  };
}

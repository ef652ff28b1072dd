/** The words that tell of a run, during its fights and in its result. */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import type { RunLines } from '../shared/LianYuBuffSelectFightView.ts';
import type { RunResult } from './Runs.ts';

const levelWords = (level: number): string => `${level}${T.GUAN}`;
/**
 * A rank of 0 or less means no place in the ranking, so 3 gives "3" followed by `T.MING`, and 0
 * gives the other text without a number.
 */
export const rankWords = (rank: number): string => (rank > 0 ? `${rank}${T.MING}` : T.ZANWEISHANGBANG);

/**
 * Only `level` is fixed by the caller. The buff and the awards are read from the services at each
 * call, so a redraw has to call this again instead of keeping the result.
 */
export function runLines(level: number): RunLines {
  const { progress } = getInstance('LianYuTrialService');
  const next = progress.getViewMyRankAward1();
  return {
    level: fillIn(T.INFERNAL_LEVEL, [level]),
    buff: getInstance('LianYuTrialBuffService').chosenWords,
    award: progress.getViewBuildAward(),
    next: { title: fillIn(T.INFERNAL_FIRST_CLEAR, [next.level]), award: next.award },
  };
}

/**
 * With `isFinal`, the first line leaves out today's level. A `historyPassLevel` of 0 counts as no
 * pass.
 */
export const resultLines = ({ todayPassLevel, historyPassLevel, rankNumber, isFinal }: RunResult): string[] => [
  isFinal ? T.INFERNAL_ALL_PASSED : `${T.JINRIYITONGGUAN}${levelWords(todayPassLevel)}`,
  `${T.TREASURE_LAB14}：${historyPassLevel ? levelWords(historyPassLevel) : T.ZANWEITONGGUAN}`,
  `${T.WODEPAIMING}：${rankWords(rankNumber)}`,
];

/** The staged trial's words for its levels. */
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { stagedTrial } from './DunJiaService.ts';

export const levelWords = (levelId: number): string => fillIn(T.QIMEN_LEVEL, [levelId]);

/** The line on the trial's door in the trial hub. */
export function progressLine(): readonly [caption: string, value: string | number] {
  const { difficulty, entriesLeft, levelToPlay } = stagedTrial();
  if (!difficulty) return [T.QIMEN_ENTRIES, entriesLeft];
  return [T.QIMEN_PROGRESS, levelToPlay ? levelWords(levelToPlay.levelId) : T.QIMEN_ALL_PASSED];
}

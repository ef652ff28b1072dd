/** The boss challenge's words for ranks and fights. */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import type { BossFightResult } from './ChallengeTrialService.ts';

/** The words for the player's rank. Even after a fight, he may have none yet. */
export const rankWords = (rank: number, hasFought: boolean): string =>
  rank > 0 ? String(rank) : hasFought ? T.UNRANKED : T.CHALLENGETRIAL_LAB14;

const risen = (total: number, by: number): string =>
  by > 0 ? fillIn(T.CHALLENGETRIAL_RISE, [digitalConversion(total), digitalConversion(by)]) : digitalConversion(total);

export const resultLines = ({ thisHurt, subThisHurtAdd, allgrade, subGrade, rank }: BossFightResult): string[] => [
  fillIn(T.CHALLENGETRIAL_HURT, [risen(thisHurt, subThisHurtAdd)]),
  fillIn(T.CHALLENGETRIAL_POINTS, [risen(allgrade, subGrade)]),
  fillIn(T.CHALLENGETRIAL_RANK, [rankWords(rank, true)]),
];

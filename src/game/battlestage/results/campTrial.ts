/** How a run of the camp trial goes on after a fight, with its pop-up or without. */
import { getInstance } from '../../../core/registry.ts';
import type { FightOutcome } from '../../battle/fightTypes.ts';

/** What the camp trial hands to `openWin`. */
export interface CampResult {
  readLevelTxt?: string;
  /** 0 and less: not ranked. */
  rankNumber?: number;
  /** The level was the last of its floor. */
  isShow?: boolean;
  /** All levels are cleared. */
  isReturn?: boolean;
  /** 1 after the player has left the run. */
  isNeedOpenWin?: number;
}

export const hasNextFloor = (result: CampResult | undefined): boolean => Boolean(result?.isShow && !result.isReturn);

/** A fight that is won in the background has no pop-up, unless its result asks for one. */
export const getIsCjSmallPanel = ({ isQieChu, isWin }: FightOutcome, result: CampResult | undefined): boolean =>
  !isQieChu || !isWin || Boolean(result?.isNeedOpenWin);

export function takeDefaultChoice(result: CampResult | undefined): void {
  if (hasNextFloor(result)) goToNextFloor();
  else leaveRun();
}

/** The next fight begins where the last one was: on the screen or in the background. */
export const goToNextFloor = (): void => getInstance('PublicGame2Fun').getBuffAndFightMsg(true);

/** The player doesn't go on: the trial also ends the run on the server, and then leads off the battlefield. */
export const leaveRun = (): void => getInstance('PublicGame2Fun').campFight();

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

/** The `isChange` of a trial that isn't about to end. */
const RUNS_NORMALLY = 2;
/** What tells the trial's `campFight` that the player leaves the run. */
const LEAVE = [null, null, null, null, 2, 2, 2] as const;

export const hasNextFloor = (result: CampResult | undefined): boolean => Boolean(result?.isShow && !result.isReturn);

/** A fight that is won in the background has no pop-up, unless its record asks for one. */
export const getIsCjSmallPanel = ({ isQieChu, isWin }: FightOutcome, result: CampResult | undefined): boolean =>
  !isQieChu || !isWin || Boolean(result?.isNeedOpenWin);

export function takeDefaultChoice(fightType: number, result: CampResult | undefined): void {
  if (hasNextFloor(result)) goToNextFloor(fightType);
  else leaveRun(fightType);
}

export function goToNextFloor(fightType: number): void {
  getInstance('FightControl').removeWinHandler(fightType);
  getInstance('PublicGame2Fun').getBuffAndFightMsg();
}

/** A run that was going well is ended on the server; the trial hands back when that has answered. */
export function leaveRun(fightType: number): void {
  const [trial, fights] = [getInstance('PublicGame2Fun'), getInstance('FightControl')];
  const isRunning = trial.getCampInfo()?.isChange === RUNS_NORMALLY && fights.getFightService(fightType).isWin();
  if (isRunning) trial.campFight(...LEAVE);
  else fights.removeWinHandler(fightType);
}

import { getInstance, makeView } from '../../../core/registry.ts';
import { TextInput } from '../../../engine/TextInput.ts';
import { timer } from '../../../engine/timer.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { type FightOutcome, fightTypeOf } from '../../battle/fightTypes.ts';
import { type CampResult, getIsCjSmallPanel, takeDefaultChoice } from './campTrial.ts';

/** Fights for damage, which can't be lost. */
const BOSS_HUNTS: readonly number[] = [FightCMD.SERVER_BOSS, FightCMD.GUILD_BOSS, FightCMD.HEROMEMORY_DREAMWITHROB];

/** Ms between two looks whether the player still types. */
const PAUSE = 300;

/** Waits while the player types: he may be writing to somebody when a fight in the background ends. */
export function afterTyping(show: () => void): void {
  if (TextInput.isTyping) timer.once(PAUSE, getInstance('FightControl'), () => afterTyping(show));
  else show();
}

/** Opens the pop-up of a finished fight: the mode's own, or the usual one. */
export const openResult = (outcome: FightOutcome): void => afterTyping(() => showResult(outcome));

function showResult(outcome: FightOutcome): void {
  if (fightTypeOf(outcome.fightType).openResult?.(outcome)) return;
  const popUp = popUpOf(outcome);
  if (popUp) getInstance('ViewControl').addSmallPanel(popUp, -1, false, true);
}

function popUpOf(outcome: FightOutcome): BaseSmallPanel | undefined {
  const { fightType, isWin, isQieChu, award, data } = outcome;
  if (BOSS_HUNTS.includes(fightType)) return makeView('ServerBossWinUi', outcome);
  if (fightType === FightCMD.LIANYUTRIAL_CAMP) {
    const result = data as CampResult | undefined;
    if (getIsCjSmallPanel(outcome, result)) return makeView('LianYuCampWin', award, result, fightType, isQieChu);
    takeDefaultChoice(result);
    return undefined;
  }
  return isWin
    ? makeView('WinUi', award, fightType, isQieChu, data)
    : makeView('LoseUi', data, fightType, isQieChu, award);
}

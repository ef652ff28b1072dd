import { getInstance, makeView } from '../../core/registry.ts';
import { BATTLE } from '../../ui/mainViews.ts';
import type { FightOutcome } from '../battle/fightTypes.ts';

/** Whether the battle screen shows the fights of this type. */
export const isWatching = (fightType: number): boolean =>
  getInstance('ViewControl').viewType === BATTLE && getInstance('FightControl').nowFightType === fightType;

/** The usual pop-up with a result, for the `openResult` of fight types that aren't decided by the last fight alone. */
export function showVerdict({ isWin, award, fightType, isQieChu, data }: FightOutcome): true {
  const popUp = isWin
    ? makeView('WinUi', award, fightType, isQieChu, data)
    : makeView('LoseUi', data, fightType, isQieChu, award);
  getInstance('ViewControl').addSmallPanel(popUp, -1, false, true);
  return true;
}

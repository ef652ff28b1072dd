/** How a replay ends: the player may have been either side. */

import { getInstance, makeView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import type { FightType } from '../battle/fightTypes.ts';

interface Winner {
  userId: number;
  name: string;
}

/** For the row of a replay's fight type: the pop-up is the player's own, and names the winner. None: a draw. */
export const replayResult = (winnerOf: () => Winner | undefined): Pick<FightType, 'openResult' | 'resultLines'> => ({
  openResult({ fightType, isQieChu }) {
    const isWin = winnerOf()?.userId === getInstance('UserDataModel').user_id;
    const popUp = isWin
      ? makeView('WinUi', '', fightType, isQieChu)
      : makeView('LoseUi', undefined, fightType, isQieChu);
    getInstance('ViewControl').addSmallPanel(popUp, -1, false, true);
    return true;
  },
  resultLines() {
    const winner = winnerOf();
    return [winner ? fillIn(T.REPLAY_WINNER, [winner.name]) : T.LEAGUE_DRAW];
  },
});

/*
 * Connects the draft relay to the rest of the game when it is loaded: its page, its state, the
 * login and its type of fight. The fight type takes the series, health and power from the
 * service's fights, and afterwards shows the verdict and leads back through them. All of it
 * reaches the service through functions, so nothing asks for it before it is needed.
 */
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType, type FightOutcome } from '../../../game/battle/fightTypes.ts';
import { seriesFights } from '../../../game/common/FightSeries.ts';
import { showVerdict } from '../../../game/common/verdict.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { WangZuoFightView } from '../../common/WangZuoFightView.ts';
import type { MatchResult } from './RelayFights.ts';
import { newRelay } from './TXBWService.ts';

const service = () => getInstance2('TXBWService');

offerActivityPage(ActivityCMD.TIANXIABUWU, 'TXBWService');
keepActivityState(ActivityCMD.TIANXIABUWU, 33560, newRelay);
// Makes the service at the login, because it has to add a ticket at each midnight.
takeLogin(() => void service());

function resultLines({ data }: FightOutcome): string[] {
  const { integral, wins, losses, isForfeit } = data as MatchResult;
  const points = fillIn(T.TXBW_RESULT, [integral, wins, losses]);
  // A match that was given up gets its explanation above the points.
  return isForfeit ? [T.TXBW_FORFEIT, points] : [points];
}

enterFightType(FightCMD.TXBWFIGHT, {
  ...seriesFights(() => service().fights.series),
  name: () => T.TXBW_NAME,
  backdrop: () => 'map205.jpg',
  leadStaysOut: true,
  // Carries health over from one fight of the match to the next.
  getNowHp: (camp, unit) => service().fights.getTxbwInheritHp(camp, unit),
  mana: () => service().fights.powerInfo,
  // Gives 0 for a defeat, not the opponent's id.
  winUserId: (isWin) => (isWin ? getInstance('UserDataModel').user_id : 0),
  overlay: () => new WangZuoFightView(service().fights.series),
  // The result of the whole match replaces the `isWin` of the outcome.
  openResult: (outcome) => showVerdict({ ...outcome, isWin: (outcome.data as MatchResult).isWin }),
  resultLines,
  wayBack: () => service().fights.goBack(),
});

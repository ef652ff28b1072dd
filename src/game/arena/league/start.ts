import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType, type FightOutcome } from '../../battle/fightTypes.ts';
import { offerTalismanSave } from '../../lead/actor/saves.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { enterContest, openFromHub } from '../hub/contests.ts';
import { LEAGUE_LINEUP, leagueLineupTab } from './lineups.ts';

const league = () => getInstance('RankMatchService');

enterContest('league', {
  open: () => league().open(),
  status: () => league().getOpenTxt(),
  hasRed: () => league().red(),
  events: [MsgCMD.RANK_MATCH_GET_MY_MSG, MsgCMD.RANK_MATCH_GET_AWARD],
});

offerLineup(leagueLineupTab);
offerTalismanSave(LEAGUE_LINEUP, { command: 21303, saved: (record) => league().setDefenseMsg(record) });

/** A fight with exchanged sides can end otherwise than the true one did, so the record says who has won. */
function openResult({ fightType, isQieChu }: FightOutcome): boolean {
  const isWin = league().replayed?.winUserId === getInstance('UserDataModel').user_id;
  const popUp = isWin ? makeView('WinUi', '', fightType, isQieChu) : makeView('LoseUi', undefined, fightType, isQieChu);
  getInstance('ViewControl').addSmallPanel(popUp, -1, false, true);
  return true;
}

function resultLines(): string[] {
  const record = league().replayed;
  if (!record) return [];
  const winner = { [record.userId]: record.niceName, [record.beUserId]: record.beNiceName }[record.winUserId];
  return [winner === undefined ? T.LEAGUE_DRAW : fillIn(T.LEAGUE_WINNER, [winner])];
}

enterFightType(FightCMD.PAI_WEI_LIAN_SAI, {
  name: () => T.LEAGUE,
  backdrop: () => 'map3.jpg',
  openResult,
  resultLines,
  wayBack: () => openFromHub('RankMatchControl'),
});

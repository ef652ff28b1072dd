/*
 * Makes the league known to the parts of the game that open it, list it or fight in it, as a side
 * effect of loading the module. What is handed over are mostly callbacks, which look up the
 * service or the control when they run, so each answer reflects the state at that time. The fight
 * type also uses the replayed record, from which it derives the winner and the player's side.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { loadOnceOpen } from '../../common/loadOnceOpen.ts';
import { replayResult } from '../../common/replays.ts';
import { offerTalismanSave } from '../../lead/actor/saves.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { enterContest, openFromHub } from '../hub/contests.ts';
import { LEAGUE_LINEUP, leagueLineupTab } from './lineups.ts';

/** The skip id of the source of the league's medals. */
const TO_LEAGUE = 2401;

const league = () => getInstance('RankMatchService');

loadOnceOpen(
  () => getInstance('RankMatchControl').isCanOpen(),
  () => league().fetchLineup(),
);

enterContest('league', {
  open: () => league().open(),
  status: () => league().getOpenTxt(),
  hasRed: () => league().red(),
  events: [MsgCMD.RANK_MATCH_GET_MY_MSG, MsgCMD.RANK_MATCH_GET_AWARD],
});

addWay(TO_LEAGUE, () => league().open());

offerLineup(leagueLineupTab);
offerTalismanSave(LEAGUE_LINEUP, { command: 21303, emptySet: '0', saved: (record) => league().setDefenseMsg(record) });

function recordedWinner(): { userId: number; name: string } | undefined {
  const record = league().replayed;
  if (!record) return undefined;
  const sides = [
    { userId: record.userId, name: record.niceName },
    { userId: record.beUserId, name: record.beNiceName },
  ];
  // An id that matches neither side gives undefined, just as a missing record does.
  return sides.find(({ userId }) => userId === record.winUserId);
}

enterFightType(FightCMD.PAI_WEI_LIAN_SAI, {
  name: () => T.LEAGUE,
  backdrop: () => 'map3.jpg',
  // Without a replay, or if the player isn't the record's `beUserId`, this is 0.
  leftCamp: () => (league().replayed?.beUserId === getInstance('UserDataModel').user_id ? 1 : 0),
  ...replayResult(recordedWinner),
  wayBack: () => openFromHub('RankMatchControl'),
});

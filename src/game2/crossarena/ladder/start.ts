/*
 * Connects the ladder to the rest of the game as the module loads. Server pushes are routed to the
 * service by method name, and the hub learns how to open the ladder and when to show its dot. The
 * line-ups and the two kinds of fight, the challenge and the replay, are entered here too, and
 * both fights lead back to the ladder.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { enterContest, openFromHub } from '../../../game/arena/hub/contests.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType, type FightOutcome } from '../../../game/battle/fightTypes.ts';
import { loadOnceOpen } from '../../../game/common/loadOnceOpen.ts';
import { replayResult } from '../../../game/common/replays.ts';
import { offerTalismanSave } from '../../../game/lead/actor/saves.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { takePush } from '../../../login/loginPushes.ts';
import type { CrossArenaFightRecordInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { LADDER_LINEUP, ladderAttack, ladderDefence } from './lineups.ts';
import { npcOfRank } from './rivals.ts';

const BACKDROP = 'map3.jpg';

const ladder = () => getInstance2('KfSportsService');

takePush(1100111, 'KfSportsService', 'getMainMsgCall');
takePush(1100113, 'KfSportsService', 'newRecordCall');

loadOnceOpen(
  () => ladder().isCanOpen(),
  () => ladder().lookForNews(),
);

enterContest('crossArena', {
  open: () => openFromHub('KfSportsService'),
  status: () => ladder().getKFSTimeNum(),
  hasRed: () => ladder().getKFSRed(),
  events: [MsgCMD.KFSPORTS_MSG, MsgCMD.KFSPORTS_BUYCOUNT],
});

offerLineup(ladderAttack);
offerLineup(ladderDefence);
// Talismans saved for this line-up come back as a whole defence record, which replaces the one in
// the service.
offerTalismanSave(LADDER_LINEUP, { command: 201906, saved: (record) => ladder().kFStDefenseMsg(record) });

/** The lines of the result. There are none if the report has failed, because then there is no record. */
function resultLines({ data }: FightOutcome): string[] {
  const record = data as CrossArenaFightRecordInfo | undefined;
  if (!record) return [];
  // These are the challenger's ranks, and in this kind of fight that is the player. A rank of 0 is
  // put into words.
  const [before, after] = [record.oldRank, record.rank].map((rank) => (rank > 0 ? rank : T.NO_RANK));
  // From 81 to 79 both ranks are named; from 30 to 30 the text takes just one.
  return [before === after ? fillIn(T.KFS_SAME_RANK, [after!]) : fillIn(T.KFS_NEW_RANK, [before!, after!])];
}

enterFightType(FightCMD.KUAFUJINGJI, {
  name: () => T.KFS_NAME,
  npcTable: 'arenaNpcConfig',
  // Finds the computer's team by the rank that is fought for.
  enemies: (rank) => npcOfRank(rank)?.npc,
  backdrop: () => BACKDROP,
  progress: () => ladder().countTold,
  report: (result) => ladder().challenge(result),
  resultLines,
  hasNextFight: () => false,
  wayBack: () => openFromHub('KfSportsService'),
});

enterFightType(FightCMD.KUAFUJJ_FIGHT1, {
  name: () => T.KFS_NAME,
  backdrop: () => BACKDROP,
  ...replayResult(),
  wayBack: () => openFromHub('KfSportsService'),
});

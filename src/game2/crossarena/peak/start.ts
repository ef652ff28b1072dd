/*
 * Connects the peak arena to the rest of the game as soon as it is imported: server pushes, the
 * contest hub, its place in the city, the lineup, and two types of fight. In a real fight, the
 * heroes start with the health that the service holds for them. Afterwards, `report` hands the
 * result and their remaining health to `challenge`, and `resultLines` reads the ranks from the
 * reply. The replay has neither a lineup nor a report of its own here.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { enterContest, openFromHub } from '../../../game/arena/hub/contests.ts';
import type { FightHeroInfoManager } from '../../../game/battle/core/FightHeroInfoManager.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType, type FightOutcome } from '../../../game/battle/fightTypes.ts';
import { leadTo } from '../../../game/city/places.ts';
import { replayResult } from '../../../game/common/replays.ts';
import { offerTalismanSave } from '../../../game/lead/actor/saves.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { takePush } from '../../../login/loginPushes.ts';
import type { Replies } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { PEAK_LINEUP, peakDefence } from './lineups.ts';

const BACKDROP = 'map3.jpg';

/**
 * Looked up at each use, so that importing this module doesn't yet need the service.
 */
const peak = () => getInstance2('DroiyanService');
const open = (): void => openFromHub('DroiyanService');

takePush(1000243, 'DroiyanService', 'signUpCall');
takePush(1000244, 'DroiyanService', 'stateCall');
takePush(200102, 'DroiyanService', 'ownLogCall');
takePush(200103, 'DroiyanService', 'mainLogCall');
takePush(200106, 'DroiyanService', 'playerCall');

// In the contest hub, the peak arena has neither a status nor a red dot. The dot is on its button in the city.
enterContest('peakArena', { open, events: [MsgCMD.JUEZHANDIANFENG_RED] });
leadTo('peakArena', open, () => peak().redHandler());

offerLineup(peakDefence);
// A saved record goes back to the service, so that its defence matches what was saved.
offerTalismanSave(PEAK_LINEUP, { command: 21020, saved: (record) => peak().setDefenseMsg(record) });

/** The player's heroes after a fight, as "heroId:hp:full hp" joined by "#". */
const heroHp = ({ arr }: FightHeroInfoManager): string =>
  arr
    .filter(({ camp, data }) => camp === 0 && !data.isSummon)
    .map(({ data, hp }) => [data.heroId, Math.floor(Math.max(hp, 0)), data.hp].join(':'))
    .join('#');

/**
 * Gives the lines for the result: the rank, kept or changed, and the streak. The streak is read
 * from the service, not from the reply.
 */
function resultLines({ data }: FightOutcome): string[] {
  const reply = data as Replies[21007] | undefined;
  // `data` of a lost fight isn't the reply, but what the pop-up for a defeat shows.
  if (!reply?.newRank) return [];
  const { oldRank, newRank } = reply;
  const rank = oldRank === newRank ? fillIn(T.KFS_SAME_RANK, [newRank]) : fillIn(T.KFS_NEW_RANK, [oldRank, newRank]);
  return [rank, fillIn(T.ARENA_RESULT_STREAK, [peak().evenWin])];
}

enterFightType(FightCMD.DAINFENGJINGJI, {
  name: () => T.PEAK_NAME,
  backdrop: () => BACKDROP,
  lineup: () => peak().attackTeam,
  // Only the player's side, camp 0, carries its health over from fight to fight; for the other
  // side there is no value. Rounding up keeps a hero who is barely alive from starting with 0:
  // 1000 hp at a share of 0.0004 gives 1, while a share of 0 stays 0.
  getNowHp: (camp, { heroId, hp }) => (camp === 0 ? Math.ceil(hp * peak().healthOf(heroId)) : undefined),
  progress: () => peak().spentFights,
  // `passLv` carries the id of the rival here, not a level.
  report: (result, { passLv: rivalId, heroManager }) => peak().challenge(result, rivalId, heroHp(heroManager)),
  resultLines,
  hasNextFight: () => false,
  wayBack: open,
});

enterFightType(FightCMD.JUEZHANDIANFENGHUIFANG, {
  name: () => T.PEAK_NAME,
  backdrop: () => BACKDROP,
  ...replayResult(),
  wayBack: open,
});

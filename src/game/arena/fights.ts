/** Enters the arena's fights and their replays into the battle's table of fight types. */

import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Replies } from '../../schema/types.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType, type FightOutcome } from '../battle/fightTypes.ts';
import { replayResult } from '../common/replays.ts';
import { npcRivalOf } from './rival/npcRivals.ts';

const BACKDROP = 'map3.jpg';

const arena = () => getInstance('ArenaService');

/**
 * The order makes the way back: the hub lies lowest, then the arena, and the rivals come last and
 * on top, so closing them leads through the arena to the hub.
 */
function backToRivals(): void {
  const views = getInstance('ViewControl');
  for (const control of ['ChallengeControl', 'ArenaControl', 'ArenaFightPanelControl'] as const)
    views.addPanel(control);
}

/**
 * The sign comes from `isWin` and the number from the absolute change, so a loss of 12 reads "-12"
 * whether the record holds 12 or -12. A streak gets its line only from 2 on.
 */
function resultLines({ data, isWin }: FightOutcome): string[] {
  // There is no result if the report of the fight has failed.
  const result = data as Replies[20709] | undefined;
  const record = result?.fightRecordModel;
  if (!record) return [];
  const points = `${isWin ? '+' : '-'}${Math.abs(record.integralChange)}`;
  return [
    fillIn(T.ARENA_RESULT_POINTS, [record.integral, points]),
    ...(result.evenWin > 1 ? [fillIn(T.ARENA_RESULT_STREAK, [result.evenWin])] : []),
    ...(result.endEnemyEvenWin > 1 ? [fillIn(T.ARENA_RESULT_BROKEN, [result.endEnemyEvenWin])] : []),
    ...(result.endEvenWin > 1 ? [fillIn(T.ARENA_RESULT_ENDED, [result.endEvenWin])] : []),
  ];
}

enterFightType(FightCMD.ARENA, {
  name: () => T.ARENA,
  npcTable: 'arenaNpcConfig',
  // An id that `npcRivalOf` doesn't know gives undefined.
  enemies: (userId) => npcRivalOf(userId)?.npc,
  backdrop: () => BACKDROP,
  canSkip: (isTip) => arena().getPrivilegeSatge(isTip),
  progress: () => arena().getSeasonNum(),
  // In arena fights `passLv` carries the rival's user id. If the winner isn't the player himself,
  // the rival's id is reported as the winner.
  report({ randomSeed, fightMap, winUserId }, { passLv: rivalId }) {
    const { user_id: ownId } = getInstance('UserDataModel');
    arena().challenge(randomSeed, fightMap, winUserId === ownId ? ownId : rivalId, rivalId);
  },
  resultLines,
  hasNextFight: () => false,
  wayBack: backToRivals,
});

// This entry has no `report`, unlike the fight's own. `wayBack` stands after the spread and so
// takes precedence over one from `replayResult`.
enterFightType(FightCMD.PLAY_BACK_ARENA, {
  name: () => T.ARENA,
  backdrop: () => BACKDROP,
  ...replayResult(),
  wayBack: backToRivals,
});

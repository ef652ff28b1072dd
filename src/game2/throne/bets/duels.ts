/** The duels of the throne contests, as their replies tell of them. */
import { getInstance } from '../../../core/registry.ts';
import type { DuelRecord } from '../../../game/common/duelRecord.ts';
import { winnerSide } from '../../../game/common/facingTeams.ts';
import type { ThroneGuessInfo } from '../../../schema/types.ts';

/** For `showDuelRecord`: a past duel, and on whom the player has bet. */
export function duelRecordOf(record: ThroneGuessInfo): Omit<DuelRecord, 'title'> {
  const { userId1, userId2, victory, support } = record;
  const headOf = (fashion: number, sexId: number) => getInstance('LeadActorService').getHeadImage(fashion, sexId);
  const sides = {
    left: {
      name: record.petName1,
      head: userId1 ? headOf(record.fashion1, record.sexId1) : '',
      frameId: record.frameId1,
    },
    right: {
      name: record.petName2,
      head: userId2 ? headOf(record.fashion2, record.sexId2) : '',
      frameId: record.frameId2,
    },
  };
  return { ...sides, winner: winnerSide(victory, userId1, userId2), bet: winnerSide(support, userId1, userId2) };
}

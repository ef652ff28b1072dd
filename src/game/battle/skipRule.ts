import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { FightCMD } from './FightCMD.ts';
import { fightTypeOf } from './fightTypes.ts';

const TIP_TOO_EARLY = 249;
const ALL_CLEARED = -1;

/** Replays can always be skipped; other fights by players who paid or came far enough, unless the mode has a rule. */
export function isCanSkip(fightType: number, isTip: boolean): boolean {
  const ofMode = fightTypeOf(fightType).canSkip?.(isTip);
  if (ofMode !== undefined) return ofMode;
  if (FightCMD.RECORD_TYPES.includes(fightType) || hasPaid()) return true;
  const needed = getInstance('GameConfigControl').getValToNum('battle_to_skip_checkpoint');
  const { level } = getInstance('AdService');
  if (level >= needed || level === ALL_CLEARED) return true;
  if (isTip) TipsControl.showById(TIP_TOO_EARLY, Table.get('checkpointConfig', needed)?.name ?? needed);
  return false;
}

function hasPaid(): boolean {
  const paid = getInstance('Pay').getPayTotalNum();
  return Table.getAll('activityFirstPayConfig').some(({ num }) => paid >= num);
}

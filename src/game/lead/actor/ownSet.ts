/** The player's own talisman sets: his level opens slots, and his talismans decide the skills. */
import { getInstance } from '../../../core/registry.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { TIP } from '../tips.ts';
import { putOn, type Slot, slotsOf, takeOff, withSkills } from './talismanSet.ts';

const unlockOf = (position: number): number =>
  getInstance('GameConfigControl').getValToNum(`talisman_place_open_${position}`);

export const isUnlocked = (unlock: number): boolean => unlock <= getInstance('UserDataModel').userLv;

export const ownSlots = (set: string): Slot[] => slotsOf(set, unlockOf);

/** Puts a talisman on, or with `isLower` takes it off. The player is told when no slot is free. */
export function editSet(set: string, talisId: number, skillId: number, isLower: boolean): string {
  if (isLower) return takeOff(set, talisId);
  const edited = putOn(set, talisId, skillId, (position) => isUnlocked(unlockOf(position)));
  if (edited === undefined) TipsControl.showById(TIP.noFreeSlot);
  return edited ?? set;
}

/** The set in the form that requests take. */
export const setToSave = (set: string): string =>
  withSkills(set, (talisId) => getInstance('TalismanService').getById(talisId)?.talisman_skill);

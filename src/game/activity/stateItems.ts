import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { context } from '../../engine/background.ts';
import type { MapStringInfo } from '../../schema/types.ts';
import { controlOf } from '../../ui/offers.ts';
import { countItem, type Holding } from '../bag/items/holdings.ts';
import { countOf, withTextCount } from './tallies.ts';

/** How a field of a state counts things. */
interface Tally {
  read(field: unknown, id: number): number;
  write(field: unknown, id: number, count: number): unknown;
}
const single: Tally = { read: (field) => Number(field ?? 0), write: (_, __, count) => count };
/** For a list with an entry for each thing, by its id. */
export const byId: Tally = {
  read: (field, id) => countOf(field as MapStringInfo[] | undefined, id),
  write: (field, id, count) => withTextCount((field as MapStringInfo[] | undefined) ?? [], id, count),
};

/** If several activities of a type run at once, the one whose page is open or whose red dot is being worked out. */
function runOnView(activityType: number): number | undefined {
  const running = getInstance('AllActivityService').getRunningIds(activityType);
  const page = running.length > 1 ? getInstance('ActivityControl').getModelByActiviId(running[0]!) : undefined;
  const shown = page && controlOf(page).activityId;
  return running.find((id) => id === shown) ?? running[0];
}

let paidFor: number | undefined;
/** Runs `book`. What that adds or takes counts in this activity, whose order is complete. */
export function bookFor(activityId: number | undefined, book: () => void): void {
  paidFor = activityId;
  try {
    book();
  } finally {
    paidFor = undefined;
  }
}

/** The activity in which a gain or cost counts: that of the request or order, even if it is over, or that on view. */
export function runToChange(activityType: number): number | undefined {
  const { activityNum = paidFor } = (context().answered ?? {}) as { activityNum?: number };
  const isOfType = Table.get('activityConfig', activityNum ?? 0)?.activityType === activityType;
  return isOfType ? activityNum : runOnView(activityType);
}

/** Things that only the state of their activity counts, in the field of this name. */
export function heldInState(activityType: number, field: string, { read, write } = single): Holding {
  const activities = () => getInstance('AllActivityService');
  const countedIn = (activityId: number | undefined) =>
    (activities().getAcitvityMsg(activityId) as Record<string, unknown> | null)?.[field];
  return {
    count: (id) => read(countedIn(runOnView(activityType)), id),
    change(id, by) {
      const activityId = runToChange(activityType);
      if (!activityId) return;
      const counted = countedIn(activityId);
      activities().setActivityMsg(activityId, { [field]: write(counted, id, Math.max(0, read(counted, id) + by)) });
      getInstance('ActivityControl').refreshRed(activityId);
    },
    isOver: () => runOnView(activityType) === undefined,
  };
}

/**
 * For `start.ts`: a thing that only the state of its activity counts, in the field of this name. Every award and cost
 * moves it, also while the player hasn't unlocked the activity. `things` gives its element, "id:type:num", or all that
 * its table names: runs of other versions may have another one.
 *
 *     countInState(ActivityCMD.LUCKYCARD, 'luckyCardNum', () => textSetting('luckily_pro_prop_cost'));
 *
 * All things of a type: `countItems(itemType.die, heldInState(ActivityCMD.BIGRISK, 'propMap', byId))`.
 */
export function countInState(activityType: number, field: string, things: () => string): void {
  countItem(things, heldInState(activityType, field));
}

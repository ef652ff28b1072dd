import { getInstance } from '../../core/registry.ts';
import { countItem } from '../bag/items/holdings.ts';

/**
 * For `start.ts`: a thing that only the state of its activity counts, in the field of this name. Every award and cost
 * moves it, also while the player hasn't unlocked the activity. `thing` gives its element, "id:type:num".
 *
 *     countInState(ActivityCMD.LUCKYCARD, 'luckyCardNum', () => textSetting('luckily_pro_prop_cost'));
 */
export function countInState(activityType: number, field: string, thing: () => string): void {
  const activities = () => getInstance('AllActivityService');
  const running = () => activities().getRunningIds(activityType)[0];
  const count = () => Number((activities().getAcitvityMsg(running()) as Record<string, unknown> | null)?.[field] ?? 0);
  countItem(thing, {
    count,
    change(_, by) {
      const activityId = running();
      if (!activityId) return;
      activities().setActivityMsg(activityId, { [field]: count() + by });
      getInstance('ActivityControl').refreshRed(activityId);
    },
  });
}

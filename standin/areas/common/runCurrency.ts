/** Currencies that only one activity takes. */
import { itemKind, type Player } from '../../area.ts';
import { isRunning } from '../activity/runs.ts';

/** Keeps the amount in `field` of the activity's state. Nobody has any while the activity doesn't run. */
export function runCurrency<Field extends string>(
  type: number,
  activityId: number,
  state: (player: Player) => Record<Field, number>,
  field: Field,
): void {
  const add = (player: Player, _: number, num: number): void => {
    state(player)[field] += num;
  };
  itemKind(type, {
    ids: [1],
    count: (player) => (isRunning(player, activityId) ? state(player)[field] : 0),
    add,
    take: (player, id, num) => add(player, id, -num),
  });
}

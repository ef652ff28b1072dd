import { ParseData } from '../../../core/parse.ts';
import { itemType } from '../../bag/items/itemType.ts';

export interface Experience {
  /** Shares of the bar before the award and with it. */
  from: number;
  to: number;
  text: string;
}

interface Standing {
  userExp: number;
  /** The totals at which the player's level begins, and the next; none at the highest. */
  start: number;
  next: number | undefined;
}

export const gainedExp = (award: string): number =>
  (award ? ParseData(award) : []).reduce((sum, [, type, num = 0]) => sum + (type === itemType.exp ? num : 0), 0);

/** `userExp` has the gain in it already. After a new level the bar starts empty. */
export function experienceOf({ userExp, start, next }: Standing, gained: number): Experience {
  if (next === undefined) return { from: 1, to: 1, text: `${start}/${start}` };
  const [now, span] = [Math.max(userExp - start, 0), Math.max(next - start, 0)];
  const share = (amount: number) => Math.min(Math.max(amount, 0) / (span || 1), 1);
  return { from: share(now - gained), to: share(now), text: `${now}/${span}` };
}

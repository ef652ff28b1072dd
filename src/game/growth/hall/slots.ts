import { isGiven } from '../../../core/parse.ts';
import type { Row, UserHeroGodInfo } from '../../../schema/types.ts';

export type SlotRow = Readonly<Row<'godOfWarConfig'>>;

export const HALL_FEATURE = 46;

export const slotState = { filled: 1, usable: 2, locked: 3, cooling: 4 } as const;
export type SlotState = (typeof slotState)[keyof typeof slotState];

/** Whether a slot is open without being bought. */
export const isFreeSlot = ({ cost, costProp }: SlotRow): boolean => !isGiven(cost) && !isGiven(costProp);

/** The top hero whose level and breakthrough the hall lends. */
export const lowestOf = (heroes: readonly UserHeroGodInfo[]): UserHeroGodInfo | undefined =>
  [...heroes].sort((a, b) => a.heroLv - b.heroLv || a.heroBreak - b.heroBreak)[0];

/*
 * Sums the amounts of the award entries that are ingots; a missing amount counts as 0.
 */
import { ParseData } from '../../core/parse.ts';
import { itemType } from '../bag/items/itemType.ts';

const INGOT = 1;

export const ingotsIn = (award: string | undefined): number =>
  ParseData(award).reduce(
    (sum, [id, type, num = 0]) => (id === INGOT && type === itemType.currency ? sum + num : sum),
    0,
  );

import { readCost } from '../../../game/common/cost.ts';
import { material } from './settings.ts';

/** The small picture of what the cities yield. */
export const materialIcon = (): string => readCost(material(), 1, ([item]) => item?.smallIcon ?? '');

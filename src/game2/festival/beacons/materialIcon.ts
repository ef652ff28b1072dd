import { costItems } from '../../../game/common/cost.ts';
import { material } from './settings.ts';

/** The small picture of what the cities yield. */
export const materialIcon = (): string => costItems(material())[0]?.smallIcon ?? '';

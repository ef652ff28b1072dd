import { costItems } from '../../../game/common/cost.ts';
import { material } from './settings.ts';

/** The small picture of the material that the cities yield. */
export const materialIcon = (): string => costItems(material())[0]?.smallIcon ?? '';

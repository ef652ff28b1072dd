import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import type { Bonus } from '../hero/power/attributes.ts';
import type { Share } from '../hero/power/shares.ts';
import { fieldOf } from './attributes.ts';

/** What a step of a suit gives. */
function suitBonuses(stepId: number): Bonus[] {
  const attributeId = Table.get('equipSuitConfig', stepId)?.attributeId;
  if (!attributeId) return [];
  return Table.findArrByObj('equipAttributeConfig', { attributeId }).flatMap(({ type, value }): Bonus[] => {
    const field = fieldOf(type);
    return field ? [{ [field]: value }] : [];
  });
}

/** What a hero's pieces and suits add to him. */
export function equipmentShare(hero: HeroInfo): Share {
  const bonuses = [...getInstance('EquipService').getArrByHero(hero), ...hero.equipSuitArr.flatMap(suitBonuses)];
  return { flat: bonuses, percent: bonuses };
}

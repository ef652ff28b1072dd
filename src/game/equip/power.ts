import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import type { Bonus } from '../hero/power/attributes.ts';
import type { Share } from '../hero/power/shares.ts';
import { fieldOf } from './attributes.ts';

/** What a step of a suit gives: the rows of `equipAttributeConfig` with its `attributeId`. */
export function bonusesOf(attributeId: number | undefined): Bonus[] {
  if (!attributeId) return [];
  return Table.findArrByObj('equipAttributeConfig', { attributeId }).flatMap(({ type, value }): Bonus[] => {
    const field = fieldOf(type);
    return field ? [{ [field]: value }] : [];
  });
}

const suitBonuses = (stepId: number): Bonus[] => bonusesOf(Table.get('equipSuitConfig', stepId)?.attributeId);

/** What a hero's pieces and suits add to him. The percentages of a piece have raised its own attributes already. */
export function equipmentShare(hero: HeroInfo): Share {
  const suits = hero.equipSuitArr.flatMap(suitBonuses);
  return { flat: [...getInstance('EquipService').getArrByHero(hero), ...suits], percent: suits };
}

/*
 * Reports the equipment owned, the equipment each hero wears and the state of the forge.
 */
import { getInstance } from '../../src/core/registry.ts';
import { idsInSlots } from '../../src/game/equip/wearing.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  // A row holds six fixed fields and then the minor attribute ids, so its length varies from item
  // to item.
  equipment: () =>
    getInstance('EquipService').equipArr.map(({ id, equipId, lv, is_lock, suitId, mainAttributeId, minorAttIds }) => [
      ...[id, equipId, lv, is_lock, suitId, mainAttributeId],
      ...minorAttIds,
    ]),
  wornEquipment: () =>
    Object.fromEntries(
      getInstance('HeroService')
        .getAllHeroData()
        .map((hero) => [hero.heroId, idsInSlots(hero)]),
    ),
  // Keyed by smithingId, so a later entry with the same id would replace an earlier one.
  smithy: () =>
    Object.fromEntries(
      getInstance('EquipForgingService')
        .getEquipArr()
        .map(({ smConfig, endTime, guaranteed }) => [smConfig.smithingId, [endTime, guaranteed]]),
    ),
};

/*
 * Reports star map pieces and maps, joining each map's placed equipment with its refined levels
 * from a second service.
 */
import { ParseData } from '../../src/core/parse.ts';
import { getInstance2 } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

/**
 * Turns parsed rows into a record from site to value; a row without a site goes under 0.
 */
const bySite = (text: string) => Object.fromEntries(ParseData(text).map(([site = 0, value]) => [site, value]));

export const books: ClientBooks = {
  starMaps() {
    const { xingChenEquipArr, destiny, weekNum } = getInstance2('HuanYuXingPanService');
    // Keys count from 1 and zero levels are dropped: [0, 3, 0, 2] gives { 2: 3, 4: 2 }.
    const refined = (map: number) =>
      Object.fromEntries(
        getInstance2('HyXpRefineService')
          .levelsOf(map)
          .flatMap((lv, i) => (lv ? [[i + 1, lv]] : [])),
      );
    return {
      pieces: Object.fromEntries(xingChenEquipArr.map(({ id, equipId }) => [id, equipId])),
      maps: destiny.map(({ id, lv, exp, placeEquip }) => [id, lv, exp, bySite(placeEquip), refined(id)]),
      conversions: weekNum,
    };
  },
};

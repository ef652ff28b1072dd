/*
 * Reports the growth of souls, children, the hall and talismans, mostly as records from an id to a
 * row of levels.
 */
import { getInstance, getInstance2 } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  souls: () => getInstance('SoulService').soulInfo.map((it) => [it.id, it.lv, it.getDressNum()]),
  children() {
    const { ziNvArr, battleArr } = getInstance('ZiNvService');
    // An owned row is level, star and then the equip ids, so its length varies. Falsy values in
    // battleArr are left out of deployed.
    return {
      owned: Object.fromEntries(ziNvArr.map((it) => [it.children_id, [it.lv, it.star, ...it.equipIds]])),
      deployed: [...battleArr.values()].filter(Boolean),
    };
  },
  childEquipment: () =>
    Object.fromEntries(getInstance2('ZiNvEquipService').ziNvEquipArr.map((it) => [it.id, it.equipId])),
  enlightenment() {
    const { wdLv, wdAwardMsg } = getInstance2('WuDaoService');
    return { wdLv, wdAwardMsg };
  },
  hall() {
    const { slotMsg, lockMsg } = getInstance('GodOfWarService');
    // Slots without a hero are dropped: the pairs [1, 0] and [2, 7] give { 2: 7 }.
    return { heroes: Object.fromEntries([...slotMsg].filter(([, heroId]) => heroId)), bought: lockMsg };
  },
  talismans: () =>
    Object.fromEntries(
      getInstance('TalismanService').talismanArr.map((it) => [
        it.talisman_id,
        [it.talisman_lv, it.talisman_star, it.talisman_talent_lv],
      ]),
    ),
};

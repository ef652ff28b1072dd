import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  souls: () => getInstance('SoulService').soulInfo.map((it) => [it.id, it.lv, it.getDressNum()]),
  hall() {
    const { slotMsg, lockMsg } = getInstance('GodOfWarService');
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

import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  guildBattle: () => ({
    attacks: getInstance('GuildBattleService').getPlanInfo().changeNum,
    hasDrawn: getInstance('GuildBattleBoxes').getMyDrawBox(),
  }),
};

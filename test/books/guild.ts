import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  guild() {
    const { association } = getInstance('UserDataModel');
    const { duty, identification, MemberArr } = getInstance('GuildHallService');
    return association ? [association, duty, identification, MemberArr.length] : [0];
  },
};

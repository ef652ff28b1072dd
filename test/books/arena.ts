/*
 * Reports two sets of arena figures, read from the services afresh on each call.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  officialPosts() {
    const posts = getInstance('OfficePostService');
    // Keeps the awards already received; only their number is reported.
    const claimed = posts.getAward().filter(({ id }) => posts.isReceivedAward(id));
    return { stars: posts.getTotleStar(), claimed: claimed.length };
  },
  arena() {
    const arena = getInstance('ArenaService');
    // Likes given are derived: a total of 5 with 2 left gives 3.
    const likes = arena.getAdmireAllNum() - arena.getAdmireLeft();
    return { fights: arena.getSeasonNum(), claimed: arena.getBoxIdArr(), freeLeft: arena.getFreeFightNum(), likes };
  },
};

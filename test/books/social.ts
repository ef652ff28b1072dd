/*
 * Reports friends, applications and blocked users as user ids, and mails as a record from id to
 * status.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  friends() {
    const friends = getInstance('FriendService');
    const [beApply, black] = [friends.beApply, friends.black].map((list) => list.map(({ userId }) => userId));
    const friend = friends.getFriendArr().map((it) => it.friend_user_id);
    // Friends are sorted by text on a copy, while the other two lists keep the service's order.
    return { friend: friend.toSorted(), beApply, black };
  },
  mails() {
    const mails = getInstance('MailService').getMailData(0);
    // Mails marked isOnDevice are left out.
    return Object.fromEntries(mails.filter((it) => !it.isOnDevice).map(({ id, status }) => [id, status]));
  },
};

/*
 * Copies three fields of the user model into a new object on each call.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  role() {
    const { petName, sexId, userLv } = getInstance('UserDataModel');
    return { petName, sexId, userLv };
  },
};

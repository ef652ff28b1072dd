/*
 * Hands over the service's standing as it is, without reshaping it.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  imperialCity: () => getInstance2('HuangChengZbService').standing,
};

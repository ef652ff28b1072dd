/*
 * Gives two recruit figures and the race grade's held value, which is undefined when there is no
 * grade.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  recruits() {
    const { recruitIntegral, specialNum } = getInstance('RecruitService');
    return [recruitIntegral, specialNum, getInstance('PublicGame2Fun').getRaceGrade()?.held];
  },
};

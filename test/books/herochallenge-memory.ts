import { idsIn } from '../../src/core/parse.ts';
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  heroMemory() {
    const { memoryId, state } = getInstance('HeroMemoryService');
    const { pastPass, awardRecord, passRecord, wishLv, harm, record, dreamChallengeNum } = state;
    return memoryId ? [pastPass, idsIn(awardRecord), passRecord, wishLv, harm, idsIn(record), dreamChallengeNum] : [];
  },
};

import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

const ids = (text: string) => (text ? text.split('#').map(Number) : []);

export const books: ClientBooks = {
  heroMemory() {
    const { memoryId, state } = getInstance('HeroMemoryService');
    const { pastPass, awardRecord, passRecord, wishLv, harm, record, dreamChallengeNum } = state;
    return memoryId ? [pastPass, ids(awardRecord), passRecord, wishLv, harm, ids(record), dreamChallengeNum] : [];
  },
};

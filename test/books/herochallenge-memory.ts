import { idsIn } from '../../src/core/parse.ts';
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  heroMemory() {
    const memory = getInstance('HeroMemoryService');
    // A page that is open when the event ends still has its state, but the stand-in has forgotten it.
    if (!memory.getAcitvity()) return [];
    const { pastPass, awardRecord, passRecord, wishLv, harm, record, dreamChallengeNum } = memory.state;
    return [pastPass, idsIn(awardRecord), passRecord, wishLv, harm, idsIn(record), dreamChallengeNum];
  },
};

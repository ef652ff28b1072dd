/*
 * Reports guild boss figures under shorter names. The service is read either way, but without an
 * association the result is an empty object.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  guildBoss() {
    const {
      bosslv: lv,
      userHarm: harm,
      taskAwardArr: claimed,
      treasureNum: draws,
      challengeNum: fights,
    } = getInstance('GuildBossService');
    return getInstance('UserDataModel').association ? { lv, harm, claimed, draws, fights } : {};
  },
};

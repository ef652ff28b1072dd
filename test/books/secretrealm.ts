/*
 * Reports the secret realm, the boss hunt, the shura chapters and the star boss from their
 * services.
 */
import { getInstance } from '../../src/core/registry.ts';
import { Table } from '../../src/core/Table.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  secretRealm: () => getInstance('SecretService').secretId,
  bossHunt: () => getInstance('ServerBossService').attackNum,
  shura() {
    const shura = getInstance('ShuraBattlefieldService');
    const { currChapter: chapter, currPass, userStar: stars } = shura;
    const chests = Table.getAll('shuraAwardConfig').filter((it) => shura.isBoxRec(it));
    // A currPass without a row in shuraLevelConfig is reported as 0. The quick value is what is
    // gone from 3: with getSYnum at 1 it is 2.
    return {
      chapter,
      next: Table.find('shuraLevelConfig', 'level', currPass) ? currPass : 0,
      stars,
      chests: chests.map(({ id }) => id),
      quick: 3 - shura.getSYnum(),
    };
  },
  starBoss() {
    const boss = getInstance('ZhaiXingQiTanService');
    const [activityId] = boss.openIds();
    // The state is read only with an open activity and the feature unlocked; failing either gives
    // an empty object.
    const state = activityId && getInstance('OpenService').isCanOpen(256, false) ? boss.stateOf(activityId) : null;
    return state ? { tier: state.tier, challenges: state.challengeNum, bought: state.buyCount } : {};
  },
};

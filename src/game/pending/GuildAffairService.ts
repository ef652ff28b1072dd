/*
 * Holds the guild's affair experience and level, both 0 until login data replaces them.
 */
import { getInstance, register } from '../../core/registry.ts';
import { takeLogin } from '../../login/loginPushes.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    GuildAffairService: GuildAffairService;
  }
}

/** The affairs of the guild. */
export class GuildAffairService {
  affair_exp = 0;
  affair_lv = 0;
}
register('GuildAffairService', GuildAffairService);
takeLogin((user) => {
  const affairs = getInstance('GuildAffairService');
  // Both values are set, not added, so taking a second login doesn't sum them up.
  affairs.affair_exp = user.associationAffairExp;
  affairs.affair_lv = user.associationAffairLv;
});

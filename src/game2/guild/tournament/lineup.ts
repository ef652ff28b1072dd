/*
 * Connects the shared line-up editor to the team service of the guild tournament. The editor reads
 * the single record, the hero pool and the talismans through this object, and what the player
 * saves goes back through it to the same service.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { heroLvSort } from '../../../game/lineup/draft/oneKey.ts';
import { writeTeam } from '../../../game/lineup/draft/team.ts';
import { type OwnedMode, ownedHero, ownedPool } from '../../../game/lineup/modes/owned.ts';
import { teamTalismans } from '../../../game/lineup/modes/talismans.ts';
import { TIP } from '../../../game/lineup/tips.ts';

/**
 * Looked up at each call, so that loading this module does not yet ask the registry for the
 * service.
 */
const teams = () => getInstance2('GuildYanWuService').teams;

/** The player's line-up for his guild's matches, which the server fights. It has no support hero. */
export const tournamentLineup: OwnedMode = {
  key: HeroDmblCMD.MENGPAIYANWU,
  title: () => T.MENPAIZHENGBASAI,
  pool: () => ownedPool().sort(heroLvSort),
  hidesOtherTeams: true,
  heroAt: ownedHero,
  told: () => teams().told,
  records: () => [teams().deployModel],
  save: ([team]) => teams().save(writeTeam(team!)),
  savedTip: TIP.saved,
  hasRules: true,
  talismans: teamTalismans((_, set) => teams().saveSkill(set)),
  machine: { store: (record) => teams().storeMachine(record) },
};

import { getInstance } from '../../../core/registry.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { attackLineup } from '../../lineup/modes/owned.ts';
import { TIP } from '../../lineup/tips.ts';

/** The line-up for a planned attack, which begins when it is saved. */
export const guildAttack = attackLineup(HeroDmblCMD.MPGFZATTACK, {
  afterSave: () => getInstance('GuildBattleAttacks').cityFightPlan(),
});
/** The same line-up without a planned attack: the player only gets it ready. */
export const plainAttack = attackLineup(HeroDmblCMD.MPGFZATTACK, { savedTip: TIP.defenceSaved });

/*
 * Ties the ladder's two line-ups to its service: saving the attack starts the challenge, while the
 * defence is read from the service and handed back to it.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { attackLineup, defenceLineup } from '../../../game/lineup/modes/owned.ts';
import { orMainTalismans } from '../../../game/lineup/record.ts';

/** The number by which the lead character's talismans know this line-up. */
export const LADDER_LINEUP = 11;

const ladder = () => getInstance2('KfSportsService');

export const ladderAttack = attackLineup(HeroDmblCMD.KFJJCATTACK, { afterSave: () => ladder().challengeStart() });

export const ladderDefence = defenceLineup(HeroDmblCMD.KFARENA, {
  guardKey: HeroDmblCMD.HEROFJKFJJC,
  talismanKind: LADDER_LINEUP,
  record() {
    const { deployModel } = ladder();
    // Before a defence is known, this passes on the missing value unchanged.
    return deployModel && orMainTalismans(deployModel);
  },
  store: (record) => ladder().kFStDefenseMsg(record),
});

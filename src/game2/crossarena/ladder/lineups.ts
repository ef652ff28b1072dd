import { getInstance2 } from '../../../core/registry.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { attackLineup, defenceLineup } from '../../../game/lineup/modes/owned.ts';

/** The number of this kind of line-up, to the lead character. */
export const LADDER_LINEUP = 11;

const ladder = () => getInstance2('KfSportsService');

export const ladderAttack = attackLineup(HeroDmblCMD.KFJJCATTACK, { afterSave: () => ladder().challengeStart() });

export const ladderDefence = defenceLineup(HeroDmblCMD.KFARENA, {
  guardKey: HeroDmblCMD.HEROFJKFJJC,
  talismanKind: LADDER_LINEUP,
  record: () => ladder().deployModel,
  store: (record) => ladder().kFStDefenseMsg(record),
});

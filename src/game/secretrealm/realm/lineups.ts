/*
 * Describes the realm's two lineups for the shared lineup code: saving the attack lineup starts
 * the challenge, while the defence lineup is read from and stored in Occupation.
 */
import { getInstance } from '../../../core/registry.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { lineupKind } from '../../lead/actor/saves.ts';
import { attackLineup, defenceLineup } from '../../lineup/modes/owned.ts';

const occupation = () => getInstance('SecretService').occupation;

export const realmAttack = attackLineup(HeroDmblCMD.WBMJATTACK, { afterSave: () => occupation().challengeStart() });

export const realmDefence = defenceLineup(HeroDmblCMD.WUBEIMIJING, {
  guardKey: HeroDmblCMD.HEROFJWBMJ,
  talismanKind: lineupKind.defence,
  record: () => occupation().deployModel,
  // The same method takes the lineup that the server pushes.
  store: (record) => occupation().setDefenseMsg(record),
});

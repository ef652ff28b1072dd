import { getInstance2 } from '../../../core/registry.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { defenceLineup } from '../../../game/lineup/modes/owned.ts';

/** The number by which the lead character's talismans know this line-up. */
export const CHAMPIONSHIP_LINEUP = 7;

const season = () => getInstance2('ZhengBaService');

/** The team with which the server fights the player's matches. */
export const championshipDefence = defenceLineup(HeroDmblCMD.ZHENGBASAI, {
  guardKey: HeroDmblCMD.HEROFJZBS,
  talismanKind: CHAMPIONSHIP_LINEUP,
  record: () => season().deployModel,
  store: (record) => season().setDefenseMsg(record),
});

import { getInstance2 } from '../../../core/registry.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { defenceLineup } from '../../../game/lineup/modes/owned.ts';

/** The number of this kind of line-up, to the lead character. */
export const CHAMPIONSHIP_LINEUP = 7;

const season = () => getInstance2('ZhengBaService');

/** The team with which the server fights the player's matches. */
export const championshipDefence = defenceLineup(HeroDmblCMD.ZHENGBASAI, {
  guardKey: HeroDmblCMD.HEROFJZBS,
  talismanKind: CHAMPIONSHIP_LINEUP,
  record: () => season().deployModel,
  store: (record) => season().setDefenseMsg(record),
});

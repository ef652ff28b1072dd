import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { defenceLineup } from '../lineup/modes/owned.ts';

/** The number by which the lead character's talismans know this line-up. */
export const TEAM_LINEUP = 16;

const team = () => getInstance('TeamArenaService');

/** The player's line-up for his team's matches, whoever of the team has started them. */
export const teamLineup = defenceLineup(HeroDmblCMD.HEROFJZDJJC, {
  guardKey: HeroDmblCMD.HEROFJZDJJC,
  talismanKind: TEAM_LINEUP,
  title: () => T.TEAMARENA_LINEUP,
  record: () => team().deployModel,
  store: (record) => team().setDefenseMsg(record),
});

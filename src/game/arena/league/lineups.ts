import { getInstance } from '../../../core/registry.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { defenceLineup } from '../../lineup/modes/owned.ts';
import { leagueTalismans } from '../../lineup/record.ts';
import { keepRecord, sendSave } from '../../lineup/sendSave.ts';

const SAVE_LINEUP = 21302;
/** Ours: the number by which the server and the lead character's talismans know this line-up. */
export const LEAGUE_LINEUP = 6;

const league = () => getInstance('RankMatchService');

const defence = {
  told: () => league().told,
  guardKey: HeroDmblCMD.HEROFJPWLS,
  talismanKind: LEAGUE_LINEUP,
  record() {
    const { deployModel } = league();
    return deployModel && leagueTalismans(deployModel);
  },
  store: (record: DeployInfo) => league().setDefenseMsg(record),
};
/** The line-up as one of the tabs of all defences. */
export const leagueLineupTab = defenceLineup(HeroDmblCMD.PAIWEILS, defence);
/** The line-up as the league's screen opens it: the league has a request of its own that saves it. */
export const leagueLineup = defenceLineup(HeroDmblCMD.PAIWEILS, {
  ...defence,
  send: (team, store) => sendSave(SAVE_LINEUP, { ...team, type: LEAGUE_LINEUP }, keepRecord(store)),
});

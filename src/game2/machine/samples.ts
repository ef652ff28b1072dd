/*
 * Gives sample data for views of the machine, each entry as a function that runs only when it is
 * asked for.
 */
import { getInstance2 } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

const LAUNCHED = 1;
const worn = () => ({ partId: 1, machineId: LAUNCHED });
const mainLineup = { battleId: LAUNCHED, dmblType: 1, teamType: 1, WZState: 1, activityNum: 0, TTTTeamType: 0 };

export const samples: Samples = {
  ApplianceBattlePanel: () => mainLineup,
  ApplianceHeroPanel() {
    // This pop-up gets no data and reads the open machine from the service, so that has to be set
    // first.
    getInstance2('ApplianceService').setOpenAppId(LAUNCHED);
    return undefined;
  },
  ApplianceNuChangePanel: () => 1,
  ApplianceNuComPanel: () => ({ target: 7, worn: worn() }),
  ApplianceNuComSelPanel: () => ({ quality: 3, needNum: 3 }),
  ApplianceNuReLvPanel: () => ({ oldLv: 1, nowLv: 2 }),
  ApplianceNuTips: worn,
  ApplianceNucleusSkPanel: () => 1,
};

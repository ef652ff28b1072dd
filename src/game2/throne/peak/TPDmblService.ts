import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import type { TeamFields } from '../../../game/lineup/draft/team.ts';
import { setLineup, TeamSet } from '../../../game/lineup/modes/teamSet.ts';
import { sendSave } from '../../../game/lineup/sendSave.ts';
import { TIP } from '../../../game/lineup/tips.ts';
import type { Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { readThreeTeams, TEAM_SIZES, writeThreeTeams } from '../teams.ts';

const SAVEFABAOMSG = 33824;
const SAVE = 33825;
const TEAMS_ARE_FIXED = 298;

/** The player's three teams for the throne peak. */
export class TPDmblService {
  readonly set = new TeamSet({ guardKey: HeroDmblCMD.HEROFJWZDFS });

  /** A team that the push lacks stays as it was. */
  enterBackDmbl({ deployModel1, deployModel2, deployModel3 }: Replies[1000355]): void {
    this.set.store([deployModel1, deployModel2, deployModel3]);
  }

  /** Whether teams may be changed now. If not, because of bets or duels, a toast says so. */
  mayChange(): boolean {
    const mayChange = getInstance2('ThronePeakService').getNowTimePlan();
    if (!mayChange) TipsControl.showById(TEAMS_ARE_FIXED);
    return mayChange;
  }

  saveMsg(teams: readonly TeamFields[]): Promise<boolean> {
    return sendSave(SAVE, writeThreeTeams(teams), (reply) => {
      getInstance2('ThronePeakContestService').setMyPower(reply.fightNum);
      return this.set.store(readThreeTeams(reply));
    });
  }
  /** Saves the talismans of a team, where `type` is 1 to 3. Of the team in the reply, only the talismans are taken. */
  async saveSkill(type: number, saveTalisman: string): Promise<boolean> {
    if (!this.mayChange()) return false;
    return sendSave(SAVEFABAOMSG, { saveTalisman, type }, ({ deployModel }) => {
      if (deployModel) this.set.storeOne(type, { ...this.set.recordOf(type), saveTalisman: deployModel.saveTalisman });
      return deployModel !== undefined;
    });
  }
}
register('TPDmblService', TPDmblService);

const teams = () => getInstance2('TPDmblService');

export const peakTeams = setLineup({
  key: HeroDmblCMD.WANGZUODFS,
  title: () => T.WANGZUODIANFENGSAI,
  set: () => teams().set,
  sizes: () => TEAM_SIZES,
  hasSupport: () => false,
  maySave: () => teams().mayChange(),
  machine: { store: (record, { type }) => teams().set.storeOne(type, record), mayChange: () => teams().mayChange() },
  send: (drafts) => teams().saveMsg(drafts),
  sendTalismans: (team, talismans) => teams().saveSkill(team, talismans),
  savedTip: TIP.saved,
  // Back to the duel or the bets, from where the player has come.
  afterSave: () => getInstance('ViewControl').removePanel('HeroDmblControl'),
  saveLabel: () => T.HERO_DMBL_LAB5,
  hasRules: false,
});

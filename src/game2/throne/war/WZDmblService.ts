import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import type { TeamFields } from '../../../game/lineup/draft/team.ts';
import type { OwnedMode } from '../../../game/lineup/modes/owned.ts';
import { setLineup, TeamSet } from '../../../game/lineup/modes/teamSet.ts';
import { sendSave } from '../../../game/lineup/sendSave.ts';
import { targetSide } from '../../../game/lineup/shownTeams.ts';
import { TIP } from '../../../game/lineup/tips.ts';
import { readThreeTeams, TEAM_SIZES, writeThreeTeams } from '../teams.ts';

const SAVE_FABAO = 33504;
const SAVE = 33505;

/** Why the board with the line-ups was opened: to save the teams, or to adjust them to an opponent. */
const purpose = { save: 1, adjust: 2 } as const;
type Purpose = (typeof purpose)[keyof typeof purpose];

/** The player's three teams for the throne war. With them he challenges others, and defends himself. */
export class WZDmblService {
  readonly set = new TeamSet();

  saveMsg(state: Purpose, teams: readonly TeamFields[]): Promise<boolean> {
    return sendSave(SAVE, { state, ...writeThreeTeams(teams) }, (reply) => this.set.store(readThreeTeams(reply)));
  }
  /** Saves the talismans of a team, where `type` is 1 to 3. Of the team in the reply, only the talismans are taken. */
  saveSkill(state: Purpose, type: number, saveTalisman: string): Promise<boolean> {
    return sendSave(SAVE_FABAO, { saveTalisman, state, type }, ({ deployModel }) => {
      if (deployModel) this.set.storeOne(type, { ...this.set.recordOf(type), saveTalisman: deployModel.saveTalisman });
      return deployModel !== undefined;
    });
  }
}
register('WZDmblService', WZDmblService);

const teams = () => getInstance2('WZDmblService');
const fights = () => getInstance2('WangZuoWarService').fights;

const lineupFor = (state: Purpose, more: Partial<OwnedMode> = {}): OwnedMode =>
  setLineup({
    key: HeroDmblCMD.WANGZUOZZ,
    title: () => T.WANGZUOZHANZHENG,
    set: () => teams().set,
    sizes: () => TEAM_SIZES,
    hasSupport: () => false,
    send: (drafts) => teams().saveMsg(state, drafts),
    sendTalismans: (team, talismans) => teams().saveSkill(state, team, talismans),
    savedTip: TIP.saved,
    ...more,
  });

export const warTeams = lineupFor(purpose.save);

/** The line-ups beside those of the opponent whom the server has found. */
export const matchTeams = lineupFor(purpose.adjust, {
  enemy(index) {
    const team = fights().targetTeamArr[index];
    return team && targetSide(team);
  },
  machine: {
    target: (team) => ({ teamType: team + 1, WZState: 0 }),
    store: (record, { type }) => teams().set.storeOne(type, record),
  },
  saveLabel: () => T.HERO_DMBL_LAB5,
  afterSave: () => getInstance('ViewControl').removePanel('AdChallengeControl'),
  // The opponent is shown again, unless the player has left for the city.
  closed: () => getInstance2('WangZuoWarService').view && fights().openMatch(),
});

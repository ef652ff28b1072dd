import { ParseData } from '../../core/parse.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { HeroDmblCMD } from '../../game/common/HeroDmblCMD.ts';
import { Told } from '../../game/common/Told.ts';
import type { HeroInfo } from '../../game/hero/HeroInfo.ts';
import type { Team, TeamFields } from '../../game/lineup/draft/team.ts';
import { ownedHero } from '../../game/lineup/modes/owned.ts';
import { NO_TEAM, TeamSet } from '../../game/lineup/modes/teamSet.ts';
import { sendSave } from '../../game/lineup/sendSave.ts';
import type { DeployInfo, Replies } from '../../schema/types.ts';
import { defenceTeams } from './lineups.ts';
import { type SetType, setType } from './teams.ts';

const DEFENCE = 33842;
const SAVE_FSFABAO = 33850;
const SAVE_DEFENCE = 33851;
const SAVE_ATTACK = 33852;
const SAVE_ATKFABAO = 33853;

type ThreeTeams = Partial<Record<`deployModel${1 | 2 | 3}`, DeployInfo | undefined>>;
const teamsIn = ({ deployModel1, deployModel2, deployModel3 }: ThreeTeams) => [
  deployModel1,
  deployModel2,
  deployModel3,
];

/** "position:friendId" for each borrowed hero of a team. */
const borrowString = ({ slots }: Team<HeroInfo>): string =>
  [...slots].flatMap(([slot, hero]) => (hero.isMy ? [] : [`${slot}:${hero.userId}`])).join('#');

/** The player's teams that attack places of the imperial city, and those that defend his own. */
export class HuangChengZbDmblService {
  readonly sets = {
    [setType.defence]: new TeamSet({ guardKey: HeroDmblCMD.HEROFJHCZB }),
    [setType.attack]: new TeamSet(),
  };
  /** Whether the defence teams were told. */
  readonly told = new Told(() => SocketControl.send(DEFENCE, {}, this.#fangShouTeamCall, this));
  readonly #state = playerData(() => ({
    /** The defence team that challengers don't see, from 1; 0: none. */
    conceal: 0,
    /** The hidden team as the board shows it, until it is saved. */
    chosen: 0,
    /** The friends' heroes in each attack team, as `borrowString` writes them. */
    borrow: [] as readonly string[],
  }));

  // ---- the defence

  get conceal(): number {
    return this.#state.conceal;
  }
  get chosen(): number {
    return this.#state.chosen;
  }
  hide(team: number): void {
    this.#state.chosen = team;
  }

  /** Opens the board with the defence teams, which are asked for each time. */
  openDefence(): void {
    this.told.forget();
    getInstance('ViewControl').addPanel('HeroDmblControl', defenceTeams);
  }
  #fangShouTeamCall({ deploy1, deploy2, deploy3, conceal }: Replies[typeof DEFENCE]): void {
    this.sets[setType.defence].store([deploy1, deploy2, deploy3]);
    Object.assign(this.#state, { conceal, chosen: conceal });
    this.told.renew();
  }
  async saveDefence([one = NO_TEAM, two = NO_TEAM, three = NO_TEAM]: readonly TeamFields[]): Promise<boolean> {
    const fields = {
      oneFormationId: one.formationId,
      oneFormationMsg: one.formationMsg,
      twoFormationId: two.formationId,
      twoFormationMsg: two.formationMsg,
      threeFormationId: three.formationId,
      threeFormationMsg: three.formationMsg,
      conceal: this.chosen,
    };
    const store = (reply: Replies[typeof SAVE_DEFENCE]) => {
      Object.assign(this.#state, { conceal: reply.conceal, chosen: reply.conceal });
      return this.#keep(setType.defence, reply);
    };
    return (await sendSave(SAVE_DEFENCE, fields, store)) && this.#saveLast(setType.defence);
  }

  // ---- the attack

  storeAttack(teams: readonly (DeployInfo | undefined)[], borrow: readonly string[]): void {
    this.sets[setType.attack].store(teams);
    this.#state.borrow = borrow;
  }
  /** The friends whose heroes stand in the saved attack teams. */
  get lenders(): number[] {
    return this.#state.borrow.flatMap((text) => ParseData(text).map(([, friendId = 0]) => friendId));
  }
  /** The hero in a slot of a saved attack team; undefined if he is a friend's hero and no longer on loan. */
  heroAt(heroId: number, slot: number, team: number): HeroInfo | undefined {
    const [, lender] = ParseData(this.#state.borrow[team]).find(([position]) => position === slot) ?? [];
    if (!lender) return ownedHero(heroId);
    const isHim = (hero: HeroInfo) => hero.heroId === heroId && hero.userId === lender;
    return getInstance2('HCZBFriendSupportService').loans().find(isHim);
  }

  async saveAttack(teams: readonly TeamFields[], drafts: readonly Team<HeroInfo>[]): Promise<boolean> {
    const [one = NO_TEAM, two = NO_TEAM, three = NO_TEAM] = teams;
    const [borrow1 = '', borrow2 = '', borrow3 = ''] = drafts.map(borrowString);
    const fields = {
      formationId1: one.formationId,
      formationMsg1: one.formationMsg,
      borrow1,
      formationId2: two.formationId,
      formationMsg2: two.formationMsg,
      borrow2,
      formationId3: three.formationId,
      formationMsg3: three.formationMsg,
      borrow3,
    };
    const store = (reply: Replies[typeof SAVE_ATTACK]) => {
      this.#state.borrow = [borrow1, borrow2, borrow3];
      return this.#keep(setType.attack, reply);
    };
    return (await sendSave(SAVE_ATTACK, fields, store)) && this.#saveLast(setType.attack);
  }

  /** Keeps the saved teams. The third may be missing in a contest with only two teams a side. */
  #keep(type: SetType, reply: ThreeTeams): boolean {
    const teams = teamsIn(reply);
    this.sets[type].store(teams.map((team) => team ?? NO_TEAM));
    return teams.some(Boolean);
  }

  // ---- talismans

  /** After the heroes were saved, the server expects the talismans of the team that was edited last. */
  #saveLast(type: SetType): Promise<boolean> {
    const { teamNum } = getInstance2('HuangChengZbService');
    return this.saveSkill(type, teamNum, this.sets[type].recordOf(teamNum).saveTalisman);
  }
  /** Saves the talismans of a team, where `team` counts from 1. Only the talismans are taken from the reply. */
  saveSkill(type: SetType, team: number, saveTalisman: string): Promise<boolean> {
    const command = type === setType.defence ? SAVE_FSFABAO : SAVE_ATKFABAO;
    return sendSave(command, { saveTalisman, type: team }, ({ deployModel }) => {
      const set = this.sets[type];
      if (deployModel) set.storeOne(team, { ...set.recordOf(team), saveTalisman: deployModel.saveTalisman });
      return deployModel !== undefined;
    });
  }
}
register('HuangChengZbDmblService', HuangChengZbDmblService);

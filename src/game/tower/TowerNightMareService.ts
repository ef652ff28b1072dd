import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { idsIn } from '../../core/parse.ts';
import { getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { DeployInfo, Replies } from '../../schema/types.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { board } from '../arena/rank/boards.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import type { FightReport } from '../battle/fightTypes.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import type { TeamFields } from '../lineup/draft/team.ts';
import { sendSave } from '../lineup/sendSave.ts';
import { Ladder, tellFightOver } from './ladder/Ladder.ts';
import { leaderboard } from './ladder/ranking.ts';
import { Sweeps } from './ladder/Sweeps.ts';
import { heldHeroes, NO_TALISMANS, storedTeam } from './ladder/teams.ts';
import { nightmareLineup } from './lineups.ts';
import { type Floor, isTopFloor } from './tables.ts';
import { ALL_CLEARED, NIGHTMARE_TOWER } from './towers.ts';

const EMENG_SAVE_FABAO = 33760;
const EMENG_SAVE_MSG = 33761;
const STARTFIGHT = 33762;
const FIGHT = 33763;
const SAODANG = 33764;
const JIEDUANAWARD = 33765;

/** The nightmare tower: two teams fight for each floor, one after the other, in the order that the server gives. */
export class TowerNightMareService extends Ladder {
  /** The highest cleared floor; -1 for all of them. */
  tierNum = 0;
  teams: readonly DeployInfo[] = [storedTeam(), storedTeam()];

  readonly ranking = leaderboard(board.nightmare);
  protected readonly lineup = nightmareLineup;
  readonly sweeps: Sweeps = new Sweeps(this, {
    free: 'nightmare_tower_up_num',
    paid: 'nightmare_tower_up_num_buy',
    prices: 'nightmare_up_num_buy',
    send: () => {
      const fields = { tierNum: this.tierNum, towerType: NIGHTMARE_TOWER };
      SocketControl.send(SAODANG, fields, this.sweeps.mopUpCall, this.sweeps);
    },
  });

  /** The team that fights, 1 or 2. After a defeat it stays, so that the board opens on the one to be changed. */
  tempType = 1;
  /** The floor's second battle is running; its end decides whether the floor is cleared. */
  isSecondBattle = false;

  constructor() {
    super(NIGHTMARE_TOWER, JIEDUANAWARD);
    TimeUtil.pushZeroPointFunction(() => this.sweeps.newDay(), this);
  }

  get next(): number {
    if (this.tierNum === 0) return 1;
    const last = this.floor(this.tierNum);
    if (this.tierNum === ALL_CLEARED || (last && isTopFloor(last))) return ALL_CLEARED;
    return (last && Table.get('babelConfig', last.nextId)?.pliesNumId) ?? 0;
  }
  /** In this tower, the checkpoint of the last cleared floor counts, and not that of the next one. */
  protected override get gateFloor(): Floor | null {
    return this.floor(this.tierNum || 1);
  }

  /** Fields that the push leaves empty keep their value. */
  getMsgCall({ tierNum, mopUpCount, awardRecord, deployModel1, deployModel2 }: Replies[1000357]): void {
    if (tierNum) this.tierNum = tierNum;
    if (mopUpCount) this.sweeps.mopUpCount = mopUpCount;
    if (awardRecord) this.claimed = new Set(idsIn(awardRecord));
    this.#store({ deployModel1, deployModel2 });
    Message.send(MsgCMD.TOWER_MSG);
  }

  /** The floor of the main tower that opens this tower. Ours: the setting. */
  get #openness(): number {
    return getInstance('GameConfigControl').getValToNum('nightmare_tower_openness');
  }
  isNightMareOpen(): boolean {
    return getInstance('TowerService').cleared >= this.#openness;
  }
  override get obstacle(): string | undefined {
    return this.isNightMareOpen() ? undefined : fillIn(T.TOWER_NEEDS_FLOOR, [this.#openness]);
  }
  redHandle(): boolean {
    return this.isUnlocked && this.isNightMareOpen() && this.tongGuanRed();
  }

  // ---- its teams

  get fightingTeam(): DeployInfo {
    return storedTeam(this.teams[this.tempType - 1]);
  }
  protected isCanAuto(isTip: boolean): boolean {
    const areSet = this.teams.every(({ formationMsg }) => formationMsg);
    if (isTip && !areSet) TipsControl.show(T.NIGHTMARE5);
    return areSet;
  }

  /** Saves both teams. The talismans are sent after the heroes, because the server wants them again. */
  async saveMsg(one: TeamFields, two: TeamFields): Promise<boolean> {
    const fields = {
      oneFormationId: one.formationId,
      oneFormationMsg: one.formationMsg,
      twoFormationId: two.formationId,
      twoFormationMsg: two.formationMsg,
    };
    const isSaved = await sendSave(EMENG_SAVE_MSG, fields, (reply) => this.#store(reply));
    return isSaved && this.#saveSets(this.#sets);
  }
  /** `team` counts from 0. */
  saveSkill(team: number, set: string): Promise<boolean> {
    return this.#saveSets(this.#sets.with(team, set));
  }
  get #sets(): string[] {
    return this.teams.map(({ saveTalisman }) => saveTalisman);
  }
  #saveSets([one = '', two]: readonly string[]): Promise<boolean> {
    return sendSave(EMENG_SAVE_FABAO, { saveTalisman: `${one}@${two || NO_TALISMANS}` }, (reply) => this.#store(reply));
  }
  setDressAppliance(team: number, dressAppliance: number): void {
    this.teams = this.teams.map((record, i) => (i === team ? { ...record, dressAppliance } : record));
  }

  /** Keeps the teams that the server has told. Returns true if it has told both. */
  #store({ deployModel1, deployModel2 }: Partial<Record<`deployModel${1 | 2}`, DeployInfo | undefined>>): boolean {
    const records = [deployModel1, deployModel2];
    this.teams = records.map((record, i) => storedTeam(record ?? this.teams[i]));
    getInstance('HeroService').setDefendDmbl(HeroDmblCMD.TONGTIANTAEMENG, heldHeroes(this.teams));
    return records.every(Boolean);
  }

  // ---- fights

  /** The battles of this tower always take the screen, so the countdown waits while another fight is shown. */
  override upDate(): void {
    if (!this.isInOtherFight) super.upDate();
  }

  challengeStart(): void {
    if (!this.hasNext(true)) return;
    this.askStart(STARTFIGHT, { tierNum: this.next, towerType: NIGHTMARE_TOWER }, (reply) => {
      this.isSecondBattle = false;
      if (this.#begin(reply)) tellFightOver();
      else this.leaveBattleScreen();
    });
  }
  /** Begins a battle. Returns false if the reply has none, because one of its sides is empty. */
  #begin({ type, userFightHero, npcFightHero }: Replies[typeof STARTFIGHT]): boolean {
    if (!userFightHero.length || !npcFightHero.length) return false;
    if (type) this.tempType = type;
    getInstance('FightControl').beginArena(this.fightType, npcFightHero, null, false, userFightHero);
    return true;
  }

  /** Reports a battle. The reply brings the floor's second battle, or tells whether the floor is cleared. */
  challenge(report: FightReport): void {
    const fields = { ...report, tierNum: this.next, type: this.tempType };
    this.sendReport(FIGHT, fields, (reply) => {
      this.isSecondBattle = true;
      if (!this.#begin(reply)) this.#settle(reply.award);
    });
  }
  /** Ends the floor. Without an award, it was lost. */
  #settle(award: string): void {
    if (award) {
      MaterilDataManager.add(award, USEIngotMsg.ACTIVE_BOX, SILENT);
      this.tierNum++;
      this.tempType = 1;
      getInstance('FightControl').openWin(this.fightType, award);
    } else getInstance('FightControl').openLose(this.fightType);
    tellFightOver();
  }
}
register('TowerNightMareService', TowerNightMareService);

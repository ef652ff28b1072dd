/*
 * Runs a tower that can be fought in on some weekdays and for a limited number of wins a day, on
 * top of the gate, countdown and claims of `Ladder`. `read` fills the next floor, today's wins,
 * the claimed awards and the three teams from the server's push, and later replies change them in
 * place. A fight goes from `challengeStart` through `FightControl` to `challenge`. The floor and
 * the win count move only when the reply to a won fight's report arrives, so a refused report
 * leaves both as they were.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData, ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { DeployInfo, MapStringInfo, Replies } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import type { TeamFields } from '../../lineup/draft/team.ts';
import { sendSave } from '../../lineup/sendSave.ts';
import { campLineupOf } from '../lineups.ts';
import { isTopFloor } from '../tables.ts';
import { ALL_CLEARED, type CampType, camps } from '../towers.ts';
import { CampRankAwards } from './CampRankAwards.ts';
import { isOwnWin, Ladder, tellFightOver } from './Ladder.ts';
import { CampRanking } from './ranking.ts';
import { NO_TALISMANS, storedTeam } from './teams.ts';

const SAVE_FABAO = 33685;
const SAVE_MSG = 33686;
const BABEL_CHALLENGE = 33687;
const BABEL_CLEAR_AWARD = 33690;
const BABEL_CHALLENGE_INFO = 33691;

const SATURDAY = 6;
/** The server has room for three teams in each tower; only the first fights. */
const TEAMS = [1, 2, 3];

const settings = () => getInstance('GameConfigControl');

/** A tower for the heroes of one camp. It is open on some weekdays, for some floors a day. */
export class CampTower extends Ladder {
  /**
   * `declare` narrows the type without creating a field. A plain field here could overwrite with
   * undefined what `super` has just set.
   */
  declare readonly type: CampType;
  readonly ranking: CampRanking;
  readonly rankAwards: CampRankAwards;
  /**
   * Bound to this tower for good, so its board keeps saving and fighting here even if another
   * tower is selected meanwhile.
   */
  protected readonly lineup = campLineupOf(() => this);

  next = 0;
  wonToday = 0;
  teams: DeployInfo[] = [];

  constructor(type: CampType) {
    super(type, BABEL_CLEAR_AWARD);
    this.ranking = new CampRanking(type);
    this.rankAwards = new CampRankAwards(type, () => this.cleared);
  }

  /** Takes its share of the push of all camp towers. */
  read({ towerMap, countMap, awardMap, deployList }: Replies[1000330]): void {
    const own = (map: readonly MapStringInfo[]) => map.find(({ key }) => Number(key) === this.type)?.value ?? '';
    const saved = deployList.filter(({ type }) => type === this.type);
    this.next = Number(own(towerMap));
    this.wonToday = Number(own(countMap));
    this.claimed = new Set(idsIn(own(awardMap)));
    // The places are fixed: index 0 is team 1, whatever the order of the push. A team without a
    // record becomes an empty one.
    this.teams = TEAMS.map((team) => storedTeam(saved.find(({ teamType }) => teamType === team)?.deployModel));
  }

  // ---- when it is open

  /** The days on which the tower is open; 1 is Monday. */
  get #weekdays(): number[] {
    const { days, addsSaturday } = camps[this.type];
    const listed = [...ParseData1(settings().getVal(days), ':'), ...(addsSaturday ? [SATURDAY] : [])];
    // A setting that already lists Saturday would give it twice, so the Set drops the repeat. Days
    // 3, 1 and an added 6 become 1, 3, 6, the order in which `obstacle` names them.
    return [...new Set(listed)].sort((a, b) => a - b);
  }
  isDayOpen(): boolean {
    return getInstance('TowerSubService').isReached && this.#weekdays.includes(TimeUtil.getWeek());
  }
  override get obstacle(): string | undefined {
    const { isReached, sub_tower_openness } = getInstance('TowerSubService');
    if (!isReached) return fillIn(T.TOWER_NEEDS_FLOOR, [sub_tower_openness]);
    if (this.isDayOpen()) return undefined;
    // Day 1 is the first entry of the text list, hence the minus one.
    return fillIn(T.TOWER_OPEN_ON, [this.#weekdays.map((day) => T.TOWER_WEEKDAYS[day - 1]).join('/')]);
  }
  get dayMax(): number {
    // A tower that the setting doesn't list gets 0, and then no floor can be challenged.
    return ParseData(settings().getVal('camp_daily_challenge')).find(([type]) => type === this.type)?.[1] ?? 0;
  }
  /** The last row of a camp tower only closes it, and is never fought. */
  get isAtTop(): boolean {
    // The floor is also null while `next` is still 0, so a tower that the server hasn't told of
    // counts as being at its top.
    const floor = this.nextFloor;
    return floor === null || isTopFloor(floor);
  }
  isDayChallenge(): boolean {
    // Wins are counted, not attempts: with a maximum of 3 and 2 wins, the player may lose as often
    // as he likes and still go on.
    return !this.isAtTop && this.wonToday < this.dayMax;
  }
  override hasNext(isTip = false): boolean {
    if (!super.hasNext(isTip)) return false;
    if (isTip && !this.isDayChallenge()) TipsControl.show(`${T.CHUANGTACISHUBUZU}！`);
    return this.isDayChallenge();
  }
  getOneRed(): boolean {
    // This check comes first, so on a closed day awards that could be claimed don't light the mark
    // either.
    if (!this.isUnlocked || !this.isDayOpen()) return false;
    return this.tongGuanRed() || this.isDayChallenge() || this.rankAwards.rankRed();
  }

  // ---- its team

  get team(): DeployInfo {
    return storedTeam(this.teams[0]);
  }
  protected isCanAuto(isTip: boolean): boolean {
    if (isTip && !this.team.formationMsg) TipsControl.show(`${T.TOWERSUB4}！`);
    // The automatic climb starts fights without opening the board, so a formation must have been
    // saved before.
    return this.team.formationMsg !== '';
  }

  saveMsg({ formationId, formationMsg }: TeamFields): Promise<boolean> {
    const fields = {
      towerType: this.type,
      oneFormationId: formationId,
      oneFormationMsg: formationMsg,
      twoFormationId: 0,
      twoFormationMsg: '',
      threeFormationId: 0,
      threeFormationMsg: '',
    };
    return sendSave(SAVE_MSG, fields, ({ deployModel1, deployModel2, deployModel3 }) => {
      // Without a first team in the reply, the save counts as failed and the teams stay as they
      // were.
      if (!deployModel1) return false;
      this.teams = [deployModel1, deployModel2, deployModel3].map((record) => storedTeam(record));
      getInstance('TowerSubService').setDefendDmbl();
      return true;
    });
  }
  saveSkill(set: string): Promise<boolean> {
    const saveTalisman = [set || NO_TALISMANS, NO_TALISMANS, NO_TALISMANS].join(',');
    return sendSave(SAVE_FABAO, { saveTalisman, towerType: this.type, type: 1 }, () => {
      // `team` may be the shared empty record, so it is copied and not changed in place. The
      // client keeps the bare set, while the request needs the marker for no talismans.
      this.teams[0] = { ...this.team, saveTalisman: set };
      return true;
    });
  }
  setDressAppliance(dressAppliance: number): void {
    this.teams[0] = { ...this.team, dressAppliance };
  }

  // ---- fights

  /** Begins a fight with the heroes that the server's reply names. */
  challengeStart(): void {
    const { isAuto, nextFloor: floor } = this;
    if (!floor) return;
    this.askStart(BABEL_CHALLENGE_INFO, { pliesId: this.next, type: this.type }, ({ userFightHero }) => {
      // Decided when the reply comes, by the screen the player is on then, but with the `isAuto`
      // of the moment of asking.
      const isBackground = this.takeBackground(isAuto);
      getInstance('FightControl').beginCheck(this.fightType, floor.id, false, userFightHero, isBackground);
      tellFightOver();
    });
  }

  challenge(report: FightReport): void {
    const fields = { ...report, pliesId: this.next, type: this.type };
    this.sendReport(BABEL_CHALLENGE, fields, ({ award }) => this.#challengeCall(isOwnWin(report), award));
  }
  #challengeCall(isWin: boolean, award: string): void {
    // The climb must precede the result and the messages, since their listeners read the new floor
    // and count.
    if (isWin) this.#climb(award);
    this.showResult(isWin, award);
    Message.send(MsgCMD.TOWER_CHELLENGE);
    Message.send(MsgCMD.TOWER_RECEIVERANKAWARD);
    if (!this.rankAwards.told.isKnown) this.rankAwards.rankBoxMsg();
    tellFightOver();
  }
  #climb(award: string): void {
    const floor = this.nextFloor;
    // A win on floor 7 makes `next` 8, and `cleared` becomes 7.
    if (floor) this.next = isTopFloor(floor) ? ALL_CLEARED : this.next + 1;
    this.wonToday++;
    MaterilDataManager.add(award, USEIngotMsg.BABEL_CHALLENGE, SILENT);
  }
}

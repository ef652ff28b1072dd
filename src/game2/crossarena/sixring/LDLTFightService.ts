import { getStorage, setStorage } from '../../../core/edition.ts';
import { MsgCMD } from '../../../core/events.ts';
import { FreshnessOf } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import type { PlayerCard } from '../../../game/battle/leads.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { FightSeries } from '../../../game/common/FightSeries.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { ReplaySeries } from '../../../game/common/replays.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import type { TeamFields } from '../../../game/lineup/draft/team.ts';
import { TeamSet } from '../../../game/lineup/modes/teamSet.ts';
import { seatsOf } from '../../../game/lineup/record.ts';
import { sendSave } from '../../../game/lineup/sendSave.ts';
import type {
  DeployInfo,
  RankArenaInfo,
  Replies,
  Requests,
  SixRingFightMsgInfo,
  ThroneTargetInfo,
} from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { attackTeams, defenceTeams } from './lineups.ts';
import { teamRowOf } from './npcs.ts';
import { type SetType, setType } from './teams.ts';

const SIX_RINGDEPLOY_DEFENSIVE_TALISMAN = 40002;
const SIX_RINGDEPLOY = 40003;
const SIX_RING_GET_TARGET_FIGHT_MSG = 40005;
const SIX_RING_FIGHT = 40006;
const SIX_RING_FIGHT_REPORT = 40008;
const SIX_RING_FIGHT_REPORT_MSG = 40009;
const SIX_RING_GET_ATK_TEAM = 40010;
const SIX_RING_GET_DEF_TEAM = 40011;
const SIX_RING_GET_T_DEF_TEAM = 40012;
const SIX_RING_GET_CHANGE_TEAM = 40013;
const SIX_RING_HIDE_TEAM = 40017;

type ThreeTeams<Team> = Partial<Record<`deployModel${1 | 2 | 3}`, Team | undefined>>;
const teamsIn = <Team>({ deployModel1, deployModel2, deployModel3 }: ThreeTeams<Team>) =>
  [deployModel1, deployModel2, deployModel3] as const;

/** What the result shows beside the award: the target, and how both players' points have changed. */
export interface ChallengeResult {
  target: RankArenaInfo;
  own: { before: number; change: number };
  other: { before: number; change: number };
}

const FAST_FIGHT = 'LDLTisFastFight';
const season = () => getInstance2('LDLTService');

/** The fights of the six-ring arena: the player's attack and defence teams, his challenges, and the reports. */
export class LDLTFightService {
  readonly sets = {
    [setType.attack]: new TeamSet(),
    [setType.defence]: new TeamSet({ guardKey: HeroDmblCMD.HEROFJLDLT }),
  };
  readonly #told = new FreshnessOf<SetType>();
  /** The player's defence team that challengers don't see; 0: none. */
  ycTeamNum = 0;

  /** The target of the present challenge. */
  tarUserId = 0;
  target: RankArenaInfo | undefined;
  /** The target's defence teams. The server leaves out the one that he hides. */
  tarfsDeploy: readonly (ThroneTargetInfo | undefined)[] = [];
  /** Whether the fights of the next challenge are skipped. */
  isJump = false;
  #award: string[] = [];

  recordData: readonly SixRingFightMsgInfo[] = [];
  tempRecordPlay: SixRingFightMsgInfo | undefined;

  readonly series: FightSeries = new FightSeries({
    fightType: FightCMD.LIUDAOLEITAI,
    isSkipped: () => this.isJump,
    ask: (teamNum) =>
      SocketControl.send(
        SIX_RING_GET_TARGET_FIGHT_MSG,
        { targetUserId: this.tarUserId, teamNum },
        this.fightPrepareCall,
        this,
        this.series.fail,
      ),
    report: (result) => this.challengeLDLT(result),
  });
  readonly replays: ReplaySeries = new ReplaySeries({
    fightType: FightCMD.LIUDAOLEITAI_RECORD,
    load: (sign) =>
      SocketControl.send(SIX_RING_FIGHT_REPORT_MSG, { sign }, this.getRecordOneCall, this, (text) => {
        TipsControl.show(text, true);
        this.replays.play(undefined);
      }),
  });

  // ---- the player's teams

  isTold(type: SetType): boolean {
    return this.#told.of(type).isKnown;
  }
  /** Fetches the attack or the defence teams unless they are known, and calls `then`. */
  load(type: SetType, then: () => void = () => {}): void {
    if (this.#told.of(type).isFresh) {
      then();
      return;
    }
    const take = (reply: ThreeTeams<DeployInfo>): void => {
      this.#told.of(type).renew();
      this.sets[type].store(teamsIn(reply));
      then();
    };
    if (type === setType.attack) SocketControl.send(SIX_RING_GET_ATK_TEAM, {}, take, this);
    else SocketControl.send(SIX_RING_GET_DEF_TEAM, {}, take, this);
  }

  /** Opens the board for the defence, or for the attack on the present target. */
  enterDmbl(type: SetType): void {
    if (type === setType.defence) getInstance('ViewControl').addPanel('HeroDmblControl', defenceTeams);
    else getInstance('ViewControl').addPanel('AdChallengeControl', attackTeams);
  }

  /** Saves the heroes. The server expects the talismans once more after that. */
  async saveMsgLDLT(type: SetType, [one, two, three]: readonly TeamFields[]): Promise<boolean> {
    if (!one || !two || !three) return false;
    const fields = {
      formationId1: one.formationId,
      formationMsg1: one.formationMsg,
      formationId2: two.formationId,
      formationMsg2: two.formationMsg,
      formationId3: three.formationId,
      formationMsg3: three.formationMsg,
      type,
    };
    const store = (reply: Replies[typeof SIX_RINGDEPLOY]) => this.sets[type].store(teamsIn(reply));
    return (await sendSave(SIX_RINGDEPLOY, fields, store)) && this.saveSkill(type, this.sets[type].talismans);
  }
  saveSkill(type: SetType, [saveTalisman1 = '', saveTalisman2 = '', saveTalisman3 = '']: readonly string[]) {
    const fields = { saveTalisman1, saveTalisman2, saveTalisman3, type };
    return sendSave(SIX_RINGDEPLOY_DEFENSIVE_TALISMAN, fields, (reply) => this.#storeTalismans(type, reply));
  }
  /** Takes only the talismans from the teams in a reply. */
  #storeTalismans(type: SetType, reply: ThreeTeams<DeployInfo>): boolean {
    const set = this.sets[type];
    const withTalismans = (record: DeployInfo | undefined, i: number) =>
      record && { ...set.recordOf(i + 1), saveTalisman: record.saveTalisman };
    return set.store(teamsIn(reply).map(withTalismans));
  }

  setYcTeamNum(ycTeamNum: number): void {
    SocketControl.send(SIX_RING_HIDE_TEAM, { ycTeamNum }, this.#hidden, this);
  }
  #hidden({ ycTeamNum }: Replies[typeof SIX_RING_HIDE_TEAM]): void {
    this.ycTeamNum = ycTeamNum;
    Message.send(MsgCMD.LDLT_HIDE_SELFTEAM);
  }

  // ---- a challenge

  /** Whether a challenge is running, from its first request to its end. */
  getFighting(): boolean {
    return this.series.isRunning;
  }
  /** Whether challenges begin without showing the teams first. The device keeps that. */
  get isFastFight(): boolean {
    return getStorage(this.#fastFightKey) === '1';
  }
  set isFastFight(isFast: boolean) {
    setStorage(this.#fastFightKey, isFast ? '1' : '0');
  }
  get #fastFightKey(): string {
    return FAST_FIGHT + getInstance('UserDataModel').user_id;
  }

  /** Switches between skipping fights and showing them. */
  toggleJump(): void {
    if (season().isCheck(true)) this.isJump = !this.isJump;
  }

  /** The power of an attack team, with its support hero. */
  getPower(team: number): number {
    return seatsOf(this.sets[setType.attack].recordOf(team))
      .map(([, heroId]) => getInstance('HeroService').getHeroDataById1(heroId)?.getPower() ?? 0)
      .reduce((sum, power) => sum + power, 0);
  }

  getTarInfoByUserId(userId: number): RankArenaInfo | undefined {
    return season().targetMsg.find((it) => it.userId === userId);
  }

  /** Called when the player taps a target's challenge button. */
  enterPrepare(targetUserId = 0): void {
    // Another target can't be chosen while the defence of one is on its way, which would be taken for the other's.
    if (SocketControl.isWaiting(SIX_RING_GET_T_DEF_TEAM) || this.#isRefused()) return;
    const target = this.getTarInfoByUserId(targetUserId);
    if (!target) return;
    Object.assign(this, { target, tarUserId: targetUserId, tarfsDeploy: [] });
    const goOn = whileHere(() => {
      if (!this.sets[setType.attack].isReady) this.enterDmbl(setType.attack);
      else if (this.isFastFight) this.fightPrepare();
      else this.getfsDeployByTar();
    });
    this.load(setType.attack, goOn);
  }
  /** Whether the player can't challenge anybody now. If so, he is told why. */
  #isRefused(): boolean {
    if (this.getFighting()) TipsControl.show(T.LDLT10);
    else if (!season().isCanFightByTime()) TipsControl.show(T.LDLT11);
    else return !checkCost(season().atkCost);
    return true;
  }

  getfsDeployByTar(): void {
    const fields = { targetUserId: this.tarUserId };
    SocketControl.sendChoice(SIX_RING_GET_T_DEF_TEAM, fields, whileHere(this.getfsDeployByTarCall), this);
  }
  getfsDeployByTarCall(reply: Replies[typeof SIX_RING_GET_T_DEF_TEAM]): void {
    this.tarfsDeploy = teamsIn(reply);
    getInstance('ViewControl').addSmallPanel(makeView('LDLTFight'));
  }
  /** Whether the target has no defence at all. If only one team is missing, he hides it. */
  isfsDeployByTar(): boolean {
    return this.tarfsDeploy.every((team) => !team);
  }

  /** Swaps an attack team with the one after it. */
  setFightOrder(team: 1 | 2): void {
    SocketControl.send(SIX_RING_GET_CHANGE_TEAM, { order1: team, order2: team + 1 }, this.setFightOrderCall, this);
  }
  setFightOrderCall(_: unknown, { order1, order2 }: Requests[typeof SIX_RING_GET_CHANGE_TEAM]): void {
    this.sets[setType.attack].swap(order1, order2);
    Message.send(MsgCMD.LDLT_SWITCHPLACE);
  }

  /** Begins the fights. Returns false if the player can't challenge anybody now. */
  fightPrepare(): boolean {
    if (this.#isRefused()) return false;
    if (this.isJump) TipsControl.show(T.LDLT25);
    this.#award = [];
    return this.series.start();
  }
  fightPrepareCall({ teamList, tTeamList, tRideMount }: Replies[typeof SIX_RING_GET_TARGET_FIGHT_MSG]): void {
    this.series.begin({ own: teamList, enemies: tTeamList, enemy: this.#cardOfTarget(tRideMount?.mountHxStage) });
  }
  #cardOfTarget(mountHxStage = 0): PlayerCard {
    const row = teamRowOf(this.tarUserId);
    if (row) return { userId: this.tarUserId, name: row.name, sexId: row.sexid, fashion: row.fashion };
    const { niceName: name = '', sexId = 1, fashion = 0, mount = 0, mountSkinId = 0 } = this.target ?? {};
    return { userId: this.tarUserId, name, sexId, fashion, mount, mountHxStage, mountSkinId };
  }

  challengeLDLT(result: FightReport): void {
    const fields = { ...result, targetUserId: this.tarUserId };
    SocketControl.send(SIX_RING_FIGHT, fields, this.#reported, this, this.series.fail);
  }
  #reported({ cost, award, overFight, ...points }: Replies[typeof SIX_RING_FIGHT]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.LDLT_FIGHT_SUB);
    MaterilDataManager.add(award, USEIngotMsg.LDLT_FIGHT_ADD, SILENT);
    if (award) this.#award.push(award);
    if (cost) Message.send(MsgCMD.LDLT_BUY_PROP);
    // A reply that comes late may belong to a challenge that was given up. Then it has no result.
    if (!overFight && (this.series.goOn() || !this.series.isRunning)) return;
    const { uOlderJf, uAddJf, tOlderJf, tAddJf } = points;
    season().challenged(uOlderJf + uAddJf);
    this.series.end(this.series.hasWonMore, this.#award.join('#'), {
      target: this.target,
      own: { before: uOlderJf, change: uAddJf },
      other: { before: tOlderJf, change: tAddJf },
    });
  }

  // ---- reports

  getRecord(): void {
    SocketControl.send(SIX_RING_FIGHT_REPORT, {}, this.#recordsCall, this);
  }
  #recordsCall({ list }: Replies[typeof SIX_RING_FIGHT_REPORT]): void {
    this.recordData = list.toSorted((a, b) => b.fightTime - a.fightTime);
    Message.send(MsgCMD.LDLT_RECORD);
  }
  /** Plays the fights of a report one after the other. */
  playRecord(record: SixRingFightMsgInfo): void {
    if (SocketControl.isWaiting(SIX_RING_FIGHT_REPORT_MSG)) return;
    this.tempRecordPlay = record;
    this.replays.start([record.sign1, record.sign2, record.sign3]);
  }
  getRecordOneCall({ msg }: Replies[typeof SIX_RING_FIGHT_REPORT_MSG]): void {
    if (!msg) TipsControl.show(T.LDLT12);
    this.replays.play(msg);
  }
}
register('LDLTFightService', LDLTFightService);

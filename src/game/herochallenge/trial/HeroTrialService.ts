import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { inBackground } from '../../../engine/background.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, isClaimed, withClaim } from '../../activity/tallies.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import type { ClearRecord } from '../../common/clearRecord.ts';
import { whileHere } from '../../common/whileHere.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { mainLineup } from '../../lineup/modes/owned.ts';

const FIGHT = 31817;
const DRAW_AWARD = 31818;
const GET_MSG = 31819;
const RECORD_GETMSG = 31820;
const FIGHT_RECORD = 31821;

const FEATURE = 209;
const TIP_CLOSED = 174;

export const page = { intro: 1, difficulties: 2 } as const;
type Page = (typeof page)[keyof typeof page];

export type TrialRow = Readonly<Row<'activityTrialConfig'>>;
export type TrialAwardRow = Readonly<Row<'activityTrialAwardConfig'>>;
export type TrialState = Required<Omit<Replies[typeof GET_MSG], 'activityId'>>;
/** The state with which a run begins. `day` is 0 until the server has told it. */
export const newTrial: TrialState = { day: 0, openPass: '', trialOpenNum: [], awardMsg: '', firstKill: [] };

/** A recorded clear of a difficulty. */
export interface TrialRecord extends ClearRecord {
  challengeId: number;
}

const fights = () => getInstance('FightControl');

/** The hero trial: four bosses a day, each harder than the one before. */
export class HeroTrialService extends ActivityService<TrialState> {
  readonly #state = playerData(() => ({
    viewType: page.intro as Page,
    /** The difficulty that the player has chosen, by activity. */
    npcId: {} as Record<number, number>,
    /** Set after a replay, when the page opens with the same choice. */
    keepsChoice: false,
    /** The difficulties that were tried since the login, as "activity:difficulty". */
    fought: new Set<string>(),
    fightRecord: [] as TrialRecord[],
    /** The activities to which a fight and a replay lead back. */
    fightActivId: 0,
    replayActivId: 0,
  }));

  constructor() {
    super(ActivityCMD.HERO_TRIAL, 'HeroTrial', FEATURE);
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
    const { ACTIVITY_RUNS, FEATURE_OPENED, LEVEL_RISEN, INIT_POWEROVER } = MsgCMD;
    for (const event of [ACTIVITY_RUNS, FEATURE_OPENED, LEVEL_RISEN, INIT_POWEROVER]) Message.add(event, this);
  }

  /** Works red dots out once the player's power is known. For new runs, fetches the state, which nothing pushes. */
  recvMsg(...[event]: Received): void {
    if (event === MsgCMD.INIT_POWEROVER) for (const id of this.openIds()) this.refreshRed(id);
    else inBackground(() => this.#load(this.untoldIds()));
  }
  #load(activityIds: number[]): void {
    this.fetchEach(GET_MSG, (reply, { activityNum }) => this.msgCall(reply, activityNum), activityIds);
  }

  // ---- its state

  getMsg(activityNum = this.activityId): void {
    if (activityNum) this.#load([activityNum]);
  }
  msgCall({ day, openPass, trialOpenNum, awardMsg, firstKill }: Replies[typeof GET_MSG], activityId: number): void {
    this.toldOf(activityId).renew();
    this.setState(activityId, { day, openPass, trialOpenNum, awardMsg, firstKill });
    Message.send(MsgCMD.HERO_TRIAL_GET_MSG);
  }

  /** At midnight other bosses come. The counts of passed difficulties and the claims stay. */
  pushZeroPointFunction(): void {
    if (this.activityId && !this.runOf()) {
      Message.send(MsgCMD.HEROES_TRIAL_OVER);
      // The open page closes on the event. If another window covers it, it doesn't hear that.
      getInstance('ViewControl').removePanel('HeroTrialService');
    }
    const isNew = (id: number) => !this.getDay(id);
    for (const id of this.openIds().filter((it) => !isNew(it))) {
      delete this.#state.npcId[id];
      // The day follows from the run's start, because a page that has slept may have missed midnights.
      this.setState(id, { day: super.getDay(id), openPass: '', firstKill: [] });
    }
    Message.send(MsgCMD.HERO_TRIAL_GET_MSG);
    this.#load(this.openIds().filter(isNew));
  }

  /** The day as the server counts it; 0 until it has told. */
  override getDay(activityId = this.activityId): number {
    return this.stateOf(activityId)?.day ?? 0;
  }
  getViewType(): Page {
    return this.#state.viewType;
  }
  setViewType(): void {
    this.#state.viewType = page.difficulties;
  }

  // ---- the difficulties of a day

  getDataByDay(activityId = this.activityId): readonly TrialRow[] {
    return Table.findArrByObj('activityTrialConfig', { day: this.getDay(activityId) });
  }
  getIsPass(id: number, activityId = this.activityId): boolean {
    return isClaimed(this.stateOf(activityId)?.openPass, id);
  }
  /** The chosen difficulty; without a choice the first that isn't passed, or the last. */
  getNpcData(activityId = this.activityId): TrialRow | undefined {
    const rows = this.getDataByDay(activityId);
    const chosen = this.#state.npcId[activityId ?? 0];
    return (
      rows.find(({ id }) => id === chosen) ?? rows.find(({ id }) => !this.getIsPass(id, activityId)) ?? rows.at(-1)
    );
  }
  setNpcId(id: number): void {
    this.#state.npcId[this.activityId ?? 0] = id;
    Message.send(MsgCMD.HERO_TRIAL_RUSH_SELECT);
  }
  /** Called when the page opens. The choice stays only after a replay. */
  forgetChoice(): void {
    if (!this.#state.keepsChoice) delete this.#state.npcId[this.activityId ?? 0];
    this.#state.keepsChoice = false;
  }
  /** The player who was the first to pass a difficulty today. */
  getSkillData(id: number): TrialState['firstKill'][number]['msg'] {
    return this.stateOf()?.firstKill.find(({ configId }) => configId === id)?.msg;
  }
  countNpcPower(npc: string): number {
    return NpcConfig.getTeamPower(FightCMD.HERO_TRIAL, npc);
  }

  // ---- awards for all that was passed

  getPassNumById(id: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.trialOpenNum, id);
  }
  awardState({ id, num }: TrialAwardRow, activityId = this.activityId): ClaimState {
    return claimState(this.getPassNumById(id, activityId) >= num, isClaimed(this.stateOf(activityId)?.awardMsg, id));
  }
  getLookAward(): TrialAwardRow[] {
    return claimableFirst(Table.getAll('activityTrialAwardConfig'), (row) => this.awardState(row));
  }
  drawAward(row: TrialAwardRow): void {
    if (this.awardState(row) !== 'claimable') return;
    SocketControl.send(DRAW_AWARD, { awardId: row.id, activityNum: this.activityId ?? 0 }, this.drawCall, this);
  }
  drawCall({ award, awardMsg }: Replies[typeof DRAW_AWARD], { activityNum }: Requests[typeof DRAW_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.HERO_TRIAL_ADD);
    this.setState(activityNum, { awardMsg });
    Message.send(MsgCMD.HERO_TRIAL_DRAW_SUCCESS);
  }

  // ---- red dots

  /** Whether the player's power is enough for a difficulty, or nearly so. */
  getFightRed({ npc }: TrialRow): boolean {
    const enemy = this.countNpcPower(npc);
    const short = (enemy * numberSetting('activity_trial_strength')) / 100;
    return getInstance('PowerUtil').getPlayerPower() >= enemy - short;
  }
  /** The difficulty with a red dot; undefined if the player has already tried the next one since his login. */
  waitingOf(activityId = this.activityId): TrialRow | undefined {
    for (const row of this.getDataByDay(activityId)) {
      if (this.getIsPass(row.id, activityId)) continue;
      if (this.#state.fought.has(`${activityId}:${row.id}`)) return undefined;
      if (this.getFightRed(row)) return row;
    }
    return undefined;
  }
  getLookRed(activityId = this.activityId): boolean {
    return Table.getAll('activityTrialAwardConfig').some((row) => this.awardState(row, activityId) === 'claimable');
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getLookRed(activityId) || this.waitingOf(activityId) !== undefined;
  }

  // ---- fights

  /** Leads to the line-up, and from there into the fight. */
  arrange(): void {
    const { activityId = 0 } = this;
    const row = this.getNpcData();
    if (!row || this.getIsPass(row.id)) return;
    this.setViewType();
    getInstance('ViewControl').addPanel('AdChallengeControl', {
      ...mainLineup,
      title: () => row.name,
      enemy: () => npcSide(row.npc, (id) => Table.get('npcTrialConfig', id)),
      afterSave: () => this.challengePlan(row, activityId),
    });
  }
  challengePlan(row: TrialRow, activityId: number): void {
    if (!this.runOf(activityId)) TipsControl.showById(TIP_CLOSED);
    else if (!this.getDataByDay(activityId).includes(row)) TipsControl.show(T.TRIAL_OTHER_DAY);
    else if (!this.getIsPass(row.id, activityId)) {
      this.#state.fought.add(`${activityId}:${row.id}`);
      this.#state.fightActivId = activityId;
      this.refreshRed(activityId);
      fights().beginCheck(FightCMD.HERO_TRIAL, row.id);
    }
  }
  /** How many difficulties are passed in the last fight's activity; undefined until the server has told. */
  get passedCount(): number | undefined {
    const { fightActivId } = this.#state;
    return this.toldOf(fightActivId).isKnown ? idsIn(this.stateOf(fightActivId)?.openPass).length : undefined;
  }
  challenge(result: FightReport, challengeId: number, round: number): void {
    const report = { ...result, challengeId, round, activityNum: this.#state.fightActivId };
    SocketControl.send(FIGHT, report, this.challengeCall, this, this.openLose);
  }
  challengeCall({ award }: Replies[typeof FIGHT], request: Requests[typeof FIGHT]): void {
    const { challengeId, winUserId, activityNum } = request;
    const isWin = winUserId === getInstance('UserDataModel').user_id;
    if (isWin && !this.getIsPass(challengeId, activityNum)) {
      this.setState(activityNum, { openPass: withClaim(this.stateOf(activityNum)?.openPass, challengeId) });
    }
    MaterilDataManager.add(award, USEIngotMsg.HERO_TRIAL_ADD, SILENT);
    fights().openWin(FightCMD.HERO_TRIAL, award);
    // Only the server knows who was first, and what counts for awards. In the background, as the trial may be over.
    if (isWin) inBackground(() => this.getMsg(activityNum));
  }
  openLose(text: string): void {
    TipsControl.show(text, true);
    fights().openLose(FightCMD.HERO_TRIAL);
  }

  /** Leads back from a fight, or with `isRecord` from a replay. */
  openFun(isRecord: boolean): void {
    const state = this.#state;
    const activityId = isRecord ? state.replayActivId : state.fightActivId;
    this.setViewType();
    state.keepsChoice = isRecord;
    getInstance('ActivityControl').openByAcitvityId(activityId);
    if (isRecord && this.runOf(activityId)) getInstance('ViewControl').addSmallPanel(makeView('HeroTrialRecord'));
  }

  // ---- recorded clears

  getRecordData(): readonly TrialRecord[] {
    return this.#state.fightRecord;
  }
  getFightRecord(): void {
    const challengeId = this.getNpcData()?.id;
    const { activityId: activityNum } = this;
    if (challengeId && activityNum) {
      SocketControl.sendChoice(RECORD_GETMSG, { challengeId, activityNum }, this.recordCall, this);
    }
  }
  recordCall({ fightRecord }: Replies[typeof RECORD_GETMSG], { challengeId }: Requests[typeof RECORD_GETMSG]): void {
    this.#state.fightRecord = fightRecord.map(({ niceName: name, fightNum: power, ...record }) => ({
      ...record,
      name,
      power,
      challengeId,
    }));
    Message.send(MsgCMD.HERO_TRIAL_GET_FIGHT);
  }
  playFightRecord({ challengeId, type }: TrialRecord): void {
    const { activityId: activityNum } = this;
    if (activityNum) {
      const about = { challengeId, type, activityNum };
      SocketControl.sendChoice(FIGHT_RECORD, about, whileHere(this.fightRecordCall), this);
    }
  }
  fightRecordCall({ fightMsg }: Replies[typeof FIGHT_RECORD], { activityNum }: Requests[typeof FIGHT_RECORD]): void {
    this.#state.replayActivId = activityNum;
    if (fightMsg) fights().playback(fightMsg, FightCMD.HERO_TRIAL_RECORD);
    else TipsControl.show(T.MEMORY_NO_REPORT);
  }
}
register('HeroTrialService', HeroTrialService);

import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { context } from '../../../engine/background.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { NpcConfig } from '../../../game/battle/NpcConfig.ts';
import { type ClaimState, claimableFirst, claimState } from '../../../game/common/claimState.ts';
import { isUnsettled } from '../../../game/common/tries.ts';
import { SkillConfig, type SkillRow } from '../../../game/hero/SkillConfig.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Rankings } from './Rankings.ts';
import { type BossRow, getAllGradeIsAdd, readScores, type Score, scoresOf, sumOf, withScore } from './scores.ts';

const GET_MSG = 31937;
const FIGHT = 31938;
const DRAW_AWARD = 31939;

const TIP_NO_TRIES = 46;
const HARDEST = 5;

export const page = { overview: 1, bosses: 2 } as const;
type Page = (typeof page)[keyof typeof page];

export type PreviewAward = Readonly<Row<'activityChallengeAwConfig'>>;
export type ChallengeState = Omit<Replies[typeof GET_MSG], 'activityId'>;
export const newChallenge: ChallengeState = {
  dayChallengeCount: 0,
  challengeCount: 0,
  difficultyMap: [],
  hurtMap: [],
  getTaskSet: [],
};

/** How a fight has changed the player's damage and points against its boss. */
interface Gains {
  thisHurt: number;
  subThisHurtAdd: number;
  allgrade: number;
  subGrade: number;
}
export interface BossFightResult extends Gains {
  /** The player's place in the total ranking; 0 for none. */
  rank: number;
}

const fights = () => getInstance('FightControl');

/** The boss challenge: bosses in several difficulties, a few fights a day, and points for the damage. */
export class ChallengeTrialService extends ActivityService<ChallengeState> {
  readonly rankings = new Rankings();
  readonly #state = playerData(() => ({
    /** The page on which the screen opens. */
    viewType: page.overview as Page,
    /** By activity, the chosen boss, and the one that was fought last. */
    npcId: {} as Record<number, number>,
    challengeId: {} as Record<number, number>,
    /** The activity of the last fight, to which the result leads back. */
    fightActivityId: 0,
    /** A fight was counted, and its result shows once the player's new place in the ranking has come. */
    isSettling: false,
    /** The screen has to present the next boss. */
    isTween: false,
  }));

  constructor() {
    super(ActivityCMD.CHALLENGE_TRIAL, 'ChallengeTrial');
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
  }

  // ---- the activity's state

  /** Asks for the state unless it is fresh. Either way, `CHALLENGE_TRIAL_GET_MSG` follows. */
  getMsg(activityNum = this.activityId): void {
    if (!activityNum) return;
    if (this.toldOf(activityNum).isFresh) this.#changed(activityNum);
    else SocketControl.fetch(GET_MSG, this.zeroMsgCall, this, { activityNum });
  }
  zeroMsgCall(reply: Replies[typeof GET_MSG], { activityNum }: Requests[typeof GET_MSG]): void {
    const { dayChallengeCount, challengeCount, difficultyMap, hurtMap, getTaskSet } = reply;
    this.toldOf(activityNum).renew();
    this.setState(activityNum, { dayChallengeCount, challengeCount, difficultyMap, hurtMap, getTaskSet });
    this.#changed(activityNum);
  }
  #changed(activityId: number): void {
    this.refreshRed(activityId);
    Message.send(MsgCMD.CHALLENGE_TRIAL_GET_MSG);
  }
  pushZeroPointFunction(): void {
    for (const id of this.openIds()) this.setState(id, { dayChallengeCount: 0 });
    if (this.runOf()) this.getMsg();
  }

  get viewType(): Page {
    return this.#state.viewType;
  }
  set viewType(viewType: Page) {
    this.#state.viewType = viewType;
  }
  get isTween(): boolean {
    return this.#state.isTween;
  }
  setTween1(): void {
    this.#state.isTween = false;
  }

  getChallengeNumber(activityId = this.activityId): number {
    const made = this.stateOf(activityId)?.dayChallengeCount ?? 0;
    return Math.max(0, numberSetting('activity_challenge_num') - made);
  }

  // ---- the bosses

  getNewNpcData(activityId = this.activityId): readonly BossRow[] {
    return this.rowsOf('activityChallengeConfig', activityId);
  }
  getNewIsPass({ id }: BossRow, activityId = this.activityId): boolean {
    return countOf(this.stateOf(activityId)?.difficultyMap, id) > 0;
  }
  isPassAll(activityId = this.activityId): boolean {
    return this.getNewNpcData(activityId).every((row) => this.getNewIsPass(row, activityId));
  }
  /** The chosen boss. Without a choice, the first that isn't passed, or else the first of all. */
  getSelectNpcData(): BossRow | undefined {
    const rows = this.getNewNpcData();
    const chosen = this.#state.npcId[this.activityId ?? 0];
    return rows.find(({ id }) => id === chosen) ?? this.#nextBoss;
  }
  /** Whoever goes on to the bosses finds one that he can fight, and not a passed one that he has looked at before. */
  dropPassedChoice(): void {
    const row = this.getSelectNpcData();
    if (row && this.getNewIsPass(row)) delete this.#state.npcId[this.activityId ?? 0];
  }
  get #nextBoss(): BossRow | undefined {
    const rows = this.getNewNpcData();
    return rows.find((row) => !this.getNewIsPass(row)) ?? rows[0];
  }
  setNpcId(id: number): void {
    this.#state.npcId[this.activityId ?? 0] = id;
    Message.send(MsgCMD.CHALLENGE_TRIAL_RUSH_SELECT);
  }
  /** The boss that was fought last. Before the first fight and after a victory, the next one. */
  getChallNpcId(): number {
    return this.#state.challengeId[this.activityId ?? 0] ?? this.#nextBoss?.id ?? 0;
  }
  countNpcPower(team: string): number {
    return NpcConfig.getTeamPower(FightCMD.CHALLENG_TRIAL, team);
  }
  getSelectNpcSkill({ showSkill }: BossRow): SkillRow[] {
    return SkillConfig.getBySkillIdsAndLv(showSkill);
  }

  // ---- points

  scores(activityId = this.activityId): Score[] {
    return readScores(this.stateOf(activityId)?.hurtMap ?? []);
  }

  // ---- awards for the number of challenges

  getCnumber(activityId = this.activityId): number {
    return this.stateOf(activityId)?.challengeCount ?? 0;
  }
  awardState({ id, num }: PreviewAward, activityId = this.activityId): ClaimState {
    const isClaimed = this.stateOf(activityId)?.getTaskSet.includes(String(id)) ?? false;
    return claimState(this.getCnumber(activityId) >= num, isClaimed);
  }
  getLookAward(activityId = this.activityId): PreviewAward[] {
    return claimableFirst(this.rowsOf('activityChallengeAwConfig', activityId), (row) =>
      this.awardState(row, activityId),
    );
  }
  drawAward(row: PreviewAward): void {
    if (this.awardState(row) !== 'claimable') return;
    SocketControl.send(DRAW_AWARD, { activityNum: this.activityId ?? 0, awardId: row.id }, this.drawCall, this);
  }
  drawCall(_: Replies[typeof DRAW_AWARD], { activityNum, awardId }: Requests[typeof DRAW_AWARD]): void {
    const { getTaskSet = [] } = this.stateOf(activityNum) ?? {};
    // The reply doesn't tell the award.
    const award = Table.get('activityChallengeAwConfig', awardId)?.award;
    MaterilDataManager.add(award, USEIngotMsg.CHALLENGE_TRIAL_ADD);
    this.setState(activityNum, { getTaskSet: [...getTaskSet, String(awardId)] });
    Message.send(MsgCMD.CHALLENGE_TRIAL_DRAW_SUCCESS);
  }

  // ---- red dots

  getLookRed(activityId = this.activityId): boolean {
    return this.getLookAward(activityId).some((row) => this.awardState(row, activityId) === 'claimable');
  }
  getChallengeNumberRed(activityId = this.activityId): boolean {
    return this.getChallengeNumber(activityId) > 0 && !this.isPassAll(activityId);
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getLookRed(activityId) || this.getChallengeNumberRed(activityId);
  }

  // ---- fights

  /** Begins a fight against the chosen boss, or shows the one that still runs. */
  challengePlan(): void {
    const { activityId = 0 } = this;
    const row = this.getSelectNpcData();
    if (this.#state.isSettling || isUnsettled(FightCMD.CHALLENG_TRIAL, FIGHT))
      fights().openFight(FightCMD.CHALLENG_TRIAL);
    else if (!this.runOf()) TipsControl.show(T.CHALLENGETRIAL_OVER);
    else if (!row || this.getNewIsPass(row)) return;
    else if (!this.getChallengeNumber()) TipsControl.showById(TIP_NO_TRIES);
    else {
      this.#state.fightActivityId = activityId;
      this.#state.challengeId[activityId] = row.id;
      fights().beginCheck(FightCMD.CHALLENG_TRIAL, row.id);
      getInstance('ViewControl').removePanel('ChallengeTrialService');
    }
  }
  /** How many fights the player has made in the activity of the last one. */
  get made(): number {
    return this.getCnumber(this.#state.fightActivityId);
  }
  challenge(report: FightReport, rowId: number): void {
    const row = Table.get('activityChallengeConfig', rowId);
    if (!row) return;
    const { type: areaId, difficulty } = row;
    const request = { ...report, areaId, difficulty, activityNum: this.#state.fightActivityId };
    const failed = (reason: string) => this.fightError(reason, row);
    SocketControl.send(FIGHT, request, (reply) => this.newChallengeCall(reply, request, row), this, failed);
  }
  newChallengeCall(
    { hurt, integral, award }: Replies[typeof FIGHT],
    { activityNum, winUserId }: Requests[typeof FIGHT],
    row: BossRow,
  ): void {
    const result = this.#gainsOf(activityNum, row, hurt, integral);
    const { dayChallengeCount, challengeCount, difficultyMap, hurtMap } = this.stateOf(activityNum) ?? newChallenge;
    const isWin = winUserId === getInstance('UserDataModel').user_id;
    this.setState(activityNum, {
      dayChallengeCount: dayChallengeCount + 1,
      challengeCount: challengeCount + 1,
      difficultyMap: isWin ? withTextCount(difficultyMap, row.id, 1) : difficultyMap,
      hurtMap: withScore(hurtMap, { id: row.id, hurtVal: hurt, grade: integral }),
    });
    if (isWin) {
      delete this.#state.npcId[activityNum];
      delete this.#state.challengeId[activityNum];
      this.#state.isTween = true;
    }
    MaterilDataManager.add(award, USEIngotMsg.CHALLENGE_TRIAL_ADD, SILENT);
    this.#state.isSettling = true;
    this.rankings.refresh(activityNum, () => this.#showResult(activityNum, award, result));
  }
  /** A fight's report has failed. If the server has refused it, there are no gains; else nobody knows them yet. */
  fightError(reason: string, row: BossRow): void {
    const { fightActivityId } = this.#state;
    TipsControl.show(reason, true);
    if (context().isUnanswered || !SocketControl.isCanSendMsg()) fights().openLose(FightCMD.CHALLENG_TRIAL);
    else this.#showResult(fightActivityId, '', this.#gainsOf(fightActivityId, row, 0, 0));
  }
  #showResult(activityId: number, award: string, gains: Gains): void {
    this.#state.isSettling = false;
    const result: BossFightResult = { ...gains, rank: this.rankings.total(activityId).rank };
    fights().openWin(FightCMD.CHALLENG_TRIAL, award, result);
    Message.send(MsgCMD.CHALLENGE_TRIAL_SUCCESS);
  }
  /** How a fight changes the sums over all difficulties of its boss. Has to be called before the state changes. */
  #gainsOf(activityId: number, { id, type }: BossRow, hurt: number, integral: number): Gains {
    const scores = scoresOf(this.scores(activityId), type);
    const best = scores.findLast((score) => score.id === id);
    const subThisHurtAdd = Math.max(0, hurt - (best?.hurtVal ?? 0));
    const gained = Math.max(0, integral - (best?.grade ?? 0));
    const { oldGrage, newOldGrade } = getAllGradeIsAdd(scores, HARDEST + 1, HARDEST, gained);
    return {
      thisHurt: sumOf(scores, 'hurtVal') + subThisHurtAdd,
      subThisHurtAdd,
      allgrade: newOldGrade,
      subGrade: newOldGrade - oldGrage,
    };
  }
  /** Leads from a fight back to the bosses. */
  openFighView(): void {
    this.viewType = page.bosses;
    getInstance('ActivityControl').openByAcitvityId(this.#state.fightActivityId);
  }
}
register('ChallengeTrialService', ChallengeTrialService);

export const bossChallenge = (): ChallengeTrialService => getInstance2('ChallengeTrialService');

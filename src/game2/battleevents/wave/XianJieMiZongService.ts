import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { inBackground } from '../../../engine/background.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { isClaimed, withClaim } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../../game/common/claimState.ts';
import type { LineupHero } from '../../../game/lineup/draft/team.ts';
import { raceTallies } from '../../../game/lineup/modes/conditions.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { DeployInfo, Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { EventRanking } from '../EventRanking.ts';
import { Backers } from './Backers.ts';
import { WaveRuns } from './WaveRuns.ts';
import { newDay, newWaves, type WaveAwardRow, type WaveState } from './waves.ts';

const XJMZ_G_MSG = 210001;
const GET_RANKS = 210002;
const GET_DAY_AWARD = 210007;
const XJMZ_GET_BS_AWARD = 210008;

const FEATURE = 285;

/**
 * The wave event: wave after wave with one line-up, which needs heroes of the day's races. Friends may back the player;
 * all waves won count for awards and for the ranking.
 */
export class XianJieMiZongService extends ActivityService<WaveState> {
  readonly runs = new WaveRuns();
  readonly backers = new Backers({
    activityId: () => this.activityId,
    stateOf: (activityId) => this.stateOf(activityId),
    openIds: () => this.openIds(),
    change: (activityId, fields) => this.setState(activityId, fields),
  });
  readonly ranking = new EventRanking({
    scoreName: T.XJMZTXT22,
    event: MsgCMD.XJMZ_RANK_MSG,
    scored: MsgCMD.XJMZ_MSG,
    activityId: () => this.activityId,
    load: (page) => this.getRankMsg(page),
    score: () => this.stateOf()?.bsnum ?? 0,
    bands: () => this.rowsOf('activityXjmzRankConfig').map(({ min: from, max: to, award }) => ({ from, to, award })),
  });

  constructor() {
    super(ActivityCMD.XIANJIEMIZONG, 'XianJieMiZongUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
    for (const event of [MsgCMD.ACTIVITY_RUNS, MsgCMD.FEATURE_OPENED, MsgCMD.LEVEL_RISEN]) Message.add(event, this);
    setFunByName('PublicGame2Fun', 'isXJMZActivity', this);
    setFunByName('PublicGame2Fun', 'getConditionByDayXJMZ', this);
    setFunByName('PublicGame2Fun', 'setXJMZFriendCL', this);
    // At the first login, the activities were announced before this package had loaded.
    this.recvMsg();
  }

  /** Called when an activity was announced, or opens for the player. Asks for its state, because no push tells it. */
  recvMsg(): void {
    inBackground(() => this.#load(this.untoldIds()));
  }
  #load(activityIds: number[]): void {
    const take = (reply: Replies[typeof XJMZ_G_MSG], about: Requests[typeof XJMZ_G_MSG]) => {
      this.getMsgCall(reply, about);
      this.backers.getFriendSQ(about.activityNum);
    };
    this.fetchEach(XJMZ_G_MSG, take, activityIds);
  }

  // ---- the event's state

  isTold(activityNum = this.activityId): boolean {
    return this.toldOf(activityNum).isKnown;
  }
  /** Asks for the state. If it is fresh, the event that it has come is sent at once. */
  getMsg(activityNum = this.activityId): void {
    if (!activityNum) return;
    if (this.toldOf(activityNum).isFresh) Message.send(MsgCMD.XJMZ_MSG);
    else SocketControl.fetch(XJMZ_G_MSG, this.getMsgCall, this, { activityNum });
  }
  getMsgCall(reply: Replies[typeof XJMZ_G_MSG], { activityNum }: Requests[typeof XJMZ_G_MSG]): void {
    this.toldOf(activityNum).renew();
    this.setState(activityNum, { ...reply, deployModel: reply.deployModel });
    Message.send(MsgCMD.XJMZ_MSG);
  }
  /** At midnight, backers and counts begin anew. Only the server knows whether there is a daily award again. */
  zeroRefresh(): void {
    for (const id of this.openIds()) this.setState(id, structuredClone(newDay));
    Message.send(MsgCMD.XJMZ_MSG);
    this.#load(this.openIds());
  }

  keepLineup(activityId: number, deployModel: DeployInfo): void {
    this.setState(activityId, { deployModel });
  }

  isXJMZActivity(): boolean {
    return this.openIds().length > 0;
  }
  zhuZhenOkCall(push: Replies[1000373]): void {
    this.backers.zhuZhenOkCall(push);
  }
  setXJMZFriendCL(type: 1 | 2, userId: string, isChat = false): void {
    this.backers.setXJMZFriendCL(type, userId, isChat);
  }

  // ---- the day's condition for the line-up

  /** How many heroes of which races the line-up needs, as "race:count" pairs; "" for no condition. */
  getConditionByDayXJMZ(activityId = this.activityId): string {
    const rows = this.rowsOf('activityXjmzDayConfig', activityId);
    const today = this.getDay(activityId);
    return (rows.findLast(({ day }) => day <= today) ?? rows[0])?.condition ?? '';
  }
  isFightYaoQiuXJMZ(heroes: readonly Pick<LineupHero, 'getRace'>[], activityId = this.activityId): boolean {
    const tallies = raceTallies(this.getConditionByDayXJMZ(activityId), heroes);
    return tallies.length > 0 && tallies.every(({ have, need }) => have >= need);
  }

  // ---- waves

  /** How many waves were won in the event; undefined until the server has told that. */
  wavesWon(activityId: number): number | undefined {
    return this.isTold(activityId) ? this.stateOf(activityId)?.bsnum : undefined;
  }
  /** Counts a won wave at once, so that the best waves are right even if the run is broken off. */
  waveWon(activityId: number, wave: number): void {
    const { bsnum, todayMaxNum, allMaxNum } = this.stateOf(activityId) ?? newWaves;
    this.setState(activityId, {
      bsnum: bsnum + 1,
      todayMaxNum: Math.max(todayMaxNum, wave),
      allMaxNum: Math.max(allMaxNum, wave),
    });
  }
  /** Asks for the state anew, because a report has failed that the server may have counted. */
  askAnew(activityId: number): void {
    this.toldOf(activityId).forget();
    this.getMsg(activityId);
  }
  /** Called at the end of a run. The event's page then asks for the state anew. */
  runOver(activityId: number): Pick<WaveState, 'todayMaxNum' | 'allMaxNum'> {
    this.toldOf(activityId).forget();
    return this.stateOf(activityId) ?? newWaves;
  }

  // ---- awards

  /** The award for each day. Ours: the setting. */
  get dayAward(): string {
    return textSetting('activity_xjmz_day_award');
  }
  getDayAward(): void {
    if (!this.dayAwardRed() || !this.activityId) return;
    SocketControl.send(GET_DAY_AWARD, { activityNum: this.activityId }, this.getDayAwardCall, this);
  }
  getDayAwardCall({ award }: Replies[typeof GET_DAY_AWARD], { activityNum }: Requests[typeof GET_DAY_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.XJMZ_BOSHUAWARD_ADD);
    this.setState(activityNum, { iscangetdayaward: false });
    Message.send(MsgCMD.XJMZ_REC_DAYAWARD);
  }

  getBoShuAward(activityId = this.activityId): readonly WaveAwardRow[] {
    return this.rowsOf('activityXjmzAwardConfig', activityId);
  }
  stateOfAward({ id, num }: WaveAwardRow, activityId = this.activityId): ClaimState {
    const { bsnum, bsawrdmsg } = this.stateOf(activityId) ?? newWaves;
    return claimState(bsnum >= num, isClaimed(bsawrdmsg, id));
  }
  getBoShuAward1(row: WaveAwardRow): void {
    const state = this.stateOfAward(row);
    if (state === 'claimed') TipsControl.show(T.WANGZUOZHANZHENG4);
    else if (state === 'unreached') TipsControl.show(T.XJMZTXT9);
    else {
      const fields = { activityNum: this.activityId ?? 0, awardId: row.id };
      SocketControl.send(XJMZ_GET_BS_AWARD, fields, this.getBoShuAward1Call, this);
    }
  }
  getBoShuAward1Call(
    { award }: Replies[typeof XJMZ_GET_BS_AWARD],
    { activityNum, awardId }: Requests[typeof XJMZ_GET_BS_AWARD],
  ): void {
    MaterilDataManager.add(award, USEIngotMsg.XJMZ_BOSHUAWARD_ADD);
    this.setState(activityNum, { bsawrdmsg: withClaim(this.stateOf(activityNum)?.bsawrdmsg, awardId) });
    Message.send(MsgCMD.XJMZ_BOSHUAWARD_REC);
  }
  /** The index of the award before the first unclaimed one, to which the strip scrolls; -1 for its start. */
  gotoBoshu(): number {
    return Math.max(-1, this.getBoShuAward().findIndex((row) => this.stateOfAward(row) !== 'claimed') - 1);
  }

  // ---- ranks

  getRankMsg(pageNum = 1): void {
    const { activityId: activityNum } = this;
    if (activityNum) SocketControl.sendChoice(GET_RANKS, { pageNum, activityNum }, this.getRankMsgCall, this);
  }
  getRankMsgCall({ userRankMsg, userRank }: Replies[typeof GET_RANKS], request: Requests[typeof GET_RANKS]): void {
    this.ranking.take(request, userRankMsg, userRank);
  }

  // ---- red dots

  dayAwardRed(activityId = this.activityId): boolean {
    return this.stateOf(activityId)?.iscangetdayaward ?? false;
  }
  boshuAwardRed(activityId = this.activityId): boolean {
    return this.getBoShuAward(activityId).some((row) => this.stateOfAward(row, activityId) === 'claimable');
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.dayAwardRed(activityId) || this.backers.zhuzhenAwardRed(activityId) || this.boshuAwardRed(activityId);
  }
}
register('XianJieMiZongService', XianJieMiZongService);

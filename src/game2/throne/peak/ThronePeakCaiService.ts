/*
 * Keeps the duel that is open for bets, the player's bet on it and his earlier bets, and connects
 * them with bet tasks, the bet level and a chat. Replies and pushes from the server write into one
 * shared state, and a message then tells open views and the contest's red dots to read it again.
 * What the player does here goes through `counted`, which moves the bet tasks and the game's
 * general tasks on together. The season service decides whether bets are open.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { contestDotsChanged } from '../../../game/arena/hub/contests.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import type { Side } from '../../../game/common/TeamGrid.ts';
import { ContestChat } from '../../../game/social/chat/ContestChat.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { MapStringInfo, Replies, Requests, ThroneGuessInfo, ThroneInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { type BetTask, BetTasks, tasksOfType } from '../bets/BetTasks.ts';
import type { ThronePeakCaiView } from './ThronePeakCaiView.ts';
import { PEAK } from './ThronePeakService.ts';

const BET = 33826;
const BETS = 33827;
const CLAIM_TASK = 33833;

const TASK_TYPE = 10;
const CHAT_TYPE = 8;
const tip = { alreadyBet: 296, closed: 297 } as const;

const levels = () => getInstance2('BetLevelService');
const season = () => getInstance2('ThronePeakService');

/** Bets on the day's duel of the throne peak, with their tasks and their chat. */
export class ThronePeakCaiService extends BaseControl<ThronePeakCaiView> {
  readonly tasks = new BetTasks(() => tasksOfType(TASK_TYPE));
  readonly chat = new ContestChat({
    type: CHAT_TYPE,
    storeAs: 'WZDFSCHATMSG',
    changed: MsgCMD.WZDFS_CHAT_REFRESH,
    // A sent chat message is itself a condition of the tasks, so it is counted like a bet.
    sent: () => this.counted(TaskDataMsg.WZDFS_CHAT),
  });
  readonly #state = playerData(() => ({
    leftInfo: undefined as ThroneInfo | undefined,
    rightInfo: undefined as ThroneInfo | undefined,
    /** The winner's id; 0: not decided. */
    win: 0,
    supportMap: [] as readonly MapStringInfo[],
    /** The user on whom the player has bet; 0: nobody. */
    userGuessing: 0,
    hasArrived: false,
    bets: [] as readonly ThroneGuessInfo[],
  }));

  constructor() {
    super('ThronePeakCaiView', PEAK);
    setFunByName('PublicGame2Fun', 'getThPeRedPoint', this);
  }

  // ---- the duel on offer

  get hasArrived(): boolean {
    return this.#state.hasArrived;
  }
  getCaiDaydInfo(): {
    leftInfo: ThroneInfo | undefined;
    rightInfo: ThroneInfo | undefined;
    win: number;
    supportMap: readonly MapStringInfo[];
    userGuessing: number;
  } {
    return this.#state;
  }

  /**
   * `Number` turns the backed id into a number, because it is later compared by `===` with the
   * winner's id and tested for 0.
   */
  getMsgCall({ roleList, win, supportMap, userGuessing }: Replies[33822]): void {
    this.#offer(roleList, { win, supportMap, userGuessing: Number(userGuessing), hasArrived: true });
    season().getStartShow();
  }
  /**
   * Only the two players come with this push, so the winner, the support and the player's bet of
   * the former duel are cleared.
   */
  caiChangePeople({ roleList }: Replies[1000333]): void {
    this.#offer(roleList);
  }
  /** A new season has begun, and there is no duel to bet on yet. */
  againKickOff(): void {
    this.#offer([]);
  }
  /**
   * Replaces the whole duel: the defaults come first and `known` overrides them, so nothing of the
   * former duel survives by accident. An empty list leaves both sides undefined. `hasArrived` has
   * no default here and therefore keeps its value unless `known` sets it.
   */
  #offer([leftInfo, rightInfo]: readonly ThroneInfo[], known: object = {}): void {
    Object.assign(this.#state, { leftInfo, rightInfo, win: 0, supportMap: [], userGuessing: 0, ...known });
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD.WZDFS_CAIMSG_CHANGE);
    contestDotsChanged();
  }
  supportChange({ supportMap }: Replies[1000412]): void {
    this.#state.supportMap = supportMap;
    this.#changed();
  }
  /** If the server tells the same winner again, the won bet isn't counted a second time. */
  caiWinnerRush({ winner }: Replies[1000413]): void {
    // The old winner must be read before it is overwritten. With a bet on 7 and `win` 0, a push of
    // 7 counts a won bet; the same push again finds `win` already 7 and counts nothing. The test
    // of `userGuessing` keeps 0, no bet, from matching a winner of 0.
    const { userGuessing, win } = this.#state;
    this.#state.win = winner;
    this.#changed();
    if (userGuessing && userGuessing === winner && win !== winner) this.counted(TaskDataMsg.WZDFS_CAISUCCESS);
  }

  heard({ text }: Replies[1000410]): void {
    this.chat.hear(text);
  }
  heardBet({ text }: Replies[1000411]): void {
    this.chat.hearBet(text);
  }

  // ---- the player's bets

  jingCai(side: Side): void {
    // The first obstacle found decides the toast: an existing bet, then closed betting, then a
    // missing duelist. Nothing is stored here; the bet counts once `jingCaiCall` has the reply.
    const { userGuessing, leftInfo, rightInfo } = this.#state;
    if (userGuessing) TipsControl.showById(tip.alreadyBet);
    else if (!season().getCaiStage()) TipsControl.showById(tip.closed);
    else if (!leftInfo?.userId || !rightInfo?.userId) TipsControl.show(T.WZDFS_LAB14);
    else {
      const targetUserId = (side === 'left' ? leftInfo : rightInfo).userId;
      SocketControl.send(BET, { targetUserId }, this.jingCaiCall, this);
    }
  }
  jingCaiCall(reply: Replies[typeof BET], { targetUserId }: Requests[typeof BET]): void {
    const key = String(targetUserId);
    // The entry of the backed player is taken out and added again with the new value from the
    // reply, so his key occurs once. The other side's entry stays as it was.
    const others = this.#state.supportMap.filter((it) => it.key !== key);
    this.#state.userGuessing = Number(reply.userGuessing);
    this.#state.supportMap = [...others, { key, value: reply.supportRate }];
    TipsControl.show(T.JINGCAISUCCESS);
    this.#changed();
    this.counted(TaskDataMsg.WZDFS_CAI);
  }

  getJingCaiMsg(): void {
    SocketControl.send(BETS, {}, this.#betsCall, this);
  }
  #betsCall({ list }: Replies[typeof BETS]): void {
    this.#state.bets = list.toSorted((a, b) => b.timestamp - a.timestamp);
    Message.send(MsgCMD.WZDFS_JINGCAI_MSG);
  }
  /** The newest first. */
  getJingCaiArr(): readonly ThroneGuessInfo[] {
    return this.#state.bets;
  }

  jingCaiXiangQing(): void {
    const { leftInfo, rightInfo } = this.#state;
    // While a side is missing its id is undefined, and `ask` then does nothing.
    season().details.ask(leftInfo?.userId, rightInfo?.userId);
  }

  // ---- tasks

  caiTaskMsgCall(data: Replies[33832]): void {
    // The same reply carries the tasks and the bet level, so both stores are filled before the
    // views are told.
    this.tasks.store(data);
    levels().store(data);
    this.#tasksChanged();
  }
  #tasksChanged(): void {
    Message.send(MsgCMD.WZDFS_CAITASK_REDPOINT);
    contestDotsChanged();
  }
  /** Counts something that the player has done, for the bet tasks and for all other tasks of the game. */
  counted(condition: number): void {
    // The bet tasks are moved on before the message goes out, so a view that answers it reads the
    // new state.
    this.tasks.count(condition);
    this.#tasksChanged();
    getInstance('TaskDataManger').isSucceed(condition, 1);
  }

  receiveAward(task: BetTask): void {
    // A tap on a task that isn't claimable sends nothing. The task is marked as claimed only by
    // the reply.
    if (this.tasks.stateOf(task) === 'claimable')
      SocketControl.send(CLAIM_TASK, { awardId: task.id }, this.receiveAwardCall, this);
  }
  receiveAwardCall({ taskAward, award }: Replies[typeof CLAIM_TASK]): void {
    this.tasks.storeClaimed(taskAward);
    MaterilDataManager.add(award, USEIngotMsg.WZDFS_JINGCAI_AWARD);
    this.#tasksChanged();
  }

  /** Shows the awards for bet tasks, for the bet level and for the places of the throne peak itself. */
  showAwards(open: 'tasks' | 'ranks'): void {
    const views = getInstance('ViewControl');
    // A function, so the claims are worked out from the tasks' state at the time of the call. The
    // way to a fight task leads to the player's own duel; other tasks open the betting page and
    // hand it their key, which its `init` receives as the condition.
    const tasks = () =>
      this.tasks.claims(
        (task) => this.receiveAward(task),
        ({ key }) =>
          () =>
            key === TaskDataMsg.WZDFS_FIGHT
              ? views.addPanel('ThronePeakContestService')
              : views.addPanel('ThronePeakCaiService', key),
      );
    const pages = [
      { claims: tasks, status: () => T.BET_TASKS },
      levels().page,
      { bands: () => season().rankAwards, status: () => T.WZDFS_RANK_AWARDS },
    ];
    const events = [MsgCMD.WZDFS_CAITASK_REDPOINT, MsgCMD.WZJINGCAI_AWARD_MSG];
    // `open` is an index into `pages`, 0 for the tasks and 2 for the places, so reordering the
    // pages means changing these numbers. The events cover changes of the tasks and of the bet
    // level.
    views.addSmallPanel(makeView('BetAwards', { pages, open: open === 'tasks' ? 0 : 2, events }));
  }

  // ---- red dots

  /** Whether there is a duel on which the player hasn't bet yet. Bets may not be open yet, or not any more. */
  getCaiRedPoint(): boolean {
    const { userGuessing, leftInfo, rightInfo } = this.#state;
    return this.isCanOpen() && !userGuessing && Boolean(leftInfo?.userId && rightInfo?.userId);
  }
  /** Whether an award can be claimed. */
  getRedPoint(): boolean {
    return this.isCanOpen() && (this.tasks.hasClaimable || levels().getLvRed());
  }
  getThPeRedPoint(): boolean {
    // `getCaiRedPoint` ignores the clock, so the betting stage is checked here. Claimable awards
    // give a red dot even while bets are closed.
    return this.getRedPoint() || (season().getCaiStage() && this.getCaiRedPoint());
  }
  override redHandler(): boolean {
    return this.getThPeRedPoint();
  }
}
register('ThronePeakCaiService', ThronePeakCaiService);

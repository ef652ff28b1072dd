import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { contestDotsChanged } from '../../../game/arena/hub/contests.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { backedBy } from '../../../game/common/support.ts';
import type { Side } from '../../../game/common/TeamGrid.ts';
import { Told } from '../../../game/common/Told.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import { readDuel } from '../../../game/lineup/shownTeams.ts';
import { ContestChat } from '../../../game/social/chat/ContestChat.ts';
import type {
  MapStringInfo,
  Replies,
  Requests,
  ThroneGuessInfo,
  ThroneGuessRecordInfo,
  ThroneGuessRoleInfo,
  ThroneInfo,
} from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { type BetTask, BetTasks } from '../bets/BetTasks.ts';
import { betPhase, type Group } from './betRules.ts';
import { WAR } from './WangZuoWarService.ts';
import type { WZWJingCai } from './WZWJingCai.ts';

const MSG = 33511;
const DETAIL = 33512;
const BET = 33513;
const BETS = 33514;
const BET_DETAIL = 33515;
const AWARDS = 33517;
const CLAIM = 33518;
/** The `type` of a request that claims the award of a task. */
const TASK = 1;

const CHAT_TYPE = 7;
export interface Pair {
  left: ThroneInfo | undefined;
  right: ThroneInfo | undefined;
  /** Who has bet on which of the two. */
  supportMap: readonly MapStringInfo[];
  /** The user on whom the player has bet, and the one who has won; 0: none. */
  backed: number;
  winner: number;
}

const levels = () => getInstance2('BetLevelService');
const entryOf = <Value>(entries: readonly { key: string; value: Value }[], group: Group): Value | undefined =>
  entries.find(({ key }) => Number(key) === group)?.value;

/** Bets on three pairs of the throne war, with their tasks and their chat. */
export class WZWJingCaiService extends BaseControl<WZWJingCai> {
  readonly tasks = new BetTasks(() =>
    Table.getAll('throneQuizTaskConfig').map(({ id, task: title, type: key, num: need, award }) => ({
      id,
      title,
      key,
      need,
      award,
    })),
  );
  readonly chat = new ContestChat({
    type: CHAT_TYPE,
    storeAs: 'WANGZUOMsg',
    changed: MsgCMD.WANGZUO_CHAT_REFRESH,
    sent: () => this.getAwardMsg(),
  });
  /** Whether the pairs were told. */
  readonly told = new Told(() => this.getMsg());
  readonly #state = playerData(() => ({
    roleMap: [] as readonly ThroneGuessRoleInfo[],
    recordMap: [] as readonly ThroneGuessRecordInfo[],
    userGuessingMap: [] as readonly MapStringInfo[],
    winningMap: [] as readonly MapStringInfo[],
    jingCaiArr: [] as readonly ThroneGuessInfo[],
  }));

  constructor() {
    super('WZWJingCai', WAR);
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }

  heard({ text }: Replies[1000420]): void {
    this.chat.hear(text);
  }
  heardBet({ text }: Replies[1000421]): void {
    this.chat.hearBet(text);
  }

  // ---- the pairs

  getMsg(): void {
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  getMsgCall({ roleMap, recordMap, userGuessingMap, winningMap }: Replies[typeof MSG]): void {
    this.told.renew();
    Object.assign(this.#state, { roleMap, recordMap, userGuessingMap, winningMap });
    Message.send(MsgCMD.WZJINGCAI_MSG);
  }
  /** Midnight brings new pairs. An open page asks for them, and shows the old ones until they come. */
  zeroRefresh(): void {
    this.load();
    if (this.view) this.getMsg();
    else this.told.forget();
  }

  getrecordMap(group: Group): readonly MapStringInfo[] {
    return entryOf(this.#state.recordMap, group) ?? [];
  }
  pairOf(group: Group): Pair {
    const { roleMap, userGuessingMap, winningMap } = this.#state;
    const [left, right] = entryOf(roleMap, group) ?? [];
    const supportMap = this.getrecordMap(group);
    // Sometimes only one of the two lists has the player's bet.
    const backed =
      Number(entryOf(userGuessingMap, group)) || backedBy(supportMap, getInstance('UserDataModel').user_id);
    const winner = Number(entryOf(winningMap, group) ?? 0);
    return { left, right, backed, winner, supportMap };
  }

  // ---- the player's bets

  jingCai(group: Group, side: Side): void {
    const pair = this.pairOf(group);
    const candidate = pair[side];
    if (pair.backed) TipsControl.show(T.YIXIAZHU);
    else if (betPhase(TimeUtil.now()).phase !== 'bets') TipsControl.show(T.WANGZUOZHANZHENG3);
    else if (candidate) SocketControl.send(BET, { group, targetUserId: candidate.userId }, this.jingCaiCall, this);
  }
  /** The reply tells the player's bets on all groups, but only the supporters of this one. */
  jingCaiCall({ userGuessingMap, recordMap: value }: Replies[typeof BET], { group }: Requests[typeof BET]): void {
    const others = this.#state.recordMap.filter(({ key }) => Number(key) !== group);
    Object.assign(this.#state, { userGuessingMap, recordMap: [...others, { key: String(group), value }] });
    TipsControl.show(T.JINGCAISUCCESS);
    Message.send(MsgCMD.WZJINGCAI_MSG);
    this.getAwardMsg();
  }

  getJingCaiMsg(): void {
    SocketControl.fetch(BETS, this.getJingCaiMsgCall, this);
  }
  getJingCaiMsgCall({ list }: Replies[typeof BETS]): void {
    this.#state.jingCaiArr = list.toSorted((a, b) => b.timestamp - a.timestamp);
    Message.send(MsgCMD.WZ_JINGCAI_MSG);
  }
  /** The newest first. */
  get jingCaiArr(): readonly ThroneGuessInfo[] {
    return this.#state.jingCaiArr;
  }

  jingCaiXiangQing(group: Group): void {
    SocketControl.sendChoice(DETAIL, { group }, whileHere(this.jingCaiRecordCall), this);
  }
  jingCaiRecord({ userId1: target1, userId2: target2, timestamp }: ThroneGuessInfo): void {
    SocketControl.sendChoice(BET_DETAIL, { target1, target2, timestamp }, whileHere(this.jingCaiRecordCall), this);
  }
  /** A fight for which one side has no team isn't shown. */
  jingCaiRecordCall(reply: Replies[typeof DETAIL | typeof BET_DETAIL]): void {
    const fights = readDuel(reply).filter(({ left, right }) => left && right);
    const detail = { left: reply.leftUser, right: reply.rightUser, fights };
    getInstance('ViewControl').addSmallPanel(makeView('TPRecordDetailPanel', detail));
  }

  // ---- tasks

  /** Called after the login and at midnight, for the red dots. */
  load(): void {
    if (this.isCanOpen()) this.getAwardMsg();
  }
  /** Asks for the tasks and the bet level. The server counts both. */
  getAwardMsg(): void {
    SocketControl.fetch(AWARDS, this.getAwardMsgCall, this);
  }
  getAwardMsgCall(data: Replies[typeof AWARDS]): void {
    this.tasks.store(data);
    levels().store(data);
    Message.send(MsgCMD.ARENA_SHOP_RED);
  }
  receiveAward(task: BetTask): void {
    if (this.tasks.stateOf(task) === 'claimable')
      SocketControl.send(CLAIM, { type: TASK, awardId: task.id }, this.receiveAwardCall, this);
  }
  receiveAwardCall({ taskAward, award }: Replies[typeof CLAIM]): void {
    this.tasks.storeClaimed(taskAward);
    MaterilDataManager.add(award, USEIngotMsg.WANGZUO_JINGCAI_AWARD);
    Message.send(MsgCMD.WZJINGCAI_AWARD_MSG);
    contestDotsChanged();
  }
  /** Shows the awards for bet tasks and for the bet level. */
  showAwards(): void {
    const views = getInstance('ViewControl');
    const go =
      ({ key }: BetTask) =>
      () =>
        views.addPanel('WZWJingCaiService', key);
    const tasks = () => this.tasks.claims((task) => this.receiveAward(task), go);
    const pages = [{ claims: tasks, status: () => T.BET_TASKS }, levels().page];
    views.addSmallPanel(makeView('BetAwards', { pages, events: [MsgCMD.WZJINGCAI_AWARD_MSG] }));
  }

  /** Whether an award can be claimed. */
  allRed(): boolean {
    return this.isCanOpen() && (this.tasks.hasClaimable || levels().getLvRed());
  }
  override redHandler(): boolean {
    return this.allRed();
  }
}
register('WZWJingCaiService', WZWJingCaiService);

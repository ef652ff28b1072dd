import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { contestDotsChanged } from '../../../game/arena/hub/contests.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import type { Side } from '../../../game/common/TeamGrid.ts';
import { Told } from '../../../game/common/Told.ts';
import { ContestChat } from '../../../game/social/chat/ContestChat.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type {
  MapStringInfo,
  Replies,
  Requests,
  TeamArenaRankInfo,
  TeamArenaReportInfo,
} from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { type BetTask, BetTasks, tasksOfType } from '../bets/BetTasks.ts';
import { stage } from './season.ts';
import type { TeamZBjingCai } from './TeamZBjingCai.ts';
import { CUP } from './TeamZBService.ts';

const MSG = 200534;
const BET = 200538;
const BETS = 200539;
const STATE = 200542;
const CLAIM_TASK = 200543;

const TASK_TYPE = 12;
/** The conditions of tasks that the client counts. These numbers are the cup's own, and no `TaskDataMsg`. */
export const cupTask = { chat: 87, bet: 88 } as const;
const CHAT_TYPE = 10;
const TOTEM_COUNTER = 23;
const CITY_BUTTON = 'MainCity/mianteamZBSImg.png';

const cup = () => getInstance2('TeamZBService');
const levels = () => getInstance2('BetLevelService');

/** Bets on the day's match of the team cup, with their tasks and their chat. */
export class TeamZBjingCaiService extends BaseControl<TeamZBjingCai> {
  readonly tasks = new BetTasks(() => tasksOfType(TASK_TYPE));
  readonly chat = new ContestChat({
    type: CHAT_TYPE,
    storeAs: 'TEAMZBMsg',
    changed: MsgCMD.WANGZUO_CHAT_REFRESH,
    sent: () => this.#counted(cupTask.chat, TaskDataMsg.ZDZHENGBALT),
  });
  /** Whether the match on offer was told. */
  readonly told = new Told(() => this.getMsg());
  readonly #state = playerData(() => ({
    teamList: [] as readonly TeamArenaRankInfo[],
    /** Team -> users who have bet on it, joined by ":". */
    supportMap: [] as readonly MapStringInfo[],
    /** The team that the player has bet on, and the winner; "": none. */
    supportRate: '',
    win: '',
    guessingCoin: 0,
    guessingRecord: [] as readonly TeamArenaReportInfo[],
  }));

  constructor() {
    super('TeamZBjingCai', CUP);
    setFunByName('PublicGame2Fun', 'getTeamZBred', this);
    setFunByName('PublicGame2Fun', 'getTeamZBSBtnSkin', this);
  }

  /** Called after the login. */
  load(): void {
    this.getAwardMsg();
    this.getMsg();
  }
  /** Asks for the match on offer, and who has bet on whom by now. */
  getMsg(): void {
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  /** Asks for the tasks and the bet level. The reply also brings the season and the line-up. */
  getAwardMsg(): void {
    SocketControl.fetch(STATE, this.getAwardMsgCall, this);
  }
  getAwardMsgCall(data: Replies[typeof STATE]): void {
    this.tasks.store(data);
    levels().store(data);
    cup().told.renew();
    cup().setDefenseMsg(data.deployModel);
    cup().timeRefresh(data.seasonTimeMap);
    contestDotsChanged();
  }

  // ---- the match on offer

  get offer(): {
    teamList: readonly TeamArenaRankInfo[];
    supportMap: readonly MapStringInfo[];
    supportRate: string;
    win: string;
  } {
    return this.#state;
  }
  /** If `supportMap` lacks the player, his known bet still counts, unless there are new teams to bet on. */
  getMsgCall({ teamList, win, supportMap, guessingCoin }: Replies[typeof MSG]): void {
    this.told.renew();
    const ownId = getInstance('UserDataModel').user_id;
    const backed = supportMap.findLast(({ value }) => idsIn(value).includes(ownId))?.key;
    const isKnown = teamList.every(({ teamId }, i) => teamId === this.#state.teamList[i]?.teamId);
    const supportRate = backed ?? (isKnown ? this.#state.supportRate : '');
    Object.assign(this.#state, { teamList, win, supportMap, guessingCoin, supportRate });
    this.#changed();
  }
  pairChanged({ teamList }: Replies[1000358]): void {
    const teams = teamList.length ? teamList : this.#state.teamList;
    Object.assign(this.#state, { teamList: teams, win: '', supportRate: '', supportMap: [] });
    this.#changed();
  }
  /** If the server tells the same winner again, the won bet isn't counted a second time. */
  decided({ winner }: Replies[1000365]): void {
    const { win, supportRate } = this.#state;
    if (winner) this.#state.win = winner;
    this.#changed();
    if (!winner || winner !== supportRate || winner === win) return;
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.ZDZHENGBACD, 1);
    // A won bet counts for tasks and for the bet level. The server does that, so both are asked for.
    this.getAwardMsg();
  }
  /** A new season has begun. */
  reset(): void {
    Object.assign(this.#state, { teamList: [], win: '', supportRate: '', supportMap: [] });
    this.tasks.store({ taskPlan: [], taskAwardRecord: '' });
    contestDotsChanged();
  }
  #changed(): void {
    Message.send(MsgCMD.TEAMZBS_MSG);
    contestDotsChanged();
  }

  heard({ text }: Replies[1000369]): void {
    this.chat.hear(text);
  }

  // ---- the player's bets

  get guessingCoin(): number {
    return this.#state.guessingCoin;
  }
  coinsChanged({ guessingCoin }: Replies[1000372]): void {
    this.#state.guessingCoin = guessingCoin;
    contestDotsChanged();
  }

  /** Whether the player may bet on a team of the pair; a tap is told why not. */
  mayBet(isTip = false): boolean {
    const { supportRate, guessingCoin, teamList } = this.#state;
    const obstacle =
      (supportRate && T.TEAMZBS_BET_PLACED) ||
      (cup().getState() !== stage.betting && T.WANGZUOZHANZHENG3) ||
      (teamList.length < 2 && T.TEAMZBS_NO_MATCH) ||
      (guessingCoin <= 0 && T.TEAMZBS_NO_COINS);
    if (obstacle && isTip) TipsControl.show(obstacle);
    return !obstacle;
  }
  /** Lets the player choose how much he bets. */
  offerBet(side: Side): void {
    const team = this.#state.teamList[side === 'left' ? 0 : 1];
    if (this.mayBet(true) && team) getInstance('ViewControl').addSmallPanel(makeView('TeamZBSBuy', team));
  }
  jingCai({ teamId }: TeamArenaRankInfo, count: number): void {
    // The time for bets may have ended while the player chose how much.
    if (this.mayBet(true) && count > 0 && count <= this.guessingCoin)
      SocketControl.send(BET, { teamId, count }, this.jingCaiCall, this);
  }
  jingCaiCall({ supportRate }: Replies[typeof BET], { count }: Requests[typeof BET]): void {
    this.#state.supportRate = supportRate;
    this.#state.guessingCoin -= count;
    TipsControl.show(T.JINGCAISUCCESS);
    this.#counted(cupTask.bet, TaskDataMsg.ZDZHENGBAJC);
    getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1);
    this.#askForLevel();
  }
  /** The bet level rises with each bet. The throne war's service asks for it, because all contests share it. */
  #askForLevel(): void {
    getInstance2('WZWJingCaiService').getAwardMsg();
  }

  getJingCaiMsg(): void {
    SocketControl.send(BETS, {}, this.#betsCall, this);
  }
  #betsCall({ guessingRecord }: Replies[typeof BETS]): void {
    this.#state.guessingRecord = guessingRecord.toSorted((a, b) => b.time - a.time);
    Message.send(MsgCMD.WZ_ZHANBAO);
  }
  /** The newest first. */
  get guessingRecord(): readonly TeamArenaReportInfo[] {
    return this.#state.guessingRecord;
  }

  // ---- tasks

  #counted(key: number, condition: number): void {
    this.tasks.count(key);
    contestDotsChanged();
    getInstance('TaskDataManger').isSucceed(condition, 1);
  }
  receiveAward(task: BetTask): void {
    if (this.tasks.stateOf(task) === 'claimable')
      SocketControl.send(CLAIM_TASK, { taskId: task.id }, this.receiveAwardCall, this);
  }
  receiveAwardCall({ taskAward, award }: Replies[typeof CLAIM_TASK]): void {
    if (taskAward) this.tasks.storeClaimed(taskAward);
    MaterilDataManager.add(award, USEIngotMsg.WANGZUO_JINGCAI_AWARD);
    contestDotsChanged();
    this.#askForLevel();
  }
  /** Shows the awards for bet tasks and for the bet level. */
  showAwards(): void {
    const views = getInstance('ViewControl');
    const go =
      ({ key }: BetTask) =>
      () =>
        views.addPanel('TeamZBjingCaiService', key);
    const tasks = () => this.tasks.claims((task) => this.receiveAward(task), go);
    const pages = [{ claims: tasks, status: () => T.BET_TASKS }, levels().page];
    const events = [MsgCMD.ARENA_SHOP_RED, MsgCMD.WZJINGCAI_AWARD_MSG];
    views.addSmallPanel(makeView('BetAwards', { pages, events }));
  }

  // ---- red dots

  /** Whether an award can be claimed. */
  getAwardRed(): boolean {
    return this.isCanOpen() && (this.tasks.hasClaimable || levels().getLvRed());
  }
  getTeamZBred(): boolean {
    return this.getAwardRed() || (this.isCanOpen() && this.mayBet());
  }
  override redHandler(): boolean {
    return this.getTeamZBred();
  }
  /** The picture of the button in the city, which shows as long as the player may still bet; "": no button. */
  getTeamZBSBtnSkin(): string {
    const { supportRate, teamList } = this.#state;
    const isCalling = cup().getState() === stage.betting && !supportRate && teamList.length > 0;
    return this.isCanOpen() && isCalling ? CITY_BUTTON : '';
  }
}
register('TeamZBjingCaiService', TeamZBjingCaiService);

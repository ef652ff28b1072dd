import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { contestDotsChanged } from '../../../game/arena/hub/contests.ts';
import { ArenaEmenyInfo1 } from '../../../game/arena/rival/ArenaEmenyInfo1.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { supportersOf } from '../../../game/common/support.ts';
import { ContestChat, type LineForm } from '../../../game/social/chat/ContestChat.ts';
import { knownFields, readJson } from '../../../game/social/chat/json.ts';
import type { MapStringInfo, RankTargetUserInfo, Replies, Requests, ZhengBaStateInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { BetLevels } from '../../throne/bets/BetLevels.ts';
import { type BetTask, BetTasks, tasksOfType } from '../../throne/bets/BetTasks.ts';
import { oddsIn } from './odds.ts';
import { type Pairing, valueFor } from './Rounds.ts';
import { NO_STAGE } from './schedule.ts';

const BETS = 201802;
const CANDIDATES = 201805;
const BET = 201808;
const CLAIM_LEVEL = 201810;
const CLAIM_TASK = 201811;

const TASK_TYPE = 8;
const CHAT_TYPE = 6;
/** The conditions of tasks that the client counts. These numbers aren't those of `TaskDataMsg`. */
const counted = { chat: 72, bet: 73 } as const;
const TOTEM_COUNTER = 24;
const tip = { alreadyBet: 186, closed: 187 } as const;

/** A line of chat on its way: JSON with the text "true:server:name:words". */
const lineForm: LineForm = {
  write(words) {
    const { serverId, petName } = getInstance('UserDataModel');
    return JSON.stringify({ text: ['true', serverId, petName.replaceAll(':', ' '), words].join(':') });
  },
  read(pushed) {
    const record = readJson(pushed);
    const { text } = knownFields(record ?? {}, { text: '' });
    return text.startsWith('true:') ? text.slice('true:'.length) : undefined;
  },
};

export interface PastBet extends Pairing {
  stage: number;
  /** The id of the candidate on whom the player has bet. */
  ya: number;
  isWin: boolean;
  /** The odds of that candidate. */
  bei: number;
}

const season = () => getInstance2('ZhengBaService');

/** Bets on one match in each stage of the championship, with their tasks, their level and their chat. */
export class ZhengBaBets {
  readonly tasks = new BetTasks(() => tasksOfType(TASK_TYPE));
  readonly levels = new BetLevels({
    rows: () => Table.getAll('zhengbaRankGuessConfig'),
    claim: ({ lv }) => SocketControl.send(CLAIM_LEVEL, { lv }, this.jingCaiAwardCall, this),
  });
  readonly chat = new ContestChat({
    type: CHAT_TYPE,
    storeAs: 'ZHENGBAMsg',
    changed: MsgCMD.ZHENGBA_JINGCAI_SEND,
    sent: () => this.#count(counted.chat),
    form: lineForm,
  });
  readonly #state = playerData(() => ({
    /** By stage, how many bets each of both candidates has: "user:bets#user:bets". */
    counts: [] as readonly MapStringInfo[],
    /** By candidate of the running stage, the users who have bet on him. */
    guessUserMap: [] as readonly MapStringInfo[],
    /** The player's bets as "stage:candidate:0" joined by "#". */
    userGuessRecord: '',
    stakeUser1: undefined as ArenaEmenyInfo1 | undefined,
    stakeUser2: undefined as ArenaEmenyInfo1 | undefined,
    /** The stage whose candidates were asked for last. */
    stage: NO_STAGE,
  }));

  store({ guessUserNumMap, userGuessRecord, guessExp, guessTaskCount, guessTaskGet, guessLvAward }: ZhengBaStateInfo) {
    Object.assign(this.#state, { counts: guessUserNumMap, userGuessRecord });
    this.tasks.store({ taskPlan: guessTaskCount, taskAwardRecord: guessTaskGet });
    this.levels.exp = guessExp;
    this.levels.claimed = idsIn(guessLvAward);
  }
  /** Another championship begins. */
  clear(): void {
    Object.assign(this.#state, { counts: [], guessUserMap: [], userGuessRecord: '' });
  }
  addCounts(stage: number, counts: string): void {
    if (counts && !valueFor(this.#state.counts, stage))
      this.#state.counts = [...this.#state.counts, { key: String(stage), value: counts }];
  }

  // ---- the match on offer

  get candidates(): readonly [ArenaEmenyInfo1 | undefined, ArenaEmenyInfo1 | undefined] {
    return [this.#state.stakeUser1, this.#state.stakeUser2];
  }
  /** The users who have bet on a candidate. */
  getUserIdGuessArr(userId: number): number[] {
    return supportersOf(this.#state.guessUserMap, userId);
  }
  /** How many users have bet on each of the two candidates. */
  get backers(): readonly [number, number] {
    const [one, other] = this.candidates;
    const countOf = (it: typeof one) => (it ? this.getUserIdGuessArr(it.user_id).length : 0);
    return [countOf(one), countOf(other)];
  }
  hasBetOn(userId: number): boolean {
    return this.getUserIdGuessArr(userId).includes(getInstance('UserDataModel').user_id);
  }

  stakeMsg(): void {
    SocketControl.send(BETS, {}, this.#betsCall, this);
  }
  #betsCall({ guessUserMap }: Replies[typeof BETS]): void {
    this.#state.guessUserMap = guessUserMap;
    Message.send(MsgCMD.ZHENGBA_MSG);
  }

  /** Asks for the two candidates of a stage; without `stage`, of the running one. */
  stakeUser(stage = season().getStageNum()): void {
    Object.assign(this.#state, { stakeUser1: undefined, stakeUser2: undefined, stage });
    if (stage > 0) SocketControl.sendChoice(CANDIDATES, { fightRaceNum: stage }, this.stakeUserCall, this);
  }
  stakeUserCall(reply: Replies[typeof CANDIDATES], { fightRaceNum }: Requests[typeof CANDIDATES]): void {
    const { stage } = this.#state;
    // If another stage was asked for meanwhile, its candidates are on their way.
    if (fightRaceNum !== stage) return;
    this.#state.stakeUser1 = playerOn(reply.guess1);
    this.#state.stakeUser2 = playerOn(reply.guess2);
    Message.send(MsgCMD.ZHENGBA_MSG);
  }

  /** Whether the player can bet now. If not, he is told why, or missing candidates are asked for again. */
  mayBet(): boolean {
    if (this.candidates.some((it) => it && this.hasBetOn(it.user_id))) TipsControl.showById(tip.alreadyBet);
    else if (!season().isBetting) TipsControl.showById(tip.closed);
    else if (this.candidates.every(Boolean)) return true;
    else this.stakeUser();
    return false;
  }
  stake(targetUserId: number): void {
    const stage = season().getStageNum();
    if (this.mayBet()) SocketControl.send(BET, { targetUserId, stage }, this.stakeCall, this);
  }
  stakeCall(reply: Replies[typeof BET], { targetUserId, stage }: Requests[typeof BET] & { stage: number }): void {
    const { userGuessRecord } = this.#state;
    this.#state.guessUserMap = reply.guessUserMap;
    this.#state.userGuessRecord = `${userGuessRecord && `${userGuessRecord}#`}${stage}:${targetUserId}:0`;
    if (reply.guessExp) this.levels.exp = reply.guessExp;
    this.#count(counted.bet);
    Message.send(MsgCMD.ZHENGBA_MSG);
    TipsControl.show(T.JINGCAICHENGGONG);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.ZHENGBASAI, 1);
    getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1);
  }

  // ---- past bets

  /** The stake of a bet: an item and its number. */
  get zhengba_invest(): string {
    return textSetting('zhengba_invest');
  }
  getBei(stage: number, userId: number): number {
    return oddsIn(this.#state.counts.findLast(({ key }) => key === String(stage))?.value, userId);
  }
  /** The player's bets in the stages before the running one. */
  getBaBettingArr(): PastBet[] {
    const { rounds } = season();
    const current = season().getStageNum();
    return ParseData(this.#state.userGuessRecord).flatMap(([stage = 0, ya = 0]) => {
      const pairing = stage < current ? rounds.getUserIdData(stage, ya) : undefined;
      if (!pairing) return [];
      return { ...pairing, stage, ya, isWin: rounds.getWinUserId(stage).includes(ya), bei: this.getBei(stage, ya) };
    });
  }
  /** The player has won a bet. */
  caiDuiCall({ guessExp }: Replies[1100007]): void {
    this.levels.exp = guessExp;
    this.#awardsChanged();
  }

  // ---- awards

  #count(condition: number): void {
    this.tasks.count(condition);
    this.#awardsChanged();
  }
  #awardsChanged(): void {
    Message.send(MsgCMD.ZHENGBA_AWARD_MSG);
    contestDotsChanged();
  }
  /** Whether the award of a task or of a bet level can be claimed. */
  jingCaiRed(): boolean {
    return this.tasks.hasClaimable || this.levels.getLvRed();
  }

  #claimTask(task: BetTask): void {
    if (this.tasks.stateOf(task) === 'claimable')
      SocketControl.send(CLAIM_TASK, { taskId: task.id }, this.jingCaiTaskAwardCall, this);
  }
  /** Credits the award of the task's row, because the reply doesn't name it. */
  jingCaiTaskAwardCall(_: Replies[typeof CLAIM_TASK], { taskId }: Requests[typeof CLAIM_TASK]): void {
    this.tasks.addClaimed(taskId);
    const task = tasksOfType(TASK_TYPE).find(({ id }) => id === taskId);
    MaterilDataManager.add(task?.award ?? '', USEIngotMsg.ZHENGBA_JINGCAI_AWARD);
    this.#awardsChanged();
  }
  jingCaiAwardCall({ award }: Replies[typeof CLAIM_LEVEL], { lv }: Requests[typeof CLAIM_LEVEL]): void {
    this.levels.claimed = [...this.levels.claimed, lv];
    MaterilDataManager.add(award, USEIngotMsg.ZHENGBA_JINGCAI_AWARD);
    this.#awardsChanged();
  }

  /** Shows the awards for bet tasks, for the bet level and for the places of the championship. */
  showAwards(): void {
    const go = () => () => getInstance('ViewControl').addPanel('ZhengBaStakeControl');
    const bands = () =>
      Table.getAll('zhengbaRankConfig').map(({ start: from, end: to, award }) => ({ from, to, award }));
    const pages = [
      { claims: () => this.tasks.claims((task) => this.#claimTask(task), go), status: () => T.ZHENGBA_TASKS },
      this.levels.page,
      { bands, status: () => T.ZHENGBA_RANK_AWARDS },
    ];
    getInstance('ViewControl').addSmallPanel(makeView('BetAwards', { pages, events: [MsgCMD.ZHENGBA_AWARD_MSG] }));
  }
}

/** The player whom a reply describes, with his mount. */
export function playerOn(card: RankTargetUserInfo | undefined): ArenaEmenyInfo1 | undefined {
  if (!card) return undefined;
  const player = new ArenaEmenyInfo1(card);
  player.rushMount(card);
  return player;
}

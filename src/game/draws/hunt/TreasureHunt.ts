/*
 * Runs the ordinary and the high treasure hunt on one base class. getMsgCall takes in the whole
 * state, and the replies to hunting, refreshing and claiming each update their part of it.
 * Handlers store first and send their event afterwards, so listeners read the new state through
 * the getters. The two subclasses at the end supply only a Hunt record and the tasks that their
 * hunt feeds.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type {
  MapStringInfo,
  Replies,
  Requests,
  Row,
  TreasureRecordInfo,
  UserHuntTreasureInfo,
} from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost, costItems } from '../../common/cost.ts';
import { type Prize, revealAward } from '../../common/prize.ts';
import type { Won } from '../../common/prizeRun.ts';
import { Redeal } from '../../common/Redeal.ts';
import { Told } from '../../common/Told.ts';
import { targetType } from '../../task/sevenDays/targets.ts';
import { type HuntKind, huntFeature, huntKind } from './kinds.ts';

/**
 * Merges into the event map of Message, so that sending XUNBAO_BRGIN is checked to carry a Find.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    XUNBAO_BRGIN: Find;
  }
}

const XUNBAO = 33032;
const REFRESH = 33033;
const INTEGRALAWARD = 33034;

const TIP_TOO_FEW = 21;
/**
 * The server is told which of the two the player is using, as costType.
 */
const refreshCost = { free: 0, paid: 1 } as const;

/**
 * All that sets one hunt apart from the other, apart from feedTasks.
 */
interface Hunt {
  kind: HuntKind;
  view: 'XunBao' | 'XunBaoHigh';
  feature: number;
  activityId: number;
  info: 33030 | 33031;
  /** The names of the settings with the hunt's prices and its full luck. */
  onceCost: string;
  manyCost: string;
  refreshCost: string;
  fullLuck: string;
}

/** What a hunt has found. */
export interface Find {
  kind: HuntKind;
  /** The place that was hit, from 1 to 8. */
  location: number;
  prize: Prize;
}

interface Place {
  /** The place on the board, from 1 to 8. */
  weiZhi: number;
  /** The prize's row in `huntTreasureLocationConfig`. */
  awardId: number;
}

export type PointAward = Readonly<Row<'huntTreasureAwardConfig'>>;

/**
 * Sorts the board by place. If a place comes twice, the later entry wins: keys 3, 1, 3 give places
 * 1 and 3, with the prize of the last entry for 3.
 */
const boardOf = (entries: readonly MapStringInfo[]): Place[] =>
  [...new Map(entries.map(({ key, value }) => [Number(key), Number(value)]))]
    .map(([weiZhi, awardId]) => ({ weiZhi, awardId }))
    .sort((a, b) => a.weiZhi - b.weiZhi);

/**
 * Undefined for an id that isn't in the table. `board` turns that into an empty text, and newsCall
 * uses it to drop foreign news.
 */
const prizeOf = (awardId: number): string | undefined => Table.get('huntTreasureLocationConfig', awardId)?.award;

/** Base of the two treasure hunts: a board of eight prizes, of which each hunt wins one, with points and luck. */
export abstract class TreasureHunt extends BaseControl {
  readonly #hunt: Hunt;
  readonly told = new Told(() => this.getMsg());
  readonly #redeal = new Redeal(REFRESH, () => this.getMsg());
  /**
   * Made by a function, so each fresh state has arrays of its own. That matters for takeOutRecord,
   * to which newsCall appends in place.
   */
  readonly #state = playerData(() => ({
    locationAwardMap: [] as Place[],
    /** Places whose prize is gone. */
    locationAwardRecord: [] as number[],
    takeOutRecord: [] as TreasureRecordInfo[],
    integral: 0,
    /** Claimed awards for points. */
    integral_award: [] as readonly number[],
    lucky_value: 0,
    /** When the next board is free, in ms; 0: now. */
    freeTime: 0,
  }));

  constructor(hunt: Hunt) {
    super(hunt.view, hunt.feature);
    this.#hunt = hunt;
    // Subscribed for as long as the service lives, so finds are recorded also while no view of the
    // hunt is open.
    Message.add(MsgCMD.DRAW_NEWS, this);
  }

  get kind(): HuntKind {
    return this.#hunt.kind;
  }
  get integral(): number {
    return this.#state.integral;
  }
  get lucky_value(): number {
    return this.#state.lucky_value;
  }
  get fullLuck(): number {
    return numberSetting(this.#hunt.fullLuck);
  }
  get onceCost(): string {
    return textSetting(this.#hunt.onceCost);
  }
  get manyCost(): string {
    return textSetting(this.#hunt.manyCost);
  }
  get refreshCost(): string {
    return textSetting(this.#hunt.refreshCost);
  }
  /** Milliseconds until the next free board. */
  get freeIn(): number {
    // Never negative; a freeTime of 0 or in the past gives 0. Both refresh and XunBaoTip take 0 to
    // mean that the next board is free.
    return Math.max(0, this.#state.freeTime - TimeUtil.now());
  }
  /** The prizes on the board, in the order of their places. */
  get board(): { place: number; award: string; isTaken: boolean }[] {
    // Prizes are marked as taken by place, not by id, so the same prize on two places can be gone
    // from only one.
    const { locationAwardMap, locationAwardRecord } = this.#state;
    return locationAwardMap.map(({ weiZhi, awardId }) => ({
      place: weiZhi,
      award: prizeOf(awardId) ?? '',
      isTaken: locationAwardRecord.includes(weiZhi),
    }));
  }

  // ---- its state

  getMsg(): void {
    SocketControl.fetch(this.#hunt.info, this.getMsgCall, this);
  }
  /**
   * Handles the replies to both info commands, since the high hunt's 33031 arrives here too.
   */
  getMsgCall(reply: Replies[33030]): void {
    const state = this.#state;
    // Both helpers hear of the reply before the event and the red dot, whose listeners may ask
    // them.
    this.told.renew();
    this.#redeal.told();
    state.locationAwardMap = boardOf(reply.locationAwardMap);
    state.locationAwardRecord = idsIn(reply.locationAwardRecord);
    // Compared as numbers, because as text "10" would come before "9". The groups are then joined
    // into one list, and a group without a value adds nothing.
    state.takeOutRecord = reply.takeOutRecord
      .toSorted((a, b) => Number(a.key) - Number(b.key))
      .flatMap(({ value }) => value ?? []);
    state.freeTime = reply.freeTime;
    this.#takeStanding(reply.huntTreasure);
    Message.send(MsgCMD.XUNBAO_MSG);
    this.#refreshRed();
  }
  #takeStanding(standing: UserHuntTreasureInfo | undefined): void {
    // A reply without a standing leaves points, claims and luck as they were.
    if (!standing) return;
    this.#state.integral = standing.integral;
    this.#state.integral_award = idsIn(standing.integralAward);
    this.#state.lucky_value = standing.luckyValue;
  }
  #refreshRed(): void {
    const activities = getInstance('ActivityControl');
    // The activity may be missing from the current list, and then there is no dot to refresh.
    if (activities.allActivity.has(this.#hunt.activityId)) activities.refreshRed(this.#hunt.activityId);
  }

  // ---- hunting

  /** Hunts once, or as often as `manyCost` pays for. */
  xunBao(times: 'once' | 'many'): void {
    const cost = times === 'once' ? this.onceCost : this.manyCost;
    if (!checkCost(cost, { tip: TIP_TOO_FEW })) return;
    // The amount of the first cost item doubles as the number of hunts: a price of 15 pieces asks
    // for 15 hunts. A cost without items gives 0.
    const recruitNum = costItems(cost)[0]?.num ?? 0;
    SocketControl.send(XUNBAO, { classify: this.kind, recruitNum }, this.xunBaoCall, this);
  }
  /**
   * The second parameter is the request that was sent. The number of hunts is taken from there for
   * the tasks.
   */
  xunBaoCall(reply: Replies[typeof XUNBAO], { recruitNum }: Requests[typeof XUNBAO]): void {
    const { cost, award, location, huntTreasure, locationAwardRecord } = reply;
    MaterilDataManager.sub(cost, USEIngotMsg.XUNBAO_SUB);
    // Added with SILENT, unlike the award in integralAwardCall, because this win is shown through
    // revealAward and the XUNBAO_BRGIN event.
    MaterilDataManager.add(award, USEIngotMsg.XUNBAO_ADD, SILENT);
    this.#takeStanding(huntTreasure);
    this.#state.locationAwardRecord = idsIn(locationAwardRecord);
    revealAward(award, (prize) => Message.send(MsgCMD.XUNBAO_BRGIN, { kind: this.kind, location, prize }));
    this.#refreshRed();
    // Both hunts add to this task; feedTasks then serves the one that belongs to a single hunt.
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.XUNBAO_COUNT, recruitNum);
    this.feedTasks(recruitNum);
  }
  /** Tells the tasks that count only this hunt. */
  protected abstract feedTasks(count: number): void;

  // ---- the board

  /** Asks for a new board. Returns false if that can't be done, and tells the player why. */
  refresh(): boolean {
    if (!this.#redeal.mayRefresh()) return false;
    // With 5,000 ms to wait the board is paid for, with 0 it is free. The price is checked only in
    // the first case, so a player without means still gets the free board.
    const costType = this.freeIn > 0 ? refreshCost.paid : refreshCost.free;
    if (costType === refreshCost.paid && !checkCost(this.refreshCost, { tip: TIP_TOO_FEW })) return false;
    // True means only that the request is out; the new board arrives in refreshCall. If the
    // request fails, #redeal is told through its callback.
    SocketControl.send(REFRESH, { classify: this.kind, costType }, this.refreshCall, this, this.#redeal.failed);
    return true;
  }
  refreshCall({ freeTime, cost, locationAwardMap }: Replies[typeof REFRESH]): void {
    this.#redeal.told();
    MaterilDataManager.sub(cost, USEIngotMsg.XUNBAO_REFRESH);
    // A reply with 0 keeps the time that was known before.
    this.#state.freeTime = freeTime || this.#state.freeTime;
    this.#state.locationAwardMap = boardOf(locationAwardMap);
    // Nothing has been won from the new board yet, so the marks of the old one must go.
    this.#state.locationAwardRecord = [];
    Message.send(MsgCMD.XUNBAO_REFRESH);
  }

  /** Offers a new board when no grand prize is left on this one. */
  refreshTip(): void {
    // A place is grand if its row for this kind of hunt has a prize above 0. A place without a row
    // isn't.
    const isGrand = (location: number) =>
      (Table.findByObj('huntTreasureConfig', { location, type: this.kind })?.prize ?? 0) > 0;
    // One grand prize that is still there is enough to stay silent. An empty board has none, so it
    // leads to the offer.
    if (this.board.some(({ place, isTaken }) => !isTaken && isGrand(place))) return;
    // The pop-up gets the hunt itself as its data and calls refresh on it.
    getInstance('ViewControl').addSmallPanel(makeView('XunBaoTip', this));
  }

  // ---- awards for points

  getIntegralArr(): PointAward[] {
    return Table.getAll('huntTreasureAwardConfig').filter(({ type }) => type === this.kind);
  }
  /** The points at which the bar is full. */
  getIntegralMax(): number {
    // Takes the last row, so the table must list the awards of a kind by rising points. Without
    // rows the bar is full at 100.
    return this.getIntegralArr().at(-1)?.num ?? 100;
  }
  stateOfAward({ id, num }: PointAward): ClaimState {
    return claimState(this.integral >= num, this.#state.integral_award.includes(id));
  }
  integralAward(configId: number): void {
    SocketControl.send(INTEGRALAWARD, { classify: this.kind, configId }, this.integralAwardCall, this);
  }
  integralAwardCall({ award, huntTreasure }: Replies[typeof INTEGRALAWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.XUNBAO_ADD);
    // Stored before the event, so that stateOfAward already counts the award as claimed when
    // listeners redraw.
    this.#takeStanding(huntTreasure);
    Message.send(MsgCMD.XUNBAO_INTEGRAL);
    this.#refreshRed();
  }
  /** False until the state has come. The first call fetches it. */
  override redHandler(): boolean {
    if (!this.isCanOpen()) return false;
    if (!this.told.isKnown) {
      // The dot stays off for now. When the reply comes, getMsgCall refreshes it and this method
      // is asked again with the state known.
      this.told.prefetch();
      return false;
    }
    return this.getIntegralArr().some((row) => this.stateOfAward(row) === 'claimable');
  }

  // ---- who has found what

  getListArr(): Won[] {
    return this.#state.takeOutRecord.map(({ name, awardId }) => ({ name, award: prizeOf(awardId), isCounted: true }));
  }
  recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.DRAW_NEWS) this.newsCall(data);
  }
  /** Other draws send the same event, so only news with a prize of the hunts is taken. */
  newsCall(news: TreasureRecordInfo): void {
    // Both hunts hear the same event, so `type` decides which of them records the find.
    if (news.type === this.kind && prizeOf(news.awardId)) this.#state.takeOutRecord.push(news);
  }
}

export class XunBaoService extends TreasureHunt {
  constructor() {
    super({
      kind: huntKind.ordinary,
      view: 'XunBao',
      feature: huntFeature.ordinary,
      activityId: ActivityCMD.XUNBAO,
      info: 33030,
      onceCost: 'general_hunt_cost_1',
      manyCost: 'general_hunt_cost_15',
      refreshCost: 'general_hunt_refresh',
      fullLuck: 'hunt_treasure_rp_max_1',
    });
  }
  /**
   * Besides the shared task, the ordinary hunt counts towards the seven-day targets.
   */
  protected override feedTasks(count: number): void {
    getInstance('TargetSevenDayService').setTaskMsg(targetType.treasureHunt, count);
  }
}
register('XunBaoService', XunBaoService);

export class XunBaoHighService extends TreasureHunt {
  constructor() {
    super({
      kind: huntKind.high,
      view: 'XunBaoHigh',
      feature: huntFeature.high,
      activityId: ActivityCMD.XUNBAOHIGH,
      info: 33031,
      onceCost: 'tall_hunt_cost_1',
      manyCost: 'tall_hunt_cost_10',
      refreshCost: 'tall_hunt_refresh',
      fullLuck: 'hunt_treasure_rp_max_2',
    });
  }
  /**
   * The high hunt has a second counter in the same task manager instead of a seven-day target.
   */
  protected override feedTasks(count: number): void {
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.GAOJIXUNBAO, count);
  }
}
register('XunBaoHighService', XunBaoHighService);

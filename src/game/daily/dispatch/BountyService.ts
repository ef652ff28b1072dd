import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { timer } from '../../../engine/timer.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { atThisPrice, canPay, checkCost, costWords } from '../../common/cost.ts';
import { Redeal } from '../../common/Redeal.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { privilegeType } from '../../shop/privileges/PrivilegedStoreService.ts';
import type { BountyUI } from './BountyUI.ts';
import { DISPATCHES, tellEnds, tellRefresh, tellStarts } from './feeds.ts';
import {
  type BountyInfo,
  getFastCost,
  guideSort,
  heroIdsOf,
  inDisplayOrder,
  missionOf,
  needsOf,
  stateOf,
} from './missions.ts';
import { QuickAccept } from './QuickAccept.ts';
import { Staffing } from './Staffing.ts';

const BOUNTY_MSG = 20901;
const BOUNTY_REFRESH = 20902;
const BOUNTY_END = 20903;
const BOUNTY_START = 20904;
const BOUNTY_FAST = 20905;
const ONE_KEY_BOUNTY_END = 20906;
const YIJIAN_START = 20907;

const FEATURE = 22;
const TICKET = 9;
const FEW_TICKETS = 2000;
/** The player is warned once he holds this share of the most tickets that he can hold. No setting changes it. */
const NEARLY_FULL = 0.9;
/** The player is asked before a refresh takes away a mission of this quality or a better one. */
const PRECIOUS = 4;
const TIP = { started: 62, tooFewTickets: 65 } as const;
/** Ms after a refresh until quick accept starts missions. */
const PAUSE = 1000;

/** How a refresh is paid. */
const refreshBy = { free: 0, prop: 1, ingots: 2 } as const;

/** Heroes are sent on missions that need no fight. They are away until the award is claimed. */
export class BountyService extends BaseControl<BountyUI> {
  readonly #state = playerData(() => ({
    missions: [] as readonly BountyInfo[],
    /** Refreshes that were made today. */
    freeRefreshCount: 0,
    costRefreshCount: 0,
    /** The server has told the missions and refreshes. */
    isMsg: false,
    /** The warning of full tickets is switched off until the next login. */
    isMaxTip: false,
    /** Quick accept is about to start some of the new missions. */
    isNowRefresh: false,
    /** The last mission that was started by hand, until the next refresh; 0 for none. */
    startedId: 0,
    isStartShown: true,
    /** How many missions were finished, and whether an event ran, at the last `BOUNTY_MSG`. */
    finished: 0,
    isEvent: false,
  }));
  readonly staffing = new Staffing((heroId) => this.dispatchHeroId.includes(heroId));
  readonly quick = new QuickAccept();
  readonly #redeal = new Redeal(BOUNTY_REFRESH, (gaveUp) =>
    SocketControl.fetch(BOUNTY_MSG, this.getMsgCall, this, null, gaveUp),
  );

  constructor() {
    super('BountyUI', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
    TimeUtil.addTimer(this);
  }

  /** Called at each login. */
  init(): void {
    this.#state.isMaxTip = false;
    this.#state.isNowRefresh = false;
    timer.clear(this, this.yiJianStart);
    this.quick.load();
  }
  getMsgCall({ bountyList, freeRefreshCount, costRefreshCount }: Replies[1000269]): void {
    this.#redeal.told();
    Object.assign(this.#state, { freeRefreshCount, costRefreshCount, isMsg: true });
    this.#deal(bountyList.map(missionOf));
  }
  /** At midnight, the free refreshes begin anew. */
  zeroRefresh(): void {
    this.#state.freeRefreshCount = 0;
    this.#state.costRefreshCount = 0;
    this.#changed();
  }
  /** Called once a second. Sends `BOUNTY_MSG` when a mission has ended, or an event has changed the prices. */
  upDate(): void {
    const { finished, isEvent } = this.#state;
    if (this.#countFinished() !== finished || this.isEvent !== isEvent) this.#changed();
  }

  // ---- the missions

  get bountyArr(): readonly BountyInfo[] {
    return this.#state.missions;
  }
  getById(id: number): BountyInfo | undefined {
    return this.bountyArr.find((it) => it.id === id);
  }
  /** The missions in their order on the board. During a guide they don't move, because it points at the first one. */
  getArr(): BountyInfo[] {
    return this.isGuided ? this.bountyArr.toSorted(guideSort) : inDisplayOrder(this.bountyArr, this.#state.startedId);
  }
  get isGuided(): boolean {
    return getInstance('PlotGuideService').getGuidIndex() === GuideCMD.GUID1022;
  }
  /** Heroes who are on a mission, or back from one whose award waits. */
  get dispatchHeroId(): number[] {
    return this.bountyArr.flatMap(heroIdsOf);
  }

  #deal(missions: readonly BountyInfo[], startedId = 0): void {
    this.#state.missions = missions;
    if (startedId !== this.#state.startedId) Object.assign(this.#state, { startedId, isStartShown: !startedId });
    this.#changed();
  }
  #changed(): void {
    Object.assign(this.#state, { finished: this.#countFinished(), isEvent: this.isEvent });
    Message.send(MsgCMD.BOUNTY_MSG);
  }
  #countFinished(): number {
    return this.bountyArr.filter((it) => stateOf(it) === 'finished').length;
  }
  #leave(ids: readonly number[]): void {
    tellEnds(ids);
    this.#deal(this.bountyArr.filter(({ id }) => !ids.includes(id)));
  }

  getRed(): boolean {
    return this.#state.isMsg && this.#countFinished() > 0;
  }
  override redHandler(): boolean {
    return this.getRed();
  }

  // ---- refreshing

  /** How often the missions were refreshed today. */
  get refreshes(): { free: number; paid: number } {
    return { free: this.#state.freeRefreshCount, paid: this.#state.costRefreshCount };
  }
  get freeRefreshesLeft(): number {
    const privileges = getInstance('PrivilegedStoreService');
    const more = (type: number, key: string) => (privileges.isActivation(type) ? numberSetting(key) : 0);
    const allowed =
      numberSetting('bounty_refresh_num') +
      more(privilegeType.seniorDispatch, 'bounty_advanced_refresh') +
      more(privilegeType.luxuryDispatch, 'bounty_luxury_refresh');
    return Math.max(0, allowed - this.#state.freeRefreshCount);
  }
  /** What the next refresh costs; "" for a free one. */
  get refreshCost(): string {
    const type = this.#nextRefresh();
    if (type === refreshBy.free) return '';
    return textSetting(type === refreshBy.prop ? 'bounty_refresh_definition' : 'bounty_refresh_price');
  }
  #nextRefresh(): number {
    if (this.freeRefreshesLeft) return refreshBy.free;
    return canPay(textSetting('bounty_refresh_definition')) ? refreshBy.prop : refreshBy.ingots;
  }

  refresh(): void {
    const isPrecious = this.bountyArr.some((it) => !it.endTime && it.quality >= PRECIOUS);
    const refresh = atThisPrice(
      () => this.refreshCost,
      () => this.refreshTipCall(),
    );
    if (!isPrecious) refresh();
    else getInstance('ViewControl').addSmallPanel(makeView('BountyTipUI', refresh, this, `${T.BOUNTY10}？`));
  }
  refreshTipCall(): void {
    if (!this.#redeal.mayRefresh()) return;
    if (!checkCost(this.refreshCost, { sources: false }) || this.#state.isNowRefresh) return;
    SocketControl.send(BOUNTY_REFRESH, { type: this.#nextRefresh() }, this.refreshCall, this, this.#redeal.failed);
  }
  refreshCall({ cost, addList, delList, freeRefreshCount, costRefreshCount }: Replies[typeof BOUNTY_REFRESH]): void {
    this.#redeal.told();
    // The server sends 0 for the count that hasn't changed.
    if (freeRefreshCount) this.#state.freeRefreshCount = freeRefreshCount;
    if (costRefreshCount) this.#state.costRefreshCount = costRefreshCount;
    MaterilDataManager.sub(cost, USEIngotMsg.BOUNTY_REFRESH);
    if (this.#tickets < FEW_TICKETS) TipsControl.show(`${T.BOUNTY12}！`);
    this.#deal([...addList.map(missionOf), ...this.bountyArr.filter(({ id }) => !delList.includes(id))]);
    tellRefresh();
    if (!this.quick.isKuaiSu) return;
    this.#state.isNowRefresh = true;
    timer.once(PAUSE, this, this.yiJianStart);
  }

  // ---- sending heroes

  /** The cost of starting a mission, which is lower while an event counts dispatches. */
  costOf({ coseBounty, activityCose }: BountyInfo): string {
    return this.isEvent ? activityCose : coseBounty;
  }
  get isEvent(): boolean {
    return getInstance('SacrificeNumService').getTypeIsHave(DISPATCHES);
  }
  /** The words that say how much the event saves. */
  getActivityCost(): string {
    return textSetting('activity_bounty_show_cost');
  }

  /** Whether the player has the heroes for a mission and can pay for it. */
  canStart(mission: BountyInfo): boolean {
    return canPay(this.costOf(mission)) && !this.staffing.choose(needsOf(mission)).includes(undefined);
  }
  /** The player has tapped an idle mission. Quick accept starts it at once; otherwise he chooses the heroes. */
  accept(mission: BountyInfo): void {
    if (!this.quick.isKuaiSu) {
      getInstance('ViewControl').addSmallPanel(makeView('BountyDetailsUI', mission));
      return;
    }
    this.staffing.selectHeroInit(mission);
    if (this.staffing.onceShangZhen()) this.start(mission, true);
  }
  /** Sends the heroes that were chosen. With `isTip` the player reads whom the mission lacks. */
  start(mission: BountyInfo, isTip = false): boolean {
    const { missing, selectHero } = this.staffing;
    if (!checkCost(this.costOf(mission), { tip: TIP.tooFewTickets, sources: false })) return false;
    if (missing) {
      Message.send(MsgCMD.BOUNTY_TIP, missing);
      if (isTip) TipsControl.show(missing);
      return false;
    }
    const heroIds = selectHero.map(({ hero }) => hero?.heroId).join(':');
    SocketControl.send(BOUNTY_START, { heroIds, taskId: mission.id }, this.startCall, this);
    return true;
  }
  startCall({ cost }: Replies[typeof BOUNTY_START], { heroIds, taskId }: Requests[typeof BOUNTY_START]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.BOUNTY_START);
    TipsControl.showById(TIP.started);
    Message.send(MsgCMD.BOUNTY_START);
    getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1022, trigger.guideOver);
    this.#begin(new Map([[taskId, heroIds]]), taskId);
  }
  #begin(heroesOf: ReadonlyMap<number, string>, startedId: number): void {
    const begun = (it: BountyInfo): BountyInfo => {
      const hero = heroesOf.get(it.id);
      return hero === undefined ? it : { ...it, hero, endTime: TimeUtil.now() + it.time * 1000 };
    };
    this.#deal(this.bountyArr.map(begun), startedId);
    tellStarts(this.bountyArr.filter(({ id }) => heroesOf.has(id)));
  }
  /** True once for each mission that was started by hand, so that its row plays the effect once. */
  takeStarted({ id }: BountyInfo): boolean {
    if (this.#state.isStartShown || id !== this.#state.startedId) return false;
    this.#state.isStartShown = true;
    return true;
  }

  /** After a refresh, with quick accept on: starts the missions of the chosen qualities, the best first. */
  yiJianStart(): void {
    this.#state.isNowRefresh = false;
    // Chosen when the request leaves: by then, the player may have started one, or switched quick accept off.
    const starts = () => (this.quick.isKuaiSu ? this.#chosenStarts() : undefined);
    SocketControl.tell(YIJIAN_START, starts, this, this.yiJianStartCall);
  }
  #chosenStarts(): Requests[typeof YIJIAN_START] | undefined {
    const taken: HeroInfo[] = [];
    const starts: string[] = [];
    let cost = '';
    const wanted = this.bountyArr.filter((it) => !it.endTime && this.quick.bountySet.includes(it.quality));
    for (const mission of inDisplayOrder(wanted)) {
      const heroes = this.staffing.choose(needsOf(mission), taken);
      const costWithIt = [cost, this.costOf(mission)].filter(Boolean).join('#');
      if (heroes.includes(undefined) || !canPay(costWithIt)) continue;
      taken.push(...heroes.filter((it) => it !== undefined));
      starts.push(`${mission.id},${heroes.map((it) => it?.heroId).join(':')}`);
      cost = costWithIt;
    }
    return starts.length ? { taskMsg: starts.join('#') } : undefined;
  }
  yiJianStartCall({ cost }: Replies[typeof YIJIAN_START], { taskMsg }: Requests[typeof YIJIAN_START]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.BOUNTY_START);
    const starts = taskMsg.split('#').map((it): [number, string] => {
      const [id, heroes = ''] = it.split(',');
      return [Number(id), heroes];
    });
    this.#begin(new Map(starts), this.#state.startedId);
  }

  // ---- claiming

  end(taskId: number): void {
    SocketControl.send(BOUNTY_END, { taskId }, this.endCall, this);
  }
  endCall({ award }: Replies[typeof BOUNTY_END], { taskId }: Requests[typeof BOUNTY_END]): void {
    MaterilDataManager.add(award, USEIngotMsg.BOUNTY_END);
    this.#leave([taskId]);
  }
  onceFinish(): void {
    const ids = this.bountyArr.filter((it) => stateOf(it) === 'finished').map(({ id }) => id);
    if (!ids.length) TipsControl.show(T.BOUNTY14);
    else SocketControl.send(ONE_KEY_BOUNTY_END, { taskId: ids.join(',') }, this.onceFinishCall, this);
  }
  onceFinishCall({ award }: Replies[typeof ONE_KEY_BOUNTY_END], { taskId }: Requests[typeof ONE_KEY_BOUNTY_END]): void {
    MaterilDataManager.add(award, USEIngotMsg.BOUNTY_END);
    this.#leave(idsIn(taskId));
  }

  /** Asks whether to pay for finishing a mission now. */
  fast(mission: BountyInfo): void {
    const text = `${T.SHIFUHUAFEI}${costWords(getFastCost(mission))}${T.JIASU}？`;
    const speedUp = () => this.fastTipCall(mission);
    getInstance('ViewControl').addSmallPanel(makeView('BountyTipUI', speedUp, this, text));
  }
  /** Pays the present price, which may have dropped while the player was asked. */
  fastTipCall(mission: BountyInfo): void {
    if (checkCost(getFastCost(mission))) SocketControl.send(BOUNTY_FAST, { taskId: mission.id }, this.fastCall, this);
  }
  fastCall({ cost, award }: Replies[typeof BOUNTY_FAST], { taskId }: Requests[typeof BOUNTY_FAST]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.BOUNTY_FAST);
    MaterilDataManager.add(award, USEIngotMsg.BOUNTY_END);
    this.#leave([taskId]);
  }

  // ---- tickets

  /** How many tickets can be held. Has to work during the login, which cuts the player's tickets to this number. */
  getBountyMax(): number {
    return numberSetting('bounty_num_max');
  }
  get #tickets(): number {
    return getInstance('UserDataModel').getCurrencyNum(TICKET);
  }
  /** The player's tickets, as in "8600/20000". */
  get ticketWords(): string {
    const most = this.getBountyMax();
    return `${Math.min(this.#tickets, most)}/${most}`;
  }
  /** The filled width of the tickets' bar, which is `full` wide. */
  getWid(full: number): number {
    const most = this.getBountyMax();
    return most ? Math.ceil((Math.min(this.#tickets, most) / most) * full) : 0;
  }

  get isMaxTip(): boolean {
    return this.#state.isMaxTip;
  }
  set isMaxTip(isOff: boolean) {
    this.#state.isMaxTip = isOff;
  }
  /** Whether to warn the player before he gets more tickets, because some of them may be lost. */
  maxTipShow(): boolean {
    return this.isCanOpen() && !this.isMaxTip && this.#tickets >= this.getBountyMax() * NEARLY_FULL;
  }
  /** Runs an action that brings more tickets. If they are nearly full, the player is asked first. */
  warnOfFullTickets(action: () => void): void {
    if (this.maxTipShow()) getInstance('ViewControl').addSmallPanel(makeView('BountyMaxTipUI', action));
    else action();
  }
}
register('BountyService', BountyService);

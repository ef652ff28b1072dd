import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, UserIncidentInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { OrderType } from '../../common/orders.ts';
import { action, type CityEvent, type EventOf, eventOf, eventType, type GoodsRow, type Outcome } from './records.ts';
import { drawEntries, type Entry, fill } from './slots.ts';

const GET_MSG = 30140;
const DO_EVENT = 30141;
const ADD_STORE = 30143;
const GET_OPEN = 30144;
const FEATURE = 32;
/** After how many events of a day no battle can be fought any more, even if the setting allows more events. */
const MOST_FOR_BATTLE = 10;
const TIP = { noHero: 15, otherFight: 292 } as const;

type Battle = EventOf<typeof eventType.battle>;
type Store = EventOf<typeof eventType.store>;
type Deed = Partial<Requests[typeof DO_EVENT]>;
type Done = Replies[typeof DO_EVENT];

/** Small adventures that turn up in the city: a battle, a question, a store for some hours, an exchange. */
export class MainCityEventService extends BaseControl {
  readonly #state = playerData(() => ({
    isInit: false,
    /** How many events the player has done today. */
    count: 0,
    userIncidentList: [] as readonly UserIncidentInfo[],
    entries: [] as Entry[],
    /** Ids of events at which the player has looked. The sets and maps below go by the same ids. */
    touched: new Set<number>(),
    failed: new Set<number>(),
    outcomes: new Map<number, Outcome>(),
    bought: new Map<number, Set<number>>(),
    /** Stores whose end was reported to the server. */
    reported: new Set<number>(),
    /** A report of a store's end has failed. No further one is sent until the server has told the events again. */
    isReportHeld: false,
    /** Events about which a request is on its way. */
    asked: new Set<number>(),
    fought: undefined as Battle | undefined,
    openId: 0,
  }));

  constructor() {
    super('', FEATURE);
    TimeUtil.addTimer(this);
    TimeUtil.pushZeroPointFunction(this.getMsg, this);
  }

  // ---- the list

  /** The id of the event whose pop-up is open; 0: none. */
  get openId(): number {
    return this.#state.openId;
  }
  set openId(id: number) {
    this.#state.openId = id;
  }
  /** Called at each login: all events are asked for again, also one whose request was lost with the connection. */
  restart(): void {
    this.#state.isInit = false;
    this.#state.failed.clear();
  }
  /** Asks for the events, as soon as the feature is open. */
  isInitOpenInfo(): void {
    const state = this.#state;
    if (state.isInit || !this.isCanOpen()) return;
    state.isInit = true;
    if (!state.entries.length) state.entries = drawEntries(numberSetting('incident_num'), Math.random);
    // If the last try has failed, the next cleared checkpoint leads here again.
    SocketControl.fetch(GET_OPEN, this.getMsg, this, null, () => this.restart());
  }
  getMsg(): void {
    if (this.#state.isInit) SocketControl.fetch(GET_MSG, this.getMsgCall, this);
  }
  getMsgCall({ count, userIncidentList }: Replies[typeof GET_MSG]): void {
    Object.assign(this.#state, { count, isReportHeld: false });
    this.#take(userIncidentList);
  }
  /** New events have turned up. */
  sockeCall({ userIncidentList }: Replies[30145]): void {
    if (this.isCanOpen()) this.#take(userIncidentList);
  }

  #take(list: readonly UserIncidentInfo[]): void {
    const state = this.#state;
    const events = list.flatMap((info) => (state.failed.has(info.id) ? [] : (eventOf(info) ?? [])));
    state.userIncidentList = list;
    for (const { id, buyRecord } of list) state.bought.set(id, new Set(idsIn(buyRecord)));
    fill(state.entries, events, this.#remaining, Math.random);
    Message.send(MsgCMD.MAIN_EVENT_GET_MSG);
  }
  get #remaining(): number {
    return numberSetting('incident_award_num') - this.#state.count;
  }

  getRanDomData(): readonly Readonly<Entry>[] {
    return this.#state.entries;
  }
  /** Whether an event still stands in the city. It leaves when the player has done it, or with the day. */
  isWaiting({ id }: CityEvent): boolean {
    return this.#state.entries.some(({ event }) => event?.id === id);
  }
  /** Whether the player has looked at an event. */
  isTouch({ id }: CityEvent): boolean {
    return this.#state.touched.has(id);
  }
  setTouch({ id }: CityEvent): void {
    this.#state.touched.add(id);
  }
  outcomeOf({ id }: CityEvent): Outcome | undefined {
    return this.#state.outcomes.get(id);
  }

  // ---- doing an event

  #doEvent(event: CityEvent, deed: Deed, done: (reply: Done) => void, failed = () => this.errorEvent2(event)): void {
    const { asked } = this.#state;
    const isStore = event.type === eventType.store;
    // A store sells several things. All other events end with the first reply, so they take only one request.
    if (asked.has(event.id) && !isStore) return;
    asked.add(event.id);
    const answered = (reply: Done): void => {
      asked.delete(event.id);
      MaterilDataManager.sub(reply.cost, USEIngotMsg.MAIN_EVENT_SUB);
      done(reply);
      this.#take(reply.userIncidentList);
      // Asks for the list as well, because only its reply tells how many events were done today.
      this.getMsg();
    };
    const refused = (): void => {
      asked.delete(event.id);
      failed();
    };
    const about = { id: isStore ? 0 : event.data.id, incidentType: event.type, incidentId: event.id };
    SocketControl.send(DO_EVENT, { ...about, ...deed }, answered, this, refused);
  }
  /** Keeps how an event has ended, and credits the award. The pop-up shows it later, unless the player has left. */
  #keep({ id }: CityEvent, outcome: Outcome, hasLeft = false): void {
    this.#state.outcomes.set(id, outcome);
    MaterilDataManager.add(outcome.award, USEIngotMsg.MAIN_EVENT_ADD, hasLeft ? undefined : SILENT);
  }
  #drop({ id }: CityEvent): void {
    this.#state.failed.add(id);
    this.#take(this.#state.userIncidentList);
  }
  errorEvent2(event: CityEvent): void {
    getInstance('ViewControl').removeSmallPanel();
    TipsControl.show(`event Error,type:${event.type}`);
    this.#drop(event);
  }

  giveUp(event: CityEvent): void {
    this.#doEvent(event, { answer: action.giveUp }, () => {});
  }

  /** Only the server knows the right answer: it brings an award. */
  answer(event: CityEvent, answer: number): void {
    this.#doEvent(event, { answer }, ({ award }) => {
      this.#keep(event, { isSuccess: !isNothing(award), award, answer }, this.openId !== event.id);
      Message.send(MsgCMD.MAIN_CITY_QUESTION);
    });
  }

  /** Hands the material over, or leads to where it is found. */
  exchange(event: EventOf<typeof eventType.exchange>): void {
    const { cost, skipId } = event.data;
    if (!canPay(cost) && skipId > 0) getInstance('PackService').jumpView(skipId);
    else if (checkCost(cost)) {
      this.#doEvent(event, { answer: action.take }, ({ award }) => {
        Message.send(MsgCMD.MAIN_CITY_REMOVE);
        MaterilDataManager.add(award, USEIngotMsg.MAIN_EVENT_ADD);
      });
    }
  }

  // ---- battles

  /** Leads back to a battle that is running. Returns false if there is none. */
  showRunningFight({ id }: Battle): boolean {
    const fights = getInstance('FightControl');
    if (!fights.getFightService(FightCMD.MAIN_EVENT).isFighting) return false;
    if (id !== this.#state.fought?.id) TipsControl.showById(TIP.otherFight);
    fights.openFight(FightCMD.MAIN_EVENT);
    return true;
  }

  fightBefore(event: Battle): void {
    if (this.#state.count >= MOST_FOR_BATTLE) TipsControl.show(T.MAINCITYEVENT_03);
    else if (this.#remaining <= 0) TipsControl.show(T.MAINCITYEVENT_05);
    else if (!getInstance('HeroService').getBattleHeroInfo().length) TipsControl.showById(TIP.noHero);
    else {
      getInstance('ViewControl').removeSmallPanel();
      this.#state.fought = event;
      getInstance('FightControl').beginCheck(FightCMD.MAIN_EVENT, event.data.id);
    }
  }

  reportFight(report: FightReport, isSuccess: boolean): void {
    const event = this.#state.fought;
    if (!event) return;
    const done = ({ award }: Done): void => {
      this.#keep(event, { isSuccess, award, answer: 0 });
      getInstance('FightControl').openWin(FightCMD.MAIN_EVENT, award);
    };
    this.#doEvent(event, { ...report, answer: action.take }, done, () => this.errorEvent1(event));
  }
  /** The battle that is running, or the last one. */
  getFought(): Battle | undefined {
    return this.#state.fought;
  }
  errorEvent1(event: Battle): void {
    this.#drop(event);
    getInstance('FightControl').openLose(FightCMD.MAIN_EVENT);
  }

  // ---- stores

  getIsBuy({ id }: Store, goodsId: number): boolean {
    return this.#state.bought.get(id)?.has(goodsId) ?? false;
  }
  #markBought(id: number, goodsId: number): void {
    const { bought } = this.#state;
    bought.set(id, (bought.get(id) ?? new Set<number>()).add(goodsId));
  }

  buy(store: Store, { id, cost, topUpId }: GoodsRow): void {
    if (topUpId)
      getInstance('Pay').tokensHandle(Table.get('topUpConfig', topUpId), 0, OrderType.cityStore, id, store.id);
    else if (checkCost(cost)) {
      this.#doEvent(store, { answer: action.take, propId: id }, ({ award }) => {
        MaterilDataManager.add(award, USEIngotMsg.MAIN_EVENT_ADD);
        this.#markBought(store.id, id);
        Message.send(MsgCMD.MAIN_EVENT_BUY);
      });
    }
  }
  /** Goods were paid for with money. The order doesn't name the store: until the server does, it is the open one. */
  paid(goodsId: number): void {
    if (this.openId) this.#markBought(this.openId, goodsId);
    this.getMsg();
  }
  #stores(): Store[] {
    return this.#state.entries.map(({ event }) => event).filter((event) => event?.type === eventType.store);
  }

  /** Called once a second. Reports each store that has ended, because it counts as one of the day's events. */
  upDate(): void {
    const { reported, isReportHeld } = this.#state;
    if (isReportHeld || SocketControl.isClose) return;
    for (const { id, endTime } of this.#stores()) {
      if (endTime > TimeUtil.now() || reported.has(id)) continue;
      reported.add(id);
      SocketControl.send(ADD_STORE, { incidentId: id }, this.getMsgCall, this, () => this.#reportFailed(id));
    }
  }
  #reportFailed(id: number): void {
    this.#state.reported.delete(id);
    this.#state.isReportHeld = true;
    TipsControl.show(T.MAINCITYEVENT_1);
  }
}
register('MainCityEventService', MainCityEventService);

const isNothing = (award: string): boolean => award === '' || award === '0';

import { DAY, isSameDay } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { numberFixed } from '../../../core/numberFormats.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { isClaimed, withText, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { refuse } from '../../../game/common/refuse.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { CityRanks } from './CityRanks.ts';
import { type CityRow, type Defender, defendersOf, hpIn } from './defenders.ts';
import { type HeldCity, refillsBetween, startOfHour } from './reckoning.ts';
import { Siege } from './Siege.ts';
import { closingDays, points, tip } from './settings.ts';

const GET_AWARD = 33678;
const FEATURE = 272;

/** The kinds of awards that a taken city gives besides its income. */
export const deed = { chest: 1, exploration: 2 } as const;
type Deed = (typeof deed)[keyof typeof deed];

export type CityState = Replies[33673];

const income = () => getInstance2('FireCityTimeService');

/** The beacon cities. A player who takes one opens the way to the next, and gets its material every hour. */
export class FireCityService extends ActivityService<CityState> {
  readonly siege = new Siege();
  readonly ranks = new CityRanks();
  readonly #own = playerData(() => ({
    /** The chosen city, by activity. */
    selected: {} as Record<number, number>,
    /** By activity, the time (in ms) up to which its state holds refilled points and renewed limits. */
    upTo: {} as Record<number, number>,
  }));

  constructor() {
    super(ActivityCMD.FIRECITY, 'FireCity', FEATURE);
    TimeUtil.addTimer(this);
    Message.add(MsgCMD.ACTIVITY_STATE, this);
    Message.add(MsgCMD.ACTIVITY_RUNS, this);
    // The login has told the states before this service was made.
    for (const activityId of this.runningIds()) this.#own.upTo[activityId] = TimeUtil.now();
  }

  /** Public for the parts of this service, and for the services beside it. */
  override setState(activityId: number, fields: Partial<CityState>): void {
    super.setState(activityId, fields);
  }

  // ---- the cities

  getSelectId(activityId = this.activityId): number {
    return this.#own.selected[activityId ?? 0] ?? -1;
  }
  select(cityId: number): void {
    this.#own.selected[this.activityId ?? 0] = cityId;
  }

  /** Since when the player has each of his cities, in ms. */
  getHasFightOver(activityId = this.activityId): ReadonlyMap<number, number> {
    return new Map(this.stateOf(activityId)?.cityMap.map(({ key, value }) => [Number(key), Number(value)]));
  }
  isHasFightOver(cityId: number, activityId = this.activityId): boolean {
    return this.getHasFightOver(activityId).has(cityId);
  }
  isAllHasFightOver(activityId = this.activityId): boolean {
    const taken = this.getHasFightOver(activityId);
    return Table.getAll('activityCityConfig').every(({ id }) => taken.has(id));
  }
  heldCities(activityId = this.activityId): HeldCity[] {
    return [...this.getHasFightOver(activityId)].flatMap(([id, since]) => {
      const city = Table.get('activityCityConfig', id);
      return city ? { since, num: city.num } : [];
    });
  }
  /** The material that an hour brings. */
  getBuildOutShow(activityId = this.activityId): number {
    return this.heldCities(activityId).reduce((sum, { num }) => sum + num, 0);
  }
  /** Whether the cities before this one are taken. If not, a toast names the one that is missing. */
  isCanFightById(cityId: number, isShow = true): boolean {
    const city = Table.get('activityCityConfig', cityId);
    if (!city) return false;
    const before = ParseData1(city.needId).flatMap((id) => (id ? (Table.get('activityCityConfig', id) ?? []) : []));
    const missing = before.find(({ id }) => !this.isHasFightOver(id));
    return !missing || refuse(isShow, T.GONGDA + city.name + T.FIRECITY23 + missing.name);
  }

  // ---- the cities' defenders

  getOneNpcLastHp({ npc, position }: Defender, cityId = this.getSelectId()): number {
    return this.isHasFightOver(cityId) ? 0 : (this.hpAt(cityId, position) ?? npc.hp);
  }
  /** A defender's hit points; undefined if he is unhurt. */
  hpAt(cityId: number, position: number, activityId = this.activityId): number | undefined {
    return hpIn(this.stateOf(activityId)?.cityHpMap.find(({ key }) => Number(key) === cityId)?.value, position);
  }
  /** The hit points that a city's defenders have left together, in percent. */
  getCityNpcHp(city: CityRow): number {
    const defenders = defendersOf(city);
    const full = defenders.reduce((sum, { npc }) => sum + npc.hp, 0);
    const left = defenders.reduce((sum, it) => sum + this.getOneNpcLastHp(it, city.id), 0);
    return full ? numberFixed((left / full) * 100, 2) : 0;
  }

  // ---- news of a single city

  /** Takes a city and its defenders' hit points: "7@12:2:500#13:4:0". */
  replaceMap({ activityId, text }: Replies[33680]): void {
    const [city = '', hurt = ''] = text.split('@');
    const { cityHpMap } = this.stateOf(activityId) ?? {};
    if (!Number(city) || !cityHpMap) return;
    this.setState(activityId, { cityHpMap: withText(cityHpMap, Number(city), hurt) });
    Message.send(MsgCMD.FIRECITY_SOCKETREFRESH);
  }
  /** Takes a city and the time at which it was taken: "7:1767225600000". */
  replaceMapOver({ activityId, text }: Replies[33681]): void {
    const [city = 0, time = 0] = ParseData1(text, ':');
    const { cityHpMap, cityMap } = this.stateOf(activityId) ?? {};
    if (!city || !cityHpMap || !cityMap) return;
    this.setState(activityId, {
      cityMap: withTextCount(cityMap, city, time),
      cityHpMap: cityHpMap.filter(({ key }) => Number(key) !== city),
    });
    Message.send(MsgCMD.FIRECITY_SOCKETREFRESH);
  }

  // ---- action points, and the clock

  getActionPower(activityId = this.activityId): number {
    return Math.max(0, points.most() - (this.stateOf(activityId)?.executionNumber ?? 0));
  }
  /** Whether players can still attack and explore. In the event's last days they can only claim awards. */
  getIsInActivity(isShow = false, activityId = this.activityId): boolean {
    return TimeUtil.now() < this.lastAttack(activityId) || refuse(isShow, tip.closed);
  }
  /** When the siege ends, in ms. */
  lastAttack(activityId = this.activityId): number {
    return this.getOverTime(activityId) - closingDays() * DAY;
  }

  /** Called once a second. Takes all that time has brought since the last hour, even if the page has slept for days. */
  upDate(now: number): void {
    for (const activityId of this.openIds()) {
      this.#own.upTo[activityId] ??= now;
      const since = this.#own.upTo[activityId];
      if (startOfHour(now) <= since) continue;
      this.#own.upTo[activityId] = now;
      this.#refill(activityId, since, now);
      getInstance2('FireCityStoreService').renewLimits(activityId, since, now);
      const isNewDay = !isSameDay(since, now);
      if (isNewDay || this.getIsInActivity(false, activityId)) income().getNewOneHour(activityId);
      Message.send(refillsBetween(since, now) ? MsgCMD.FIRECITY_TIMERUSH : MsgCMD.FIRECITY_TIMEINTRUSH);
    }
  }
  #refill(activityId: number, from: number, to: number): void {
    const refills = refillsBetween(from, to, this.lastAttack(activityId));
    const used = this.stateOf(activityId)?.executionNumber ?? 0;
    if (refills && used) {
      this.setState(activityId, { executionNumber: Math.max(0, used - refills * points.refill()) });
    }
  }

  /** Counts the income anew when runs have begun, and when the server has told a state, which is complete up to now. */
  recvMsg(...[event, activityId]: Received): void {
    const running = this.runningIds();
    if (event === MsgCMD.ACTIVITY_RUNS) for (const id of running) income().getNewOneHour(id);
    if (event !== MsgCMD.ACTIVITY_STATE || !running.includes(activityId)) return;
    this.#own.upTo[activityId] = TimeUtil.now();
    income().getNewOneHour(activityId);
    Message.send(MsgCMD.FIRECITY_GETMSG);
  }

  // ---- chests and explorations

  isOpened(cityId: number): boolean {
    return isClaimed(this.stateOf()?.awardRecord, cityId);
  }
  /** Opens a chest, or explores a city. Chests can also be opened in the event's last days. */
  getAward(type: Deed = deed.chest, cityId = this.getSelectId()): void {
    if (type === deed.exploration && !this.#mayExplore()) return;
    SocketControl.send(GET_AWARD, { activityNum: this.activityId ?? 0, cityId, type }, this.getBoxCall, this);
  }
  #mayExplore(): boolean {
    const left = this.getActionPower() - this.siege.pointsKept(this.activityId);
    const hasPoints = left >= points.forExploration() || refuse(true, tip.tooFewPoints);
    return hasPoints && this.getIsInActivity(true);
  }
  getBoxCall(reply: Replies[typeof GET_AWARD], { activityNum, type }: Requests[typeof GET_AWARD]): void {
    const { award, awardRecord } = reply;
    MaterilDataManager.add(award, USEIngotMsg.FIRE_CITY_ADD);
    const used = this.stateOf(activityNum)?.executionNumber ?? 0;
    this.setState(activityNum, {
      ...(awardRecord && { awardRecord }),
      ...(type === deed.exploration && { executionNumber: Math.min(points.most(), used + points.forExploration()) }),
    });
    Message.send(MsgCMD.FIRECITY_GETAWARD);
  }

  /** Only uncollected income lights the red dot. Chests don't, because a player who leaves one has seen it. */
  override redHandler(activityId = this.activityId): boolean {
    return this.isCanOpen() && income().getOnHookRecordArr(activityId).length > 0;
  }
}
register('FireCityService', FireCityService);

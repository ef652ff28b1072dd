import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type {
  AllianceCityResponseInfo,
  EnemyCityInfo,
  OccupyStateInfo,
  Replies,
  Requests,
  Sz,
} from '../../../schema/types.ts';
import { announce } from '../../social/notice/announce.ts';
import type { Segment } from '../../social/notice/colouredLine.ts';
import { isMember } from '../hall/membership.ts';
import { AttackOrders } from './AttackOrders.ts';
import { CityAttacks } from './CityAttacks.ts';
import { CityGarrisons } from './CityGarrisons.ts';
import { CityIncome } from './CityIncome.ts';
import { citiesOf, getAtkZhou1, getAttCity1 } from './reach.ts';
import { DefenseCityModel, DefenseNpcModel, DefenseZhouModel, fullName } from './records.ts';
import { WarAwards } from './WarAwards.ts';
import { WarNews } from './WarNews.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The state that has changed. With `isAll`, the map redraws whichever state it shows. */
    DEFENSE_UPDATA: { state: number; isAll: boolean };
  }
}

const STATE_MSG = 33310;
const CITY_LIST = 33311;
const CITY_DETAIL = 33312;

const FEATURE = 47;
const MAIN_CITY = 1;

/**
 * "state:city:attacker:strength:loss:guild:guildId". The names may hold a ":", the strengths a fraction, and the guild's
 * id, which nobody needs, may be missing.
 */
const ATTACK = /^(\d+):(\d+):(.*?):(\d+(?:\.\d*)?):(\d+(?:\.\d*)?)(?::(.*?))?(?::\d*)?$/s;

/** The defender of the city that the player looks at. */
export interface Defender extends EnemyCityInfo {
  cityId: number;
  stateId: number;
}

type News = 'taken' | 'attacked' | 'lost';

const ownGuild = (): number => getInstance('UserDataModel').association;
const withId = <Entry extends { cityId: number }>(entries: readonly Entry[], cityId: number): Entry | undefined =>
  entries.find((it) => it.cityId === cityId);

/**
 * The war of the guilds for the cities: which guild holds which, and what the player's guild may attack. The parts of
 * this service have what the player does in the war.
 */
export class DefenseService {
  readonly attacks = new CityAttacks();
  readonly garrisons = new CityGarrisons();
  readonly income = new CityIncome();
  readonly orders = new AttackOrders();
  readonly awards = new WarAwards();
  readonly news = new WarNews();

  /** The cities of the player's guild. */
  cityMap: readonly number[] = [];
  /** States that a guild holds, and of the chosen state the cities of guilds and those of the computer. */
  zhouArr: DefenseZhouModel[] = [];
  cityArr: DefenseCityModel[] = [];
  cityNpcArr: DefenseNpcModel[] = [];
  /** The defender of the city whose details have come last. */
  garrsionInfo: Defender | undefined;

  /** The state on the screen; 0: none. */
  stateId = 0;
  /** The city on the screen; -1: none. */
  cityId = -1;
  /** One of the two maps is open. */
  isInView = false;
  /** The width in sight of the state's map, and how far it was scrolled when the player left for a fight; -1: not. */
  panelWidth = 0;
  scallValue = -1;
  /** The city to open once the map of its state shows; -1: none. */
  jumpId = -1;

  /** The guild whose cities and garrisons are known here; 0: none yet. */
  #guild = 0;

  constructor() {
    Message.add(MsgCMD.GUILD_MSGALL, this);
    TimeUtil.pushZeroPointFunction(() => this.orders.newDay(), this);
    TimeUtil.addTimer(this);
  }
  upDate(now: number): void {
    this.income.upDate(now);
  }
  /** Forgets the cities and garrisons of a guild that the player has left. */
  recvMsg(): void {
    const guild = ownGuild();
    if (!guild || (this.#guild && guild !== this.#guild)) {
      this.cityMap = [];
      this.garrsionInfo = undefined;
      this.garrisons.take(0, []);
      this.income.take();
    }
    this.#guild = guild;
  }

  // ---- what the server tells

  /** Takes what a login tells of the war. */
  msgCall(state: Replies[1000307]): void {
    const numbers = (list: readonly Sz[]) => list.map(({ arrays }) => arrays);
    this.orders.used(state.freeCount);
    this.income.take(state.userAttackCity);
    this.garrisons.take(state.defendCityId, state.bossMap);
    this.cityMap = numbers(state.thisCitySet);
    this.awards.take(state.featsNum, state.awardMsg, numbers(state.occupyCity), numbers(state.occupyAward));
  }

  getStateMsg(): void {
    if (!isMember()) return;
    const hall = getInstance('GuildHallService');
    if (hall.duty === undefined) hall.getMsg();
    SocketControl.fetch(STATE_MSG, this.getStateMsgCall, this);
  }
  getStateMsgCall(reply: Replies[typeof STATE_MSG]): void {
    this.zhouArr = reply.resultMap.flatMap(({ key, value }) =>
      value ? [new DefenseZhouModel(Number(key), value)] : [],
    );
    this.orders.used(reply.freeCount);
    this.orders.buy_count = reply.buyCount;
    this.cityMap = reply.thisCitySet;
    this.income.renew(reply.userAttackCity, this.cityMap.length > 0);
    // The reply may leave the feats out. Then they are as before.
    const feats = reply.featsNum || this.awards.featsNum;
    this.awards.take(feats, reply.awardMsg, reply.occupyCity, reply.occupyAward);
    this.#changed(this.stateId);
    getInstance('PanelControl').refreshRed();
  }

  cityMsg(): void {
    SocketControl.sendChoice(CITY_LIST, { stateId: this.stateId }, this.cityMsgCall, this);
  }
  cityMsgCall({ occupyList, npcHpList }: Replies[typeof CITY_LIST], { stateId }: Requests[typeof CITY_LIST]): void {
    // The player has gone on to another state, whose reply comes next.
    if (stateId !== this.stateId) return;
    this.cityArr = occupyList.map((it) => new DefenseCityModel(it));
    this.cityNpcArr = npcHpList.map((it) => new DefenseNpcModel(it));
    this.#changed(stateId);
  }

  oneCityMsg(cityId: number): void {
    SocketControl.sendChoice(CITY_DETAIL, { cityId, stateId: this.stateId }, this.#cityCall, this);
  }
  #cityCall({ enemyCity }: Replies[typeof CITY_DETAIL], city: Requests[typeof CITY_DETAIL]): void {
    if (!enemyCity) return;
    this.garrsionInfo = { ...enemyCity, ...city };
    Message.send(MsgCMD.DEFENSE_ONECITY_MSG1);
  }
  /** Asks who defends a city, and for its garrisons if a guild holds it. */
  askAbout(cityId: number): void {
    this.oneCityMsg(cityId);
    this.garrisons.cityTeamMsg(cityId);
    this.garrisons.cityDogzMsg(cityId);
  }

  #changed(state: number, isAll = true): void {
    Message.send(MsgCMD.DEFENSE_UPDATA, { state, isAll });
  }

  // ---- the map

  getById(cityId: number = this.cityId): DefenseCityModel | undefined {
    return withId(this.cityArr, cityId);
  }
  getByIdNpc(cityId: number): DefenseNpcModel | undefined {
    return withId(this.cityNpcArr, cityId);
  }
  getByIdZhou(stateId: number): DefenseZhouModel | undefined {
    return this.zhouArr.find((it) => it.state_id === stateId);
  }
  getNowCityArr() {
    return citiesOf(this.stateId);
  }
  /** Whether the player's guild holds the city. */
  getCityOccupy(cityId: number = this.cityId): boolean {
    return isMember() && this.getById(cityId)?.alliance_id === ownGuild();
  }

  canAtkZhou(stateId: number): boolean {
    const held = this.zhouArr.filter((it) => isMember() && it.alliance_id === ownGuild());
    return getAtkZhou1(
      this.cityMap,
      held.map((it) => it.state_id),
    ).includes(stateId);
  }
  /** The cities of the chosen state that the player's guild may attack. */
  getAttCity(): number[] {
    const held = this.cityArr.flatMap(({ cityId }) => (this.getCityOccupy(cityId) ? cityId : []));
    return getAttCity1(this.stateId, held, this.canAtkZhou(this.stateId));
  }

  // ---- news of others

  /** An attack that hasn't taken the city. */
  recvScoketMsg1({ text }: Replies[200510]): void {
    const [, state = '', city = '', name = '', start = '', lost = '', guild = ''] = ATTACK.exec(text) ?? [];
    const [stateId = 0, cityId = 0, startHp = 0, subHp = 0] = [state, city, start, lost].map((it) =>
      Number.parseInt(it, 10),
    );
    const row = Table.get('cityConfig', cityId);
    if (!row) return;
    const isMain = row.isMainCity === MAIN_CITY;
    const [held, now] = [this.getById(cityId), TimeUtil.now()];
    this.createNotice('attacked', [name, guild], cityId);
    if (isMain) Object.assign(this.getByIdZhou(row.stateBelongs) ?? {}, { time: now });
    if (held) held.setHp(startHp, subHp);
    else this.#refreshNpc(cityId, startHp - subHp, startHp);
    if (cityId === this.cityId) this.askAbout(cityId);
    this.#changed(stateId, isMain);
  }
  #refreshNpc(cityId: number, hp: number, maxHp: number): void {
    // Only guards in the state on the screen are kept.
    if (Table.get('cityConfig', cityId)?.stateBelongs !== this.stateId) return;
    let guards = this.getByIdNpc(cityId);
    if (!guards) {
      guards = new DefenseNpcModel({ cityId, npcMsg: '' });
      this.cityNpcArr.push(guards);
    }
    guards.setHp(hp, maxHp);
  }

  /** A guild has taken a city, and with a main city perhaps its state. */
  captured({ userName, city, state }: Replies[200511]): void {
    const row = Table.get('cityConfig', city?.cityId ?? 0);
    if (!city || !row) return;
    const wasOurs = this.cityMap.includes(city.cityId);
    this.createNotice('taken', [userName, city.schoolName], city.cityId);
    this.allianceChange(city.cityId, Number(city.school));
    if (wasOurs && !this.cityMap.includes(city.cityId)) {
      this.garrisons.lost(city.cityId);
      this.createNotice('lost', [getInstance('GuildHallService').name], city.cityId);
    }
    this.refreshCity(city);
    if (state?.value) this.refreshState(Number(state.key), state.value);
    if (city.cityId === this.cityId) this.askAbout(city.cityId);
    this.#changed(row.stateBelongs, Boolean(state?.value));
  }
  allianceChange(cityId: number, allianceId: number): void {
    if (!isMember()) return;
    const others = this.cityMap.filter((id) => id !== cityId);
    this.cityMap = allianceId === ownGuild() ? [...others, cityId] : others;
  }
  refreshCity(city: AllianceCityResponseInfo): void {
    this.cityNpcArr = this.cityNpcArr.filter(({ cityId }) => cityId !== city.cityId);
    const known = this.getById(city.cityId);
    if (known) known.refresh(city);
    else if (Table.get('cityConfig', city.cityId)?.stateBelongs === this.stateId) {
      this.cityArr.push(new DefenseCityModel(city));
    }
  }
  refreshState(stateId: number, state: OccupyStateInfo): void {
    const known = this.getByIdZhou(stateId);
    if (known) known.refresh(state);
    else this.zhouArr.push(new DefenseZhouModel(stateId, state));
  }

  /** Announces news of the war. The names are the attacker's and his guild's; for "lost" that of the player's guild. */
  createNotice(news: News, [first = '', second = '']: readonly string[], cityId: number): void {
    if (!getInstance('OpenService').isCanOpen(FEATURE)) return;
    const place = { place: fullName(cityId) };
    const lines: Record<News, readonly Segment[]> = {
      taken: [{ player: second }, T.DEFENSELAB35, place, '！'],
      attacked: [{ player: second }, T.DE, { player: first }, T.DEFENSELAB36, place, T.DEFENSELAB37],
      lost: [{ player: first }, T.DEFENSELAB38, place, T.DEFENSELAB39],
    };
    announce(lines[news]);
  }

  // ---- red dots

  allRed(): boolean {
    // The guild's cities also pay members who haven't unlocked the war, but they can't collect it.
    if (!isMember() || !getInstance('OpenService').isCanOpen(FEATURE)) return false;
    return this.awards.awardRed() || this.awards.cityAwardRed() || this.income.incomeRed();
  }
}
register('DefenseService', DefenseService);

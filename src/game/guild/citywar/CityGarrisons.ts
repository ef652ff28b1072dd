import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type {
  MapStringInfo,
  Replies,
  Requests,
  SchoolBossGarrisonInfo,
  UserCityDefendTeamResponseInfo,
} from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { duty } from '../hall/duty.ts';
import { isMember } from '../hall/membership.ts';
import type { CityRow } from './records.ts';

const GARRISON_CITY = 33315;
const CITYTEAM_MSG = 33316;
const GARRISON_DOGZ = 33321;
const DOGZ_MSG = 33322;

const PLAYERS = 1;
const move = { garrison: 1, withdraw: 2 } as const;
/** The tip that only those with a post in the guild can do this. */
const TIP_POST = 253;

type Team = UserCityDefendTeamResponseInfo;
type Beast = SchoolBossGarrisonInfo;

const war = () => getInstance('DefenseService');
/** Whether the player has a post in the guild. Only then may he place its beasts. */
const isLeading = (): boolean => {
  const own = getInstance('GuildHallService').duty;
  return own !== undefined && own !== duty.member;
};

/** Teams in the city first, then those elsewhere, then those that guard nothing. */
export function inPostOrder(teams: readonly Team[], cityId: number): Team[] {
  const place = (team: Team): number => (team.cityId === cityId ? 0 : team.cityId ? 1 : 2);
  return [...teams].sort((a, b) => place(a) - place(b));
}

/** Who guards the cities of the guild: the members with their heroes, and the guild's beasts. */
export class CityGarrisons {
  /** The city that the player garrisons; 0: none. */
  myGarrsionCityId = 0;
  /** The player's heroes in that city are being attacked. */
  myCityFight = false;
  /** What the login tells of the beasts: by each beast's id, a list that begins with its city. */
  bossMap: readonly MapStringInfo[] = [];

  #teams: { cityId: number; list: readonly Team[] } | undefined;
  /** What the server has told of the beasts since the login. */
  #beasts: readonly Beast[] | undefined;

  /** Takes what a login tells, and forgets all else, which may have changed while the connection was lost. */
  take(cityId: number, bossMap: readonly MapStringInfo[]): void {
    this.myGarrsionCityId = cityId;
    this.bossMap = bossMap;
    this.#teams = this.#beasts = undefined;
  }

  /** Another guild has taken the city, so the player's heroes and the beast that guarded it are free. */
  lost(cityId: number): void {
    if (this.isThere(cityId)) this.myGarrsionCityId = 0;
    this.#beasts = this.dogzArr.map((it) => (it.city === cityId ? { ...it, city: 0 } : it));
    this.#changed();
  }

  // ---- heroes

  /** The teams for a city's list; undefined until the server has told them. */
  userList(cityId: number): readonly Team[] | undefined {
    return this.#teams?.cityId === cityId ? this.#teams.list : undefined;
  }
  zhuShouSort(cityId: number): Team[] {
    return inPostOrder(this.userList(cityId) ?? [], cityId);
  }
  /** Whether the player's heroes guard the city. */
  isThere(cityId: number): boolean {
    return this.myGarrsionCityId === cityId;
  }
  getNowGarrsion2(): CityRow | null {
    return Table.get('cityConfig', this.myGarrsionCityId);
  }

  cityTeamMsg(cityId: number): void {
    if (!isMember() || !war().getById(cityId)) return;
    const request = { cityId, stateId: war().stateId };
    SocketControl.sendChoice(CITYTEAM_MSG, request, this.#teamsCall, this);
  }
  #teamsCall(
    { teamList: list, isFight }: Replies[typeof CITYTEAM_MSG],
    { cityId }: Requests[typeof CITYTEAM_MSG],
  ): void {
    const shown = war().cityId;
    if (shown > 0 && shown !== cityId) return;
    this.#teams = { cityId, list };
    this.myCityFight = isFight !== 0;
    Message.send(MsgCMD.DEFENSE_ONECITY_MSG2);
  }

  /** Sends the player's heroes into a city, or calls them back. */
  garrsionCity(cityId: number): void {
    if (!isMember()) return;
    const isAtWar = war().getById(cityId)?.isFight ?? false;
    const isLeaving = this.isThere(cityId);
    if (!war().getCityOccupy(cityId)) TipsControl.show(T.DEFENSELAB3);
    else if (isLeaving && (isAtWar || this.myCityFight)) TipsControl.show(T.DEFENSELAB6);
    else if (isAtWar) TipsControl.show(T.DEFENSELAB4);
    else if (this.myCityFight) TipsControl.show(T.DEFENSELAB5);
    else {
      const typeTwo = isLeaving ? move.withdraw : move.garrison;
      const request = { cityId, stateId: war().stateId, typeOne: PLAYERS, typeTwo };
      SocketControl.send(GARRISON_CITY, request, () => this.#moved(isLeaving ? 0 : cityId), this);
    }
  }
  #moved(to: number): void {
    this.myGarrsionCityId = to;
    this.#askAgain();
    this.#changed();
  }
  /** Asks anew who defends the city on the screen, which may be another by now. */
  #askAgain(): void {
    if (war().cityId > 0) war().askAbout(war().cityId);
  }

  // ---- beasts

  /** The guild's beasts, each with its city. Until the server tells them, they are put together from other news. */
  get dogzArr(): readonly Beast[] {
    if (this.#beasts) return this.#beasts;
    const cities = new Map(this.bossMap.map(({ key, value }) => [Number(key), ParseData1(value, ':')[0] ?? 0]));
    return getInstance('GuildDogzService')
      .dogzArrs.filter(({ isUnlocked }) => isUnlocked)
      .map(({ config: { id: bossId }, lv: bossLv, exp: bossExp }) => {
        return { bossId, bossLv, bossExp, city: cities.get(bossId) ?? 0, isFight: 0 };
      });
  }
  /** The beasts, the one in the city first. */
  dogzSort(cityId: number): Beast[] {
    return [...this.dogzArr].sort((a, b) => Number(b.city === cityId) - Number(a.city === cityId));
  }
  /** Whether any beast guards no city. */
  get dogzCanZ(): boolean {
    return this.dogzArr.some(({ city }) => city === 0);
  }
  /** The beast in a city; 0: none. */
  getCityDogz(cityId: number): number {
    return this.dogzArr.find(({ city }) => city === cityId)?.bossId ?? 0;
  }

  cityDogzMsg(cityId: number): void {
    if (!isMember() || !war().getById(cityId)) return;
    const request = { cityId, stateId: war().stateId };
    SocketControl.sendChoice(DOGZ_MSG, request, ({ list }) => this.#takeBeasts(list), this);
  }
  #takeBeasts(list: readonly Beast[]): void {
    const wasFree = this.dogzCanZ;
    this.#beasts = list;
    if (wasFree !== this.dogzCanZ) Message.send(MsgCMD.DEFENSE_ZHUSHOU);
    Message.send(MsgCMD.DEFENSE_ONECITY_MSG3);
  }

  /** Places a beast in a city, or calls it back from there. */
  garrsionDogz(bossId: number, cityId: number): void {
    const beast = this.dogzArr.find((it) => it.bossId === bossId);
    if (!isMember() || !beast) return;
    const guard = this.getCityDogz(cityId);
    if (!war().getCityOccupy(cityId)) TipsControl.show(T.DEFENSELAB7);
    else if (!isLeading()) TipsControl.showById(TIP_POST);
    else if (war().getById(cityId)?.isFight) TipsControl.show(T.DEFENSELAB4);
    else if (guard && guard !== bossId) TipsControl.show(T.DEFENSELAB9);
    else if (beast.isFight) TipsControl.show(T.DEFENSELAB10);
    else {
      const type = beast.city === cityId ? move.withdraw : move.garrison;
      const request = { cityId, stateId: war().stateId, type, bossId };
      SocketControl.send(GARRISON_DOGZ, request, () => this.#beastMoved(bossId, type, cityId), this);
    }
  }
  #beastMoved(bossId: number, type: number, cityId: number): void {
    const city = type === move.garrison ? cityId : 0;
    this.#beasts = this.dogzArr.map((it) => (it.bossId === bossId ? { ...it, city } : it));
    this.#askAgain();
    this.#changed();
  }

  // ---- marks on the maps

  #changed(): void {
    Message.send(MsgCMD.DEFENSE_ZHUSHOU);
    Message.send(MsgCMD.DEFENSE_ZHUSHOU2);
  }
  get #hasFreeBeast(): boolean {
    return this.dogzCanZ && isLeading();
  }
  /** Whether heroes or a beast could be placed in one of the guild's cities. */
  showZhuShou(): boolean {
    return isMember() && war().cityMap.length > 0 && (this.myGarrsionCityId === 0 || this.#hasFreeBeast);
  }
  /** Whether heroes or a beast could be placed in this city. */
  isWanted(cityId: number): boolean {
    if (!war().getCityOccupy(cityId)) return false;
    return this.myGarrsionCityId === 0 || (this.#hasFreeBeast && this.getCityDogz(cityId) === 0);
  }
  /** Whether the map of all states marks a state, because heroes or a beast could be placed there. */
  isWantedIn(stateId: number): boolean {
    const held = war().cityMap.filter((id) => Table.get('cityConfig', id)?.stateBelongs === stateId);
    return this.showZhuShou() && held.some((id) => this.myGarrsionCityId === 0 || this.getCityDogz(id) === 0);
  }
}

import { MsgCMD } from '../../core/events.ts';
import { Freshness } from '../../core/Freshness.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../core/settings.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { activityTime } from '../../core/timeFormats.ts';
import { openFromHub } from '../../game/arena/hub/contests.ts';
import { MaterilDataManager } from '../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../game/bag/gains/USEIngotMsg.ts';
import { buyTries } from '../../game/common/tries.ts';
import { whileHere } from '../../game/common/whileHere.ts';
import { CROSS_SERVER } from '../../game/imperialcity/HuangChengShopService.ts';
import { setFunByName } from '../../login/second/PublicGame2Fun.ts';
import type {
  BraveTrialCombatInfo,
  HczbFightReportInfo,
  HczbStandingInfo,
  RankGeneralInfo,
  Replies,
  Row,
} from '../../schema/types.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { addViewMsg, ViewCMD } from '../../ui/viewIds.ts';
import type { HuangChengZb } from './HuangChengZb.ts';
import { PlaceFights } from './PlaceFights.ts';
import { CITIES, KING, type Place, placesIn } from './places.ts';
import { seasonAt } from './season.ts';

const CITY = 33840;
const REPORTS = 33843;
const RANK = 33844;
const VIDEOS = 33845;
const BUY = 33854;

export type RankAward = Readonly<Row<'hczbRankConfig'>>;

/** The week's contest for the imperial city: who holds its places, what the player has taken, ranking and reports. */
export class HuangChengZbService extends BaseControl<HuangChengZb> {
  readonly fights = new PlaceFights();
  readonly #state = playerData(() => ({
    /** The player on the throne; undefined while a guard sits there. */
    gloryKing: undefined as RankGeneralInfo | undefined,
    /** The players who hold places, of all cities. `rankData` is the place. */
    infoShwo: [] as readonly RankGeneralInfo[],
    /** The cities whose holders the server has told. */
    toldCities: new Set<number>(),
    teamNum: 3,
    selectBtn: 1,
    standing: {
      thisCity: 0,
      number: 0,
      buyCount: 0,
      gloryAward: '',
      occupyCity: [],
      treasureAward: '',
      cityPlace: [],
      userCityPlace: '',
    } as Readonly<HczbStandingInfo>,
    rankMsg: [] as readonly RankGeneralInfo[],
    userRank: 0,
    cityId: 0,
    fightReport: [] as readonly HczbFightReportInfo[],
    allVideo: [] as readonly BraveTrialCombatInfo[],
  }));

  readonly rankTold = new Freshness();

  constructor() {
    super('HuangChengZb', CROSS_SERVER);
    setFunByName('PublicGame2Fun', 'getHuangChengZbred', this);
    addViewMsg(ViewCMD.HUANGCHENGZHENGBA, this);
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }
  #newDay(): void {
    if (!this.isCanOpen()) return;
    // Reset here, because some servers tell the player's own state only at the login.
    this.change({ number: numberSetting('hczb_num') || this.standing.number, buyCount: 0 });
    this.cityMsg();
  }

  // ---- the player's state

  get gloryKing(): RankGeneralInfo | undefined {
    return this.#state.gloryKing;
  }
  get teamNum(): number {
    return this.#state.teamNum;
  }
  get standing(): Readonly<HczbStandingInfo> {
    return this.#state.standing;
  }

  /** Called after the login. */
  getMsgCall(data: Replies[1000100]): void {
    const { gloryKing, infoShwo, teamNum, deploy1, deploy2, deploy3, borrow, ...standing } = data;
    const selectBtn = Math.min(standing.thisCity + 1, CITIES);
    Object.assign(this.#state, { gloryKing, infoShwo, teamNum: teamNum || 3, standing, selectBtn });
    this.#state.toldCities.clear();
    getInstance2('HuangChengZbDmblService').storeAttack([deploy1, deploy2, deploy3], borrow);
    this.#changed();
  }
  /** There is a new glory king. */
  kingCall({ gloryKing }: Replies[1000344]): void {
    this.#state.gloryKing = gloryKing;
    this.#changed();
  }
  occupyInfoCall({ occupyInfo }: Replies[1000377]): void {
    if (!occupyInfo) return;
    this.#hold([{ suitId: occupyInfo.rankData }], [occupyInfo]);
    this.#changed();
  }
  /** Takes the new holders of some places. A place has only one holder, and a player only one place. */
  #hold(places: readonly Pick<Place, 'suitId'>[], holders: readonly RankGeneralInfo[]): void {
    const isOther = ({ userId, rankData }: RankGeneralInfo) =>
      places.every(({ suitId }) => suitId !== rankData) && holders.every((it) => it.userId !== userId);
    this.#state.infoShwo = [...this.#state.infoShwo.filter(isOther), ...holders];
  }
  placeCall({ userCityPlace }: Replies[1000378]): void {
    this.change({ userCityPlace });
  }
  /** Works out what a challenge has changed. What the server tells later replaces that. */
  challenged({ suitId, city }: Place, isTaken: boolean): void {
    const { number, thisCity, ...places } = this.standing;
    const place = String(suitId);
    const withPlace = (taken: readonly string[]) => [...new Set([...taken, place])];
    const gains = {
      thisCity: Math.max(thisCity, Math.min(city, CITIES)),
      occupyCity: withPlace(places.occupyCity),
      cityPlace: withPlace(places.cityPlace),
      userCityPlace: place,
    };
    this.change({ number: Math.max(0, number - 1), ...(isTaken && gains) });
  }
  change(standing: Partial<HczbStandingInfo>): void {
    this.#state.standing = { ...this.standing, ...standing };
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD.HUANGCHENGZB_SELECT);
    Message.send(MsgCMD.ARENA_SHOP_RED);
  }

  // ---- the cities

  /** The selected city, from 1 to 16. */
  get selectBtn(): number {
    return this.#state.selectBtn;
  }
  isOpenCity(city: number): boolean {
    return city - 1 <= this.standing.thisCity;
  }
  isOpenPlace({ suitId, city }: Place): boolean {
    return this.isOpenCity(suitId === KING.seat ? KING.city : city);
  }
  selectCity(city: number): void {
    this.#state.selectBtn = city;
    Message.send(MsgCMD.HUANGCHENGZB_SELECT);
    this.cityMsg();
  }
  /** Asks for the holders of the selected city's places, and for the player's own state. */
  cityMsg(): void {
    const cityId = this.selectBtn;
    const take = ({ infoShwo, standing }: Replies[typeof CITY]) => {
      if (standing) this.#state.standing = standing;
      // With a new week, cities are locked again.
      this.#state.selectBtn = Math.min(this.selectBtn, this.standing.thisCity + 1);
      this.#state.toldCities.add(cityId);
      this.#hold(placesIn(cityId), infoShwo);
      // The player has selected another city meanwhile.
      if (cityId !== this.selectBtn) this.cityMsg();
      this.#changed();
      Message.send(MsgCMD.HUANGCHENGZB_BUYCOUNT);
    };
    SocketControl.fetch(CITY, take, this, { cityId });
  }
  /** Whether the holders of the selected city's places were told. */
  get areHoldersTold(): boolean {
    return this.#state.toldCities.has(this.selectBtn);
  }
  holderOf({ suitId }: Place): RankGeneralInfo | undefined {
    if (suitId === KING.seat) return this.gloryKing;
    return this.#state.infoShwo.find(({ rankData }) => rankData === suitId);
  }

  isOwn({ suitId }: Place): boolean {
    return this.standing.userCityPlace === String(suitId);
  }

  // ---- the season

  getHuangChengZBOpenTime(): string {
    const { phase, end } = seasonAt(TimeUtil.now());
    return `${phase === 'open' ? T.WZDFS_LAB16 : T.KAIQIDAOJISHI}:${activityTime(end - TimeUtil.now())}`;
  }
  getHuangChengZbred(): boolean {
    return this.isCanOpen() && getInstance2('HuangChengZbDtService').getRed();
  }
  /** Opens the main screen over the contest hub, or the fight that the player has left. */
  open(): void {
    if (!this.fights.openRunning()) openFromHub('HuangChengZbService');
  }

  // ---- challenges

  /** Ours: the settings with the number of challenges that can be bought in a day, and with their price. */
  buyChallenges(): void {
    const { number: left, buyCount: bought } = this.standing;
    const buy = (num: number) => SocketControl.send(BUY, { num }, this.#bought, this);
    buyTries({ left, bought, limit: numberSetting('hczb_buy_num'), price: textSetting('hczb_buy_cost'), buy });
  }
  #bought({ cost, number, buyCount }: Replies[typeof BUY]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.HUANGCHENGZB_BUY);
    this.#state.standing = { ...this.standing, number, buyCount };
    Message.send(MsgCMD.HUANGCHENGZB_BUYCOUNT);
  }

  // ---- the ranking

  get rankMsg(): readonly RankGeneralInfo[] {
    return this.#state.rankMsg;
  }
  /** The player's rank; 0: none. */
  get userRank(): number {
    return this.#state.userRank;
  }
  /** The city that the player guards; 0: none. */
  get cityId(): number {
    return this.#state.cityId;
  }
  getRank(): void {
    SocketControl.fetch(RANK, this.#rankCall, this);
  }
  #rankCall({ rankMsg, userRank, cityId }: Replies[typeof RANK]): void {
    this.rankTold.renew();
    Object.assign(this.#state, { rankMsg, userRank, cityId });
    Message.send(MsgCMD.HUANGCHENGZB_RANKMSG);
  }
  /** The awards of the cities, the highest city first. With 1, only those that bring something at the season's end. */
  getAwardArr(index = 0): RankAward[] {
    return Table.getAll('hczbRankConfig')
      .filter(({ award }) => index !== 1 || award !== '0')
      .sort((a, b) => b.cityId - a.cityId);
  }

  // ---- reports and recorded fights, the newest first

  get fightReport(): readonly HczbFightReportInfo[] {
    return this.#state.fightReport;
  }
  zhanBao(): void {
    SocketControl.fetch(REPORTS, this.#reportsCall, this);
  }
  #reportsCall({ fightReport }: Replies[typeof REPORTS]): void {
    this.#state.fightReport = fightReport.toSorted((a, b) => b.time - a.time);
    Message.send(MsgCMD.HUANGCHENGZB_REPORTMSG);
  }

  get allVideo(): readonly BraveTrialCombatInfo[] {
    return this.#state.allVideo;
  }
  miZangLuXiang(placeId: number): void {
    SocketControl.sendChoice(VIDEOS, { placeId }, whileHere(this.#videosCall), this);
  }
  #videosCall({ allVideo }: Replies[typeof VIDEOS]): void {
    this.#state.allVideo = allVideo.toSorted((a, b) => b.timestamp - a.timestamp);
    getInstance('ViewControl').addSmallPanel(makeView('HuangChengZbVideo'));
  }
}
register('HuangChengZbService', HuangChengZbService);

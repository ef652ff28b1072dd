import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData1 } from '../../../core/parse.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime, delimiterConvert, time } from '../../../core/timeFormats.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { previewAward } from '../../../game/common/AwardPreview.ts';
import { type ClaimState, claimState } from '../../../game/common/claimState.ts';
import { EarlyTap } from '../../../game/common/EarlyTap.ts';
import { takePack } from '../../../game/common/packs.ts';
import { RankPages } from '../../../game/common/RankPages.ts';
import { refuse } from '../../../game/common/refuse.ts';
import { Told } from '../../../game/common/Told.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { MapStringInfo, RankArenaInfo, RankGeneralInfo, Replies, Requests } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { DAYS, endOfSeason, mayFight, nextStart, type SeasonRules } from './season.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The place of the player who was liked, from 1 to 3. */
    LDLT_ZAN: number;
  }
}

const SIX_RING_MSG = 40001;
const SIX_RING_FLUSH_TARGET = 40004;
const SIX_RING_RANK_MSG = 40007;
const SIX_RING_GET_BOX_AWARD = 40014;
const SIX_RING_GET_RANK_DZ = 40015;
const SIX_RING_GET_RONGYAO_MSG = 40016;
const SIX_RING_BUY_CHANLAGE_PROP = 40018;

export const BOXES = [1, 2, 3] as const;
const TARGETS = 3;
const ANY_NUMBER = -1;

/** A target that the computer plays. All about him is in the row that his id names. */
const npcTarget = (rowId: number): RankArenaInfo => ({
  userId: -rowId,
  niceName: '',
  sexId: 0,
  fashion: 0,
  rank: 0,
  rankNum: 0,
  fightNum: 0,
  beLike: 0,
  mount: 0,
  mountHxStage: 0,
  title: 0,
  frameId: 0,
  mountSkinId: 0,
  serverId: 0,
});

const fights = () => getInstance2('LDLTFightService');

/** The season of the six-ring arena: targets, tickets, boxes, ranking and likes. The fights are `LDLTFightService`. */
export class LDLTService {
  /** When the season begins that is running or comes next, in ms. */
  startTime = 0;
  /** The boxes that were claimed today. */
  boxMsg = '';
  /** The player's rank; 0: none. */
  myRank = 0;
  myJiFen = this.initJiFen;
  /** How often the player has challenged others today. */
  fightCount = 0;
  targetMsg: readonly RankArenaInfo[] = [];
  /** The places of the last season's best three whom the player has liked. */
  dzMsg = '';
  /** How many likes each of these places has. */
  dzanMsg: readonly MapStringInfo[] = [];
  topThreeMsg: readonly RankGeneralInfo[] = [];
  /** The player's own rank in the last season. */
  lastTopRank = 0;
  rankMsg = new RankPages<RankGeneralInfo>();
  readonly told = new Told(() => this.getMsg());
  /** Lets the tap that opens the mode wait for the season, which decides which window opens. */
  readonly #way = new EarlyTap(this, () => this.told);

  constructor() {
    setFunByName('PublicGame2Fun', 'redAllLDLT', this);
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }

  // ---- settings

  /** The cost of a challenge, which is a ticket. */
  get atkCost(): string {
    return textSetting('six_ring_atk_cost');
  }
  /** How many challenges in a day open each box. */
  get boxNumDay(): number[] {
    return ParseData1(textSetting('six_ring_atk_award_day'), ':');
  }
  /** The points with which every player begins a season. */
  get initJiFen(): number {
    return numberSetting('six_ring_integral');
  }
  get rules(): SeasonRules {
    const [from = 0, to = 24] = ParseData1(textSetting('six_ring_fight_hours'), ':');
    return { days: numberSetting('six_ring_season_days') || DAYS, hours: [from, to] };
  }

  // ---- the season

  /** Why the player can't enter; "" if he can. Ours: the setting with the level. */
  getLock(): string {
    const level = numberSetting('six_ring_open_level');
    return getInstance('UserDataModel').userLv < level ? `${T.NEEDPLAYERLV}${level}` : '';
  }

  getMsg(): void {
    SocketControl.fetch(SIX_RING_MSG, this.getMsgCall, this);
  }
  /** Fields that are 0 or empty change nothing, so for a new season the old state has to be emptied first. */
  getMsgCall(data: Replies[typeof SIX_RING_MSG]): void {
    if (data.startTime && data.startTime !== this.startTime) {
      const { startTime } = data;
      Object.assign(this, { startTime, myRank: 0, lastTopRank: 0, myJiFen: this.initJiFen, dzMsg: '' });
    }
    if (data.boxMsg) this.boxMsg = data.boxMsg;
    if (data.rankNum) this.myRank = data.rankNum;
    if (data.jf) this.myJiFen = data.jf;
    if (data.fightCount) this.fightCount = data.fightCount;
    if (data.dzMsg) this.dzMsg = data.dzMsg;
    if (data.lastTopRank) this.lastTopRank = data.lastTopRank;
    if (data.ycTeamNum) fights().ycTeamNum = data.ycTeamNum;
    this.targetMsg = data.targetMsg;
    this.told.renew();
    this.randomTar();
    Message.send(MsgCMD.LDLT_MSG);
  }
  /** A new day: the boxes are closed again, and a new season may have begun. */
  zeroRefresh(): void {
    Object.assign(this, { boxMsg: '', fightCount: 0 });
    Message.send(MsgCMD.LDLT_MSG);
    this.getMsg();
    if (!this.getLock()) this.getRongYao();
  }

  /** A challenge has been settled. Only the server knows the new rank. */
  challenged(points: number): void {
    this.myJiFen = points;
    this.fightCount++;
    Message.send(MsgCMD.LDLT_MSG);
    getInstance('PanelControl').refreshRed();
    this.getMsg();
  }

  getOverTime(start = this.startTime): number {
    return endOfSeason(start, this.rules);
  }
  isCanFightByTime(): boolean {
    return mayFight(this.startTime, TimeUtil.now(), this.rules);
  }
  /** The days of the next season, as in "1.5-1.18". */
  getNextTime(): string {
    const start = nextStart(this.startTime, TimeUtil.now());
    return [start, this.getOverTime(start) - 1].map((it) => delimiterConvert(new Date(it), 3)).join('-');
  }
  /** Caption and countdown for the challenge screen. */
  getTimeStr(): { str: string; time: string } {
    const left = this.#untilChange();
    return { str: `${this.#hasBegun ? T.LDLT13 : T.LDLT14}:`, time: time(left) };
  }
  /** Caption and countdown for the contest hub; empty until the season is known. */
  getTimeStrLDLT(): string {
    if (!this.told.isKnown) return '';
    const left = activityTime(this.#untilChange());
    return `${this.#hasBegun ? T.WZDFS_LAB16 : T.KAIQIDAOJISHI}:${left}`;
  }
  get #hasBegun(): boolean {
    return TimeUtil.now() >= this.startTime;
  }
  #untilChange(): number {
    return Math.max(0, (this.#hasBegun ? this.getOverTime() : this.startTime) - TimeUtil.now());
  }

  /** Whether the player may skip fights. Ours: the setting with the level that it takes. */
  isCheck(isTip = false): boolean {
    const level = numberSetting('six_ring_skip_level');
    return getInstance('UserDataModel').userLv >= level || refuse(isTip, fillIn(T.LDLT18, [level]));
  }
  openTiShiTips(): void {
    showRules(fillIn(T.LDLT_RULES, [...this.rules.hours]));
  }

  /** Opens the mode, or its running fight. `fightType` is the fight or the replay that the player has just left. */
  openViewLDLT(fightType?: number): void {
    const lock = this.getLock();
    if (lock) TipsControl.show(lock);
    else this.#way.take(() => this.#open(fightType));
  }
  #open(fightType?: number): void {
    const battles = getInstance('FightControl');
    const views = getInstance('ViewControl');
    const isReplay = fightType === FightCMD.LIUDAOLEITAI_RECORD;
    const isRunning = !fights().isJump && battles.getFightService(FightCMD.LIUDAOLEITAI).isFighting;
    if (isRunning && fightType !== FightCMD.LIUDAOLEITAI) {
      battles.openFight(FightCMD.LIUDAOLEITAI);
      return;
    }
    views.addPanel(this.isCanFightByTime() || isReplay ? 'LDLTFightPanelControl' : 'LDLTsjryControl');
    if (isReplay) views.addSmallPanel(makeView('LDLTRecord'));
  }

  // ---- targets

  /** Fills the places of the targets with random teams of the computer while nobody can be challenged. */
  randomTar(): void {
    if (this.targetMsg.length >= TARGETS || this.isCanFightByTime()) return;
    const rows = Table.getAll('sixRingTeamConfig');
    const drawn = rows.length
      ? Array.from({ length: TARGETS }, () => rows[Math.floor(Math.random() * rows.length)]!)
      : [];
    this.targetMsg = drawn.map(({ id }) => npcTarget(id));
  }
  /** Whether the targets are known, and no new ones are on their way. */
  get knowsTargets(): boolean {
    return this.told.isKnown && !SocketControl.isWaiting(SIX_RING_FLUSH_TARGET);
  }
  refreshTar(): void {
    if (fights().getFighting()) TipsControl.show(T.LDLT10);
    else if (!this.isCanFightByTime()) TipsControl.show(T.LDLT11);
    else SocketControl.send(SIX_RING_FLUSH_TARGET, {}, this.refreshTarCall, this, this.#targetsRefused);
  }
  #targetsRefused(reason: string): void {
    TipsControl.show(reason, true);
    Message.send(MsgCMD.LDLT_RESH_TAR);
  }
  refreshTarCall({ targetMsg }: Replies[typeof SIX_RING_FLUSH_TARGET]): void {
    this.targetMsg = targetMsg;
    Message.send(MsgCMD.LDLT_RESH_TAR);
  }

  // ---- tickets

  planBuyProp(): void {
    const costProp = textSetting('six_ring_challenge_price');
    const purchase = {
      prop: this.atkCost,
      costProp,
      limitNum: ANY_NUMBER,
      limitLab: '',
      thisObj: this,
      fun: this.buyProp,
    };
    getInstance('ViewControl').addSmallPanel(makeView('ShopBuyPanel', purchase));
  }
  buyProp(num: number): void {
    SocketControl.send(SIX_RING_BUY_CHANLAGE_PROP, { num }, this.#bought, this);
  }
  #bought(deal: Replies[typeof SIX_RING_BUY_CHANLAGE_PROP]): void {
    takePack(deal, USEIngotMsg.LDLT_BUY_ADD, USEIngotMsg.LDLT_BUY_SUB);
    Message.send(MsgCMD.LDLT_BUY_PROP);
  }

  // ---- boxes, counted from 1

  boxState(id: number): ClaimState {
    const goal = this.boxNumDay[id - 1];
    const isReached = goal !== undefined && this.fightCount >= goal;
    return claimState(isReached, idsIn(this.boxMsg).includes(id));
  }
  /** The award of a box, which depends on its number of challenges, and not on its place. */
  getAwardByNum(num: number): string {
    const place = [1, 3, 5].indexOf(num) + 1;
    return place ? textSetting(`six_ring_award_day_${place}`) : '';
  }
  /** Claims a box, or shows what it will hold. */
  getAwardBox(id: number): void {
    const award = this.getAwardByNum(this.boxNumDay[id - 1] ?? 0);
    if (this.boxState(id) === 'claimable') {
      SocketControl.send(SIX_RING_GET_BOX_AWARD, { boxId: id }, this.#claimed, this);
    } else if (award) previewAward({ award, title: T.JIANGLIYVLAN, note: T.LDLT22 });
  }
  #claimed(
    { award }: Replies[typeof SIX_RING_GET_BOX_AWARD],
    { boxId }: Requests[typeof SIX_RING_GET_BOX_AWARD],
  ): void {
    this.boxMsg = [...idsIn(this.boxMsg), boxId].join(':');
    MaterilDataManager.add(award, USEIngotMsg.LDLT_BOX_ADD);
    Message.send(MsgCMD.LDLT_RECBOX);
    getInstance('PanelControl').refreshRed();
  }

  // ---- the last season's best three

  getRongYao(): void {
    SocketControl.fetch(SIX_RING_GET_RONGYAO_MSG, this.getRongYaoCall, this);
  }
  getRongYaoCall({ msg, dzMsg }: Replies[typeof SIX_RING_GET_RONGYAO_MSG]): void {
    this.topThreeMsg = msg;
    this.dzanMsg = dzMsg;
    Message.send(MsgCMD.LDLT_TOPTHREE);
  }
  likesOf(position: number): number {
    return Number(this.dzanMsg.find(({ key }) => key === String(position))?.value ?? 0);
  }
  isLiked(position: number): boolean {
    return idsIn(this.dzMsg).includes(position);
  }
  /** Likes one of the best three. That is possible once for each of them in a season. */
  dianZan(position: number): void {
    if (!this.isLiked(position)) SocketControl.send(SIX_RING_GET_RANK_DZ, { position }, this.dianZanCall, this);
  }
  dianZanCall(
    { award }: Replies[typeof SIX_RING_GET_RANK_DZ],
    { position }: Requests[typeof SIX_RING_GET_RANK_DZ],
  ): void {
    MaterilDataManager.add(award, USEIngotMsg.LDLT_ZAN_ADD);
    this.dzMsg = [...idsIn(this.dzMsg), position].join(':');
    this.setDZNum(position);
    getInstance('PanelControl').refreshRed();
    Message.send(MsgCMD.LDLT_ZAN, position);
  }
  setDZNum(position: number, num = 1): void {
    const key = String(position);
    const value = String(this.likesOf(position) + num);
    this.dzanMsg = [...this.dzanMsg.filter((it) => it.key !== key), { key, value }];
  }

  // ---- the ranking

  getRank(pageNum = 1): void {
    SocketControl.send(SIX_RING_RANK_MSG, { pageNum }, this.getRankCall, this);
  }
  getRankCall(
    { sixRingjf, myRank, rank }: Replies[typeof SIX_RING_RANK_MSG],
    { pageNum }: Requests[typeof SIX_RING_RANK_MSG],
  ): void {
    this.rankMsg = this.rankMsg.with(pageNum, rank);
    if (myRank) this.myRank = myRank;
    if (sixRingjf) this.myJiFen = sixRingjf;
    Message.send(MsgCMD.LDLT_RANK);
  }

  // ---- red dots

  boxRed(): boolean {
    return BOXES.some((id) => this.boxState(id) === 'claimable');
  }
  likeRed(): boolean {
    const { user_id: ownId } = getInstance('UserDataModel');
    return this.topThreeMsg.some(({ rank, userId }) => userId > 0 && userId !== ownId && !this.isLiked(rank));
  }
  redAllLDLT(): boolean {
    return !this.getLock() && (this.boxRed() || this.likeRed());
  }
}
register('LDLTService', LDLTService);

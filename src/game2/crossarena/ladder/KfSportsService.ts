import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { riddenMount } from '../../../game/arena/rival/ArenaEmenyInfo.ts';
import { ArenaEmenyInfo1 } from '../../../game/arena/rival/ArenaEmenyInfo1.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { refuse } from '../../../game/common/refuse.ts';
import { buyTries } from '../../../game/common/tries.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { CrossArenaFightRecordInfo, DeployInfo, Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { AttackNews } from '../AttackNews.ts';
import { Holders } from './Holders.ts';
import { KnownPlayers } from './KnownPlayers.ts';
import { type KfSportsInfoModel, npcRival, ownCard, playerRival } from './rivals.ts';

const CROSS_ARENA_GET_FIGHT_SHOW = 201903;
const CROSS_ARENA_GET_FIGHT_RECORD = 201904;
const CROSS_ARENA_GET_RECORD_FIGHT = 201905;
const CROSS_ARENA_GET_BUY_FIGHT_COUNT = 201907;
const CROSS_ARENA_GET_RANK_TARGET_MSG = 201908;
const CROSS_ARENA_GET_FIGHT_TARGET_MSG = 201909;
const CROSS_ARENA_GET_FIGHT = 201910;
const CROSS_ARENA_GET_ONE_KEY_FIGHT = 201911;

const FEATURE = 54;
const tip = { tooFew: 21, tooSoon: 34, npc: 38, busy: 40, settling: 234, noSkip: 238 } as const;
/** The server's words if somebody else is fighting the rival just now. */
const BUSY = '战斗目标忙碌中';
const MOST_LISTED = 100;
const MOST_BOUGHT_AT_ONCE = 99;

const fights = () => getInstance('FightControl');
const ownId = () => getInstance('UserDataModel').user_id;

/** The ladder of several servers: its ranks, the rivals on them, the challenges and their records. */
export class KfSportsService extends BaseControl {
  readonly #players = new KnownPlayers(() => this.getCler());
  readonly #state = playerData(() => ({
    holders: new Holders(),
    /** The ranks that the player may challenge, the best first. */
    fightShow: [] as readonly number[],
    surplusCount: 0,
    buyCount: 0,
    isClear: 0,
    deployModel: undefined as DeployInfo | undefined,
    /** The rank of the chosen rival, and the rank for which the running fight is. */
    fightId: 0,
    rankId: 0,
    isTgFight: false,
    /** When the ranks to challenge were last asked for, in ms. */
    rushEnemyTime: 0,
    /** The player has opened the ranking, so the players in it have to be known as well. */
    hasSeenRanking: false,
  }));

  readonly #told = new Freshness();
  readonly #attacks = new AttackNews('ladder');

  constructor() {
    super('KfSportsUi', FEATURE);
    setFunByName('PublicGame2Fun', 'getKFSRed', this);
  }

  // ---- the state

  /** How many challenges are left today. */
  get surplusCount(): number {
    return this.#state.surplusCount;
  }
  /** How many challenges are left; undefined until the server has told it, a while after the login. */
  get countTold(): number | undefined {
    return this.#told.isKnown ? this.surplusCount : undefined;
  }
  /** How many challenges were bought today. */
  get buyCount(): number {
    return this.#state.buyCount;
  }
  get cross_arena_num_max(): number {
    return numberSetting('cross_arena_num_max');
  }
  /** How many challenges can still be bought today. */
  getBuyNum(): number {
    return Math.max(numberSetting('cross_arena_num_buy') - this.#state.buyCount, 0);
  }
  get deployModel(): DeployInfo | undefined {
    return this.#state.deployModel;
  }
  kFStDefenseMsg(record: DeployInfo): void {
    this.#state.deployModel = record;
  }

  /** Takes the ladder's state, which may come in several pushes. Without `sign`, a push only has holders of ranks. */
  getMainMsgCall(push: Replies[1100111]): void {
    const state = this.#state;
    for (const { key, value } of push.rankUserMap) state.holders.give(Number(key), value);
    if (push.sign) {
      this.#told.renew();
      state.buyCount = push.buyCount;
      state.surplusCount = push.surplusCount;
      state.isClear = Number(push.isClear) || 0;
      if (push.deployModel) state.deployModel = push.deployModel;
      this.#showRanks(push.fightShow);
    }
    Message.send(MsgCMD.KFSPORTS_MSG);
    Message.send(MsgCMD.KFSPORTS_RANKMSG);
    // A player who has just won a shown rank may not be known yet.
    const shown = state.hasSeenRanking ? [...state.fightShow, ...this.listedRanks] : state.fightShow;
    if (this.view) this.#players.askAboutStrangers(this.#holdersOf(shown));
  }
  /** Sets the ranks that the player may challenge. "" changes nothing. */
  #showRanks(fightShow: string): void {
    if (fightShow) this.#state.fightShow = idsIn(fightShow).toSorted((a, b) => a - b);
  }

  /** Whether the server is settling the ladder. Meanwhile it refuses all requests about it. */
  getCler(isTip = false): boolean {
    const isSettling = this.#state.isClear !== 0;
    if (isSettling) refuse(isTip, T.SETTLEMENT);
    return isSettling;
  }
  /** How long it is until the day's awards for the ranks. */
  getTimeNum(): string {
    return this.getCler() ? T.SETTLEMENT : time(TimeUtil.getTimeToZeroPoint());
  }
  getKFSTimeNum(): string {
    return this.getCler() ? T.SETTLEMENT : T.ARENA_OVERLAB + this.getTimeNum();
  }
  getKFSRed(): boolean {
    return this.isCanOpen() && !this.getCler() && (this.#state.surplusCount > 0 || this.hasNews);
  }
  override redHandler(): boolean {
    return this.getKFSRed();
  }

  // ---- rivals

  /** The rank that a player holds; 0: none. */
  getRank(userId: number): number {
    return this.#state.holders.rankOf(userId);
  }
  #rivalAt(rank: number): KfSportsInfoModel {
    const userId = this.#state.holders.holderOf(rank);
    if (!userId) return npcRival(rank);
    return playerRival(rank, userId, userId === ownId() ? ownCard() : this.#players.cardOf(userId));
  }
  /** The rivals whom the player may challenge, and himself, the best first. If he has no rank, he comes last. */
  getShowArr(): KfSportsInfoModel[] {
    const { fightShow } = this.#state;
    const ownRank = this.getRank(ownId());
    const ranks = ownRank ? [...new Set([...fightShow, ownRank])].sort((a, b) => a - b) : fightShow;
    const rivals = ranks.map((rank) => this.#rivalAt(rank));
    return ownRank ? rivals : [...rivals, playerRival(0, ownId(), ownCard())];
  }
  getUserInfo(rank: number): KfSportsInfoModel | undefined {
    return this.getShowArr().find((rival) => rival.rank === rank);
  }
  /** The player's place in `getShowArr`, from 1. */
  getMyPos(): number {
    return this.getShowArr().findIndex(({ userId }) => userId === ownId()) + 1;
  }

  /** Asks for the ranks that can be challenged now. A tap, which comes without `isRush`, can't do so too often. */
  getMsg(isRush = false): void {
    if (this.getCler()) {
      Message.send(MsgCMD.KFSPORTS_MSG);
      return;
    }
    const now = TimeUtil.now();
    if (!isRush && now - this.#state.rushEnemyTime <= numberSetting('arena_refresh_interval') * 1000) {
      TipsControl.showById(tip.tooSoon);
      return;
    }
    // After the login, the server may have refused to tell of attacks, because it was settling the ladder.
    if (!this.#attacks.areKnown) this.lookForNews();
    this.#state.rushEnemyTime = now;
    const failed = (text: string) => this.#players.refreshFailed(text);
    SocketControl.send(CROSS_ARENA_GET_FIGHT_SHOW, {}, this.getMsgCall, this, failed);
  }
  getMsgCall({ fightShow }: Replies[typeof CROSS_ARENA_GET_FIGHT_SHOW]): void {
    this.#showRanks(fightShow);
    this.#players.askAbout(this.#holdersOf(this.#state.fightShow));
  }

  /** The ranks that the ranking lists. */
  get listedRanks(): readonly number[] {
    const last = Math.max(0, ...Table.getAll('crossArenaConfig').map(({ end }) => end));
    return Array.from({ length: Math.min(last, MOST_LISTED) }, (_, i) => i + 1);
  }
  getRankShow(): void {
    this.#state.hasSeenRanking = true;
    this.#players.askAbout(this.#holdersOf(this.listedRanks));
  }
  get rankArr(): KfSportsInfoModel[] {
    return this.listedRanks.map((rank) => this.#rivalAt(rank));
  }

  #holdersOf(ranks: readonly number[]): number[] {
    return ranks.map((rank) => this.#state.holders.holderOf(rank));
  }

  /** `text` is "userId:rank" joined by "#"; user 0 is the computer. */
  rankChange(text: string): void {
    const ranks = ParseData(text).flatMap(([userId = 0, rank = 0]) => {
      if (rank) this.#state.holders.give(rank, userId);
      return rank || [];
    });
    if (ranks.some((rank) => this.#state.fightShow.includes(rank))) this.getMsg(true);
  }

  /** Shows a player of the ranking, after a tap on his head. */
  lookEmenyMsg(rankId: number): void {
    SocketControl.sendChoice(CROSS_ARENA_GET_RANK_TARGET_MSG, { rankId }, whileHere(this.lookEmenyCall), this);
  }
  lookEmenyCall({ isNpc, rankTargetUser }: Replies[typeof CROSS_ARENA_GET_RANK_TARGET_MSG]): void {
    if (isNpc || !rankTargetUser) TipsControl.showById(tip.npc);
    else getInstance('ViewControl').addSmallPanel(makeView('ArenaEmenyInfoUi', new ArenaEmenyInfo1(rankTargetUser)));
  }

  // ---- a challenge

  /** Whether fights are decided without being shown. */
  get isTgFight(): boolean {
    return this.#state.isTgFight;
  }
  switchSkip(): void {
    if (this.getIsJumpFight(true)) this.#state.isTgFight = !this.#state.isTgFight;
  }
  /** Whether the player may skip fights. Ours: the setting with the level for that. */
  getIsJumpFight(isTip = false): boolean {
    const level = numberSetting('cross_arena_skip_level');
    return getInstance('UserDataModel').userLv >= level || refuse(isTip, tip.noSkip, level);
  }

  /** Whether a challenge is running, from the request for the rival's team to the reply to the report. */
  get isFight(): boolean {
    const isWaiting = [CROSS_ARENA_GET_FIGHT_TARGET_MSG, CROSS_ARENA_GET_FIGHT].some((it) =>
      SocketControl.isWaiting(it),
    );
    return isWaiting || fights().getFightService(FightCMD.KUAFUJINGJI).isFighting;
  }

  /** Opens the line-up for a challenge, or begins it at once if fights are skipped. A running fight shows instead. */
  chooseRival({ rank }: KfSportsInfoModel): void {
    if (fights().getFightService(FightCMD.KUAFUJINGJI).isFighting) {
      fights().openFight(FightCMD.KUAFUJINGJI);
      return;
    }
    if (!this.#mayChallenge()) return;
    this.#state.fightId = rank;
    if (this.isTgFight) getInstance('FightDmblService').whenTold(() => this.challengeStart());
    else getInstance('FightDmblService').openDmblView(HeroDmblCMD.KFJJCATTACK);
  }
  #mayChallenge(): boolean {
    if (this.isFight) return refuse(true, tip.settling);
    if (this.#state.surplusCount > 0) return true;
    this.buy();
    return false;
  }
  /** Begins the fight against the chosen rival. A player's team is fetched first; the computer's are in the tables. */
  challengeStart(): void {
    if (!this.#mayChallenge()) return;
    const rankId = this.#state.fightId;
    if (this.#state.holders.holderOf(rankId)) this.getEmenyMsg(rankId);
    else this.#fightNpc(rankId);
  }
  #fightNpc(rankId: number): void {
    this.#state.rankId = rankId;
    fights().beginCheck(FightCMD.KUAFUJINGJI, rankId, this.isTgFight);
  }
  getEmenyMsg(rankId: number): void {
    SocketControl.send(CROSS_ARENA_GET_FIGHT_TARGET_MSG, { rankId }, this.emenyMsgCall, this, this.emenyMsgSbCall);
  }
  emenyMsgCall(
    reply: Replies[typeof CROSS_ARENA_GET_FIGHT_TARGET_MSG],
    { rankId }: Requests[typeof CROSS_ARENA_GET_FIGHT_TARGET_MSG],
  ): void {
    if (reply.isNpc) {
      this.#state.holders.give(rankId, 0);
      this.#fightNpc(rankId);
      return;
    }
    if (!reply.fightHero.length) {
      this.emenyMsgSbCall(T.KFS_NO_TEAM);
      return;
    }
    this.#state.rankId = rankId;
    const rival = { ...this.#rivalAt(rankId), ...riddenMount(reply), mountSkinId: reply.mountSkinId };
    fights().beginArena(FightCMD.KUAFUJINGJI, reply.fightHero, rival, this.isTgFight);
  }
  /** The challenge was refused: closes the line-up, so that the rivals show again. */
  emenyMsgSbCall(text: string): void {
    getInstance('ViewControl').removePanel('HeroDmblControl');
    if (text === BUSY) TipsControl.showById(tip.busy);
    else TipsControl.show(text, true);
  }

  /** Reports a fight, for the rank for which it was begun. */
  challenge(result: FightReport): void {
    const { rankId, holders } = this.#state;
    const report = { ...result, rankId, targetUserId: holders.holderOf(rankId) };
    SocketControl.send(CROSS_ARENA_GET_FIGHT, report, this.challengeCall, this, this.openLose);
  }
  challengeCall({ rankIsChange, award, fightRecordModel }: Replies[typeof CROSS_ARENA_GET_FIGHT]): void {
    MaterilDataManager.add(award, USEIngotMsg.JUEZHANDIANFENG, SILENT);
    this.#challenged();
    fights().openWin(FightCMD.KUAFUJINGJI, award, fightRecordModel);
    this.rankChange(rankIsChange);
  }
  openLose(text: string): void {
    TipsControl.show(text, true);
    fights().openLose(FightCMD.KUAFUJINGJI);
  }
  #challenged(): void {
    this.#state.surplusCount--;
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.KUAFUJINGJICHANG, 1);
    Message.send(MsgCMD.KFSPORTS_BUYCOUNT);
  }

  /** Takes the award of a challenge without a fight. */
  onekeyFight(): void {
    if (this.getCler(true) || !this.#mayChallenge()) return;
    SocketControl.send(CROSS_ARENA_GET_ONE_KEY_FIGHT, { num: 1 }, this.onekeyFightCall, this);
  }
  onekeyFightCall({ award }: Replies[typeof CROSS_ARENA_GET_ONE_KEY_FIGHT]): void {
    MaterilDataManager.add(award, USEIngotMsg.JUEZHANDIANFENG);
    this.#challenged();
  }

  // ---- buying challenges

  buy(): void {
    if (this.#state.surplusCount > 0) {
      TipsControl.show(T.KFS_TRIES_LEFT);
      return;
    }
    const price = textSetting('cross_arena_num_cost');
    if (this.getBuyNum() > 0 && !checkCost(price, { tip: tip.tooFew })) return;
    buyTries({
      left: this.#state.surplusCount,
      bought: 0,
      limit: Math.min(this.getBuyNum(), MOST_BOUGHT_AT_ONCE),
      price,
      buy: (count) => this.buyPhysical(count),
    });
  }
  buyPhysical(num: number): void {
    const cost = textSetting('cross_arena_num_cost');
    if (this.getCler(true) || !checkCost(cost, { times: num, tip: tip.tooFew })) return;
    SocketControl.send(CROSS_ARENA_GET_BUY_FIGHT_COUNT, { num, cost }, this.buyPhysicalCallBack, this);
  }
  buyPhysicalCallBack(
    { cost }: Replies[typeof CROSS_ARENA_GET_BUY_FIGHT_COUNT],
    { num }: Requests[typeof CROSS_ARENA_GET_BUY_FIGHT_COUNT],
  ): void {
    MaterilDataManager.sub(cost, USEIngotMsg.JUEZHANDIANFENG);
    this.#state.surplusCount += num;
    this.#state.buyCount += num;
    Message.send(MsgCMD.KFSPORTS_BUYCOUNT);
  }

  // ---- records

  getGameRecord(): void {
    SocketControl.send(CROSS_ARENA_GET_FIGHT_RECORD, {}, this.gameRecordCall, this);
  }
  gameRecordCall({ fightRecord }: Replies[typeof CROSS_ARENA_GET_FIGHT_RECORD]): void {
    this.#attacks.takeAll(fightRecord);
    this.#attacks.markRead();
    Message.send(MsgCMD.KFSPORTS_NEWS);
    Message.send(
      MsgCMD.KFSPORTS_RECORD,
      fightRecord.toSorted((a, b) => b.addTime - a.addTime),
    );
  }
  /** Whether somebody has challenged the player since he last read his reports. */
  get hasNews(): boolean {
    return this.#attacks.areUnread;
  }
  lookForNews(): void {
    SocketControl.fetch(CROSS_ARENA_GET_FIGHT_RECORD, this.#newsCall, this);
  }
  #newsCall({ fightRecord }: Replies[typeof CROSS_ARENA_GET_FIGHT_RECORD]): void {
    this.#attacks.takeAll(fightRecord);
    Message.send(MsgCMD.KFSPORTS_NEWS);
  }
  newRecordCall({ model }: Replies[1100113]): void {
    if (model) this.#attacks.take(model);
    Message.send(MsgCMD.KFSPORTS_NEWS);
  }
  playRecord({ sign }: CrossArenaFightRecordInfo): void {
    SocketControl.send(CROSS_ARENA_GET_RECORD_FIGHT, { sign }, this.fightRecordCall, this);
  }
  fightRecordCall({ fightMsg }: Replies[typeof CROSS_ARENA_GET_RECORD_FIGHT]): void {
    if (fightMsg) fights().playback(fightMsg, FightCMD.KUAFUJJ_FIGHT1);
    else TipsControl.show(T.LDLT12);
  }
}
register('KfSportsService', KfSportsService);

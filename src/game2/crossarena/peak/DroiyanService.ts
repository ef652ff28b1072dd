import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { contestDotsChanged } from '../../../game/arena/hub/contests.ts';
import { riddenMount } from '../../../game/arena/rival/ArenaEmenyInfo.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { checkCost, costWords } from '../../../game/common/cost.ts';
import type { PhaseNow } from '../../../game/common/phases.ts';
import { ask } from '../../../game/common/Question.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { refuse } from '../../../game/common/refuse.ts';
import { Told } from '../../../game/common/Told.ts';
import { buyTries, isUnsettled } from '../../../game/common/tries.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import type { TeamFields } from '../../../game/lineup/draft/team.ts';
import { type LineupRecord, lineupString, UNSAVED } from '../../../game/lineup/record.ts';
import { sendSave } from '../../../game/lineup/sendSave.ts';
import type { DeployInfo, DueltallMainLogInfo, Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { Holders } from '../ladder/Holders.ts';
import { type Card, type KfSportsInfoModel, ownCard, playerRival, readCard } from '../ladder/rivals.ts';
import { peakAttack } from './lineups.ts';
import { Reports } from './Reports.ts';
import { type Stage, type Stock, stageAt, stockAt } from './round.ts';

const GET_PLAYERS = 21003;
const SIGN_UP = 21004;
const CHANGE_DEFENCE = 21005;
const GET_TEAM = 21006;
const REPORT = 21007;
const MAY_CHALLENGE = 21008;
const BUY_FIGHTS = 21009;
const DEAL_ANEW = 21010;
const GET_HEALTH = 21021;

const FEATURE = 15;
const MINUTE = 60_000;
const tip = { tooSoon: 34, settling: 234 } as const;

const fights = () => getInstance('FightControl');
const ownId = () => getInstance('UserDataModel').user_id;

type Fought = Pick<DueltallMainLogInfo, 'rankChange' | 'rank' | 'userId' | 'beUserId' | 'winUserId' | 'addTime'>;

/** Asks whether the player wants to pay a price, and checks whether he can. */
const agrees = (price: string): Promise<boolean> =>
  new Promise((resolve) => {
    const yes = () => resolve(checkCost(price));
    ask({ text: fillIn(T.PEAK_CHANGE_COST, [costWords(price)]), yes, closed: () => resolve(false) });
  });

/**
 * The peak arena: the round, its ranks and opponents, the player's defence, his challenges, and the reports.
 * Ours: the settings whose names begin with `dueltall_`.
 */
export class DroiyanService extends BaseControl {
  readonly #state = playerData(() => ({
    isApply: false,
    applyNum: 0,
    /** The players of the last round, the best first. */
    lastRound: [] as Card[],
    holders: new Holders(),
    /** The players of this round by user id, and until when each of them can't be challenged. */
    cards: new Map<number, Card>(),
    safeUntil: new Map<number, number>(),
    /** The ranks that the player may challenge. */
    canFightSet: [] as readonly number[],
    refreshTime: 0,
    deployModel: undefined as DeployInfo | undefined,
    nextFreeTime: 0,
    stock: { count: 0, since: 0 } as Stock,
    evenWin: 0,
    /** The health of wounded heroes, from 0 to 1. */
    health: new Map<number, number>(),
    /** How many fights the player had left when the server told that health. */
    fightsWhenTold: 0,
    rivalId: 0,
    /** The player's changes to the main line-up, which hold for one challenge. */
    attack: {} as LineupRecord,
  }));
  readonly reports = new Reports(() => this.#changed());
  /** Whether the state of the round was told. It can't be asked for, because it comes with each login. */
  readonly told = new Told(() => {});
  readonly players = new Told(() => SocketControl.fetch(GET_PLAYERS, this.playersCall, this));
  readonly health = new Told(() => SocketControl.fetch(GET_HEALTH, this.healthCall, this));

  constructor() {
    super('DroiyanUi', FEATURE);
  }

  // ---- the round

  get stage(): PhaseNow<Stage> {
    return stageAt(TimeUtil.now(), numberSetting('dueltall_sign_up_hours'));
  }
  get isApply(): boolean {
    return this.#state.isApply;
  }
  get applyNum(): number {
    return this.#state.applyNum;
  }
  /** Whether the player may challenge others now. */
  get isPlaying(): boolean {
    return this.isApply && this.stage.phase === 'fights';
  }
  override redHandler(): boolean {
    if (!this.told.isKnown) return false;
    if (this.reports.hasNews) return true;
    return this.isPlaying ? this.fightCount >= this.mostFights : !this.isApply && this.stage.phase === 'signUp';
  }

  signUpCall({ endRank, isApply, applyNum }: Replies[1000243]): void {
    const lastRound = ParseData3(endRank, '#').map(readCard);
    Object.assign(this.#state, { lastRound, isApply: isApply === 1, applyNum });
    this.#changed();
    // A new round has new reports.
    if (this.isCanOpen()) this.reports.lookForNews();
  }
  stateCall(push: Replies[1000244]): void {
    const { applyNum, nextFreeTime, deployModel, refreshTime, evenWin, canFightSet } = push;
    const holders = new Holders();
    for (const { key, value } of push.rank) holders.give(value, Number(key));
    const safeUntil = new Map(push.AllProtectTimeMap.map(({ key, value }) => [Number(key), Number(value)]));
    const told = { applyNum, nextFreeTime, deployModel, refreshTime, evenWin, canFightSet };
    Object.assign(this.#state, told, { holders, safeUntil });
    this.#keepStock(push);
    this.told.renew();
    this.#changed();
    this.players.forget();
    if (push.applyUserMap.length) this.playersCall(push);
    else if (this.view) this.players.ask();
  }
  playersCall({ applyUserMap }: Pick<Replies[typeof GET_PLAYERS], 'applyUserMap'>): void {
    for (const card of applyUserMap.map(readCard)) this.#state.cards.set(card.userId, card);
    this.players.renew();
    this.#changed();
  }
  /** A player has joined the round, or his looks have changed. */
  playerCall({ model }: Replies[200106]): void {
    if (!model) return;
    const { userId, petName: name, serverId, fightNum: fightingCapacity, hpMax: _, ...looks } = model;
    const card = { ...looks, userId, name: nameWithServer({ name, serverId }), fightingCapacity };
    this.#state.cards.set(userId, { ...card, title: 0, mountSkinId: 0 });
    this.#changed();
  }
  mainLogCall({ log }: Replies[200103]): void {
    if (log) this.#settle(log);
    this.#changed();
  }
  /** The report of a fight in which somebody has challenged the player. */
  ownLogCall({ log }: Replies[200102]): void {
    if (!log) return;
    this.#settle(log);
    this.reports.newLogCall(log);
  }
  /** Protects a beaten defender for a while. If the attacker has won a better rank, the two swap theirs. */
  #settle({ rankChange, rank, userId, beUserId, winUserId, addTime }: Fought): void {
    const { holders, safeUntil } = this.#state;
    const place = rankChange > 0 ? rank : holders.rankOf(beUserId);
    const { byFail = 0 } =
      Table.getAll('dueltallRankConfig').find(({ min, max }) => min <= place && place <= max) ?? {};
    if (winUserId === userId) safeUntil.set(beUserId, addTime + byFail * MINUTE);
    if (rankChange <= 0) return;
    holders.give(rank, userId);
    holders.give(rank + rankChange, beUserId);
  }
  #changed(): void {
    Message.send(MsgCMD.JUEZHANDIANFENG_RED);
    contestDotsChanged();
  }

  // ---- who takes part

  /** The player's rank; 0: none. */
  get rank(): number {
    return this.#state.holders.rankOf(ownId());
  }
  cardOf(userId: number): Card | undefined {
    return userId === ownId() ? ownCard() : this.#state.cards.get(userId);
  }
  #holderOf(rank: number): KfSportsInfoModel[] {
    const userId = this.#state.holders.holderOf(rank);
    return userId ? [playerRival(rank, userId, this.cardOf(userId))] : [];
  }
  get ranking(): KfSportsInfoModel[] {
    return Array.from({ length: this.applyNum }, (_, i) => i + 1).flatMap((rank) => this.#holderOf(rank));
  }
  /** The opponents, the best first. One of the listed ranks may be the player's by now, and is left out. */
  get opponents(): KfSportsInfoModel[] {
    const ranks = this.#state.canFightSet.filter((rank) => rank !== this.rank).sort((a, b) => a - b);
    return ranks.flatMap((rank) => this.#holderOf(rank));
  }
  get lastRound(): KfSportsInfoModel[] {
    return this.#state.lastRound.map((card, i) => playerRival(i + 1, card.userId, card));
  }
  /** The player's rank in the last round; 0: he didn't take part. */
  get lastRank(): number {
    return this.#state.lastRound.findIndex(({ userId }) => userId === ownId()) + 1;
  }
  /** How long a player can't be challenged yet, in ms. */
  protectionOf(userId: number): number {
    return Math.max((this.#state.safeUntil.get(userId) ?? 0) - TimeUtil.now(), 0);
  }

  dealAnew(): void {
    if (TimeUtil.now() - this.#state.refreshTime <= numberSetting('arena_refresh_interval') * 1000)
      TipsControl.showById(tip.tooSoon);
    else SocketControl.send(DEAL_ANEW, {}, this.#opponentsCall, this);
  }
  #opponentsCall({ canFightSet, refreshTime }: Replies[typeof DEAL_ANEW]): void {
    Object.assign(this.#state, { canFightSet, refreshTime });
    this.#changed();
  }

  // ---- the defence

  get deployModel(): DeployInfo | undefined {
    return this.#state.deployModel;
  }
  setDefenseMsg(deployModel: DeployInfo): void {
    this.#state.deployModel = deployModel;
    Message.send(MsgCMD.JUZHANDIANFENGHP);
  }
  /** Saves the defence. For the first time in a round, this signs the player up. Later changes may cost something. */
  async saveTeam(fields: TeamFields): Promise<boolean> {
    if (!this.isApply) return sendSave(SIGN_UP, fields, this.#signedUp);
    const cost = TimeUtil.now() < this.#state.nextFreeTime ? textSetting('dueltall_deploy_cost') : '';
    const isAgreed = !cost || (await agrees(cost));
    return isAgreed && sendSave(CHANGE_DEFENCE, { ...fields, cost }, this.#defenceChanged);
  }
  readonly #signedUp = ({ deployModel, isApply, applyNum }: Replies[typeof SIGN_UP]): boolean => {
    Object.assign(this.#state, { isApply: isApply === 1, applyNum });
    if (deployModel) this.setDefenseMsg(deployModel);
    this.#changed();
    return this.isApply;
  };
  readonly #defenceChanged = ({ cost, deployModel, nextFreeTime }: Replies[typeof CHANGE_DEFENCE]): boolean => {
    this.#state.nextFreeTime = nextFreeTime;
    if (!deployModel) return refuse(true, T.PRICE_CHANGED);
    if (cost) MaterilDataManager.sub(cost, USEIngotMsg.JUEZHANDIANFENG);
    this.setDefenseMsg(deployModel);
    return true;
  };

  // ---- the fights that the player has left

  get mostFights(): number {
    return numberSetting('dueltall_fight_max');
  }
  /** How long a spent fight takes to come back, in ms. */
  get #recoveryTime(): number {
    return numberSetting('dueltall_fight_minutes') * MINUTE;
  }
  get #stock(): Stock {
    return stockAt(this.#state.stock, TimeUtil.now(), { most: this.mostFights, every: this.#recoveryTime });
  }
  get fightCount(): number {
    return this.#stock.count;
  }
  /** How long it is until the next fight comes back, in ms. */
  get untilNext(): number {
    return this.#stock.since + this.#recoveryTime - TimeUtil.now();
  }
  /** A number that changes with each spent fight, but not when one comes back. Undefined until the server tells it. */
  get spentFights(): number | undefined {
    if (!this.told.isKnown) return undefined;
    const { count, since } = this.#state.stock;
    return since - count * this.#recoveryTime;
  }
  #keepStock({ fightCount: count, lastRecoverTime: since }: { fightCount: number; lastRecoverTime: number }): void {
    this.#state.stock = { count, since };
  }

  buy(): void {
    const limit = this.mostFights - this.fightCount;
    const price = textSetting('dueltall_fight_cost');
    if (limit > 0) buyTries({ left: this.fightCount, bought: 0, limit, price, buy: (num) => this.#buy(num) });
    else TipsControl.show(T.PEAK_FULL);
  }
  #buy(num: number): void {
    if (checkCost(textSetting('dueltall_fight_cost'), { times: num }))
      SocketControl.send(BUY_FIGHTS, { num }, this.#buyCall, this);
  }
  #buyCall(reply: Replies[typeof BUY_FIGHTS]): void {
    MaterilDataManager.sub(reply.cost, USEIngotMsg.JUEZHANDIANFENG);
    this.#keepStock(reply);
    this.#changed();
  }

  // ---- a challenge

  get evenWin(): number {
    return this.#state.evenWin;
  }
  /** A hero's health, from 0 to 1. When a fight comes back, it heals all heroes. */
  healthOf(heroId: number): number {
    const { health, fightsWhenTold } = this.#state;
    return this.fightCount > fightsWhenTold ? 1 : (health.get(heroId) ?? 1);
  }
  healthCall({ heroHp, heroMaxHp }: Replies[typeof GET_HEALTH]): void {
    const full = new Map(heroMaxHp.map(({ key, value }) => [key, value]));
    this.#state.health = new Map(heroHp.map(({ key, value }) => [Number(key), value / (full.get(key) || 1)]));
    this.#state.fightsWhenTold = this.fightCount;
    this.health.renew();
    Message.send(MsgCMD.JUZHANDIANFENGHP);
  }

  /** Opens the line-up for a challenge. If a fight is running, shows that instead. */
  chooseRival(targetUserId: number): void {
    if (fights().getFightService(FightCMD.DAINFENGJINGJI).isFighting) fights().openFight(FightCMD.DAINFENGJINGJI);
    else if (this.#mayChallenge())
      SocketControl.sendChoice(MAY_CHALLENGE, { targetUserId }, whileHere(this.#mayChallengeCall), this);
  }
  #mayChallenge(): boolean {
    if (isUnsettled(FightCMD.DAINFENGJINGJI, REPORT)) TipsControl.showById(tip.settling);
    else if (this.fightCount > 0) return true;
    else this.buy();
    return false;
  }
  #mayChallengeCall(
    { ret, needTime }: Replies[typeof MAY_CHALLENGE],
    { targetUserId }: Requests[typeof MAY_CHALLENGE],
  ): void {
    this.#state.safeUntil.set(targetUserId, TimeUtil.now() + needTime);
    this.#changed();
    if (!ret) {
      TipsControl.show(T.PEAK_PROTECTED);
      return;
    }
    Object.assign(this.#state, { rivalId: targetUserId, attack: {} });
    this.health.forget();
    getInstance('ViewControl').addPanel('HeroDmblControl', peakAttack);
  }
  get attackTeam(): DeployInfo {
    return { ...UNSAVED, ...getInstance('HeroDmblService').getMsg(), ...this.#state.attack };
  }
  /** Sets the line-up for this challenge. The main line-up doesn't change. */
  setAttack(team: TeamFields): void {
    this.#state.attack = { ...team, heroSupportId: 0 };
  }
  challengeStart(): void {
    if (!this.#mayChallenge()) return;
    const formationId = getInstance('FightDmblService').getFormationId(FightCMD.DAINFENGJINGJI);
    const team = { formationId, formationMsg: lineupString(this.attackTeam) };
    SocketControl.send(GET_TEAM, { targetUserId: this.#state.rivalId, ...team }, this.#teamCall, this, this.#refused);
  }
  #teamCall(reply: Replies[typeof GET_TEAM], { targetUserId }: Requests[typeof GET_TEAM]): void {
    const card = this.cardOf(targetUserId);
    if (!reply.fightHero.length || !card) this.#refused(T.KFS_NO_TEAM);
    else fights().beginArena(FightCMD.DAINFENGJINGJI, reply.fightHero, { ...card, ...riddenMount(reply) });
  }
  /** The challenge was refused: closes the line-up, so that the opponents show again. */
  #refused(text: string): void {
    getInstance('ViewControl').removePanel('HeroDmblControl');
    TipsControl.show(text, true);
  }

  challenge(result: FightReport, targetUserId: number, heroHp: string): void {
    SocketControl.send(REPORT, { ...result, targetUserId, heroHp }, this.#challengeCall, this, this.#reportFailed);
  }
  #challengeCall(reply: Replies[typeof REPORT], { winUserId, targetUserId }: Requests[typeof REPORT]): void {
    const { oldRank, newRank } = reply;
    const isWin = winUserId === ownId();
    const award = [reply.award, reply.evenWinAward].filter(Boolean).join('#');
    MaterilDataManager.add(award, USEIngotMsg.JUEZHANDIANFENG, SILENT);
    this.#state.evenWin = isWin ? this.evenWin + 1 : 0;
    const fought = { userId: ownId(), beUserId: targetUserId, winUserId, addTime: TimeUtil.now() };
    this.#settle({ ...fought, rank: newRank, rankChange: oldRank - newRank });
    this.#keepStock(reply);
    this.#opponentsCall(reply);
    const { name, fashion, sexId } = ownCard();
    const head1 = getInstance('LeadActorService').getHeadImage(fashion, sexId);
    const score = { head1, name1: name, score1: newRank, add_score1: oldRank - newRank, awardArr: award };
    fights().openWin(FightCMD.DAINFENGJINGJI, award, isWin ? reply : score);
  }
  /** The report has failed, perhaps because the round has ended. The fight may have been won, so no defeat is shown. */
  #reportFailed(text: string): void {
    TipsControl.show(text, true);
    fights().removeWinHandler(FightCMD.DAINFENGJINGJI);
  }
}
register('DroiyanService', DroiyanService);

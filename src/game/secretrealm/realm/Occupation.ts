import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import type { DeployInfo, RanSecretInfo, Replies, Row, SecretInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ArenaEmenyInfo } from '../../arena/rival/ArenaEmenyInfo.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { checkCost } from '../../common/cost.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { bandOf } from '../../common/rankRow.ts';
import { refuse } from '../../common/refuse.ts';
import { buyTries, isUnsettled } from '../../common/tries.ts';

const GET_MSG = 30504;
const FIGHT_MSG = 30505;
const BUY_COUNT = 30506;
const FIGHT_PVP = 30510;
const RANK_MSG = 30512;

const TIP = { noGuild: 152, ownPoint: 61 } as const;
export const POINTS_ON_VIEW = 5;
const MOST_AT_ONCE = 99;

/** A point of the realm. */
export interface SecretRankInfoModel {
  config: Readonly<Row<'secretIntegralConfig'>>;
  /** The player who holds the point; undefined while its NPCs do. */
  holder: SecretInfo | undefined;
}

const fights = () => getInstance('FightControl');

/** The points of the realm that the player is in, the fights for them, and the guilds' ranking there. */
export class Occupation {
  /** The realm's points, in the order of their table. */
  secretMap: readonly SecretRankInfoModel[] = [];
  /** The line-up that defends the player's point. */
  deployModel: DeployInfo | undefined;
  /** The tab on view, from 1 on, each of which has five points, and below, how far the tabs are scrolled. */
  index = 1;
  sclpos = 0;
  /** The index, among the five on view, of the point for which the player sets his line-up. */
  fightId = 0;

  /** The rank of the player's guild in the realm; 0 if it has none. */
  rank = 0;
  rankIntegral = 0;
  rankMsgArr: readonly RanSecretInfo[] = [];
  readonly rankTold = new Freshness();
  /** Whether the server has told the day's challenges. */
  readonly #told = new Freshness();

  /** Today's challenges: free ones used, then bought ones, then bought ones used. */
  freeChallengeNum = 0;
  buyChallengeNum = 0;
  consumeBuyCount = 0;

  readonly #realm: { readonly secretId: number };
  /** The point that is fought for, and the user id of its holder, or 0 for NPCs. */
  #fight = { suitId: 0, holderId: 0 };

  constructor(realm: { readonly secretId: number }) {
    this.#realm = realm;
  }

  // ---- points

  getMsg(): void {
    SocketControl.send(GET_MSG, {}, this.getMsgCall1, this);
  }
  /** Fetches the points in the background. The red dot needs the day's challenges even before the screen opens. */
  load(): void {
    if (this.#realm.secretId) SocketControl.fetch(GET_MSG, this.getMsgCall1, this);
  }
  getMsgCall1(reply: Replies[typeof GET_MSG]): void {
    const { secretMap, freeChallengeNum, buyChallengeNum, consumeBuyCount, arenaDeploy } = reply;
    this.#told.renew();
    Object.assign(this, { freeChallengeNum, buyChallengeNum, consumeBuyCount });
    const holders = new Map(secretMap.map(({ id, secretModel }) => [Number(id), secretModel]));
    this.secretMap = Table.findArrByObj('secretIntegralConfig', { secretId: this.#realm.secretId }).map((config) => {
      const holder = holders.get(config.suitId);
      return { config, holder: holder?.userId ? holder : undefined };
    });
    if (arenaDeploy) this.setDefenseMsg(arenaDeploy);
    Message.send(MsgCMD.SECRET_MSG);
  }
  setDefenseMsg(record: DeployInfo): void {
    this.deployModel = record;
  }

  /** Forgets the points and ranks of the old realm, when the player has entered another one. */
  showFirst(): void {
    this.index = 1;
    this.sclpos = 0;
    this.secretMap = [];
    Object.assign(this, { rank: 0, rankIntegral: 0, rankMsgArr: [] });
  }
  get tabs(): number[] {
    const last = Math.max(0, ...this.secretMap.map(({ config }) => tabOf(config.suitId)));
    return Array.from({ length: last }, (_, i) => i + 1);
  }
  getSelTabArr(tab = this.index): SecretRankInfoModel[] {
    return this.secretMap.filter(({ config }) => tabOf(config.suitId) === tab);
  }
  getIndexData(slot: number): SecretRankInfoModel | undefined {
    return this.getSelTabArr()[slot];
  }
  select(tab: number): void {
    if (tab === this.index) return;
    this.index = tab;
    Message.send(MsgCMD.SECRET_SEL);
  }

  // ---- challenges

  /** How many challenges are left. Ours: the setting with the free ones. */
  getCount(): number {
    const free = Math.max(0, numberSetting('secret_free_num') - this.freeChallengeNum);
    return free + Math.max(0, this.buyChallengeNum - this.consumeBuyCount);
  }
  /** Challenges made today; undefined until the server has told them. */
  get made(): number | undefined {
    return this.#told.isKnown ? this.freeChallengeNum + this.consumeBuyCount : undefined;
  }
  get mayChallenge(): boolean {
    return getInstance('UserDataModel').association > 0 && this.getCount() > 0;
  }
  offerChallenges(): void {
    const [bought, most] = [this.buyChallengeNum, numberSetting('secret_time_num')];
    buyTries({
      left: this.getCount(),
      bought,
      limit: Math.min(most, bought + MOST_AT_ONCE),
      price: textSetting('secret_time_cost'),
      buy: (count) => this.buyCount(count),
    });
  }
  buyCount(buyNum: number): void {
    if (!checkCost(textSetting('secret_time_cost'), { times: buyNum })) return;
    SocketControl.send(BUY_COUNT, { buyNum }, this.buyCountCall, this);
  }
  buyCountCall({ cost, buyChallengeNum }: Replies[typeof BUY_COUNT]): void {
    this.buyChallengeNum = buyChallengeNum;
    MaterilDataManager.sub(cost, USEIngotMsg.SECRET_AWAED);
    Message.send(MsgCMD.SECRET_COUNT);
  }

  get isFighting(): boolean {
    return isUnsettled(FightCMD.SECRET, FIGHT_MSG);
  }
  /** Challenges a point: opens the line-up first. If a fight still runs, that is shown instead. */
  choose(slot: number): void {
    if (this.isFighting) fights().openFight(FightCMD.SECRET);
    else if (this.getCount() <= 0) this.offerChallenges();
    else if (this.#mayFight(this.getIndexData(slot))) {
      this.fightId = slot;
      getInstance('FightDmblService').openDmblView(HeroDmblCMD.WBMJATTACK);
    }
  }
  #mayFight(point: SecretRankInfoModel | undefined): boolean {
    const { association, user_id } = getInstance('UserDataModel');
    if (!association) return refuse(true, TIP.noGuild);
    return point !== undefined && (point.holder?.userId !== user_id || refuse(true, TIP.ownPoint));
  }

  challengeStart(slot = this.fightId): void {
    const point = this.getIndexData(slot);
    if (!point || !this.#mayFight(point)) return;
    const { config, holder } = point;
    if (holder) {
      const request = { targetUserId: holder.userId, suitId: config.suitId, holder };
      SocketControl.send(FIGHT_PVP, request, this.targetFightCall, this, this.#lostTarget);
    } else {
      this.#fight = { suitId: config.suitId, holderId: 0 };
      fights().beginCheck(FightCMD.SECRET, config.id);
    }
  }
  /** The server has refused the fight, mostly because another player holds the point by now. */
  #lostTarget(reason: string): void {
    TipsControl.show(reason, true);
    this.load();
  }
  targetFightCall(
    reply: Replies[typeof FIGHT_PVP],
    { suitId, holder }: { suitId: number; targetUserId: number; holder: SecretInfo },
  ): void {
    this.#fight = { suitId, holderId: holder.userId };
    const rival = new ArenaEmenyInfo({ ...holder, name: holder.userName, sexId: holder.sex });
    rival.rushMount(reply);
    fights().beginArena(FightCMD.SECRET, reply.fightHero, rival);
  }

  fight(report: FightReport): void {
    const { suitId, holderId: targetUserId } = this.#fight;
    SocketControl.send(FIGHT_MSG, { ...report, suitId, targetUserId }, this.fightCall, this, this.fightLose);
  }
  /** Also fetches the points, because after a fight in the background their screen may be open already. */
  fightCall(): void {
    fights().openWin(FightCMD.SECRET, '');
    this.load();
  }
  fightLose(reason: string): void {
    TipsControl.show(reason, true);
    fights().openLose(FightCMD.SECRET);
    this.load();
  }

  // ---- the guilds' ranking

  rankMsg(): void {
    SocketControl.fetch(RANK_MSG, this.rankMsgCall, this);
  }
  rankMsgCall({ rank, rankIntegral, rankMsg }: Replies[typeof RANK_MSG]): void {
    this.rankTold.renew();
    Object.assign(this, { rank, rankIntegral, rankMsgArr: rankMsg });
    Message.send(MsgCMD.SECERT_RANK);
  }
  getRankAdd(rank: number): Readonly<Row<'secretRankConfig'>> | undefined {
    const rows = Table.findArrByObj('secretRankConfig', { secretId: this.#realm.secretId });
    return bandOf(
      rows.map((row) => ({ ...row, from: row.rankMin, to: row.rankMax })),
      rank,
    );
  }
  /** By how many percent the guild's rank raises what the player gathers. */
  get guildBonus(): number {
    return this.rank > 0 ? (this.getRankAdd(this.rank)?.num ?? 0) : 0;
  }
}

/** The tab of a point: points 1 to 5 are on the first one. */
const tabOf = (suitId: number): number => Math.ceil(suitId / POINTS_ON_VIEW);

import { begunBetween, DAY } from '../../core/calendar.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { idsIn, swichParm } from '../../core/parse.ts';
import { getInstance, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { MapStringInfo, Replies, Requests, Row } from '../../schema/types.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../common/claimState.ts';
import { nameWithServer } from '../common/rankRow.ts';
import { TrialBoard } from '../purgatory/shared/TrialBoard.ts';
import { AutoSettings } from './AutoSettings.ts';
import { Finds } from './Finds.ts';
import { GuardFights } from './GuardFights.ts';
import { LayerRuns } from './LayerRuns.ts';
import { layerOf } from './layers.ts';
import { findsOn, getShouWeiNum, mapOf, merchantsOn, type Plot } from './map.ts';
import { Party } from './Party.ts';
import { Round } from './Round.ts';

const GETMSG = 201920;
const LAYER = 201931;
const CLAIMAWARD = 201935;
const PALACE_RANK = 201938;
const HEROMSG = 201950;

/** Requests that change the map. While one is unanswered, the player sees an old map, so the next has to wait. */
const MAP_CHANGES = [201921, 201922, 201923, 201926, 201927, 201928, 201929, 201930, LAYER, 201939, 201953] as const;

const FEATURE = 51;
/** The `nextLevel` of the highest layer. */
const TOP = -1;
/** The counter of totems that grow with each layer reached. */
const TOTEM = 12;

/** Fields of a ranked player that this ranking doesn't tell. */
const UNKNOWN = { mountId: 0, mountStage: 0, title: 0 } as const;

type AwardRow = Readonly<Row<'palaceAwardConfig'>>;

/** The treasure dungeon: in each round the player climbs from layer to layer with the same five heroes. */
export class AsgardIndianaService {
  round = new Round();
  readonly auto = new AutoSettings();
  readonly party = new Party();
  readonly fights: GuardFights = new GuardFights(this);
  readonly finds: Finds = new Finds(this);
  readonly runs: LayerRuns = new LayerRuns(this);
  readonly board = new TrialBoard({
    scoreHead: T.ASGARD_LAYER_HEAD,
    scoreOf: (layer) => fillIn(T.ASGARD_LAYER_SHORT, [layer]),
    ask: (pageNum) => SocketControl.send(PALACE_RANK, { pageNum }, this.getRankCall1, this, this.#noRank),
    event: MsgCMD.ASGARD_RANK_MSG,
  });
  /** When `upDate` last noticed that a round had ended, in ms. */
  #endedAt = 0;
  /** When the login told the plots, in ms. */
  #loginAt = 0;

  constructor() {
    TimeUtil.addTimer(this);
  }

  /** The plots of the layer; none until the server has told where the player is. */
  get currMapInfo(): Plot[] {
    const row = this.round.currLayer ? layerOf(this.round.currLayer) : null;
    return row ? mapOf(row, this.round.location) : [];
  }
  get isBusy(): boolean {
    return MAP_CHANGES.some((command) => SocketControl.isWaiting(command));
  }
  /** Marks plots as done, after a fight, a rune, a pick-up or an automatic claim. */
  finish(plots: readonly number[], locationMap: readonly MapStringInfo[]): void {
    this.round.setLocationMap(locationMap);
    this.round.markDone(this.round.currLayer, plots);
    Message.send(MsgCMD.ASGARD_REFRESH_MAP);
  }

  // ---- a round

  /** Takes the login's push. If the round has begun, the rest is fetched, such as its end, which a red dot needs. */
  msgCall({ locationMap, guardAward }: Replies[1000304]): void {
    this.#loginAt = TimeUtil.now();
    this.round = new Round();
    this.round.setLocationMap(locationMap);
    this.round.currLayer = Math.max(0, ...this.round.locationMap.keys());
    for (const id of idsIn(guardAward)) this.round.guardAward.add(id);
    this.auto.load();
    if (locationMap.length || this.party.heros.length) this.refresh();
  }
  /** Brings the state up to date, without opening anything. */
  refresh(): void {
    SocketControl.fetch(GETMSG, this.getMsgCall, this);
  }
  /** Leads the player into the dungeon, or first to the choice of his heroes. */
  getMsg(enter = (): void => this.startDoubtful()): void {
    const take = (reply: Replies[typeof GETMSG]): void => {
      this.getMsgCall(reply);
      getInstance('AsgardIndianaServiceShop').load(enter);
    };
    SocketControl.sendChoice(GETMSG, {}, take, this);
  }
  getMsgCall({ msg, heroHarmMap }: Replies[typeof GETMSG]): void {
    const state = swichParm(msg);
    const num = (key: string): number => Number(state[key]) || 0;
    const { resetTime } = this.round;
    // A much later end means another round. The end of the same round may be told some milliseconds later than before.
    const isNext = resetTime
      ? num('resetTime') - resetTime > DAY / 2
      : // The end was never told. A week that has begun since the login and a lack of heroes show another round.
        !heroHarmMap.length && begunBetween(this.#loginAt, TimeUtil.now()).weeks > 0;
    if (isNext) this.#forgetRound();
    Object.assign(this.round, {
      resetTime: num('resetTime'),
      currLayer: num('tierCount'),
      startLayer: num('startTierCount'),
      yaoNum: num('drugNum'),
      fuNum: num('runesNum'),
      yaoUseNum: num('employDrugNum'),
      fuUseNum: num('employRunesNum'),
      merchantNum: num('summonMerchantCount'),
      isSaoDang: num('sign') === 1,
      addUpBuff: state.addUpBuff ?? '',
    });
    this.party.setHeros(heroHarmMap);
    Message.send(MsgCMD.ASGARD_REFRESH_MAP);
  }
  startDoubtful(): void {
    const views = getInstance('ViewControl');
    if (this.party.heros.length) views.addPanel('AsgardIndianaControl');
    else views.addSmallPanel(makeView('AsgardIndianaMaoXian'));
  }

  /** Takes the picked heroes into the round. */
  heroShangZhen(): void {
    const heroMsg = this.party.buzhenHero.map(({ heroId }) => heroId).join('#');
    if (heroMsg) SocketControl.send(HEROMSG, { heroMsg }, this.heroShangZhenCall, this);
    else TipsControl.show(T.ASGARD_36);
  }
  heroShangZhenCall({ heroHarmMap }: Replies[typeof HEROMSG]): void {
    this.party.setHeros(heroHarmMap);
    if (getInstance('PublicGame2Fun').isMaidRun()) {
      this.runs.doNextChore();
      return;
    }
    TipsControl.show(T.ASGARD_10);
    this.startDoubtful();
  }

  /** Called once a second. When the round ends, all that belongs to it is dropped. */
  upDate(now: number): void {
    const { resetTime } = this.round;
    // If the server tells the same end again, the round isn't ended anew each second.
    if (!resetTime || now < resetTime || resetTime <= this.#endedAt) return;
    this.#endedAt = now;
    this.#forgetRound();
    this.party.setHeros([]);
    Message.send(MsgCMD.ASGARD_ROUND_OVER);
  }
  #forgetRound(): void {
    const player = getInstance('UserDataModel');
    // The server tells the best layer only at the login, and the next round's quick fights depend on it.
    player.palaceTter = Math.max(player.palaceTter, this.round.currLayer);
    this.round = new Round();
    this.finds.forgetTurntables();
    getInstance('AsgardIndianaServiceShop').forget();
  }

  // ---- layers

  nextLayer(): void {
    const row = layerOf(this.round.currLayer);
    if (!row) console.warn('palaceLatticeConfig出现错误,levelNum', this.round.currLayer);
    else if (findsOn(this.currMapInfo).length) TipsControl.show(T.ASGARD_37);
    else if (row.nextLevel === TOP) TipsControl.show(T.ASGARD_14);
    else if (!this.isBusy) SocketControl.send(LAYER, {}, this.nextLayerCall, this);
  }
  /** The merchants of the old layer whom the player hasn't visited can be summoned from now on. */
  nextLayerCall({ award, tierCount }: Replies[typeof LAYER]): void {
    const shop = getInstance('AsgardIndianaServiceShop');
    MaterilDataManager.add(award, USEIngotMsg.ASGARD_BOX_ADD);
    const unvisited = merchantsOn(this.currMapInfo).filter((plot) => !shop.getStoreByPlot(plot).length);
    this.round.merchantNum += unvisited.length;
    getInstance('PublicGame2Fun').refreshTotem(TOTEM, 1);
    this.moveTo(tierCount);
    this.refresh();
  }
  moveTo(layer: number): void {
    this.round.currLayer = layer;
    this.finds.forgetTurntables();
    Message.send(MsgCMD.ASGARD_REFRESH_REMOVE);
    Message.send(MsgCMD.ASGARD_REFRESH_MAP);
  }

  // ---- awards for defeated guards

  get shouWeiNum(): number {
    return getShouWeiNum(this.round.locationMap.values());
  }
  /** The awards; claimed ones come last. */
  getAward(): AwardRow[] {
    const rows = Table.getAll('palaceAwardConfig');
    const isClaimed = ({ id }: AwardRow) => this.round.guardAward.has(id);
    return [...rows.filter((row) => !isClaimed(row)), ...rows.filter(isClaimed)];
  }
  stateOf({ id, killNum }: AwardRow): ClaimState {
    return claimState(this.shouWeiNum >= killNum, this.round.guardAward.has(id));
  }
  claimAward(row: AwardRow): void {
    if (this.stateOf(row) !== 'claimable') return;
    SocketControl.send(CLAIMAWARD, { awardId: row.id }, this.awardCall, this);
  }
  awardCall({ award }: Replies[typeof CLAIMAWARD], { awardId }: Requests[typeof CLAIMAWARD]): void {
    this.round.guardAward.add(awardId);
    MaterilDataManager.add(award, USEIngotMsg.ASGARD_AWARD_ADD);
    Message.send(MsgCMD.ASGARD_AWARD_REC);
  }
  baowuRed(): boolean {
    const isOpen = getInstance('OpenService').isCanOpen(FEATURE, false);
    return isOpen && Table.getAll('palaceAwardConfig').some((row) => this.stateOf(row) === 'claimable');
  }

  // ---- the ranking

  getRankCall1(reply: Replies[typeof PALACE_RANK], { pageNum }: Requests[typeof PALACE_RANK]): void {
    const { userRankMsg, userRankTeam, userRank, userRankTier } = reply;
    const places = userRankMsg.map((player) => ({
      ...player,
      ...UNKNOWN,
      name: nameWithServer(player),
      backFightHeroModels: userRankTeam.find(({ userId }) => Number(userId) === player.userId)?.UserHeroModel ?? [],
    }));
    // Without a rank the player reads how far he is now.
    this.board.take({ userRankMsg: places, userRank, userRankPass: userRankTier || this.round.currLayer }, pageNum);
  }
  #noRank(reason: string): void {
    this.board.fail(reason);
  }
}
register('AsgardIndianaService', AsgardIndianaService);

import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, swichParm } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { DeployInfo, Replies, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { lineupString } from '../../lineup/record.ts';

const GET_INFO = 20701;
const DRAW_BOX_AWARD = 20704;
const BUY_TICKETS = 20713;

export const ARENA_FEATURE = 2;
/** Milliseconds between two requests for the next season. */
const SETTLEMENT_PAUSE = 30_000;

/** The first layer of `ArenaService`: the season with its chests, the day's fights and likes, tickets, the defence. */
export class ArenaSeason extends BaseControl {
  protected readonly info = playerData(() => ({
    season: { start: 0, end: 0 },
    /** When the next season was last asked for. */
    settlementAsked: 0,
    /** Free fights used today. */
    challengeNum: 0,
    /** Fights in this season. */
    seasonNum: 0,
    claimedChests: [] as number[],
    todayPlayerArr: [] as number[],
    /** Likes received. */
    worshipNum: 0,
    deployModel: undefined as DeployInfo | undefined,
  }));

  constructor() {
    super('', ARENA_FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  getMsg(): void {
    SocketControl.fetch(GET_INFO, this.getMsgCall, this);
  }
  /** Takes every count, also 0, because that is how the server tells of a new day or season. */
  getMsgCall(state: Replies[1000242]): void {
    const { info } = this;
    const { arenaSeason, deployModel } = state;
    if (arenaSeason) info.season = { start: arenaSeason.startTime, end: arenaSeason.endTime };
    if (deployModel) this.setDefenseMsg(deployModel);
    info.challengeNum = state.freeChallengeCount;
    info.seasonNum = state.fightCount;
    info.claimedChests = idsIn(state.fightCountAward);
    info.worshipNum = state.beLike;
    this.setLiked(state.touchLikeMsg);
    this.changed();
  }
  zeroInit(): void {
    const { end } = this.info.season;
    this.info.challengeNum = 0;
    this.setLiked('');
    if (end && end <= TimeUtil.now()) this.#endSeason();
    this.changed();
  }
  /** Forgets the season's fights and chests, and asks for the next season. */
  #endSeason(): void {
    this.info.seasonNum = 0;
    this.info.claimedChests = [];
    this.getMsg();
  }
  protected changed(): void {
    Message.send(MsgCMD.ARENA_GET_MSG);
    getInstance('PanelControl').refreshRed();
  }
  /** Takes the players who were liked today. The championship calls it, too, because both share the day's likes. */
  protected setLiked(userIds: string): void {
    this.info.todayPlayerArr = idsIn(userIds);
  }

  // ---- the season

  getSeasonTime(): Readonly<{ start: number; end: number }> {
    return this.info.season;
  }
  /** Called once a second after the season's end. Asks for the next season every 30 seconds. */
  setSeasonTime(): void {
    if (TimeUtil.now() - this.info.settlementAsked < SETTLEMENT_PAUSE) return;
    this.info.settlementAsked = TimeUtil.now();
    this.getMsg();
  }
  getSeasonNum(): number {
    return this.info.seasonNum;
  }
  getBoxIdArr(): readonly number[] {
    return this.info.claimedChests;
  }
  chestState({ id, times }: Readonly<Row<'arenaTimesAwardConfig'>>): ClaimState {
    return claimState(this.info.seasonNum >= times, this.info.claimedChests.includes(id));
  }
  /** Claims a chest, or shows its award if that can't be claimed. */
  drawBoxAward(awardId: number): void {
    const chest = Table.get('arenaTimesAwardConfig', awardId);
    if (!chest) return;
    if (this.chestState(chest) === 'claimable')
      SocketControl.send(DRAW_BOX_AWARD, { awardId }, this.boxAwardCall, this);
    else getInstance('ViewControl').addSmallPanel(makeView('ArenaAwardPreview', chest.award));
  }
  boxAwardCall({ award, fightCountAward }: Replies[typeof DRAW_BOX_AWARD]): void {
    this.info.claimedChests = idsIn(fightCountAward);
    MaterilDataManager.add(award, USEIngotMsg.ARENA_BOX_ADD);
    Message.send(MsgCMD.ARENA_BOX_AWARD);
  }

  // ---- what a fight costs

  /** The free fights that are left today. Ours: the setting. */
  getFreeFightNum(): number {
    return Math.max(0, numberSetting('arena_free_challenge') - this.info.challengeNum);
  }
  /** The ticket for one fight. Ours: the setting. */
  getChallengeProp(): string {
    return getInstance('GameConfigControl').getVal('arena_challenge_prop');
  }
  planBuyProp(): void {
    const costProp = getInstance('GameConfigControl').getVal('arena_challenge_price');
    const purchase = { prop: this.getChallengeProp(), costProp, limitNum: -1, limitLab: '' };
    getInstance('ViewControl').addSmallPanel(
      makeView('ShopBuyPanel', { ...purchase, fun: (num) => this.buyProp(num) }),
    );
  }
  buyProp(num: number): void {
    SocketControl.send(BUY_TICKETS, { num }, this.buyPropCall, this);
  }
  buyPropCall({ buyMsg }: Replies[typeof BUY_TICKETS]): void {
    const { cost, award } = swichParm(buyMsg);
    MaterilDataManager.sub(cost, USEIngotMsg.ARENA_SHOP_SUB);
    MaterilDataManager.add(award, USEIngotMsg.ARENA_SHOP_ADD);
    Message.send(MsgCMD.ARENA_BUY_PROP);
  }

  // ---- the defence

  get deployModel(): DeployInfo | undefined {
    return this.info.deployModel;
  }
  /** `HeroService` hears of the line-up, too, because its heroes can't be turned into shards. */
  setDefenseMsg(record: DeployInfo): void {
    this.info.deployModel = record;
    getInstance('HeroService').setDefendDmbl(HeroDmblCMD.HEROFJJJC, lineupString(record));
  }
}

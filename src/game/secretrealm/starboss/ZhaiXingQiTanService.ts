import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { delimiterConvert } from '../../../core/timeFormats.ts';
import type { RankGeneralInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import { checkCost } from '../../common/cost.ts';
import { RankPages } from '../../common/RankPages.ts';
import { buyTries } from '../../common/tries.ts';
import { keepersOf, newRun, percentLeft, type StarState } from './tiers.ts';

const GET_BUY = 33384;
const GET_RANKMSG = 33385;

const FEATURE = 256;
const TIP_TOO_FEW = 21;
/** The date format "12.27". */
const MONTH_AND_DAY = 3;

export type Tier = Readonly<Row<'zhaixingWarConfig'>>;
type Npc = NonNullable<ReturnType<typeof NpcConfig.getById>>;

/** The star-picking boss: a ladder of teams, each worn down over as many challenges as it takes. */
export class ZhaiXingQiTanService extends ActivityService<StarState> {
  readonly #ranking = playerData(() => ({ pages: new RankPages<RankGeneralInfo>(), userRank: 0 }));

  constructor() {
    super(ActivityCMD.ZHAIXINGQITAN, 'ZhaiXingQiTanView', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
    Message.add(MsgCMD.ACTIVITY_STATE, this);
    Message.add(MsgCMD.ACTIVITY_RUNS, this);
  }

  // ---- its state

  get #state(): StarState | null {
    return this.stateOf();
  }
  get tier(): number {
    return this.#state?.tier ?? 0;
  }
  get challengeNum(): number {
    return this.#state?.challengeNum ?? 0;
  }
  get challengeMax(): number {
    return numberSetting('zhaixing_war_max');
  }
  /** The server has pushed the state of an activity, or announced runs. */
  recvMsg(...[event]: Received): void {
    if (event === MsgCMD.ACTIVITY_RUNS) this.#begin();
    else Message.send(MsgCMD.ZHAIXINGQITAN_GETMSG);
  }
  /** Begins on the lowest tier, because the server doesn't tell the state of a run that begins during the session. */
  #begin(): void {
    const foot = Math.min(...Table.getAll('zhaixingWarConfig').map(({ id }) => id));
    for (const activityId of this.runningIds()) {
      if (this.stateOf(activityId)?.tier) continue;
      this.#change(activityId, { tier: foot, challengeNum: numberSetting('zhaixing_free_war_num') });
    }
  }
  /** Takes the state after a fight. A tier of 0 means that it hasn't changed. */
  refreshData(activityId: number, { tier, challengeNum, npcHpMap, userRank }: Omit<StarState, 'buyCount'>): void {
    this.#change(activityId, { challengeNum, npcHpMap, userRank, ...(tier && { tier }) });
  }
  #change(activityId: number, fields: Partial<StarState>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.ZHAIXINGQITAN_GETMSG);
  }
  /** At midnight the player has at least the free challenges again, and the count of purchases begins anew. */
  zeroRefresh(): void {
    const free = numberSetting('zhaixing_free_war_num');
    for (const activityId of this.openIds()) {
      const { challengeNum } = this.stateOf(activityId) ?? newRun;
      this.#change(activityId, { buyCount: 0, challengeNum: Math.max(challengeNum, free) });
    }
  }

  /** When the activity runs, as in "12.27-1.2"; "" while it isn't open. */
  getChalengeTime(): string {
    const run = this.runOf();
    const words = (time: number) => delimiterConvert(new Date(time), MONTH_AND_DAY);
    return run ? `${words(run.realStartTime)}-${words(run.overTime)}` : '';
  }

  // ---- tiers

  /** The player's tier; null if he has cleared all, and until the server has told it. */
  get row(): Tier | null {
    return Table.get('zhaixingWarConfig', this.tier);
  }
  get hasClearedAll(): boolean {
    return this.tier > this.getMaxTier();
  }
  /** The tier on the screen: the player's, or the highest if he has cleared all. */
  get shownRow(): Tier | null {
    return this.row ?? (this.hasClearedAll ? Table.find('zhaixingWarConfig', 'level', this.getMaxTier()) : null);
  }
  /** The name of the player's tier, as in "摘星台 第7层". */
  get tierWords(): string {
    if (this.hasClearedAll) return T.STAR_BOSS_ALL_CLEARED;
    return this.row ? fillIn(T.STAR_BOSS_TIER, [this.tier]) : T.STAR_BOSS;
  }
  /** One of the tier's NPCs; undefined if he has fallen already. */
  getNpcConfig(id: number, position: number): Npc | undefined {
    const keeper = keepersOf(this.row?.npc, this.#state).find((it) => it.id === id && it.position === position);
    return keeper?.hp === 0 ? undefined : (NpcConfig.getById(FightCMD.ZHAIXINGQITAN, id) ?? undefined);
  }
  getBaiFenBi(): number {
    const full = ParseData(this.row?.npc).map(([id = 0]) => NpcConfig.getById(FightCMD.ZHAIXINGQITAN, id)?.hp ?? 0);
    const total = full.reduce((sum, hp) => sum + hp, 0);
    return percentLeft(total, this.#state);
  }
  /** The figure of the first NPC in a tier's team. */
  getHeroIdByNpc(tier: Tier | null | undefined): number {
    const [[id = 0] = []] = ParseData(tier?.npc);
    return NpcConfig.getById(FightCMD.ZHAIXINGQITAN, id)?.heroId ?? 0;
  }
  /** The next tier with a special award. */
  getCertainByTier(): Tier | undefined {
    if (this.tier <= 0) return undefined;
    return Table.getAll('zhaixingWarConfig').find(
      ({ certainAward, level }) => certainAward !== '0' && level >= this.tier,
    );
  }
  getMaxTier(): number {
    return Math.max(0, ...Table.getAll('zhaixingWarConfig').map(({ level }) => level));
  }

  // ---- buying challenges

  getBuyNum(): number {
    return Math.max(0, numberSetting('zhaixing_war_buy_num') - (this.#state?.buyCount ?? 0));
  }
  touchAdd(): void {
    if (this.hasClearedAll) {
      TipsControl.show(T.STAR_BOSS_ALL_CLEARED);
      return;
    }
    buyTries({
      left: this.challengeNum,
      bought: this.#state?.buyCount ?? 0,
      limit: numberSetting('zhaixing_war_buy_num'),
      price: textSetting('zhaixing_war_cost'),
      buy: (count) => this.buyNum(count),
    });
  }
  buyNum(buyNum: number): void {
    const { activityId: activityNum = 0 } = this;
    if (!this.runOf()) TipsControl.show(T.STAR_BOSS_CLOSED);
    else if (this.getBuyNum() < buyNum) TipsControl.show(T.JINRIGOUMAIDADAOSHANGXIAN);
    else if (checkCost(textSetting('zhaixing_war_cost'), { times: buyNum, tip: TIP_TOO_FEW })) {
      SocketControl.send(GET_BUY, { activityNum, buyNum }, this.buyNumCall, this);
    }
  }
  buyNumCall(
    { cost, buyCount, challengeNum }: Replies[typeof GET_BUY],
    { activityNum }: Requests[typeof GET_BUY],
  ): void {
    MaterilDataManager.sub(cost, USEIngotMsg.ZHAIXINQITAN_BUY);
    this.#change(activityNum, { ...(buyCount && { buyCount }), ...(challengeNum && { challengeNum }) });
  }

  // ---- the ranking

  get rankArr(): RankPages<RankGeneralInfo> {
    return this.#ranking.pages;
  }
  get userRank(): number {
    return this.#ranking.userRank;
  }
  getRankMsg(pageNum = 1): void {
    const { activityId: activityNum } = this;
    if (activityNum) SocketControl.sendChoice(GET_RANKMSG, { activityNum, pageNum }, this.getRankMsgCall, this);
  }
  getRankMsgCall(
    { userRankMsg, userRank }: Replies[typeof GET_RANKMSG],
    { pageNum }: Requests[typeof GET_RANKMSG],
  ): void {
    Object.assign(this.#ranking, { pages: this.rankArr.with(pageNum, userRankMsg), userRank });
    Message.send(MsgCMD.ZHAIXINGQITAN_RANKMSG);
  }

  // ---- red dots

  /** Whether a challenge is left, and a tier to fight. */
  getRed(activityId = this.activityId): boolean {
    const state = this.stateOf(activityId);
    return state !== null && state.challengeNum > 0 && Table.get('zhaixingWarConfig', state.tier) !== null;
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getRed(activityId);
  }
}
register('ZhaiXingQiTanService', ZhaiXingQiTanService);

import type { Begun } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { buyTries } from '../../../game/common/tries.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import { TEAM_SIZE } from '../../../game/lineup/draft/team.ts';
import { readSeats, UNSAVED } from '../../../game/lineup/record.ts';
import type { channel } from '../../../game/social/chat/channels.ts';
import { spokenLine } from '../../../game/social/chat/lines.ts';
import { colouredLine } from '../../../game/social/notice/colouredLine.ts';
import type { DeployInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { EventRanking } from '../EventRanking.ts';
import { Booty } from './Booty.ts';
import { Draft } from './Draft.ts';
import { type DraftedHero, draftedHeroes } from './heroes.ts';
import { RelayFights } from './RelayFights.ts';
import { relay } from './settings.ts';

const STATE = 33560;
const BUY_TICKET = 33564;
const RANKING = 33569;
const FINISH = 33570;
const ONE_SHARE = 33571;

const TIP_SHORT = 21;
const TIP_SHARED = 257;
const MOST_AT_ONCE = 99;
/** How many losses end a run. */
const MOST_LOSSES = 3;

type RelayState = Required<Omit<Replies[33560], 'activityId'>>;

const NO_TEAM: DeployInfo = { ...UNSAVED, formationId: 1, saveTalisman: '', dressAppliance: 0 };
/** The state with which the activity begins. */
export const newRelay: RelayState = {
  heroIdList: [],
  standingsMap: [],
  victoryNum: 0,
  failNum: 0,
  deploy1: NO_TEAM,
  deploy2: NO_TEAM,
  integralNum: 0,
  userRank: 0,
  buyCount: 0,
  matchingCount: 0,
  tallWinField: 0,
  combatSign: 0,
  randomHeroMap: [],
  refreshNum: 0,
};

/** A past run. */
export interface Share {
  activityId: number;
  indexId: number;
  winNum: number;
  highestNum: number;
  integral: number;
  /** The ids of the heroes in each team; empty until the server was asked for them. */
  team1: readonly number[];
  team2: readonly number[];
}

export const shareType = { own: 1, others: 2 } as const;

const heroIdsIn = (team: string | undefined): number[] => readSeats(team).map(([, heroId]) => heroId);

/** The draft relay: runs that begin with a draft, go on from match to match, and end with an award for their wins. */
export class TXBWService extends ActivityService<RelayState> {
  readonly draft = new Draft();
  readonly fights = new RelayFights();
  readonly booty = new Booty();
  readonly ranking = new EventRanking({
    scoreName: T.TXBW_POINTS,
    event: MsgCMD.TXBW_RANK_SUCCESS,
    scored: MsgCMD.TXBW_GETMSG,
    activityId: () => this.activityId,
    load: (pageNum) => this.#loadRanks(pageNum),
    score: () => this.stateOf()?.integralNum ?? 0,
    bands: () => this.rowsOf('activityTxbwRankConfig').map(({ min: from, max: to, award }) => ({ from, to, award })),
  });

  constructor() {
    super(ActivityCMD.TIANXIABUWU, 'TXBWView');
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
    Message.add(MsgCMD.ACTIVITY_STATE, this);
  }

  // ---- the activity's state

  change(activityId: number, fields: Partial<RelayState>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.TXBW_GETMSG);
  }
  /** Called when the server has pushed the state of an activity. */
  recvMsg(...[, activityId]: Received): void {
    if (!this.openIds().includes(Number(activityId))) return;
    this.booty.redeal.told();
    Message.send(MsgCMD.TXBW_GETMSG);
  }
  /** Asks for the state, which each login tells. That is needed only when a reply never came. */
  askAnew(gaveUp: () => void): void {
    const activities = getInstance('AllActivityService');
    for (const activityNum of this.openIds()) {
      SocketControl.fetch(STATE, activities.stateCall, activities, { activityNum }, gaveUp);
    }
  }
  /** Called when the activity's page opens. Settles a match that was left, and reads the player's present rank. */
  getMsg(activityId: number): void {
    this.fights.lookIsBooty(activityId);
    this.ranking.options.load(1);
    Message.send(MsgCMD.TXBW_GETMSG);
  }
  /** At midnight, the player gets a ticket if he has few. */
  pushZeroPointFunction({ days }: Begun): void {
    if (!this.isCanOpen()) return;
    for (const activityId of this.openIds()) {
      const left = this.getSurplusNum(activityId);
      if (left < relay.challengeMax)
        this.change(activityId, { matchingCount: Math.min(left + days, relay.challengeMax) });
    }
  }

  getSurplusNum(activityId = this.activityId): number {
    return this.stateOf(activityId)?.matchingCount ?? 0;
  }
  getWinNum(activityId = this.activityId): number {
    return this.stateOf(activityId)?.victoryNum ?? 0;
  }
  getLoseNum(activityId = this.activityId): number {
    return this.stateOf(activityId)?.failNum ?? 0;
  }
  /** Whether a run has begun, and so has its heroes. */
  getIsSelectHero(activityId = this.activityId): boolean {
    return (this.stateOf(activityId)?.heroIdList.length ?? 0) > 0;
  }
  /** Whether the run is over, and its award can be claimed. */
  getIsFinish(activityId = this.activityId): boolean {
    const isOver = this.getWinNum(activityId) >= relay.winNum || this.getLoseNum(activityId) >= MOST_LOSSES;
    return this.getIsSelectHero(activityId) && isOver;
  }
  getLatestHeroInfo(activityId = this.activityId): DraftedHero[] {
    return draftedHeroes(this.stateOf(activityId)?.heroIdList ?? []);
  }
  teamsOf(activityId = this.activityId): readonly [DeployInfo, DeployInfo] {
    const { deploy1, deploy2 } = this.stateOf(activityId) ?? newRelay;
    return [deploy1 ?? NO_TEAM, deploy2 ?? NO_TEAM];
  }
  /** Enough heroes were drafted for a second team. */
  getOpenTeam2(activityId = this.activityId): boolean {
    return (this.stateOf(activityId)?.heroIdList.length ?? 0) > TEAM_SIZE;
  }
  /** How many heroes are missing for a second team; 0 before the draft, and once there are enough. */
  getOpenTwoNum(activityId = this.activityId): number {
    const count = this.stateOf(activityId)?.heroIdList.length ?? 0;
    return count ? Math.max(0, TEAM_SIZE + 1 - count) : 0;
  }
  /** Lit if the player can begin a run, settle one, or take a hero out of the spoils. */
  override redHandler(activityId = this.activityId): boolean {
    if (!activityId || !this.runOf(activityId)) return false;
    if (this.getIsSelectHero(activityId)) return this.getIsFinish(activityId) || this.hasBooty(activityId);
    return this.getSurplusNum(activityId) > 0;
  }
  hasBooty(activityId = this.activityId): boolean {
    return (this.stateOf(activityId)?.randomHeroMap.length ?? 0) > 0;
  }

  // ---- what the activity's page shows

  getViewShowTxt(activityId = this.activityId): [left: string, right: string] {
    const { victoryNum, tallWinField, integralNum, userRank } = this.stateOf(activityId) ?? newRelay;
    return [
      `${T.TXBWLAB2}${victoryNum}/${relay.winNum}${T.TXBWLAB23}\n${T.TXBWLAB3}${Math.max(tallWinField, victoryNum)}`,
      `${T.TXBWLAB4}${integralNum}\n${T.TXBWLAB5}${userRank > 0 ? userRank : T.NO_RANK}`,
    ];
  }
  getFightNumTxt(activityId = this.activityId): { num: string; buyNum: string } {
    const bought = this.stateOf(activityId)?.buyCount ?? 0;
    return { num: String(this.getSurplusNum(activityId)), buyNum: String(Math.max(0, relay.challengeNum - bought)) };
  }
  /** The awards for wins, that for the most wins first. */
  awards(activityId = this.activityId): Readonly<Row<'activityTxbwConfig'>>[] {
    return this.rowsOf('activityTxbwConfig', activityId).toSorted((a, b) => b.winNum - a.winNum);
  }
  /** The award for the wins of the run so far. */
  getFinishAward(activityId = this.activityId): string {
    return this.awards(activityId).find(({ winNum }) => winNum <= this.getWinNum(activityId))?.award ?? '';
  }

  // ---- tickets

  planBuy(activityNum = this.activityId): void {
    const { challengeNum: limit, challengeCost: price } = relay;
    const bought = this.stateOf(activityNum)?.buyCount ?? 0;
    if (bought < limit && !checkCost(price, { tip: TIP_SHORT })) return;
    buyTries({
      left: this.getSurplusNum(activityNum),
      bought,
      limit: Math.min(limit, bought + MOST_AT_ONCE),
      price,
      buy: (buyNum) => this.buyPhysical(buyNum, activityNum),
    });
  }
  buyPhysical(buyNum: number, activityNum = this.activityId): void {
    if (activityNum) SocketControl.send(BUY_TICKET, { buyNum, activityNum }, this.buyPhysicalCallBack, this);
  }
  buyPhysicalCallBack(
    { cost, buyCount, matchingCount }: Replies[typeof BUY_TICKET],
    { activityNum }: Requests[typeof BUY_TICKET],
  ): void {
    MaterilDataManager.sub(cost, USEIngotMsg.TXBWTICKETSUB);
    this.change(activityNum, { buyCount, matchingCount });
    Message.send(MsgCMD.TXBWTICKETBUYSUCCESS);
  }

  // ---- the end of a run

  finish(activityNum = this.activityId): void {
    if (activityNum && this.getIsFinish(activityNum))
      SocketControl.send(FINISH, { activityNum }, this.finishCall, this);
  }
  finishCall(
    { award, standingsMap, tallWinField }: Replies[typeof FINISH],
    { activityNum }: Requests[typeof FINISH],
  ): void {
    const over = { heroIdList: [], victoryNum: 0, failNum: 0, deploy1: NO_TEAM, deploy2: NO_TEAM, randomHeroMap: [] };
    this.change(activityNum, { ...over, standingsMap, tallWinField });
    MaterilDataManager.add(award, USEIngotMsg.TXBW_FINISH_ADD);
    Message.send(MsgCMD.TXBW_FINISH_SUCCESS);
  }

  // ---- the ranking

  #loadRanks(pageNum: number): void {
    const { activityId: activityNum } = this;
    if (activityNum) SocketControl.sendChoice(RANKING, { pageNum, activityNum }, this.rankMsgCall, this);
  }
  rankMsgCall(
    { userRankMsg, userRank, rankIntegral: integralNum }: Replies[typeof RANKING],
    request: Requests[typeof RANKING],
  ): void {
    this.change(request.activityNum, { userRank, integralNum });
    this.ranking.take(request, userRankMsg, userRank);
  }

  // ---- past runs

  getShareArr(activityId = this.activityId): Share[] {
    return (this.stateOf(activityId)?.standingsMap ?? []).flatMap(({ key, value }) => {
      if (!value || !activityId) return [];
      const [winNum = 0, highestNum = 0, integral = 0] = ParseData1(value, ':');
      return [{ activityId, indexId: Number(key), winNum, highestNum, integral, team1: [], team2: [] }];
    });
  }
  /** Asks for the heroes of a past run, and shows it. */
  getOneShare(share: Share): void {
    const { activityId: activityNum, indexId } = share;
    SocketControl.sendChoice(ONE_SHARE, { activityNum, indexId, share }, whileHere(this.oneShareCall), this);
  }
  oneShareCall({ standingsTeam }: Replies[typeof ONE_SHARE], { share }: { share: Share }): void {
    const team = (name: string) => heroIdsIn(standingsTeam.find(({ key }) => key === name)?.value);
    this.#showShare({ ...share, team1: team('team1'), team2: team('team2') }, shareType.own);
  }
  #showShare(share: Share, type: (typeof shareType)[keyof typeof shareType]): void {
    getInstance('ViewControl').addSmallPanel(makeView('TXBWMVPPanel', { share, type }));
  }
  /** Posts a run to a chat channel. The line shows only on this device. */
  chatSendNews(to: typeof channel.world | typeof channel.crossServer, share: Share): void {
    const line = { time: TimeUtil.now() };
    getInstance('ChatService').addChatInfo({
      ...spokenLine(to, line),
      sectWar: this.getRecordTxt(),
      fun: () => this.#showShare(share, shareType.others),
    });
    TipsControl.showById(TIP_SHARED);
  }
  getRecordTxt(): string {
    const { petName: player } = getInstance('UserDataModel');
    return colouredLine([{ player }, T.TXBWLAB37, { link: T.TXBWLAB36 }], 'chat');
  }
}
register('TXBWService', TXBWService);

/*
 * Counts how often the player uses a feature while an event for it runs, and derives claimable
 * awards and a ranking from that. Other services report a use through setSpeed() and ask
 * getTypeIsHave() whether the event grants extra. Counts and claims are kept for each activity by
 * the base class, rankings in this service's own player data. After a change a message is sent,
 * and the open view reads the new values. Replies are filed under the activity named in their
 * request, not under the one on view.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { RankGeneralInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { ADVENTURE } from '../../../ui/mainViews.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { isClaimed } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { goTo } from '../../city/places.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { RankPages } from '../../common/RankPages.ts';

const FEATURE = 217;
const DRAW_AWARD = 31854;
const GET_RANK = 31855;
/**
 * The values of the type column in the event's rows. GoldOfferingService passes the same 1 for
 * offerings.
 */
const COUNTED = { offering: 1, dispatch: 2, quickIdle: 3 } as const;

export type CountRow = Readonly<Row<'activityFunctionNumConfig'>>;

interface Ranking {
  /** 0: the player isn't ranked. */
  myRank: number;
  /**
   * The player's own count as the server gave it with the ranking; setSpeed() doesn't touch it.
   */
  myCount: number;
  pages: RankPages<RankGeneralInfo>;
}
/**
 * One object shared by all activities without a ranking, so it must not be written to. rankCall()
 * stores a new object instead.
 */
const NO_RANKING: Ranking = { myRank: 0, myCount: 0, pages: new RankPages() };

/**
 * Awards and a ranking for using one everyday feature: offerings, dispatches or quick idles. While an event of its type
 * runs, the feature itself gives more.
 */
export class SacrificeNumService extends ActivityService<Replies[31853]> {
  /** Each activity has a ranking of its own. */
  readonly #state = playerData(() => ({ rankings: new Map<number, Ranking>() }));

  constructor() {
    super(ActivityCMD.GONG_FENG_NUM, 'SacrificeNum', FEATURE);
    // Calls recvMsg() when the list of activities comes, since only then are the open runs known.
    Message.add(MsgCMD.GET_ALLACTIVITY_MSG, this);
  }
  /** Each run's tab has a picture that shows which feature it counts. */
  recvMsg(): void {
    for (const activityId of this.openIds()) {
      const tab = `Activity/activity_v_${this.getVersion(activityId)}_tab1`;
      getInstance('PanelControl').setBtnSkin(activityId, `${tab}_1.png`, `${tab}_0.png`);
    }
  }

  /** The feature that an event counts. All of its rows have the same type. */
  getType(activityId = this.activityId): number {
    // The result is 0 when the activity has no rows, which matches none of the counted features.
    return this.getRedDataArr(activityId)[0]?.type ?? 0;
  }
  /**
   * Any open run will do, not just the one on view. GoldOfferingService relies on this for the
   * offerings that an event adds.
   */
  getTypeIsHave(type: number): boolean {
    return this.isCanOpen() && this.openIds().some((activityId) => this.getType(activityId) === type);
  }
  /**
   * Adds to the count rather than setting it: with typeNum 4, an amount of 1 gives 5. Each
   * counting run of this type gets the amount, and runs of other types are left alone.
   */
  setSpeed(type: number, amount: number): void {
    for (const { activityId } of this.countingRuns()) {
      if (this.getType(activityId) !== type) continue;
      this.#change(activityId, { typeNum: this.getSpeed(activityId) + amount });
    }
  }
  getSpeed(activityId = this.activityId): number {
    return this.stateOf(activityId)?.typeNum ?? 0;
  }
  #change(activityId: number, fields: Partial<Replies[31853]>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.SACRIFICE_NUM_DRAW);
  }

  // ---- awards

  getRedDataArr(activityId = this.activityId): readonly CountRow[] {
    return this.rowsOf('activityFunctionNumConfig', activityId);
  }
  /**
   * Reaching num exactly is enough: for a row with num 10, a count of 9 is too few and 10 makes it
   * claimable, until awardMsg lists its id.
   */
  getStateOf({ id, num }: CountRow, activityId = this.activityId): ClaimState {
    return claimState(this.getSpeed(activityId) >= num, isClaimed(this.stateOf(activityId)?.awardMsg, id));
  }
  getDataArr(): CountRow[] {
    return claimableFirst(this.getRedDataArr(), (row) => this.getStateOf(row));
  }
  override redHandler(activityId = this.activityId): boolean {
    // The activity is passed on to getStateOf(), whose default would measure these rows by the
    // count of the one on view.
    return this.getRedDataArr(activityId).some((row) => this.getStateOf(row, activityId) === 'claimable');
  }
  drawAward(row: CountRow): void {
    const claim = { awardId: row.id, activityNum: this.activityId ?? 0 };
    if (this.getStateOf(row) === 'claimable') SocketControl.send(DRAW_AWARD, claim, this.awardCall, this);
  }
  /**
   * The activity comes from the request, because the player may have turned to another page before
   * the reply.
   */
  awardCall({ award, awardMsg }: Replies[typeof DRAW_AWARD], { activityNum }: Requests[typeof DRAW_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.SACRIFICE_NUM_ADD);
    // The reply brings the whole record of claims, so it replaces the old one and nothing is added
    // by hand.
    this.#change(activityNum, { awardMsg });
  }

  /** Takes the player to the feature that is counted. */
  toFeature(): void {
    const type = this.getType();
    const views = getInstance('ViewControl');
    if (type === COUNTED.offering) goTo('offering');
    else if (type === COUNTED.dispatch) goTo('dispatch');
    else if (type === COUNTED.quickIdle && getInstance('AdService').isQuickIdleOpen(true)) {
      // The main view is changed first, and the panel is then put on top of it.
      views.setMainView(ADVENTURE);
      views.addSmallPanel(makeView('AdAwardUi'));
    }
  }

  // ---- ranking

  getRanking(): Ranking {
    return this.#state.rankings.get(this.activityId ?? 0) ?? NO_RANKING;
  }
  /** Page 1 begins the ranking anew. */
  loadRank(pageNum: number): void {
    SocketControl.sendChoice(GET_RANK, { activityNum: this.activityId ?? 0, pageNum }, this.rankCall, this);
  }
  rankCall(
    { num: myCount, rank, rankMsg }: Replies[typeof GET_RANK],
    { activityNum, pageNum }: Requests[typeof GET_RANK],
  ): void {
    const { pages } = this.#state.rankings.get(activityNum) ?? NO_RANKING;
    // A negative rank becomes 0, the value for a player who isn't ranked. The new page is joined
    // to those already loaded for the same activity.
    this.#state.rankings.set(activityNum, { myCount, myRank: Math.max(0, rank), pages: pages.with(pageNum, rankMsg) });
    Message.send(MsgCMD.SACRIFICE_NUM_RANK);
  }
}
register('SacrificeNumService', SacrificeNumService);

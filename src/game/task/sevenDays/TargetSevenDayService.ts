/*
 * Keeps the state of the seven-day activity for each run: progress by target type, what was
 * claimed or bought, and the score. A fetch fills this state, reports from other features move the
 * progress on between fetches, and claim callbacks enter what the server has confirmed. Button
 * states, lists and red dots are worked out from it and the tables whenever they are asked for.
 * Requests carry the number of their activity, so a late reply changes the run it was made for,
 * even if another one is shown by then.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, withCount, withTextCount } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { OrderType } from '../../common/orders.ts';
import { buyPack, hasFreePack, isSoldOut, type Pack, packOf, soldOutLast, takePack } from '../../common/packs.ts';
import { showAwardTip } from '../tier.ts';
import {
  countsQuality,
  type GiftRow,
  needOf,
  qualityOf,
  type ScoreAwardRow,
  type TargetRow,
  type TargetSevenDayInfo,
} from './targets.ts';

const SEVENDAY_MSG = 31826;
const GIFTAWARD = 31827;
const COMPLEAWARD = 31828;
const TASKAWARD = 31829;

/** The server needs no `activityNum`, but by it `ended.ts` refuses the claim once the activity is over. */
type TaskRequest = Requests[typeof TASKAWARD] & { activityNum: number };

const FEATURE = 210;
const TIP_VIP_TOO_LOW = 166;

/**
 * These are values of `activityType` in the target rows. `dayRed` looks at these three alone, so
 * targets of another type would raise no dot on their day.
 */
export const TARGET_TABS = [1, 2, 3] as const;

export interface Gift extends Pack {
  /**
   * The gift is listed under this day alone and stays locked until the run has reached it.
   */
  day: number;
  /**
   * The lowest VIP level that may buy the gift.
   */
  vip: number;
}

/** Targets and gifts for each day of a run. Claims raise a score, which has awards of its own. */
export class TargetSevenDayService extends ActivityService<Replies[typeof SEVENDAY_MSG]> {
  readonly #state = playerData(() => ({ day: 1 }));

  constructor() {
    super(ActivityCMD.QIRIMUBIAO, 'TargetSevenDayUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  /** The day that the screen shows; at 0 it opens on today. */
  get sel_day(): number {
    return this.#state.day;
  }
  set sel_day(day: number) {
    this.#state.day = day;
  }

  // ---- the state

  /** Lets the screen redraw, without asking the server. */
  getMsg(): void {
    // Picks a day only while `sel_day` is 0, so a day chosen by the player stays. On day 9 of a
    // run whose targets end at day 7, the choice is min(9, 7) = 7.
    if (this.runOf()) this.sel_day ||= Math.min(this.getDay(), this.getMaxDay());
    Message.send(MsgCMD.TARGET_SEVEN_MSG);
    this.refreshRed();
  }
  /** Asks the server for the state. */
  getMsg1(activityNum = this.activityId ?? 0): void {
    this.#fetch([activityNum]);
  }
  /** At midnight the targets of another day open. */
  zeroInit(): void {
    // Takes in all open runs, not just the one on the screen, since the red dots of the others
    // change with the day as well.
    this.#fetch(this.openIds());
  }
  /**
   * The state is stored under the number that was asked for; the `activityId` in the reply is
   * split off and doesn't become part of it.
   */
  #fetch(activityIds: number[]): void {
    const take = (
      { activityId: _, ...state }: Replies[typeof SEVENDAY_MSG],
      { activityNum }: Requests[typeof SEVENDAY_MSG],
    ) => this.#change(activityNum, state);
    this.fetchEach(SEVENDAY_MSG, take, activityIds);
  }
  /**
   * Stores fields and tells the screen at once. The callbacks for targets and score awards call
   * `setState` themselves, because they announce the change with messages of their own.
   */
  #change(activityId: number, fields: Partial<Replies[typeof SEVENDAY_MSG]>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.TARGET_SEVEN_MSG);
  }

  /**
   * Features report here. Adds `num` to the count of a `targetType`, or with `isf` sets the count. `value` is the
   * quality, for types that count only one quality. Like the server, it counts even while the activity is locked.
   */
  setTaskMsg(type: number, num: number, isf = false, value = 0): void {
    for (const activityId of this.runningIds()) {
      const counts = this.stateOf(activityId)?.sevendayTaskNumMap;
      // Without a state from the server there is no count to add to, so such a run is passed over,
      // and the next fetch brings its number.
      if (!counts || (countsQuality(type) && !this.#isWanted(type, value, activityId))) continue;
      // With 5 counted, a report of 3 gives 8, or 3 if `isf` is set.
      const count = isf ? num : countOf(counts, type) + num;
      this.#change(activityId, { sevendayTaskNumMap: withCount(counts, type, count) });
    }
  }
  /**
   * Counts are kept by type, not by row, so the first row of the type decides which quality is
   * wanted. A quality of 0 never counts.
   */
  #isWanted(type: number, quality: number, activityId: number): boolean {
    const row = this.#targets(activityId).find((it) => it.type === type);
    return row !== undefined && quality !== 0 && quality === qualityOf(row);
  }

  // ---- targets

  #targets(activityId = this.activityId): readonly TargetRow[] {
    return this.rowsOf('activitySevendayConfig', activityId);
  }
  #targetsOf(day: number, tab: number, activityId = this.activityId): TargetRow[] {
    return this.#targets(activityId).filter((row) => row.day === day && row.activityType === tab);
  }
  /**
   * The leading 0 is the answer for a table without rows, where `Math.max` would otherwise give
   * -Infinity.
   */
  getMaxDay(activityId = this.activityId): number {
    return Math.max(0, ...this.#targets(activityId).map(({ day }) => day));
  }
  /** The words on a tab; "" if the day has fewer tabs. */
  getTabText(day: number, tab: number): string {
    return this.#targetsOf(day, tab)[0]?.activityTypeText ?? '';
  }
  getByDay(day: number, tab: number, activityId = this.activityId): TargetSevenDayInfo[] {
    const targets = this.#targetsOf(day, tab, activityId).map((row) => this.#infoOf(row, activityId));
    // The rows of one day are either all 'later' or none of them are. Ranking 'later' as
    // 'claimable' thus gives a day that is still to come one equal rank throughout.
    return claimableFirst(targets, ({ btnType }) => (btnType === 'later' ? 'claimable' : btnType));
  }
  #infoOf(row: TargetRow, activityId: number | undefined): TargetSevenDayInfo {
    // The day goes before the count. Progress is shared by type and may already be full for a
    // later day: on day 3, a target of day 5 with 10 of 10 is still 'later'.
    const btnType = row.day > this.getDay(activityId) ? 'later' : this.#stateOfTarget(row, activityId);
    return { ...row, nowNum: this.#countFor(row, activityId), needNum: needOf(row), btnType };
  }
  /**
   * Targets of the same type share one count. At 7, a target that needs 5 is reached and one that
   * needs 10 isn't.
   */
  #countFor({ type }: TargetRow, activityId: number | undefined): number {
    return countOf(this.stateOf(activityId)?.sevendayTaskNumMap, type);
  }
  #stateOfTarget(row: TargetRow, activityId: number | undefined): ClaimState {
    // The server lists claimed ids as text, so the row's numeric id must be turned into text, or
    // `includes` would never match.
    const isClaimed = this.stateOf(activityId)?.sevendayGetTaskSet.includes(String(row.id)) ?? false;
    return claimState(this.#countFor(row, activityId) >= needOf(row), isClaimed);
  }

  taskAward(taskId: number): void {
    const about: TaskRequest = { taskId, activityNum: this.activityId ?? 0 };
    SocketControl.send<typeof TASKAWARD, TaskRequest>(TASKAWARD, about, this.taskAwardCall, this);
  }
  /**
   * `speedNum` is the new total of the score and replaces the old one; adding it would count
   * earlier points twice. The old list of claimed ids is copied, not changed in place.
   */
  taskAwardCall({ award, speedNum }: Replies[typeof TASKAWARD], { taskId, activityNum }: TaskRequest): void {
    MaterilDataManager.add(award, USEIngotMsg.TARGET_SEVEN);
    const claimed = this.stateOf(activityNum)?.sevendayGetTaskSet ?? [];
    this.setState(activityNum, { sevendayGetTaskSet: [...claimed, String(taskId)], sevendaySpeedNum: speedNum });
    Message.send(MsgCMD.TARGET_SEVEN_DAYUPDATA);
  }

  // ---- the score

  getComple(activityId = this.activityId): number {
    return this.stateOf(activityId)?.sevendaySpeedNum ?? 0;
  }
  getScoreAwards(activityId = this.activityId): readonly ScoreAwardRow[] {
    return this.rowsOf('activitySevendayAwardConfig', activityId);
  }
  getMaxNum(): number {
    return Math.max(0, ...this.getScoreAwards().map(({ num }) => num));
  }
  /**
   * Gives the claimed ids as numbers, to be compared with table ids. `complAwardCall` turns them
   * back into text before it stores them.
   */
  getComAwr(activityId = this.activityId): number[] {
    return this.stateOf(activityId)?.sevendaySpeedBagSet.map(Number) ?? [];
  }
  scoreAwardState({ id, num }: ScoreAwardRow, activityId = this.activityId): ClaimState {
    return claimState(this.getComple(activityId) >= num, this.getComAwr(activityId).includes(id));
  }

  /**
   * A claimed award can still be tapped: its contents are shown and no request goes out.
   */
  complAward(awardId: number, award: string): void {
    if (this.getComAwr().includes(awardId)) showAwardTip(award);
    else SocketControl.send(COMPLEAWARD, { awardId, activityNum: this.activityId ?? 0 }, this.complAwardCall, this);
  }
  complAwardCall({ award }: Replies[typeof COMPLEAWARD], { awardId, activityNum }: Requests[typeof COMPLEAWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.TARGET_SEVEN);
    this.setState(activityNum, { sevendaySpeedBagSet: [...this.getComAwr(activityNum), awardId].map(String) });
    Message.send(MsgCMD.TARGET_SEVEN_AWARD);
  }

  // ---- gifts

  #gifts(activityId = this.activityId): Gift[] {
    return this.rowsOf('activitySevendayGiftConfig', activityId).map((row) =>
      giftOf(row, this.getGiftNum(row.id, activityId)),
    );
  }
  /** How often a gift was bought. If both maps have a count, the second one's holds. */
  getGiftNum(id: number, activityId = this.activityId): number {
    // The defaults cover a run whose state hasn't arrived: both lists are empty then, and the gift
    // counts as not bought.
    const { sevendayBuyNumMap1 = [], sevendayBuyNumMap2 = [] } = this.stateOf(activityId) ?? {};
    return countOf([...sevendayBuyNumMap2, ...sevendayBuyNumMap1], id);
  }
  getDayGiftShow(day: number, activityId = this.activityId): Gift[] {
    return soldOutLast(this.#gifts(activityId).filter((gift) => gift.day === day));
  }

  /**
   * An unknown id does nothing. The VIP level is checked before the limit, so a player who falls
   * short of both is told about the VIP level. The request is passed to `buyPack` as a function,
   * with the activity number already fixed.
   */
  gifAward(awardId: number): void {
    const gift = this.#gifts().find(({ id }) => id === awardId);
    if (!gift) return;
    const activityNum = this.activityId ?? 0;
    const request = () => SocketControl.send(GIFTAWARD, { awardId, activityNum }, this.gifAwardCall, this);
    if (getInstance('UserDataModel').vip < gift.vip) TipsControl.showById(TIP_VIP_TOO_LOW);
    else if (isSoldOut(gift)) TipsControl.show(T.YIDAGOUMAISHANGXIAN);
    else buyPack(gift, OrderType.sevenDayGift, request, activityNum);
  }
  gifAwardCall(reply: Replies[typeof GIFTAWARD], { awardId, activityNum }: Requests[typeof GIFTAWARD]): void {
    takePack(reply, USEIngotMsg.TARGET_SEVEN, USEIngotMsg.TARGET_SEVEN);
    // The new count goes into the second map because `getGiftNum` prefers it; in the first, it
    // could be hidden by an older count.
    const bought = withTextCount(this.stateOf(activityNum)?.sevendayBuyNumMap2 ?? [], awardId, reply.buyNum);
    this.#change(activityNum, { sevendayBuyNumMap2: bought, sevendaySpeedNum: reply.speedNum });
  }

  // ---- red dots

  dayTypeRed(day: number, tab: number, activityId = this.activityId): boolean {
    // Later days give no dot, even if the shared count already meets their targets, as those can't
    // be claimed yet.
    const targets = day <= this.getDay(activityId) ? this.#targetsOf(day, tab, activityId) : [];
    return targets.some((row) => this.#stateOfTarget(row, activityId) === 'claimable');
  }
  getGiftRed(day: number, activityId = this.activityId): boolean {
    const { vip } = getInstance('UserDataModel');
    // Gifts above the player's VIP level give no dot. Nor do gifts without a limit: a free one
    // would never sell out, so its dot would never go.
    const gifts = this.getDayGiftShow(day, activityId).filter((gift) => gift.vip <= vip && Number.isFinite(gift.limit));
    return day <= this.getDay(activityId) && hasFreePack(gifts);
  }
  dayRed(day: number, activityId = this.activityId): boolean {
    return TARGET_TABS.some((tab) => this.dayTypeRed(day, tab, activityId)) || this.getGiftRed(day, activityId);
  }
  awardRed(activityId = this.activityId): boolean {
    return this.getScoreAwards(activityId).some((row) => this.scoreAwardState(row, activityId) === 'claimable');
  }
  allRed(activityId = this.activityId): boolean {
    // Lists the days that are open and have targets: day 3 of 7 gives 1, 2, 3, and day 9 still
    // gives 1 to 7.
    const days = Array.from({ length: Math.min(this.getDay(activityId), this.getMaxDay(activityId)) }, (_, i) => i + 1);
    return this.awardRed(activityId) || days.some((day) => this.dayRed(day, activityId));
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.allRed(activityId);
  }
}
register('TargetSevenDayService', TargetSevenDayService);

/**
 * The gift table says `text` and `topUp` where `packOf` reads `name` and `topUpId`, hence the
 * renaming.
 */
const giftOf = (row: GiftRow, bought: number): Gift => ({
  ...packOf({ ...row, name: row.text, topUpId: row.topUp }, bought),
  day: row.day,
  vip: row.vip,
});

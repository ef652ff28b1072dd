/*
 * Counts how often the player recruits the hero of a run and offers a free and a paid gift at each
 * step of that count. The hero follows from the version of the run, and the counts and records
 * live in the activity's state. Recruits, claims and purchases all end in one private method,
 * which stores the changed fields and then tells the views. Many methods take an activity id, as a
 * recruit or a reply may concern another run than the current one.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../../game/common/claimState.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { buyPack, type Pack, packPrice } from '../../../game/common/packs.ts';
import { HeroConfig, type HeroRow } from '../../../game/hero/HeroConfig.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

const FEATURE = 283;
const RECEIVE = 33745;

export type WishRow = Readonly<Row<'activityWishgiftConfig'>>;

/** Gifts for recruiting one hero again and again. Each step has a free gift, and one for money. */
export class WishGiftService extends ActivityService<Replies[1000361]> {
  constructor() {
    super(ActivityCMD.WISH_GIFT, 'WishGiftUi', FEATURE);
    // Makes refreshHeroWG callable by name from elsewhere, so the method has to keep its name.
    setFunByName('PublicGame2Fun', 'refreshHeroWG', this);
  }

  /** The hero of a run. Without one, nothing can be claimed or bought. */
  getResByVersion(activityId = this.activityId): HeroRow | undefined {
    const version = this.getVersion(activityId);
    // The setting is a list of pairs of version and hero: with the pair 3 and 105, a run of
    // version 3 gets hero 105. A version that is not listed falls back to 0 as the hero id.
    const [, heroId = 0] = ParseData(textSetting('wishgift_hero')).find(([it]) => it === version) ?? [];
    return HeroConfig.getByHeroId(heroId) ?? undefined;
  }
  getCount(activityId = this.activityId): number {
    // Before a state has arrived the count is 0, so steps that need recruits stay out of reach.
    return this.stateOf(activityId)?.count ?? 0;
  }
  getArrByVersion(activityId = this.activityId): readonly WishRow[] {
    return this.rowsOf('activityWishgiftConfig', activityId);
  }
  /** The steps, those whose free gift can be claimed first. */
  getShownArr(): WishRow[] {
    return claimableFirst(this.getArrByVersion(), (row) => this.getFreeState(row));
  }

  // ---- free gifts

  getFreeState({ id, num }: WishRow, activityId = this.activityId): ClaimState {
    // Both conditions are needed: for a step with num 3, two recruits are too few and three are
    // enough, but without a hero no step is reached at all.
    const isReached = this.getResByVersion(activityId) !== undefined && this.getCount(activityId) >= num;
    return claimState(isReached, this.stateOf(activityId)?.freeAwardRecord?.includes(id) ?? false);
  }
  receive(row: WishRow): void {
    const state = this.getFreeState(row);
    const claim = { activityNum: this.activityId ?? 0, awardId: row.id };
    // The state is checked before sending, so a claimed or unreached gift costs no request and
    // gets its own message.
    if (state === 'claimable') SocketControl.send(RECEIVE, claim, this.receiveCall, this);
    else TipsControl.show(state === 'claimed' ? T.WANGZUOZHANZHENG4 : T.XINYUANKUIZENG4);
  }
  /**
   * The run is taken from the request, not from the current activity, so the record lands in the
   * right one even if the run has changed in the meantime. The reply brings the full record of
   * claimed ids, which replaces the old one.
   */
  receiveCall({ award, freeAwardRecord }: Replies[typeof RECEIVE], { activityNum }: Requests[typeof RECEIVE]): void {
    MaterilDataManager.add(award, USEIngotMsg.WISHGIFT_ADD);
    this.#change(activityNum, { freeAwardRecord });
  }
  override redHandler(activityId = this.activityId): boolean {
    return (
      this.isCanOpen() &&
      this.getArrByVersion(activityId).some((row) => this.getFreeState(row, activityId) === 'claimable')
    );
  }

  // ---- gifts for money

  packOf({ id, superAward: award, superAwardNum: limit, topup }: WishRow): Pack {
    // A gift that has no entry yet counts as bought 0 times. The limit holds for good, not for a
    // day or a week.
    const bought = countOf(this.stateOf()?.recordMap, id);
    return {
      id,
      name: T.WISHGIFT_PACK,
      award,
      price: packPrice('', topup),
      limit,
      period: 'ever',
      bought,
      discount: 0,
    };
  }
  /** The words for a gift that needs more recruits of the hero; undefined if it can be bought. */
  getLock({ num }: WishRow): string | undefined {
    const { name = '' } = this.getResByVersion() ?? {};
    // With num 5 and a count of 4 the words name the hero; at 5 the lock is gone.
    return this.getCount() >= num ? undefined : T.XINYUANKUIZENG2 + name + T.XINYUANKUIZENG3;
  }
  buyGift(row: WishRow): void {
    const lock = this.getLock(row);
    // Leaves silently when the run has no hero, before the lock could be shown with an empty name.
    if (!this.getResByVersion()) return;
    if (lock) TipsControl.show(lock);
    else buyPack(this.packOf(row), OrderType.wishGift, () => {}, this.activityId);
  }
  /**
   * Raises the tally by one for a finished order: a gift bought once before is stored as 2. If the
   * run's state is absent there is nothing to add to, and the call does nothing.
   */
  buyOkHandlerByWG(id: number, activityId: number): void {
    const { recordMap } = this.stateOf(activityId) ?? {};
    if (!recordMap) return;
    this.#change(activityId, { recordMap: withTextCount(recordMap, id, countOf(recordMap, id) + 1) });
  }

  /** Called when the player has recruited a hero. That counts even before he has unlocked the activity. */
  refreshHeroWG(heroId: number): void {
    // Several runs may count at the same time, and each one whose hero was recruited gains one;
    // the others are skipped.
    for (const { activityId } of this.countingRuns()) {
      if (this.getResByVersion(activityId)?.id !== heroId) continue;
      this.#change(activityId, { count: this.getCount(activityId) + 1 });
    }
  }
  #change(activityId: number, fields: Partial<Replies[1000361]>): void {
    this.setState(activityId, fields);
    // Sent after the state is stored, since the page reads it back as soon as it hears the
    // message.
    Message.send(MsgCMD.WISHGIFT_REFRESH);
  }
}
register('WishGiftService', WishGiftService);

/*
 * Keeps the state of each run of the activity: the locked hero, the number of changes, the free
 * awards claimed and the gifts bought. Requests go out after checks against this state, and their
 * replies are merged into it by `#update`, which then tells the views. Tiers come from the config
 * rows of the run that match the hero's quality, and a tier is named by the stars it needs, both
 * in claims and in purchases. Free awards are booked here from the reply, whereas a purchase is
 * handed to `Pay` and its count is read from the server with `getMsg`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, isClaimed, withClaim } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { purchasesLeft } from '../../common/limit.ts';
import { OrderType } from '../../common/orders.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';

export type Tier = Readonly<Row<'activityRaceConfig'>>;

const FEATURE = 219;
const GETMSG = 31856;
const CHANGEHERO = 31857;
const FREEAWARD = 31858;
const TIP_NO_HERO = 232;
/** Runs below this version begin anew after so many days, if all their gifts were bought. */
const ROUND = { days: 14, belowVersion: 1000 } as const;

/** The player locks one of his heroes. Each tier of the hero's stars then brings a free award and a gift for money. */
export class RaceCustomizedService extends ActivityService<Replies[typeof GETMSG]> {
  constructor() {
    super(ActivityCMD.RACE_CUSTOMIZED, 'RaceCustomizedUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  /** Asks for the state of a run after a purchase. */
  getMsg(activityNum: number): void {
    // The reply doesn't name its run, so the closure hands `activityNum` on to `getMsgCall`.
    SocketControl.fetch(GETMSG, (reply) => this.getMsgCall(reply, { activityNum }), this, { activityNum });
  }
  getMsgCall(state: Replies[typeof GETMSG], { activityNum }: Requests[typeof GETMSG]): void {
    const { heroId, count, freeAward, optionalAwardNum } = state;
    this.#update(activityNum, { heroId, count, freeAward, optionalAwardNum });
  }
  /**
   * The changes that this class makes to the state pass through here, so that
   * `RACECUSTOMIZE_UPDATA` follows once the new state can be read. `fields` may hold a part of the
   * state, such as `freeAward` alone.
   */
  #update(activityId: number, fields: Partial<Replies[typeof GETMSG]>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.RACECUSTOMIZE_UPDATA);
  }

  /** The locked hero; 0: none. */
  getHeroId(activityId: number): number {
    // The state holds the id as text: '102' gives 102, while '' and a state not loaded yet both
    // give 0.
    return Number(this.stateOf(activityId)?.heroId) || 0;
  }
  getHero(activityId: number): HeroInfo | null {
    return getInstance('HeroService').getHeroDataById1(this.getHeroId(activityId));
  }
  /** The heroes who can be locked: those for whose quality the run has tiers. */
  getCandidates(activityId: number): HeroInfo[] {
    const heroes = getInstance('HeroService').getAllHeroData();
    return heroes.filter((hero) => this.getQualityArr(hero.getQuality(), activityId).length > 0);
  }
  getChangesLeft(activityId: number): number {
    const most = getInstance('GameConfigControl').getValToNum('activity_race_change');
    // The first lock isn't counted as a change, see `chooseHero`. The result stays at 0 even if
    // the count exceeds the configured number.
    return Math.max(0, most - (this.stateOf(activityId)?.count ?? 0));
  }

  getQualityArr(quality: number, activityId: number): Tier[] {
    return this.rowsOf('activityRaceConfig', activityId).filter(({ heroQuality }) => heroQuality === quality);
  }
  getMaxQuality(activityId: number): number {
    // The leading 0 is the answer for a run without tiers, where `Math.max` of nothing would be
    // -Infinity.
    return Math.max(0, ...this.rowsOf('activityRaceConfig', activityId).map(({ heroQuality }) => heroQuality));
  }
  /** The award of a gift: a fixed part, and one that depends on the hero's race. */
  getGiftAward({ awardFixed, awardOptional, version }: Tier, heroRace: number): string {
    // The optional part needs a row for the same option, race and version. With '1:5:20' as the
    // fixed part and '2:5:10' for the race, the award is '1:5:20#2:5:10'. Without such a row, the
    // fixed part stands alone.
    const [ofRace] = Table.findArrByObj('activityRaceAwardConfig', {
      optionalId: Number(awardOptional),
      heroRace,
      version,
    });
    return ofRace ? `${awardFixed}#${ofRace.award}` : awardFixed;
  }
  getBuyCount(star: number, activityId: number): number {
    return countOf(this.stateOf(activityId)?.optionalAwardNum, star);
  }
  freeStateOf({ needStar }: Tier, activityId: number): ClaimState {
    // Without a hero the stars count as -1, so that not even a tier for 0 stars is reached.
    const isReached = (this.getHero(activityId)?.getStarLv() ?? -1) >= needStar;
    return claimState(isReached, isClaimed(this.stateOf(activityId)?.freeAward, needStar));
  }
  /**
   * Undefined without a locked hero, which `getOverBox` and `redHandler` both turn into false. An
   * empty list would not do: `every` is true of it, and the gifts would count as bought out.
   */
  #lockedTiers(activityId: number): Tier[] | undefined {
    const hero = this.getHero(activityId);
    return hero ? this.getQualityArr(hero.getQuality(), activityId) : undefined;
  }
  /** Whether all gifts for the locked hero were bought. */
  getOverBox(activityId: number): boolean {
    const isBoughtOut = ({ needStar, num }: Tier) => this.getBuyCount(needStar, activityId) >= num;
    return this.#lockedTiers(activityId)?.every(isBoughtOut) ?? false;
  }
  override redHandler(activityId = 0): boolean {
    return this.#lockedTiers(activityId)?.some((tier) => this.freeStateOf(tier, activityId) === 'claimable') ?? false;
  }

  // ---- requests

  chooseHero(heroId: number, activityNum: number): void {
    // Locking the same hero again would use up a change for nothing, so it is refused before a
    // request is sent. `num` is what the lock adds to the count of changes: 0 for the first hero,
    // 1 for a replacement.
    const locked = this.getHeroId(activityNum);
    if (locked === heroId) TipsControl.show(T.YIXUANZE);
    else
      SocketControl.send(CHANGEHERO, { activityNum, heroId, num: locked ? 1 : 0, isMsg: 0 }, this.chooseHeroCall, this);
  }
  /**
   * Adds the `num` of the request to the count, so the first lock leaves it at 0 and the next one
   * makes it 1. The id is stored as text, the form that `getHeroId` reads.
   */
  chooseHeroCall(_reply: unknown, { activityNum, heroId, num }: Requests[typeof CHANGEHERO]): void {
    TipsControl.show(T.SUODINGCHENGGONG);
    this.#update(activityNum, { heroId: String(heroId), count: (this.stateOf(activityNum)?.count ?? 0) + num });
  }

  /** Whether the locked hero has so many stars. If not, the player is told so. */
  #checkHero(star: number, activityId: number): boolean {
    const isReached = (this.getHero(activityId)?.getStarLv() ?? -1) >= star;
    // Asked first, because without a hero the stars aren't reached either, and the player would
    // read the wrong reason.
    if (!this.getHeroId(activityId)) TipsControl.showById(TIP_NO_HERO);
    else if (!isReached) TipsControl.show(T.XINGJIBUZU);
    return isReached;
  }
  freeAward(star: number, activityNum: number): void {
    if (!this.#checkHero(star, activityNum)) return;
    SocketControl.send(FREEAWARD, { activityNum, heroId: this.getHeroId(activityNum), star }, this.freeAwardCall, this);
  }
  freeAwardCall({ award }: Replies[typeof FREEAWARD], { activityNum, star }: Requests[typeof FREEAWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.RACECUSTOMIZED);
    // Marks the star as claimed without asking for the whole state again; `freeStateOf` and the
    // red dot follow from it.
    this.#update(activityNum, { freeAward: withClaim(this.stateOf(activityNum)?.freeAward, star) });
  }

  /** Buys a gift. The order names it by its star. */
  buyGift({ needStar, num, topUpId }: Tier, activityId: number): void {
    // The hero and his stars are checked before the limit, and both before any payment starts.
    // Nothing is counted here, since `recharge` merely begins the payment.
    if (!this.#checkHero(needStar, activityId)) return;
    if (!purchasesLeft({ bought: this.getBuyCount(needStar, activityId), most: num }))
      TipsControl.show(T.SHOP_NO_BUY_NUM);
    else getInstance('Pay').recharge(needStar, OrderType.raceGift, topUpId, activityId);
  }

  zeroInit(): void {
    for (const id of this.openIds()) {
      const day = this.getDay(id);
      // Day 15 begins the second round: 15 > 14 and 14 % 14 is 0. Day 29 begins the third. Day 1
      // also gives the remainder 0, which is why the first condition is needed.
      const isNewRound = day > ROUND.days && (day - 1) % ROUND.days === 0 && this.getVersion(id) < ROUND.belowVersion;
      // A run with gifts still to buy keeps its hero and its claims until a later round begins.
      // `getOverBox` has to be asked before the update, which clears the hero and the counts that
      // it reads.
      if (isNewRound && this.getOverBox(id))
        this.#update(id, { heroId: '', count: 0, freeAward: '', optionalAwardNum: [] });
    }
  }
}
register('RaceCustomizedService', RaceCustomizedService);

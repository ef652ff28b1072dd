/*
 * Runs a festival event in which recipes are learned from fragments that the player draws or
 * exchanges. The boxes, surplus and gifts parts work through a reference back to this service. An
 * action is checked here first and then sent; the reply handler takes the activity from the
 * request, stores what changed, books costs and awards, and sends the message on which the views
 * repaint. Fragment counts aren't part of the event's state but come from the goods held, so a
 * reply must be booked before anything counts them.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { withText } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { canPay, checkCost, costItems } from '../../../game/common/cost.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FriendGifts } from './FriendGifts.ts';
import { RecipeBoxes } from './RecipeBoxes.ts';
import { SurplusFragments } from './SurplusFragments.ts';
import { drawItem } from './settings.ts';

/**
 * Adds the payload of FF_EXCHANGE to the message types, so that #exchanged can send a boolean and
 * the exchange panel can read it.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    /** Whether the recipe now has all its fragments. */
    FF_EXCHANGE: boolean;
  }
}

const FEATURE = 274;
const LEARN = 33731;
const DRAW = 33732;
const EXCHANGE = 33734;
export const TEN = 10;

export type Recipe = Readonly<Row<'activityFoodConfig'>>;

/**
 * Only the first item of the award counts as the fragment. An award without items gives 0.
 */
const heldOf = ({ award }: Recipe): number => costItems(award)[0]?.myNum ?? 0;

/** Recipes are learned from fragments, which the player draws, buys, and breaks down when he has too many. */
export class FourFoodService extends ActivityService<Replies[1000360]> {
  /**
   * The three parts get this service while it is still being built. That works because their
   * constructors only store the reference; one that called back at once would find #choice and the
   * later parts not yet set.
   */
  readonly boxes: RecipeBoxes = new RecipeBoxes(this);
  readonly surplus: SurplusFragments = new SurplusFragments(this);
  readonly gifts: FriendGifts = new FriendGifts(this);
  readonly #choice = playerData(() => ({ isTen: false }));

  constructor() {
    super(ActivityCMD.FOURFOOD, 'FourFood', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  /** Public for the parts of this service. */
  override setState(activityId: number, fields: Partial<Replies[1000360]>): void {
    super.setState(activityId, fields);
  }
  /** At midnight, because gifts lapse with the day. */
  zeroInit(): void {
    // All running events are reset before the one message goes out, so views that repaint on it
    // find no gifts of yesterday.
    for (const activityId of this.runningIds()) this.gifts.newDay(activityId);
    Message.send(MsgCMD.FF_ZEROINIT);
  }

  /** Takes the push of a gift. A page that has slept past midnight also gets yesterday's, which have lapsed. */
  giveSockeCall({ userId, time }: Replies[33740]): void {
    if (TimeUtil.isSameDay(time)) this.gifts.friendHasReceived(userId);
  }
  getSockeCall({ userId, time }: Replies[33741]): void {
    if (TimeUtil.isSameDay(time)) this.gifts.hasReceived(userId);
  }

  // ---- recipes

  getRecipes(activityId = this.activityId): readonly Recipe[] {
    return this.rowsOf('activityFoodConfig', activityId);
  }
  getFFById(id: number, activityId = this.activityId): Recipe | undefined {
    return this.getRecipes(activityId).find((recipe) => recipe.id === id);
  }
  /** The groups of the recipes, in the order of the table. */
  getTypeArr(activityId = this.activityId): number[] {
    // A Set keeps the order of first insertion: the types 2, 1, 2, 3 give [2, 1, 3].
    return [...new Set(this.getRecipes(activityId).map(({ type }) => type))];
  }
  getStudyArr(activityId = this.activityId): number[] {
    // Each entry of learnMap holds the learned ids of one group as text, so the entries are
    // flattened into one list. Without state, nothing counts as learned.
    return this.stateOf(activityId)?.learnMap.flatMap(({ value }) => idsIn(value)) ?? [];
  }
  getFFIsStudy(id: number, activityId = this.activityId): boolean {
    return this.getStudyArr(activityId).includes(id);
  }
  /** How many fragments of a recipe the player has, at most as many as it needs. */
  getFFDebrisPlanById(id: number, activityId = this.activityId): number {
    const recipe = this.getFFById(id, activityId);
    // Capped at the need: with 7 fragments of a recipe that needs 5, this gives 5, and surplusOf
    // gives the other 2. An unknown recipe gives 0.
    return recipe ? Math.min(heldOf(recipe), recipe.numMax) : 0;
  }
  /** How many fragments the player has beyond those that the recipe needs. */
  surplusOf(recipe: Recipe): number {
    return Math.max(0, heldOf(recipe) - recipe.numMax);
  }
  #isComplete({ id, numMax }: Recipe, activityId = this.activityId): boolean {
    return this.getFFDebrisPlanById(id, activityId) >= numMax;
  }

  // ---- learning

  getIsCanStudy(id: number, isShow = false, activityId = this.activityId): boolean {
    const recipe = this.getFFById(id, activityId);
    if (!recipe) return false;
    const isLearned = this.getFFIsStudy(id, activityId);
    const isReady = !isLearned && this.#isComplete(recipe, activityId);
    if (isShow && !isReady) TipsControl.show(isLearned ? T.FF_LAB33 : T.FF_LAB34);
    return isReady;
  }
  getCanStudyRed(activityId = this.activityId): boolean {
    return this.getRecipes(activityId).some(({ id }) => this.getIsCanStudy(id, false, activityId));
  }
  getStudy(id: number): void {
    // Asked before getIsCanStudy, so a learned recipe gets this tip and not the one from there.
    // With isShow set, that method can then only report missing fragments; an unknown id ends
    // without a tip.
    if (this.getFFIsStudy(id)) TipsControl.show(T.FF_LAB35);
    else if (this.getIsCanStudy(id, true)) {
      SocketControl.send(LEARN, { activityNum: this.activityId ?? 0, goodsId: id }, this.#learned, this);
    }
  }
  #learned({ award, learnRecord }: Replies[typeof LEARN], { activityNum, goodsId }: Requests[typeof LEARN]): void {
    // The event is the one in the request, since the current one may have changed before the reply
    // came. The record replaces the text of the recipe's group only, and the award is booked even
    // if there is no state to update.
    const state = this.stateOf(activityNum);
    const recipe = this.getFFById(goodsId, activityNum);
    if (state && learnRecord && recipe) {
      this.setState(activityNum, { learnMap: withText(state.learnMap, recipe.type, learnRecord) });
    }
    MaterilDataManager.add(award, USEIngotMsg.ACTIVITY_FF_ADD);
    Message.send(MsgCMD.FF_STUDY);
  }

  // ---- drawing

  get isCheck(): boolean {
    return this.#choice.isTen;
  }
  /** Changes between one draw and ten. When the page opens, it is one. */
  setIsCheck(isOpening = false): void {
    // Opening gives one draw whatever was chosen before; each other call flips the choice.
    this.#choice.isTen = !isOpening && !this.isCheck;
  }
  getIsCanDrawAward(num = 1, isShow = false): boolean {
    // getDrawAward passes isShow and so goes through checkCost; redHandler leaves it out and takes
    // the canPay branch.
    return isShow ? checkCost(drawItem(), { times: num }) : canPay(drawItem(), num);
  }
  getDrawAward(num = this.isCheck ? TEN : 1): void {
    if (!this.getIsCanDrawAward(num, true)) return;
    SocketControl.send(DRAW, { activityNum: this.activityId ?? 0, number: num }, this.#drawn, this);
  }
  #drawn(reply: Replies[typeof DRAW], { activityNum }: Requests[typeof DRAW]): void {
    this.settle(activityNum, reply);
    Message.send(MsgCMD.FF_DWAWAWARD);
  }
  /** Books the award and the cost of a reply. */
  settle(activityNum: number, { award, cost }: { award: string; cost: string }): void {
    MaterilDataManager.sub(cost, USEIngotMsg.ACTIVITY_FF_SUB);
    MaterilDataManager.add(award, USEIngotMsg.ACTIVITY_FF_ADD);
    // Comes after both bookings, because the red dots depend on the draw items and fragments that
    // these change.
    this.refreshRed(activityNum);
  }

  // ---- exchange

  /** The things that the event takes: first the cost of a draw, then the prices of fragments. */
  getCurrencies(): string[] {
    return costItems([drawItem(), ...this.getRecipes().map(({ cost }) => cost)].join('#')).map((it) => it.getStr());
  }
  /** Recipes that still lack fragments, those whose fragments the player can pay first. */
  getExchangeArr(): Recipe[] {
    // Learned recipes are left out even if fragments are missing. Both halves keep the order of
    // the table: if of A, B and C only A is too dear, the result is B, C, A.
    const wanted = this.getRecipes().filter((recipe) => !this.#isComplete(recipe) && !this.getFFIsStudy(recipe.id));
    const [payable, dear] = [true, false].map((can) => wanted.filter(({ cost }) => canPay(cost) === can));
    return [...payable!, ...dear!];
  }
  getExchange(id: number): void {
    const recipe = this.getFFById(id);
    if (!recipe || this.getIsCanStudy(id)) return;
    // A complete recipe that isn't learned has returned above, so a complete one here is learned
    // already. The next branch takes learned recipes whose fragments are incomplete.
    if (this.#isComplete(recipe)) TipsControl.show(T.BUKEDUIHUAN);
    else if (this.getFFIsStudy(id)) TipsControl.show(T.BUKEDUIHUAN + T.YIXUEXI + T.CAIPUSUIPIAN);
    else if (checkCost(recipe.cost)) {
      // The request is the recipe's id and the amount 1, so id 12 is sent as "12:1". #exchanged
      // reads the id back from this text.
      SocketControl.send(EXCHANGE, { activityNum: this.activityId ?? 0, conversion: `${id}:1` }, this.#exchanged, this);
    }
  }
  #exchanged(reply: Replies[typeof EXCHANGE], { activityNum, conversion }: Requests[typeof EXCHANGE]): void {
    // Must come first: #isComplete counts the goods held, and without this booking the fragment
    // just bought would be missing from the count.
    this.settle(activityNum, reply);
    const recipe = this.getFFById(ParseData1(conversion, ':')[0]!, activityNum);
    Message.send(MsgCMD.FF_EXCHANGE, recipe !== undefined && this.#isComplete(recipe, activityNum));
  }

  override redHandler(activityId = this.activityId): boolean {
    // No dot outside a run or while the event can't be opened. Otherwise one reason is enough. The
    // draw check takes no activityId, as neither the cost of a draw nor the goods held are looked
    // up by event.
    if (!this.runOf(activityId) || !this.isCanOpen()) return false;
    return (
      this.getIsCanDrawAward() ||
      this.surplus.getCheckArr(activityId).length > 0 ||
      this.boxes.getTopBoxRed(activityId) ||
      this.getCanStudyRed(activityId) ||
      this.gifts.getGGGiveRed(activityId) ||
      this.gifts.getGGGetRed(activityId) ||
      this.getTypeArr(activityId).some((type) => this.boxes.getBottomBoxRed(type, activityId))
    );
  }
}
// The views fetch the service under this name through getInstance2.
register('FourFoodService', FourFoodService);

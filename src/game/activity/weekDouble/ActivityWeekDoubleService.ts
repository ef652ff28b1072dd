/*
 * Knows the two tiers of the two-week gift: whether each is bought, which days have been claimed,
 * and how the days are laid out in lines. Purchases are counted by the Pay service, while the
 * claims live in the state here, in one text for each tier. A row is claimable once its tier is
 * bought, its day has come and its id is missing from that text. A claim goes through awardInto
 * and awardIntoCall, which adds it to the text and tells the views.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { ClaimState } from '../../common/claimState.ts';
import { OrderType } from '../../common/orders.ts';
import { ActivityService } from '../ActivityService.ts';
import { withClaim } from '../tallies.ts';

const ACTIVITY_WEEK_DOUBLE_MSG = 31870;
const ACTIVITY_GET_WEEK_DOUBLE_AWARD = 31871;
const TIP_NOT_YET = 176;
const TIP_CLAIMED = 177;

export const LUXURY = 1;
export const SUPREME = 2;
export type Tier = typeof LUXURY | typeof SUPREME;
/**
 * What differs between the tiers: the field of the state that holds the claims, the kind of order,
 * the setting with the price, and the tip for a tier that isn't bought. Code that takes a tier
 * looks these up here.
 */
const tiers = {
  [LUXURY]: {
    claims: 'weekDoubleGetMsgH',
    orderType: OrderType.weekDoubleLuxury,
    priceSetting: 'activity_week_double_top_up',
    tipNotBought: 178,
  },
  [SUPREME]: {
    claims: 'weekDoubleGetMsgZ',
    orderType: OrderType.weekDoubleSupreme,
    priceSetting: 'activity_week_double_top_up2',
    tipNotBought: 179,
  },
} as const;

/** A row's `awardType`: it pays all of its award, or one element that the player chooses. */
export const awardType = { plain: 1, choice: 2 } as const;
const DAYS_IN_LINE = 3;

export type GiftRow = Readonly<Row<'activityWeekDoubleConfig'>>;
/** A line of the list: one day with a choice, or up to three plain days. */
export type GiftLine = readonly GiftRow[];
/**
 * The request with the row added, so that the reply handler knows the id and the tier that were
 * claimed.
 */
type Claim = Requests[typeof ACTIVITY_GET_WEEK_DOUBLE_AWARD] & { info: GiftRow };

/**
 * Takes any type other than LUXURY for SUPREME, so the result can always be used to look into
 * `tiers`.
 */
const tierOf = ({ type }: GiftRow): Tier => (type === LUXURY ? LUXURY : SUPREME);
export const isChoice = (row: GiftRow): boolean => row.awardType === awardType.choice;

/** The two-week double gift: two tiers, bought for money, of which each pays an award on every day of the run. */
export class ActivityWeekDoubleService extends ActivityService<Replies[typeof ACTIVITY_WEEK_DOUBLE_MSG]> {
  readonly #shown = playerData(() => ({ tier: LUXURY as Tier }));

  constructor() {
    super(ActivityCMD.SHUANGZHOULIBAO, 'ActivityWeekDouble', 225);
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
  }

  /** The tier that the page shows. */
  get index(): Tier {
    return this.#shown.tier;
  }
  /**
   * Tells the views at once, so the tabs and the lines that are listening redraw for the new tier.
   */
  set index(tier: Tier) {
    this.#shown.tier = tier;
    Message.send(MsgCMD.SHUANGZHOU_AWARD);
  }

  getMsg(activityNum = this.activityId ?? 0): void {
    this.#fetch([activityNum]);
  }
  pushZeroPointFunction(): void {
    // Asks for all open activities, not just for the one that is current.
    this.#fetch(this.openIds());
  }
  #fetch(activityIds: number[]): void {
    const take = (
      { weekDoubleGetMsgH, weekDoubleGetMsgZ }: Replies[typeof ACTIVITY_WEEK_DOUBLE_MSG],
      { activityNum }: Requests[typeof ACTIVITY_WEEK_DOUBLE_MSG],
    ) => {
      // Stores the reply under the activity from its own request, since several may be under way
      // together.
      this.setState(activityNum, { weekDoubleGetMsgH, weekDoubleGetMsgZ });
      Message.send(MsgCMD.SHUANGZHOU_BOX);
    };
    this.fetchEach(ACTIVITY_WEEK_DOUBLE_MSG, take, activityIds);
  }

  override redHandler(activityId = this.activityId): boolean {
    return this.hasClaimable(LUXURY, activityId) || this.hasClaimable(SUPREME, activityId);
  }
  /**
   * True if a day up to today is still unclaimed in a bought tier. On day 3 with days 1 and 2
   * claimed, day 3 makes it true; day 4 doesn't count yet.
   */
  hasClaimable(tier: Tier, activityId = this.activityId): boolean {
    if (!this.isBought(tier, activityId)) return false;
    const today = this.getDay(activityId);
    return this.getAllArr(tier, activityId).some(
      ({ id, day }) => day <= today && this.getSelIndex(tier, id, activityId) < 0,
    );
  }

  // ---- buying

  isBought(tier: Tier, activityId = this.activityId): boolean {
    // Read from the payment service each time, so this service has no flag of its own to keep in
    // step.
    return getInstance('Pay').getGiftBuyNum(tiers[tier].orderType, activityId ?? 0) > 0;
  }
  getTopUpId(tier: Tier): number {
    return getInstance('GameConfigControl').getValToNum(tiers[tier].priceSetting);
  }
  buy(tier: Tier): void {
    // A tier can be bought just once in an activity; a further call does nothing.
    if (!this.isBought(tier)) {
      getInstance('Pay').recharge(0, tiers[tier].orderType, this.getTopUpId(tier), this.activityId);
    }
  }
  /** The payment service has counted the tier as bought. */
  buyOkHandler(activityId: number): void {
    // Nothing has to be stored, as isBought asks the payment service. Only the red dot and the
    // views need to hear of it.
    this.refreshRed(activityId);
    Message.send(MsgCMD.SHUANGZHOU_BOX);
  }
  /** Whether the shown tier is bought. If not, the player is told. */
  isTip(): boolean {
    const isBought = this.isBought(this.index);
    if (!isBought) TipsControl.showById(tiers[this.index].tipNotBought);
    return isBought;
  }

  // ---- the rows

  getAllArr(tier: Tier, activityId = this.activityId): GiftRow[] {
    return this.rowsOf('activityWeekDoubleConfig', activityId).filter(({ type }) => type === tier);
  }
  /** All that the rows of one `awardType` offer, as one award. */
  getAwardShow(tier: Tier, kind: number): string {
    const rows = this.getAllArr(tier).filter((row) => row.awardType === kind);
    return rows.map(({ award }) => award).join('#');
  }
  getMaxDay(tier: Tier): number {
    // Zero for a tier without rows, where Math.max alone would give -Infinity.
    return Math.max(0, ...this.getAllArr(tier).map(({ day }) => day));
  }
  /**
   * Sorts the rows by their line number and packs them into lines of the list. Four plain rows
   * with line number 1 become one line of three and one of a single row; a row with a choice
   * stands alone, even next to plain rows of the same number. The sort works on the copy that the
   * filter in getAllArr made, so the table keeps its order.
   */
  getLineArr(tier: Tier): GiftLine[] {
    const lines: GiftRow[][] = [];
    for (const row of this.getAllArr(tier).sort((one, other) => one.line - other.line)) {
      const last = lines.at(-1);
      const fits = (it: GiftRow) => it.line === row.line && !isChoice(it) && !isChoice(row);
      if (last && last.length < DAYS_IN_LINE && last.every(fits)) last.push(row);
      else lines.push([row]);
    }
    return lines;
  }
  /** The line to bring into view, from 1: the first with something still to claim. */
  getIsLine(tier: Tier): number {
    // The added 1 turns findIndex's -1 into 0 when all is claimed. Days that haven't come count as
    // unclaimed: with two lines claimed in full, the answer is 3, whether or not that day has been
    // reached.
    return this.getLineArr(tier).findIndex((line) => line.some((row) => this.getIdIsAward(row) !== 'claimed')) + 1;
  }

  // ---- claiming

  getIdIsAward(row: GiftRow, activityId = this.activityId): ClaimState {
    const tier = tierOf(row);
    // A tier that isn't bought is `unreached` as well, even for days that have passed. Callers
    // that need to tell the two cases apart ask isTip first.
    if (row.day > this.getDay(activityId) || !this.isBought(tier, activityId)) return 'unreached';
    return this.getSelIndex(tier, row.id, activityId) < 0 ? 'claimable' : 'claimed';
  }
  /** The option that was taken of a claimed row; -1 while the row isn't claimed. */
  getSelIndex(tier: Tier, id: number, activityId = this.activityId): number {
    // Each claim in the text is an id with the index of its option. An entry 12:1 gives 1 for row
    // 12, while a row without an entry gives -1. An entry with no index counts as option 0, so it
    // still reads as claimed.
    const claim = ParseData(this.stateOf(activityId)?.[tiers[tier].claims]).find(([claimed]) => claimed === id);
    return claim ? (claim[1] ?? 0) : -1;
  }
  /** `getId` is the index of the chosen option. */
  awardInto(row: GiftRow, getId = 0): void {
    const state = this.getIdIsAward(row);
    const claim = { awardId: row.id, getId, activityNum: this.activityId ?? 0, info: row };
    if (state === 'unreached') TipsControl.showById(TIP_NOT_YET, row.day);
    else if (state === 'claimed') TipsControl.showById(TIP_CLAIMED);
    else SocketControl.send(ACTIVITY_GET_WEEK_DOUBLE_AWARD, claim, this.awardIntoCall, this);
  }
  /**
   * The reply names only the award, so the claim itself is added to the stored text here. The tier
   * comes from the claimed row, not from the shown tab, which the player may have changed in the
   * meantime.
   */
  awardIntoCall({ award }: Replies[typeof ACTIVITY_GET_WEEK_DOUBLE_AWARD], { info, getId, activityNum }: Claim): void {
    MaterilDataManager.add(award, USEIngotMsg.SHUANGZHOULIBAO);
    const { claims } = tiers[tierOf(info)];
    // For row 12 with option 1, `12:1` is added to the claims of the row's tier. The other tier's
    // field isn't touched.
    this.setState(activityNum, { [claims]: withClaim(this.stateOf(activityNum)?.[claims], `${info.id}:${getId}`) });
    Message.send(MsgCMD.SHUANGZHOU_AWARD);
  }
}
register('ActivityWeekDoubleService', ActivityWeekDoubleService);

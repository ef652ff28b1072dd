/*
 * Keeps what the server knows about the player's invitations and works out from it which awards
 * can be claimed. There are four groups: the first invitation and share, shares per day, qualified
 * friends per month, and the levels that friends reach. `getMsg` loads the whole state; after
 * that, replies to claims and the reset at midnight patch single fields. These changes pass
 * through `#change`, which also hands out the award, tells the views and refreshes the red dot.
 */
import { HOUR } from '../../../core/calendar.ts';
import { MsgCMD, MsgCMDCore } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { countOf, withTextCount } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { OrderType } from '../../common/orders.ts';
import { showAwardTip } from '../tier.ts';
import { type InvitationFriendInfo, readFriend } from './InvitationFriendInfo.ts';

const INVITE_MSG = 21401;
const INVITE_GET_AWARD = 21402;
const INVITE_GET_MONTH_AWARD = 21403;
const INVITE_ADD_DAY_SHARE = 21404;
const INVITE_GET_DAY_AWARD = 21405;
const INVITE_GET_FRIST_INVITE = 21406;
const INVITE_GET_FRIST_SHARE = 21407;

const FEATURE = 211;
/**
 * A month here is a flat 30 days, not a calendar month.
 */
const MONTH = 30 * 24 * HOUR;

type State = Replies[typeof INVITE_MSG];
export type DayTier = Readonly<Row<'inviteFriendDayConfig'>>;
export type MonthTier = Readonly<Row<'inviteFriendMonthConfig'>>;
export type LevelTier = Readonly<Row<'inviteFriendLvConfig'>>;

/** Awards for inviting people to the game, and for what they achieve in it. */
export class InvitationFriendService extends BaseControl {
  /**
   * These empty values stand until the reply to `getMsg` is merged over them, so the getters can
   * be used before that.
   */
  readonly #state = playerData<State>(() => ({
    firstInviteGet: 0,
    firstShareGet: 0,
    inviteUserMap: [],
    inviteGetAwardMap: [],
    monthEndTime: 0,
    monthInviteSet: [],
    monthInviteGetList: [],
    dayInviteSet: [],
    dayShareNum: 0,
    dayShareGetSet: [],
  }));

  constructor() {
    super('InvitationFriendUi', FEATURE);
    // The daily fields are cleared by this callback, without a new request to the server.
    TimeUtil.pushZeroPointFunction(this.zoreInit, this);
  }

  get dayShareNum(): number {
    return this.#state.dayShareNum;
  }
  get monthEndTime(): number {
    return this.#state.monthEndTime;
  }
  get friendArr(): InvitationFriendInfo[] {
    // Parsed anew on each call. Entries that `readFriend` can't split into enough pieces are
    // missing here.
    return this.#state.inviteUserMap.flatMap(readFriend);
  }
  /** The level from which an invited player counts. */
  get invite_friend_lv_norm(): number {
    return numberSetting('invite_friend_lv_norm');
  }
  /** The price tier that completes the first invitation at once. */
  get topUpId(): number {
    return numberSetting('invite_friend_top_up');
  }

  getMsg(): void {
    SocketControl.fetch(INVITE_MSG, this.intoAwardCall, this);
  }
  intoAwardCall(state: State): void {
    this.#change(state);
  }
  zoreInit(): void {
    const { monthEndTime } = this;
    // The new end is counted from the old end, not from the present time, so a callback that runs
    // a little late doesn't shift the following months.
    const newMonth = { monthInviteSet: [], monthInviteGetList: [], monthEndTime: monthEndTime + MONTH };
    // The callback may run slightly before or after the stored end, so anything within an hour on
    // either side counts. A few seconds past the end starts a new month; a day before it doesn't.
    // An end of 0, as before the first load, is too far away to match.
    const isMonthOver = Math.abs(TimeUtil.now() - monthEndTime) < HOUR;
    // Spreading `false` adds nothing, so on an ordinary midnight only the daily fields change.
    this.#change({ dayShareGetSet: [], dayShareNum: 0, ...(isMonthOver && newMonth) });
  }
  /**
   * The order matters: the fields are written first, so that the views and the red dot, which are
   * told last, read the new state. Without an award nothing is added to the bag.
   */
  #change(fields: Partial<State>, award?: string): void {
    Object.assign(this.#state, fields);
    if (award) MaterilDataManager.add(award, USEIngotMsg.INVITATIONFRIEND_ADD);
    Message.send(MsgCMD.INVITATION_FRIEND);
    getInstance('ActivityControl').refreshRed(ActivityCMD.YAOQINGHAOYOU);
  }

  /** Only daily awards light the red dot, because the other tabs may be switched off. */
  allRed(): boolean {
    return this.getDayRed();
  }
  override redHandler(): boolean {
    return this.allRed();
  }

  // ---- every day

  /** Invites: the player gets a text to pass on, and that counts as a share. */
  dayAward(): void {
    const { petName, serverId } = getInstance('UserDataModel');
    Tools.copyTxt(fillIn(T.INVITATION_TEXT, [serverId, petName]));
    SocketControl.send(INVITE_ADD_DAY_SHARE, {}, this.dayAwardCall, this);
  }
  dayAwardCall(): void {
    TipsControl.show(T.INVITATION_SHARED);
    // The reply's content isn't used; its arrival is what counts, so the share is added here by
    // hand.
    this.#change({ dayShareNum: this.dayShareNum + 1 });
    Message.send(MsgCMDCore.SDK_MSG);
  }

  getDayTiers(): readonly DayTier[] {
    return Table.getAll('inviteFriendDayConfig');
  }
  getDayMax(): number {
    // The 0 covers an empty table, for which `Math.max` alone would give minus infinity.
    return Math.max(0, ...this.getDayTiers().map(({ num }) => num));
  }
  getDayDataType({ id, num }: DayTier): ClaimState {
    // The claimed ids are kept as strings. Without `String`, `includes` would compare a number
    // with strings and find nothing.
    return claimState(this.dayShareNum >= num, this.#state.dayShareGetSet.includes(String(id)));
  }
  getDayRed(): boolean {
    return this.getDayTiers().some((tier) => this.getDayDataType(tier) === 'claimable');
  }
  dayInvition(tier: DayTier): void {
    if (this.getDayDataType(tier) === 'claimed') showAwardTip(tier.award);
    else SocketControl.send(INVITE_GET_DAY_AWARD, { awardId: tier.id }, this.dayInvitionCall, this);
  }
  dayInvitionCall({ award }: Replies[21405], { awardId }: Requests[typeof INVITE_GET_DAY_AWARD]): void {
    // The id comes from the request, because only the award is taken from the reply. It is stored
    // as a string, as `getDayDataType` expects.
    this.#change({ dayShareGetSet: [...this.#state.dayShareGetSet, String(awardId)] }, award);
    Message.send(MsgCMDCore.SDK_MSG);
  }

  // ---- the first time

  getIsFristData(): boolean {
    // The second piece of an entry is the level: "7:30:x:1:2" gives 30, which passes if the norm
    // is 30 or less. An entry without that piece gives NaN, and no comparison with NaN holds.
    return this.#state.inviteUserMap.some(({ value }) => Number(value.split(':')[1]) >= this.invite_friend_lv_norm);
  }
  fristFriendBtn(): ClaimState {
    return claimState(this.getIsFristData(), this.#state.firstInviteGet > 0);
  }
  /** Claims the award for the first invited player, or else buys it. */
  fristBuy(): void {
    const take = ({ award }: Replies[typeof INVITE_GET_FRIST_INVITE]) => this.#change({ firstInviteGet: 1 }, award);
    // A claimed award falls through both branches, so a tap then does nothing.
    const state = this.fristFriendBtn();
    if (state === 'claimable') SocketControl.send(INVITE_GET_FRIST_INVITE, {}, take, this);
    else if (state === 'unreached') getInstance('Pay').recharge(0, OrderType.firstInvite, this.topUpId);
  }
  getFristAwardType(): ClaimState {
    // One share is enough, but it must be of the same day, since `zoreInit` sets the count back to
    // 0.
    return claimState(this.dayShareNum > 0, this.#state.firstShareGet > 0);
  }
  fristIntion(): void {
    const take = ({ award }: Replies[typeof INVITE_GET_FRIST_SHARE]) => this.#change({ firstShareGet: 1 }, award);
    SocketControl.send(INVITE_GET_FRIST_SHARE, {}, take, this);
  }
  fristRed(): boolean {
    return this.fristFriendBtn() === 'claimable' || this.getFristAwardType() === 'claimable';
  }

  // ---- every month: each tier uses up one qualified friend

  isQualified({ userLv }: InvitationFriendInfo): boolean {
    return userLv >= this.invite_friend_lv_norm;
  }
  /** Friends who were invited this month, and not yet used for a tier. */
  getMonthFreindArr(): InvitationFriendInfo[] {
    const { monthInviteSet, monthInviteGetList } = this.#state;
    // Both lists hold accounts, so they are matched with `uniqueId` and not with `userId`.
    return this.friendArr.filter(({ uniqueId: id }) => monthInviteSet.includes(id) && !monthInviteGetList.includes(id));
  }
  /** The friends of `getMonthFreindArr` who are qualified. */
  getMonthFriendArr(): InvitationFriendInfo[] {
    return this.getMonthFreindArr().filter((friend) => this.isQualified(friend));
  }
  /** The next tier; undefined if all are claimed. */
  getRoundNum(): MonthTier | undefined {
    // The number of friends used so far is the index of the next tier: after 2 claims it is row 2,
    // the third one. This relies on the table's order and on one entry per claim. Past the last
    // row the result is undefined.
    return Table.getAll('inviteFriendMonthConfig')[this.#state.monthInviteGetList.length];
  }
  getMaxRound(): number {
    return Math.max(0, ...Table.getAll('inviteFriendMonthConfig').map(({ phases }) => phases));
  }
  monthTierState({ id }: MonthTier): ClaimState {
    const next = this.getRoundNum();
    // Tiers are claimed in the order of their ids. If the next one has id 4, then 3 is claimed, 4
    // is claimable when a qualified friend is free, and 5 has to wait. With no next tier, all are
    // claimed.
    return claimState(id === next?.id && this.monthRed(), !next || id < next.id);
  }
  monthRed(): boolean {
    return this.getRoundNum() !== undefined && this.getMonthFriendArr().length > 0;
  }
  monthAward(awardId: number): void {
    // The reply brings the whole list of used friends, which replaces the old one. That moves
    // `getRoundNum` on and takes the friend out of `getMonthFreindArr`.
    const take = ({ award, monthInviteGetList }: Replies[typeof INVITE_GET_MONTH_AWARD]) =>
      this.#change({ monthInviteGetList }, award);
    SocketControl.send(INVITE_GET_MONTH_AWARD, { awardId }, take, this);
  }

  // ---- the friends' levels

  /** How often the award of a level can still be claimed. */
  getLvCount({ lv, num }: LevelTier): number {
    // With a limit of 5 and 3 claims, 2 are left. More claims than the limit still give 0.
    return Math.max(0, num - countOf(this.#state.inviteGetAwardMap, lv));
  }
  /** Whether a friend has reached this level for whom the award isn't claimed yet. */
  getLvFriendRed({ lv }: LevelTier): boolean {
    // Only numbers are compared, not which friend was used: 4 friends at the level and 3 claims
    // leave one award open.
    return this.friendArr.filter(({ userLv }) => userLv >= lv).length > countOf(this.#state.inviteGetAwardMap, lv);
  }
  levelTierState(tier: LevelTier): ClaimState {
    // The tier counts as claimed only when its limit is used up, not after a single claim.
    return claimState(this.getLvFriendRed(tier), this.getLvCount(tier) === 0);
  }
  lvUpRed(): boolean {
    return Table.getAll('inviteFriendLvConfig').some((tier) => this.levelTierState(tier) === 'claimable');
  }
  lvAward(lv: number): void {
    SocketControl.send(INVITE_GET_AWARD, { lv }, this.lvAwardCall, this);
  }
  lvAwardCall({ award }: Replies[typeof INVITE_GET_AWARD], { lv }: Requests[typeof INVITE_GET_AWARD]): void {
    const claims = this.#state.inviteGetAwardMap;
    // The level comes from the request, and its count goes up by one. `getLvCount` and
    // `getLvFriendRed` both read this count.
    this.#change({ inviteGetAwardMap: withTextCount(claims, lv, countOf(claims, lv) + 1) }, award);
  }
}
register('InvitationFriendService', InvitationFriendService);

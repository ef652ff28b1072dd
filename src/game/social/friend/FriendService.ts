/*
 * Keeps the player's friends, applications in both directions, black list and recommended players,
 * and the records of players he has looked at. User actions are checked here first and then sent;
 * many replies carry no data, so their handlers take the ids from the request that comes with
 * them. Server pushes and replies change the same state and then send a message, on which the
 * views read the lists again. The state must therefore be changed before the message is sent. Love
 * points are left to LovePoints, which is fed from here.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { FriendBlackInfo, FriendCommonInfo, Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { ArenaEmenyInfo1 } from '../../arena/rival/ArenaEmenyInfo1.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { ask } from '../../common/Question.ts';
import type { HeroData } from '../../hero/record/HeroState.ts';
import { type FriendInfoModel, friendRow, inDisplayOrder } from './friendRows.ts';
import { LovePoints } from './LovePoints.ts';

/**
 * Gives FRIEND_SEARCH a typed payload, so that the sender here and the receiving view agree on
 * what the flag means.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    /** True for a player who was looked for, false for recommended ones. */
    FRIEND_SEARCH: boolean;
  }
}

const FRIEND_FLUSH_USER = 21201;
const FRIEND_GET_TARGET_MSG = 21202;
const FRIEND_ADD_BLACK = 21203;
const FRIEND_DEL_FRIEND = 21204;
const FRIEND_AGREE_FRIEND_APPLY = 21205;
const FRIEND_REFUSE_FRIEND_APPLY = 21206;
const FRIEND_ONE_KEY_APPLY = 21207;
const FRIEND_GET_FRIEND_MSG = 21209;
const FRIEND_GET_BLACK_MSG = 21210;
const FRIEND_FRIEND_FIND_BY_NAME = 21215;

/**
 * Numbers for TipsControl.showById. Hints without a number here are shown from T through
 * TipsControl.show.
 */
const tip = {
  noApplications: 122,
  blocked: 124,
  blackListFull: 127,
  friendsFull: 128,
  deleted: 129,
  unblocked: 130,
  noName: 131,
  nobodyAppliedTo: 132,
  applied: 150,
  oneself: 151,
} as const;

const FEATURE = 24;
/** Milliseconds between two lists of recommended players. */
const FLUSH_PAUSE = 5000;

/**
 * These values also go to the server as the type of a request, so they cannot be renumbered on
 * this side alone.
 */
export const playerView = { player: 1, hero: 2, fetchOnly: 3 } as const;
export const blackList = { add: 0, remove: 1 } as const;

/** Requests that name several players join their ids by "#". */
type ToPlayers = { targetUserId: string };

const ownId = (): number => getInstance('UserDataModel').user_id;

/** The player's friends, and what he sees of other players. */
export class FriendService extends BaseControl {
  /**
   * The ids are passed as a function because #state is set up after this field, and because the
   * friend array is often replaced by a new one.
   */
  readonly love = new LovePoints(() => this.#state.friend.map((it) => it.friend_user_id));
  /**
   * The lists are mostly replaced and not changed in place, so a list taken from a getter can go
   * stale. Read it again after a message.
   */
  readonly #state = playerData(() => ({
    friend: [] as FriendInfoModel[],
    beApply: [] as FriendCommonInfo[],
    black: [] as FriendBlackInfo[],
    recomArr: [] as FriendCommonInfo[],
    /** Players that the player has applied to. */
    apply: new Set<number>(),
    viewed: new Map<number, ArenaEmenyInfo1>(),
    nextFlush: 0,
    isDeleting: false,
    isTip: false,
  }));

  constructor() {
    super('', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  open(): void {
    if (this.isCanOpen(true)) getInstance('ViewControl').addSmallPanel(makeView('FriendUi'));
  }

  // ---- the lists of players

  get beApply(): readonly FriendCommonInfo[] {
    return this.#state.beApply;
  }
  get black(): readonly FriendBlackInfo[] {
    return this.#state.black;
  }
  /** Recommended players, or the one who was found. */
  get recomArr(): readonly FriendCommonInfo[] {
    return this.#state.recomArr;
  }
  get apply(): ReadonlySet<number> {
    return this.#state.apply;
  }
  /** Milliseconds until other players can be recommended. */
  get flush_cd(): number {
    // With nextFlush at 10000 and the clock at 7500, 2500 are left. Once the time has passed, the
    // result stays at 0 instead of turning negative.
    return Math.max(0, this.#state.nextFlush - TimeUtil.now());
  }
  /** Whether the rows of friends have a button to delete them. */
  get isD(): boolean {
    return this.#state.isDeleting;
  }
  set isD(isOn: boolean) {
    this.#state.isDeleting = isOn;
    Message.send(MsgCMD.SHUOXINBTN_UPDATA);
  }
  /** Whether friends are deleted without a question. */
  get isTip(): boolean {
    return this.#state.isTip;
  }
  set isTip(isOn: boolean) {
    this.#state.isTip = isOn;
  }

  getFriendArr(): FriendInfoModel[] {
    return inDisplayOrder(this.#state.friend);
  }
  /** The friends on other servers. */
  getFriendArr1(): FriendInfoModel[] {
    return this.getFriendArr().filter((it) => it.friend_server_id !== getInstance('UserDataModel').serverId);
  }
  getNum(): number {
    return this.#state.friend.length;
  }
  getFriendById(id: number): FriendInfoModel | undefined {
    return this.#state.friend.find((it) => it.friend_user_id === id);
  }
  getBlackInfo(id: number): FriendBlackInfo | undefined {
    return this.#state.black.find((it) => it.userId === id);
  }
  getBeApplyId(id: number): FriendCommonInfo | undefined {
    return this.#state.beApply.find((it) => it.userId === id);
  }

  applyRed(): boolean {
    return this.beApply.length > 0;
  }
  override redHandler(): boolean {
    return this.applyRed() || this.love.giveRed();
  }

  // ---- what the server tells

  /** Called when the friends panel opens. */
  getMsg(): void {
    // Ends the delete mode and lifts the pause, so that new players can be recommended at once.
    // Nothing is fetched here.
    Object.assign(this.#state, { isDeleting: false, nextFlush: 0 });
    Message.send(MsgCMD.FRIEND_SHUAXIN);
  }
  /** Replaces all that was known: a friendship may have ended while the player was away. */
  getMsgCall(state: Replies[200300]): void {
    const { beApply, black } = state;
    Object.assign(this.#state, { beApply, black, friend: state.friend.map(friendRow), apply: new Set(state.apply) });
    // The love points are stored before the message goes out, since its listeners may read them
    // together with the friends.
    this.love.store(state);
    Message.send(MsgCMD.FRIEND_SHUAXIN);
  }
  zeroInit(): void {
    this.love.newDay();
    Message.send(MsgCMD.FRIEND_SHUAXIN);
  }

  friendLeft({ userId }: Replies[200302]): void {
    this.#dropFriend(userId);
    Message.send(MsgCMD.FRIEND_SHUAXIN);
  }
  friendAdded({ model }: Replies[200301]): void {
    if (!model) return;
    // The friend may already be in the list, for instance when the whole list was fetched after
    // accepting. A second row for him would count double in getNum.
    if (!this.getFriendById(model.friendUserId)) this.#state.friend.push(friendRow(model));
    // The friendship settles applications in both directions, so the player's own one and the
    // other's are both removed.
    this.#state.apply.delete(model.friendUserId);
    this.#dropApplications([model.friendUserId]);
    Message.send(MsgCMD.FRIEND_SHUAXIN);
  }
  applicationRefused({ userId }: Replies[200304]): void {
    // Forgetting the application lets the player apply again, because #mayApply refuses ids that
    // are still in this set.
    this.#state.apply.delete(userId);
    Message.send(MsgCMD.FRIEND_FLUSH);
  }
  applicationCame({ model }: Replies[200303]): void {
    // A repeated application from the same player is dropped, so there is one row for each
    // applicant.
    if (!model || this.getBeApplyId(model.userId)) return;
    this.#state.beApply.push(model);
    Message.send(MsgCMD.FRIEND_SHUAXIN);
  }
  loveCame({ userId }: Replies[200305]): void {
    this.love.offeredBy(userId);
  }

  frienMsg(): void {
    SocketControl.fetch(FRIEND_GET_FRIEND_MSG, this.frienMsgCall, this);
  }
  frienMsgCall({ friendList }: Replies[typeof FRIEND_GET_FRIEND_MSG]): void {
    this.#state.friend = friendList.map(friendRow);
    Message.send(MsgCMD.FRIEND_SHUAXIN);
  }
  blackMsgCall({ blackList }: Replies[typeof FRIEND_GET_BLACK_MSG]): void {
    this.#state.black = blackList;
    Message.send(MsgCMD.FRIEND_SHUAXIN);
  }

  // ---- looking for friends

  /** Asks for other recommended players, unless it has just done so. */
  flush(): void {
    if (this.flush_cd > 0) return;
    // The pause starts before the request is sent. A second tap within five seconds sends nothing,
    // even while the reply is still on its way.
    this.#state.nextFlush = TimeUtil.now() + FLUSH_PAUSE;
    SocketControl.send(FRIEND_FLUSH_USER, {}, ({ list }) => this.#show(list, false), this);
  }
  search(name: string): void {
    if (name) SocketControl.send(FRIEND_FRIEND_FIND_BY_NAME, { name }, this.searchCall, this);
    else TipsControl.showById(tip.noName);
  }
  searchCall({ msg }: Replies[typeof FRIEND_FRIEND_FIND_BY_NAME]): void {
    if (!msg) {
      TipsControl.show(T.FRIEND_NOT_FOUND);
      return;
    }
    // The found player takes the place of the recommended ones, so these may be asked for again at once.
    this.#state.nextFlush = 0;
    this.#show([msg], true);
  }
  #show(players: FriendCommonInfo[], isFound: boolean): void {
    // The list is stored first, since the view reads recomArr when the message arrives.
    this.#state.recomArr = players;
    Message.send(MsgCMD.FRIEND_SEARCH, isFound);
  }

  /** Applies to one player, whose id is given as a text; with `isOne`, to all who are recommended. */
  onekeyApply(ids: string, isOne = false): void {
    if (isOne) {
      // Leaves out the player himself and those he has already applied to.
      const recommended = this.recomArr.map((it) => it.userId).filter((id) => id !== ownId() && !this.apply.has(id));
      // filter(Boolean) drops an empty ids, which would otherwise leave a leading "#". With '' and
      // the recommended 7 and 9, the text is "7#9".
      this.#sendApplications([ids, ...recommended].filter(Boolean).join('#'));
    } else if (this.#mayApply(Number(ids), () => TipsControl.showById(tip.applied))) this.#sendApplications(ids);
  }
  chatApply(ids: string): void {
    if (this.#mayApply(Number(ids), () => TipsControl.show(T.QINGWUCHONGFU))) this.#sendApplications(ids);
  }
  /**
   * Tells the first hindrance it finds and returns false, so the player sees one hint at a time.
   * sayRepeated is left to the caller because the chat words a repeated application differently.
   */
  #mayApply(id: number, sayRepeated: () => void): boolean {
    if (this.getFriendById(id)) TipsControl.show(T.YIJINGSHIHAOYOU);
    else if (this.apply.has(id)) sayRepeated();
    else if (id === ownId()) TipsControl.showById(tip.oneself);
    else if (this.getBlackInfo(id)) TipsControl.show(T.QINGXIANYICHU);
    else return true;
    return false;
  }
  #sendApplications(targetUserId: string): void {
    // The text is empty when all recommended players have been applied to already. The hint then
    // says so and nothing is sent.
    if (targetUserId) SocketControl.send(FRIEND_ONE_KEY_APPLY, { targetUserId }, this.onekeyApplyCall, this);
    else TipsControl.showById(tip.applied);
  }
  onekeyApplyCall(_reply: object, { targetUserId }: ToPlayers): void {
    // The reply is not used; the ids come back out of the request, so "7#9" gives 7 and 9 and
    // counts as two applications for the tasks below.
    const ids = idsIn(targetUserId);
    TipsControl.showById(ids.length ? tip.applied : tip.nobodyAppliedTo);
    if (!ids.length) return;
    // Remembered only now that the server has replied, so a failed request does not block another
    // attempt.
    for (const id of ids) this.#state.apply.add(id);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.ADD_FRIEND, ids.length);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.ADD_FRIEND, ids.length);
    Message.send(MsgCMD.FRIEND_FLUSH);
  }

  // ---- those who apply

  /** Accepts one application; with `isOne`, as many as there is room for. */
  friendApply(info: FriendCommonInfo | undefined, isOne: boolean): void {
    // The room limits how many can be accepted at once. With a limit of 50 and 48 friends, the
    // first two applications are sent and the others stay.
    const room = numberSetting('friend_list_max') - this.getNum();
    if (!this.beApply.length) TipsControl.showById(tip.noApplications);
    else if (room <= 0) TipsControl.showById(tip.friendsFull);
    else {
      const targetUserId = joinIds(isOne ? this.beApply.slice(0, room) : [info]);
      SocketControl.send(FRIEND_AGREE_FRIEND_APPLY, { targetUserId, isOne }, this.friendApplyCall, this);
    }
  }
  friendApplyCall(
    { failUserId }: Replies[typeof FRIEND_AGREE_FRIEND_APPLY],
    { targetUserId, isOne }: ToPlayers & { isOne: boolean },
  ): void {
    // The server may accept only some of them. Of "3#5#8" with 5 among the failed, 3 and 8 count
    // as accepted, and the application of 5 stays in the list.
    const accepted = idsIn(targetUserId).filter((id) => !failUserId.includes(id));
    // Friends whom a push has already added are in getNum, so they must not be counted again. With
    // 49 friends including 3, accepting 3 and 8 makes 50, not 51.
    const count = this.getNum() + accepted.filter((id) => !this.getFriendById(id)).length;
    this.#dropApplications(accepted);
    if (failUserId.length) TipsControl.show(fillIn(T.FRIEND_FAILED, [failUserId.length]));
    if (isOne && count >= numberSetting('friend_list_max')) TipsControl.showById(tip.friendsFull);
    // The reply brings no rows for the new friends, so the list is fetched. Its handler also sends
    // the message that shows the applications as gone.
    this.frienMsg();
  }
  /** Refuses one application; with `isOne`, all. */
  delfriendApply(info: FriendCommonInfo | undefined, isOne: boolean): void {
    const targetUserId = joinIds(isOne ? this.beApply : [info]);
    if (!this.beApply.length) TipsControl.showById(tip.noApplications);
    else SocketControl.send(FRIEND_REFUSE_FRIEND_APPLY, { targetUserId }, this.delfriendApplyCall, this);
  }
  delfriendApplyCall(_reply: object, { targetUserId }: ToPlayers): void {
    this.#dropApplications(idsIn(targetUserId));
    Message.send(MsgCMD.FRIEND_SHUAXIN);
  }
  /**
   * Sends no message, so a caller has to see to it that one follows.
   */
  #dropApplications(ids: readonly number[]): void {
    this.#state.beApply = this.beApply.filter((it) => !ids.includes(it.userId));
  }

  // ---- parting

  delFriend(id: number): void {
    SocketControl.send(FRIEND_DEL_FRIEND, { targetUserId: id }, this.delFriendCall, this);
  }
  delFriendCall(_reply: object, { targetUserId }: Requests[typeof FRIEND_DEL_FRIEND]): void {
    TipsControl.showById(tip.deleted);
    // Takes the same path as the push for a friend who left. Should that push come as well, it
    // finds nothing more to remove and does no harm.
    this.friendLeft({ userId: targetUserId });
  }
  #dropFriend(id: number): void {
    this.#state.friend = this.#state.friend.filter((it) => it.friend_user_id !== id);
  }

  /** Asks before it blocks a player, since that ends a friendship; removes him from the black list at once. */
  toggleBlack({ userId, name }: { userId: number; name: string }): void {
    if (this.getBlackInfo(userId)) this.addBlack(userId, blackList.remove);
    else ask({ text: fillIn(T.FRIEND_BLOCK_QUESTION, [name]), yes: () => this.addBlack(userId, blackList.add) });
  }
  addBlack(targetUserId: number, type: (typeof blackList)[keyof typeof blackList]): void {
    // A full list stops adding but not removing, otherwise the player could never make room.
    const isFull = this.black.length >= numberSetting('blacklist_list_max');
    if (targetUserId === ownId()) TipsControl.show(T.BUNENGJIANGZIJI);
    else if (type === blackList.add && isFull) TipsControl.showById(tip.blackListFull);
    else SocketControl.send(FRIEND_ADD_BLACK, { targetUserId, type }, this.addBlackCall, this);
  }
  addBlackCall(_reply: object, { targetUserId, type }: Requests[typeof FRIEND_ADD_BLACK]): void {
    TipsControl.showById(type === blackList.add ? tip.blocked : tip.unblocked);
    // Blocking ends the friendship on this side too. Any application of that player goes in either
    // case.
    if (type === blackList.add) this.#dropFriend(targetUserId);
    this.#dropApplications([targetUserId]);
    // The reply does not contain the new list, so it is fetched. blackMsgCall then sends the
    // message that also covers the two silent removals above.
    SocketControl.fetch(FRIEND_GET_BLACK_MSG, this.blackMsgCall, this);
  }

  // ---- looking at a player

  /** Shows a player or one of his heroes (`arg`), or only fetches his record. The player's own changes as he plays. */
  targetUser(id: number, type: number = playerView.player, arg?: HeroData): void {
    // Set on each call, also to undefined, so that a hero picked earlier does not linger. It has
    // to come before showPlayer, which passes on the record alone.
    getInstance('LianYuTrialService').setLianYuArg(arg);
    const known = id === ownId() ? undefined : this.getByIdData(id);
    // A known record is shown without a request and may be older than the player's present state.
    // fetchOnly goes past it and replaces it with a new one.
    if (known && type !== playerView.fetchOnly) showPlayer(known, type);
    else SocketControl.send(FRIEND_GET_TARGET_MSG, { targetUserId: id, type }, this.targetUserCall, this);
  }
  targetUserCall(
    { msg }: Replies[typeof FRIEND_GET_TARGET_MSG],
    { targetUserId, type }: Requests[typeof FRIEND_GET_TARGET_MSG],
  ): void {
    // Without a message nothing is shown, and an earlier record of this player stays as it was.
    if (!msg) {
      console.warn('数据异常 FRIEND_GET_TARGET_MSG');
      return;
    }
    const record = new ArenaEmenyInfo1(msg);
    // Stored under the requested id before anything opens, so a panel that asks getByIdData finds
    // the new record.
    this.#state.viewed.set(targetUserId, record);
    showPlayer(record, type);
  }
  /** The latest record of a player who was looked at. */
  getByIdData(id: number): ArenaEmenyInfo1 | undefined {
    return this.#state.viewed.get(id);
  }
}
register('FriendService', FriendService);

/**
 * For a missing player the id is undefined, which join turns into an empty text, so [undefined]
 * gives '' and not "undefined".
 */
const joinIds = (players: readonly (FriendCommonInfo | undefined)[]): string =>
  players.map((it) => it?.userId).join('#');

/**
 * fetchOnly matches neither case, so the record is kept without opening a panel.
 */
function showPlayer(record: ArenaEmenyInfo1, type: number): void {
  if (type === playerView.player) getInstance('ViewControl').addSmallPanel(makeView('ArenaEmenyInfoUi', record));
  if (type === playerView.hero) getInstance('LianYuTrialService').addArenaOneHeroUi(record);
}

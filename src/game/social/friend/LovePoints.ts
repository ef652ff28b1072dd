/*
 * Keeps today's exchanges of points between friends and decides whether another one is possible.
 * Single gifts, single takings and the bulk exchange each send a request, and their three
 * callbacks meet in `#exchanged`, which records the ids, books the award and tells the views. The
 * sets change only through `store`, `newDay`, `offeredBy` and those callbacks, so a request that
 * gets no reply leaves them as they were. Views read the sets through the getters and redraw on
 * the messages from `#changed`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, silentForAssistant } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { affairType } from '../../task/assistant/affairs.ts';
import { targetType } from '../../task/sevenDays/targets.ts';

/**
 * Adds the payload's type to the message table, so that the `Message.send` in `giveAndGetLoveCall`
 * is checked against it.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    MAID_TRANS_JKOK: { award: string; type: number };
  }
}

/**
 * These stay plain constants without a wider type: `typeof` turns each into the key that picks its
 * entry in `Replies` and `Requests`.
 */
const FRIEND_FRIEND_GET_LOVE = 21212;
const FRIEND_FRIEND_GIVE_LOVE = 21213;
const FRIEND_FRIEND_GIVE_AND_GET_LOVE = 21214;

const tip = { nothingToExchange: 121, givenEnough: 198, takenEnough: 199 } as const;

/** The points that friends give each other, once a day. */
export class LovePoints {
  readonly #friendIds: () => readonly number[];
  /** The friends to whom points were given today, who have offered some, and whose points were taken. */
  readonly #today = playerData(() => ({
    given: new Set<number>(),
    offered: new Set<number>(),
    taken: new Set<number>(),
  }));

  /**
   * Takes a function rather than an array, so that each check sees the friends of that moment,
   * after additions and deletions.
   */
  constructor(friendIds: () => readonly number[]) {
    this.#friendIds = friendIds;
  }

  get friendGiveLoveSet(): ReadonlySet<number> {
    return this.#today.given;
  }
  get friendBeGiveLoveSet(): ReadonlySet<number> {
    return this.#today.offered;
  }
  get friendGetLoveSet(): ReadonlySet<number> {
    return this.#today.taken;
  }

  /**
   * Puts new sets in place of the old ones. A set obtained from a getter earlier no longer follows
   * the changes, so ask the getter again.
   */
  store({ friendGiveLoveSet, friendBeGiveLoveSet, friendGetLoveSet }: Replies[200300]): void {
    this.#today.given = new Set(friendGiveLoveSet);
    this.#today.offered = new Set(friendBeGiveLoveSet);
    this.#today.taken = new Set(friendGetLoveSet);
  }
  newDay(): void {
    for (const friends of Object.values(this.#today)) friends.clear();
  }
  offeredBy(userId: number): void {
    this.#today.offered.add(userId);
    this.#changed();
  }

  get #mayGive(): boolean {
    // The comparison is strict: with a limit of 20, the twentieth gift passes at size 19 and the
    // next is refused at size 20.
    return this.#today.given.size < numberSetting('friend_give_num');
  }
  get #mayTake(): boolean {
    return this.#today.taken.size < numberSetting('friend_get_num');
  }
  /**
   * Tells whether a bulk exchange would achieve anything. A limit of 0 on either side rules out
   * both. Otherwise one friend is enough: someone given to already still counts if his offer is
   * not yet taken and the limit for taking has room. Offers from people who are not friends are
   * ignored.
   */
  giveRed(): boolean {
    const { given, offered, taken } = this.#today;
    if (!numberSetting('friend_give_num') || !numberSetting('friend_get_num')) return false;
    return this.#friendIds().some(
      (id) => (this.#mayGive && !given.has(id)) || (this.#mayTake && offered.has(id) && !taken.has(id)),
    );
  }

  /**
   * Checks the daily limit but not whether this friend has had his gift; the row's button is
   * disabled for that case.
   */
  giveLove(id: number): void {
    if (!this.#mayGive) TipsControl.showById(tip.givenEnough);
    else SocketControl.send(FRIEND_FRIEND_GIVE_LOVE, { targetUserId: String(id) }, this.giveLoveCall, this);
  }
  /**
   * The friend's id is taken from the request, which comes back as the second argument and carries
   * it as a string.
   */
  giveLoveCall(
    { award }: Replies[typeof FRIEND_FRIEND_GIVE_LOVE],
    { targetUserId }: Requests[typeof FRIEND_FRIEND_GIVE_LOVE],
  ): void {
    this.#exchanged(award, [Number(targetUserId)], []);
  }
  getLove(id: number): void {
    if (!this.#mayTake) TipsControl.showById(tip.takenEnough);
    else SocketControl.send(FRIEND_FRIEND_GET_LOVE, { targetUserId: String(id) }, this.getLoveCall, this);
  }
  getLoveCall(
    { award }: Replies[typeof FRIEND_FRIEND_GET_LOVE],
    { targetUserId }: Requests[typeof FRIEND_FRIEND_GET_LOVE],
  ): void {
    this.#exchanged(award, [], [Number(targetUserId)]);
  }
  /** Gives points to all friends, and takes those that they have offered. */
  giveAndGetLove(isTips = true): void {
    // When nothing can be exchanged, the tip depends on the limits: if either still has room there
    // is merely nothing to exchange, and if both are used up the limit is named.
    if (this.giveRed()) SocketControl.send(FRIEND_FRIEND_GIVE_AND_GET_LOVE, {}, this.giveAndGetLoveCall, this);
    else if (isTips) TipsControl.showById(this.#mayGive || this.#mayTake ? tip.nothingToExchange : tip.takenEnough);
  }
  giveAndGetLoveCall(reply: Replies[typeof FRIEND_FRIEND_GIVE_AND_GET_LOVE]): void {
    // In bulk the reply names the friends concerned, as the request lists none.
    this.#exchanged(reply.award, reply.addFriendGiveLoveSet, reply.addFriendGetLoveSet);
    Message.send(MsgCMD.MAID_TRANS_JKOK, { award: reply.award, type: affairType.love });
  }
  #exchanged(award: string, givenTo: readonly number[], takenFrom: readonly number[]): void {
    // The sets must be filled before `#changed`, whose listeners read them at once to grey their
    // buttons and count.
    for (const id of givenTo) this.#today.given.add(id);
    for (const id of takenFrom) this.#today.taken.add(id);
    MaterilDataManager.add(award, USEIngotMsg.FRIEND_ADD, silentForAssistant());
    this.#changed();
    // Tasks count gifts only. A single taking stops here, and a bulk exchange with 7 gifts and 2
    // takings reports 7.
    if (!givenTo.length) return;
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.FRIEND_SEND, givenTo.length);
    getInstance('TargetSevenDayService').setTaskMsg(targetType.friendshipGiven, givenTo.length);
  }
  #changed(): void {
    // The friend rows listen to the first message, the friends window to the second.
    Message.send(MsgCMD.SHUOXINBTN_UPDATA);
    Message.send(MsgCMD.FRIEND_AWARD);
  }
}

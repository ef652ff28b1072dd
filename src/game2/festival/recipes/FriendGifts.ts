import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { countOf, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../../game/common/cost.ts';
import type { FriendInfoModel } from '../../../game/social/friend/friendRows.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import type { FourFoodService } from './FourFoodService.ts';
import { drawItem, giftPrice, mostGiven, mostReceived } from './settings.ts';

const GIVE = 33735;
const COLLECT = 33736;
const COUNTS = 33738;
const BUY = 33739;

type State = Replies[1000360];

export interface Gift {
  friend: FriendInfoModel;
  /** The gift to collect; "" in the list of friends to whom the player can give. */
  awardStr: string;
}

/** Friends can give each other a gift each day. The player can buy those that he doesn't get. */
export class FriendGifts {
  readonly #recipes: FourFoodService;
  constructor(recipes: FourFoodService) {
    this.#recipes = recipes;
  }
  #state(activityId = this.#recipes.activityId): State | null {
    return this.#recipes.stateOf(activityId);
  }

  newDay(activityId: number): void {
    const { friendNumMap = [] } = this.#state(activityId) ?? {};
    const nobody = friendNumMap.map(({ key }) => ({ key, value: '0' }));
    this.#recipes.setState(activityId, { giveNum: '', beGiveNum: 0, recordMap: [], friendNumMap: nobody });
  }
  /** Asks how many gifts each friend has received today, since others give, too. New friends are included. */
  refreshCounts(): void {
    SocketControl.sendChoice(COUNTS, { activityNum: this.#recipes.activityId ?? 0 }, this.#counted, this);
  }
  #counted({ friendNumMap }: Replies[typeof COUNTS], { activityNum }: Requests[typeof COUNTS]): void {
    this.#recipes.setState(activityNum, { friendNumMap });
    Message.send(MsgCMD.FF_GIVESOCKET);
  }

  // ---- giving

  isFFGive(userId: number, activityId = this.#recipes.activityId): boolean {
    return idsIn(this.#state(activityId)?.giveNum).includes(userId);
  }
  /** How many gifts a friend has received today. */
  getGiveNumByUserId(userId: number, activityId = this.#recipes.activityId): number {
    return countOf(this.#state(activityId)?.friendNumMap, userId);
  }
  isGGOverNum(userId: number, activityId = this.#recipes.activityId): boolean {
    return this.getGiveNumByUserId(userId, activityId) >= mostReceived();
  }
  /** How many gifts the player may still give today. */
  getTodayLastTime(activityId = this.#recipes.activityId): number {
    return mostGiven() - idsIn(this.#state(activityId)?.giveNum).length;
  }
  /** All friends: first those to whom the player may give, and last those who can't receive any more. */
  getGGGiveArr(): Gift[] {
    const rankOf = (id: number): number => (this.isGGOverNum(id) ? 2 : this.isFFGive(id) ? 1 : 0);
    return getInstance('FriendService')
      .getFriendArr()
      .map((friend) => ({ friend, awardStr: '', rank: rankOf(friend.friend_user_id) }))
      .sort((one, other) => one.rank - other.rank);
  }
  getGGGiveRed(activityId = this.#recipes.activityId): boolean {
    if (!this.#state(activityId) || this.getTodayLastTime(activityId) <= 0) return false;
    const friends = getInstance('FriendService').getFriendArr();
    return friends.some(
      ({ friend_user_id: id }) => !this.isFFGive(id, activityId) && !this.isGGOverNum(id, activityId),
    );
  }
  getFFGive(friendId: number): void {
    if (this.isFFGive(friendId)) TipsControl.show(T.FF_LAB24);
    else if (this.getTodayLastTime() <= 0) TipsControl.show(T.FF_LAB25);
    else SocketControl.send(GIVE, { activityNum: this.#recipes.activityId ?? 0, friendId }, this.#given, this);
  }
  #given({ giveNum, num }: Replies[typeof GIVE], { activityNum, friendId }: Requests[typeof GIVE]): void {
    const { friendNumMap = [] } = this.#state(activityNum) ?? {};
    this.#recipes.setState(activityNum, { giveNum, friendNumMap: withTextCount(friendNumMap, friendId, num) });
    Message.send(MsgCMD.FF_GIVE);
  }
  /** Somebody has given a friend of the player a gift. */
  friendHasReceived(userId: number): void {
    this.#inAllRuns(({ friendNumMap }) => {
      const num = Math.min(countOf(friendNumMap, userId) + 1, mostReceived());
      return { friendNumMap: withTextCount(friendNumMap, userId, num) };
    });
    Message.send(MsgCMD.FF_GIVESOCKET);
  }

  // ---- receiving

  getGGGetArr(): Gift[] {
    const giver = (id: string) => getInstance('FriendService').getFriendById(Number(id));
    return (this.#state()?.recordMap ?? []).flatMap(({ key, value: awardStr }) => {
      const friend = giver(key);
      return friend ? { friend, awardStr } : [];
    });
  }
  /** The friends whose gifts can be collected: their ids joined by ":", and how many they are. */
  getNowCanGetUserId(activityId = this.#recipes.activityId): { str: string; length: number } {
    const givers = this.#state(activityId)?.recordMap.map(({ key }) => key) ?? [];
    return { str: givers.join(':'), length: givers.length };
  }
  /** How many gifts the player may still receive today. */
  getTodayGetTime(activityId = this.#recipes.activityId): number {
    return mostReceived() - (this.#state(activityId)?.beGiveNum ?? 0);
  }
  getGGGetRed(activityId = this.#recipes.activityId): boolean {
    return this.getNowCanGetUserId(activityId).length > 0 && this.getTodayGetTime(activityId) > 0;
  }
  /** Collects the gifts of friends, whose ids are joined by ":". If these are too many for today, it takes the first. */
  getFFGet(ids: string): void {
    const givers = ids.split(':').slice(0, Math.max(0, this.getTodayGetTime()));
    if (!this.getNowCanGetUserId().length) TipsControl.show(T.FF_LAB26);
    else if (!givers.length) TipsControl.show(T.FF_LAB29);
    else {
      const request = { activityNum: this.#recipes.activityId ?? 0, parameter: givers.join(':') };
      SocketControl.send(COLLECT, request, this.#collected, this);
    }
  }
  #collected(
    { award, recordMap }: Replies[typeof COLLECT],
    { activityNum, parameter }: Requests[typeof COLLECT],
  ): void {
    const state = this.#state(activityNum);
    if (state) {
      const beGiveNum = state.beGiveNum + parameter.split(':').length;
      this.#recipes.setState(activityNum, { beGiveNum, recordMap });
    }
    MaterilDataManager.add(award, USEIngotMsg.ACTIVITY_FF_ADD);
    Message.send(MsgCMD.FF_GET);
  }
  /** A friend has given the player a gift. Of each friend, at most one gift can wait. */
  hasReceived(userId: number): void {
    this.#inAllRuns(({ recordMap }) => ({
      recordMap: [...recordMap.filter(({ key }) => Number(key) !== userId), { key: String(userId), value: drawItem() }],
    }));
    Message.send(MsgCMD.FF_GETSOCKET);
  }
  #inAllRuns(change: (state: State) => Partial<State>): void {
    for (const activityId of this.#recipes.runningIds()) {
      const state = this.#state(activityId);
      if (state) this.#recipes.setState(activityId, change(state));
    }
  }

  // ---- buying

  /** Lets the player choose how many gifts he buys. */
  offerGifts(): void {
    const left = this.getTodayGetTime();
    if (left <= 0) {
      TipsControl.show(T.FF_LAB29);
      return;
    }
    const purchase = {
      prop: drawItem(),
      costProp: giftPrice(),
      limitNum: left,
      limitLab: fillIn(T.FF_RECEIVABLE, [left, mostReceived()]),
      fun: (num: number) => this.getFFBuy(num),
    };
    getInstance('ViewControl').addSmallPanel(makeView('ShopBuyPanel', purchase));
  }
  getFFBuy(num: number): void {
    if (this.getTodayGetTime() < num) TipsControl.show(T.FF_LAB29);
    else if (checkCost(giftPrice(), { times: num })) {
      SocketControl.send(BUY, { activityNum: this.#recipes.activityId ?? 0, number: num }, this.#bought, this);
    }
  }
  #bought({ num, ...paid }: Replies[typeof BUY], { activityNum }: Requests[typeof BUY]): void {
    if (num) this.#recipes.setState(activityNum, { beGiveNum: num });
    this.#recipes.settle(activityNum, paid);
    Message.send(MsgCMD.FF_BUY);
  }
}

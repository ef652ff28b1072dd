import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { countOf, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { channel } from '../../../game/social/chat/channels.ts';
import type { FriendInfoModel } from '../../../game/social/friend/friendRows.ts';
import type { Replies, Requests, XjmzzzModelInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { WaveState } from './waves.ts';

const XJMZ_F_APPLY = 210000;
const GET_LISTS = 210003;
const XJMZ_F_CLSQ = 210004;
const XJMZ_BUY_ZZ = 210005;
const XJMZ_YQ_AWARD = 210006;

/** Who is asked for help. */
export const helpFrom = { friend: 1, allFriends: 2, world: 3, guild: 4 } as const;
type HelpFrom = (typeof helpFrom)[keyof typeof helpFrom];
export const answerTo = { accept: 1, refuse: 2 } as const;
const OPEN = 0;

const TIP_ASKED = 312;

const BOUGHT: XjmzzzModelInfo = { userId: -1, name: '', lv: 0, serverId: 0, sexId: 0, frameId: 0, fashionId: 0 };

/** What `Backers` needs from the event's service. */
interface Event {
  /** The activity that the screen shows. */
  activityId(): number | undefined;
  openIds(): number[];
  stateOf(activityId?: number): WaveState | null;
  change(activityId: number, fields: Partial<WaveState>): void;
}

/** The friends who back the player in the wave event, and those who ask him for help. All begins anew each day. */
export class Backers {
  readonly #event: Event;

  constructor(event: Event) {
    this.#event = event;
  }

  /** The activity on the screen, or else an open one: a call for help in the chat can be answered from anywhere. */
  get #activityId(): number {
    return this.#event.activityId() || (this.#event.openIds()[0] ?? 0);
  }
  #state(activityId = this.#activityId): WaveState | null {
    return this.#event.stateOf(activityId);
  }

  // ---- what there is
  // Ours: the settings `activity_xjmz_back…`.

  get getZhuZhenMax(): number {
    return numberSetting('activity_xjmz_backers');
  }
  /** How many requests for help a player can accept in a day. */
  get zhuzhenShangxian(): number {
    return numberSetting('activity_xjmz_backing_limit');
  }
  get buyXiTongRenCost(): string {
    return textSetting('activity_xjmz_backer_cost');
  }
  /** The bonus for having all backers. */
  getBuffModel(): { icon: string; intro: string } | null {
    return Table.get('talentConfig', numberSetting('activity_xjmz_backer_buff'));
  }
  get all(): readonly XjmzzzModelInfo[] {
    return this.#state()?.zzmsg ?? [];
  }
  isComplete(activityId = this.#activityId): boolean {
    return (this.#state(activityId)?.zzmsg.length ?? 0) >= this.getZhuZhenMax;
  }
  zhuzhenAwardRed(activityId = this.#activityId): boolean {
    return this.isComplete(activityId) && !this.#state(activityId)?.iscangetzzaward;
  }
  /** How many more requests for help the player can accept today. */
  get acceptancesLeft(): number {
    return Math.max(0, this.zhuzhenShangxian - (this.#state()?.tyZzNum ?? 0));
  }
  /** How often a friend has backed somebody today. */
  getFriendZhuZhenNum(userId: number): number {
    return countOf(this.#state()?.fsyNum, userId);
  }
  isShenqingPlayer(userId: number): boolean {
    return this.#state()?.apFriendMsg.includes(String(userId)) ?? false;
  }
  isChuLiPlayer(userId: string): boolean {
    return Boolean(this.#state()?.beApplymsg.some(({ key, value }) => key === userId && Number(value) !== OPEN));
  }
  /** The friends whose request for help isn't answered yet, the oldest request first. */
  getShenQingArr(): FriendInfoModel[] {
    const open = this.#state()?.beApplymsg.filter(({ value }) => Number(value) === OPEN) ?? [];
    return open.flatMap(({ key }) => getInstance('FriendService').getFriendById(Number(key)) ?? []);
  }
  hasApplications(): boolean {
    return this.acceptancesLeft > 0 && this.getShenQingArr().length > 0;
  }

  // ---- asking for help

  getFriend(type: HelpFrom, userId = 0): void {
    const guildRefusal = type === helpFrom.guild ? getInstance('ChatService').whyMute(channel.guild) : '';
    const refusal = this.isComplete()
      ? T.XJMZTXT3
      : this.zhuzhenShangxian - this.getFriendZhuZhenNum(userId) <= 0
        ? T.XJMZTXT40
        : userId > 0 && this.isShenqingPlayer(userId)
          ? T.XJMZTXT4
          : guildRefusal;
    if (refusal) TipsControl.show(refusal);
    else {
      const fields = { activityNum: this.#activityId, targetUserId: userId, type };
      SocketControl.send(XJMZ_F_APPLY, fields, this.getFriendCall, this);
    }
  }
  getFriendCall(_: object, { type, targetUserId, activityNum }: Requests[typeof XJMZ_F_APPLY]): void {
    const friends = getInstance('FriendService').getFriendArr();
    const asked =
      type === helpFrom.friend
        ? [targetUserId]
        : type === helpFrom.allFriends
          ? friends.map((it) => it.friend_user_id)
          : [];
    const known = this.#state(activityNum)?.apFriendMsg ?? [];
    this.#event.change(activityNum, { apFriendMsg: [...new Set([...known, ...asked.map(String)])] });
    TipsControl.showById(TIP_ASKED);
    Message.send(MsgCMD.XJMZ_FRIEND_SUCC);
  }

  /** Asks the server for the lists of who has asked whom for help. */
  getFriendSQ(activityNum = this.#activityId): void {
    const take = (reply: Replies[typeof GET_LISTS]) => this.getFriendSQCall(reply, activityNum);
    if (activityNum) SocketControl.fetch(GET_LISTS, take, this, { activityNum });
  }
  getFriendSQCall({ apFriendMsg, beApplymsg, fsyNum }: Replies[typeof GET_LISTS], activityNum: number): void {
    this.#event.change(activityNum, { apFriendMsg, beApplymsg, fsyNum });
    Message.send(MsgCMD.XJMZ_FIREND);
  }

  /** A backer has joined or has changed. The push doesn't name the activity, so it is taken in all open ones. */
  zhuZhenOkCall({ zzmsg: backer }: Replies[1000373]): void {
    if (!backer) return;
    for (const activityId of this.#event.openIds()) {
      const { zzmsg = [], fsyNum = [] } = this.#state(activityId) ?? {};
      const isKnown = zzmsg.some(({ userId }) => userId === backer.userId);
      if (isKnown) {
        this.#event.change(activityId, { zzmsg: zzmsg.map((it) => (it.userId === backer.userId ? backer : it)) });
      } else if (zzmsg.length < this.getZhuZhenMax) {
        const count = Math.min(countOf(fsyNum, backer.userId) + 1, this.getZhuZhenMax);
        const hasCount = fsyNum.some(({ key }) => Number(key) === backer.userId);
        this.#event.change(activityId, {
          zzmsg: [...zzmsg, backer],
          ...(hasCount && { fsyNum: withTextCount(fsyNum, backer.userId, count) }),
        });
      }
    }
    Message.send(MsgCMD.XJMZ_ZHUZHEN_REFRESH);
  }

  buyZhuZhen(): void {
    if (this.isComplete()) TipsControl.show(T.XJMZTXT3);
    else if (checkCost(this.buyXiTongRenCost)) {
      SocketControl.send(XJMZ_BUY_ZZ, { activityNum: this.#activityId }, this.buyZhuZhenCall, this);
    }
  }
  buyZhuZhenCall(_reply: object, { activityNum }: Requests[typeof XJMZ_BUY_ZZ]): void {
    MaterilDataManager.sub(this.buyXiTongRenCost, USEIngotMsg.XJMZ_BUYRENJI_SUB);
    this.#event.change(activityNum, { zzmsg: [...(this.#state(activityNum)?.zzmsg ?? []), BOUGHT] });
    Message.send(MsgCMD.BUY_XTZZ_XJMZ);
  }

  /** Claims the award for having all backers. */
  getYaoQingAward(): void {
    if (this.#state()?.iscangetzzaward) TipsControl.show(T.XJMZTXT7);
    else if (!this.isComplete()) TipsControl.show(T.XJMZTXT8);
    else SocketControl.send(XJMZ_YQ_AWARD, { activityNum: this.#activityId }, this.getYaoQingAwardCall, this);
  }
  getYaoQingAwardCall({ award }: Replies[typeof XJMZ_YQ_AWARD], { activityNum }: Requests[typeof XJMZ_YQ_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.XJMZ_BOSHUAWARD_ADD);
    this.#event.change(activityNum, { iscangetzzaward: true });
    Message.send(MsgCMD.XJMZ_REC_ZHUZHEN);
  }

  /** Returns true if a run may begin at once. If backers are missing, the player is asked, and a yes calls back. */
  isXJMZFightTips(callBack: () => void, thisObj: object): boolean {
    if (this.isComplete()) return true;
    const question = { title: T.TISHI, msg: T.XJMZTXT41, callBack, thisObj };
    getInstance('ViewControl').addSmallPanel(makeView('XianJieMiZongTips', question));
    return false;
  }

  // ---- helping others

  /** Answers a friend's request for help. `isChat` if the player has tapped a call in the chat. */
  setXJMZFriendCL(type: 1 | 2, userId: string, isChat = false): void {
    const refusal = this.isChuLiPlayer(userId) ? T.XJMZTXT37 : this.acceptancesLeft ? '' : T.XJMZTXT5;
    if (refusal) TipsControl.show(refusal);
    else {
      const fields = { activityNum: this.#activityId, targetUserIds: userId, type, isChat };
      SocketControl.send(XJMZ_F_CLSQ, fields, this.setFriendCLCall, this);
    }
  }
  setFriendCLCall(_: object, answer: Requests[typeof XJMZ_F_CLSQ] & { isChat: boolean }): void {
    const { activityNum, targetUserIds, type, isChat } = answer;
    const { beApplymsg = [], tyZzNum = 0 } = this.#state(activityNum) ?? {};
    const isAccepted = type === answerTo.accept;
    this.#event.change(activityNum, {
      beApplymsg: withTextCount(beApplymsg, Number(targetUserIds), type),
      tyZzNum: tyZzNum + Number(isAccepted),
    });
    if (isChat && isAccepted) TipsControl.show(T.XJMZTXT6);
    Message.send(MsgCMD.XJMZ_FRIEND_CHULI);
  }
}

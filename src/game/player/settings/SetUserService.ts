/*
 * Carries a player's requests about name, sex, feedback and gift codes to the server and applies
 * the replies. A rename passes local checks, then the word filter, then the socket, and isFree
 * stays false all the way so that a second one can't start. Feedback goes over Http instead,
 * limited by a daily count and by the request still on its way. Results reach the views as
 * messages, sent after the state has been updated.
 */
import { deploy } from '../../../core/deploy.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Http } from '../../../core/Http.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { TextInput } from '../../../engine/TextInput.ts';
import { getSDK } from '../../../login/channel/getSDK.ts';
import { occasion, tellChannel } from '../../../login/channel/player.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { Draft } from '../../social/chat/Draft.ts';
import type { SetUserBack } from './SetUserBack.ts';
import { tip } from './tip.ts';

/** A place in the row that shows the player's line-up. */
export interface TeamPlace {
  heroInfo: HeroInfo;
  isSupport: boolean;
}

const PAID = 1;
const FEEDBACK = 'log/userFeedback';
/** How often the player can write to those who run the game on one day. */
export const FEEDBACK_A_DAY = 5;

/** The player's name, and his feedback to those who run the game. */
export class SetUserService extends BaseControl<SetUserBack> {
  readonly SET_NAME = 32100;
  readonly SET_BACK = 32101;
  readonly SET_CDK = 32102;
  readonly FK_MSG = 32103;

  readonly answerTold = new Freshness();
  /**
   * Clearing the count at midnight leaves the drafts and the last answer as they are.
   */
  readonly #feedback = playerData(() => ({ sentToday: 0, answer: '', text: new Draft(), contact: new Draft() }));
  /** The change of name that is under way, unless `isFree`. */
  readonly #change = playerData(() => ({ isFree: true, type: 0, sexId: 0, name: '' }));

  constructor() {
    super('SetUserBack');
    TimeUtil.pushZeroPointFunction(this.#dayBegins, this);
  }

  /** Feedback sent today. */
  get fkCount(): number {
    return this.#feedback.sentToday;
  }
  set fkCount(count: number) {
    this.#feedback.sentToday = count;
  }
  /** The last answer to the player's feedback; "": none yet. */
  get answer(): string {
    return this.#feedback.answer;
  }
  /** Shows what the player has typed before. It stays when the pop-up closes, as it does if the connection is lost. */
  showDraft(text: TextInput, contact: TextInput): void {
    this.#feedback.text.showIn(text);
    this.#feedback.contact.showIn(contact);
  }
  /** No change of name is under way. */
  get isTaskTouch(): boolean {
    return this.#change.isFree;
  }
  /**
   * Registered in the constructor for the start of a day. With the count back at 0, getBack lets
   * five more messages through.
   */
  #dayBegins(): void {
    this.fkCount = 0;
    Message.send(MsgCMD.FEEDBACK_ANSWER);
  }

  // ---- name and sex

  getName(name: string, type: number, sexId: number): void {
    // An empty name with another sex changes the sex alone and sends the current name along. The
    // caller gets no result: a refusal shows as a tip, a success as USERNAME_CHANGE.
    if (!this.isTaskTouch) {
      TipsControl.show(T.DIANJIGUOKUAI);
      return;
    }
    // Stored before the checks, because #canTake reads sexId and #canPay reads type from here.
    Object.assign(this.#change, { type, sexId });
    const wanted = name || getInstance('UserDataModel').petName;
    // The checks run from left to right and stop at the first failure, so the player gets one
    // reason, not several. If one fails, isFree is true again and he can try at once.
    this.#change.isFree = !this.#canTake(name) || !this.#canPay() || !Tools.getNameLength(wanted, true);
    if (this.isTaskTouch) return;
    this.#change.name = wanted;
    // The answer may come later. Until then isFree is false, and another getName ends at its first
    // check.
    Tools.searchBanWords(wanted, (text, isAllowed) => this.sendMsg(text, isAllowed));
  }
  #canTake(name: string): boolean {
    const { petName, sexId } = getInstance('UserDataModel');
    const isSameSex = sexId === this.#change.sexId;
    // Typing the current name, or nothing, is refused only if the sex stays the same too. With
    // sexId 1 in the model and 0 chosen, both pass this test.
    if (isSameSex && (name === petName || !name)) {
      TipsControl.showById(name ? tip.sameName : tip.nothingTyped);
      return false;
    }
    return Tools.judgeStr(name);
  }
  #canPay(): boolean {
    if (this.#change.type !== PAID) return true;
    const price = new PropParsingTools(getInstance('GameConfigControl').getVal('alter_name'));
    const canPay = price.isCanAdd();
    if (!canPay) {
      // Besides the tip, the player is pointed to where he can get what the price asks for.
      price.addSource();
      TipsControl.showById(tip.tooFew);
    }
    return canPay;
  }
  /** Called with the word filter's answer. */
  sendMsg(text: string, isAllowed: boolean): void {
    // Only the name that getName stored may go out. A text that differs from it ends the change
    // just as a banned word does.
    if (!isAllowed || text !== this.#change.name) {
      this.#change.isFree = true;
      TipsControl.showById(tip.bannedWords);
      return;
    }
    const { type, sexId } = this.#change;
    // The change stays under way while the server decides. Both ends, getNameCall and #notRenamed,
    // have to set isFree, or the player could not rename again.
    SocketControl.send(this.SET_NAME, { petName: text, type, sexId }, this.getNameCall, this, this.#notRenamed);
  }
  #notRenamed(reason: string): void {
    this.#change.isFree = true;
    TipsControl.show(reason, true);
  }
  /**
   * The new name and the cost come from the reply, the sex from the request that it answers.
   */
  getNameCall(reply: Replies[32100] | undefined, { sexId }: Requests[32100]): void {
    this.#change.isFree = true;
    // Without a reply the change is merely released: the model, the purse and the views stay as
    // they were.
    if (!reply) return;
    TipsControl.showById(tip.renamed);
    const player = getInstance('UserDataModel');
    // The model is filled before USERNAME_CHANGE goes out, so listeners read the new values. A
    // renameNum of 0 becomes 1 here, and SetUserName asks for payment from then on.
    Object.assign(player, { petName: reply.newName, sexId, renameNum: player.renameNum + 1 });
    MaterilDataManager.sub(reply.nameCost, USEIngotMsg.USER_COST);
    Message.send(MsgCMD.USERNAME_CHANGE);
    getInstance('AdManager').changePlayer();
    tellChannel(occasion.renamed, getInstance('PowerUtil').getPlayerPower());
  }

  // ---- feedback

  getBack(kind: number, text: string, contact: string): void {
    // The first reason that applies wins: the daily limit, then the kind, then the text. With 4
    // messages sent a fifth passes, with 5 the limit refuses. The 0 at the end means no refusal,
    // so no tip used here may have the id 0.
    const refusal = this.fkCount >= FEEDBACK_A_DAY ? tip.enoughToday : !kind ? tip.noKind : !text ? tip.noText : 0;
    if (refusal) {
      TipsControl.showById(refusal);
      return;
    }
    // The pending request itself serves as the lock, so no flag has to be reset when it ends.
    if (Http.requestList.some(({ url }) => url === FEEDBACK)) {
      TipsControl.show(T.DIANJIGUOKUAI);
      return;
    }
    const { user_id: userId, serverId } = getInstance('UserDataModel');
    const { channelId, channelid } = getSDK();
    const fields = {
      userId,
      type: kind,
      serverId,
      feedbackMsg: text,
      feedbackPath: `${channelId}:${channelid}:机型${navigator.userAgent}`,
      version: deploy.version,
      callUser: contact,
    };
    Http.send(FEEDBACK, fields, this.#feedbackSent, this, null, Http.logPath);
  }
  /**
   * The count rises only once a message has gone through, so a failed one costs the player nothing
   * and keeps his draft. The contact isn't cleared and can serve for the next message.
   */
  #feedbackSent(): void {
    this.fkCount++;
    this.#feedback.text.clear();
    TipsControl.show(T.FEEDBACK_THANKS);
    Message.send(MsgCMD.FEEDBACK_SENT);
  }

  /** Asks for the answer to the player's feedback. */
  getAnswer(): void {
    SocketControl.send(this.FK_MSG, null, this.#answered, this);
  }
  /**
   * The answer is stored before the message, because listeners read it through the getter.
   */
  #answered({ answer }: Replies[32103]): void {
    this.answerTold.renew();
    this.#feedback.answer = answer;
    Message.send(MsgCMD.FEEDBACK_ANSWER);
  }

  // ---- gift codes

  getCDK(code: string): void {
    SocketControl.send(this.SET_CDK, { code }, this.#redeemed, this);
  }
  #redeemed({ award }: Replies[32102]): void {
    MaterilDataManager.add(award, USEIngotMsg.PACK_SY);
  }

  // ---- the line-up, as the player shows it

  /** The heroes of the line-up, the supporting one last. */
  handleMyTeam(): TeamPlace[] {
    const heroes = getInstance('HeroService');
    const places = heroes
      .getBattleHeroInfo()
      .map((heroInfo) => ({ heroInfo, isSupport: heroInfo.getPosition() === heroes.supportPos }));
    // Two filters keep the order within both groups: places A, B (supporting), C come out as A, C,
    // B.
    return [...places.filter((it) => !it.isSupport), ...places.filter((it) => it.isSupport)];
  }
}
register('SetUserService', SetUserService);

import { MsgCMD, MsgCMDCore } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { ParseData2, ParseData3 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { ChitchatInfo, Replies, Requests } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { whileHere } from '../../common/whileHere.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { wordsOfLine } from '../notice/colouredLine.ts';
import { CHAT_NOTICES } from '../notice/ServerNoticeService.ts';
import { type Channel, channel, channelFlags, channels, type SpokenChannel } from './channels.ts';
import { Draft, type Ended } from './Draft.ts';
import { storedLines, storedList, storedPartners, storeLines, storeList, storePartners } from './history.ts';
import { readJson } from './json.ts';
import {
  type ChatLine,
  emojiOf,
  emojiText,
  isBetween,
  type Partner,
  type ShareInfo,
  type Spoken,
  type SystemRecord,
  shareOf,
  shareText,
  spokenLine,
  systemLine,
} from './lines.ts';
import { SEND, SendGate } from './SendGate.ts';
import { cardOf } from './shareCards.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The line, or why a private one was taken back. */
    CHAT_ADD_DATA: ChatLine | string;
    CHAT_TICKER: TickerEntry;
  }
}

/** A line in plain words, for the row above the bottom bar. */
export interface TickerEntry {
  cmd: Channel;
  name?: string;
  text: string;
}
type Sent = Requests[typeof SEND] & {
  ended?: Ended | undefined;
  /** The line itself if it is private: it shows before the server has answered. */
  line?: ChatLine | undefined;
  isTakenBack?: boolean;
};
type HeroNumbers = [hp: number, atk: number, def: number, sp: number, power: number];
type Look = Requests[typeof SHARE] & { numbers: HeroNumbers };

const GETMSG = 31600;
const SHARE = 31602;
const REMOVE_LINES = 10039;

/** The most lines that a channel keeps. All private talks share one limit. */
const MOST_LINES = { open: 50, private: 150 } as const;
const MOST_PARTNERS = 20;
const MOST_TICKER = 12;
const MOST_POSTED = 100;
/** Of a long ticker, these entries show, counted from its end. */
const TICKER_PLACES = [11, 10, 8, 7, 5, 4, 2, 1] as const;

const ownId = (): number => getInstance('UserDataModel').user_id;
/** A call for help in a wave event that isn't running. Stored calls are only hidden: a login tells late what runs. */
const isOver = (line: ChatLine): boolean =>
  line.cmd !== channel.system && line.isXJMZZhuZhen !== 0 && !getInstance('PublicGame2Fun').isXJMZActivity();
const isBlocked = ({ userId }: Spoken): boolean => getInstance('FriendService').getBlackInfo(userId) !== undefined;

/** The five channels of the chat: their lines, the partners in private, and what the player sends and shares. */
export class ChatService {
  /** The channel that the panel shows. */
  select: Channel = channel.world;
  /** The partners in private, the latest first. */
  privateArr: Partner[] = [];
  privateObject: Partner | undefined;
  /** Flags by channel - 1: the channel is muted; it shows no red dot; it has unseen lines. */
  shieldChat = channelFlags(() => false);
  shieldRed = channelFlags((id) => id !== channel.private);
  readonly showRed = channelFlags(() => false);
  /** The most characters of a line. */
  chat_num_restrict = 0;
  /** The pause between two lines. Ours: the setting counts seconds. */
  chat_interval = 0;
  /** What the player has picked to share. */
  shareInfo: ShareInfo | undefined;
  /** The hero of another player that is being looked at. */
  chatHeroInfo: HeroInfo | undefined;
  /** The attributes and the power of a shared hero, as his owner's client has told them. */
  showShuxing: HeroNumbers = [0, 0, 0, 0, 0];
  /** The group of emojis that shows; -1: none yet. */
  selectEmoType = -1;
  /** The panel follows the newest line. */
  isMove = true;
  /** How many lines have come while the panel didn't follow them. */
  jiShu = 0;
  /** The panel opens with a task's words in its input. */
  isTaskJump = false;

  readonly #chatInfo = new Map<Channel, ChatLine[]>();
  readonly #unreadFrom = new Set<number>();
  readonly #gate = new SendGate();
  /** What the player has typed and not sent yet, by channel; in private, by partner. */
  readonly #drafts = new Map<string, Draft>();
  #infoArr: TickerEntry[] = [];
  /** The words that left last, until the server has answered. */
  #sending = '';

  init(): void {
    const settings = getInstance('GameConfigControl');
    this.chat_num_restrict = settings.getValToNum('chat_num_restrict');
    this.chat_interval = settings.getValToNum('chat_interval');
    this.select = channel.world;
    this.jiShu = 0;
    this.#infoArr = [];
    this.#chatInfo.clear();
    this.getMsg();
    for (const { id, pushes } of channels) {
      for (const push of pushes) SocketControl.addListener(push, this.#takePush, this, id);
    }
    SocketControl.addListener(REMOVE_LINES, ({ userId }) => this.removeChatById(userId), this);
    Message.add(MsgCMDCore.NOTICE_GETMSG, this);
  }

  /** Restores what the device has kept, and asks for the lines of the cross-server channel. */
  getMsg(): void {
    for (const { id, isRestored } of channels) {
      if (isRestored) for (const line of storedLines(id)) this.#append(line);
    }
    this.privateArr = storedPartners();
    this.privateObject = this.privateArr[0];
    const [muted, quiet] = storedList('ChatFlags');
    if (Array.isArray(muted) && Array.isArray(quiet)) this.#setFlags(muted, quiet);
    SocketControl.fetch(GETMSG, this.getKFMsgCall, this);
  }
  getKFMsgCall({ chitMsg }: Replies[typeof GETMSG]): void {
    for (const { msg, addTime } of chitMsg) {
      const record = readJson(msg);
      const line = record && spokenLine(channel.crossServer, record);
      if (line && !isBlocked(line)) this.#append({ ...line, time: addTime });
    }
    this.storageData(channel.crossServer);
    if (this.select === channel.crossServer) Message.send(MsgCMD.PRIVATE_CHAT_SELECT);
  }

  // ---- lines that come

  /** Takes a line in. Features post theirs with `announce` or `postSystemLine`, which keep names from being markup. */
  recvScoketMsg(...[record, cmd]: [SystemRecord, typeof channel.system] | [ChitchatInfo, SpokenChannel]): void {
    const line = cmd === channel.system ? systemLine(record) : spokenLine(cmd, record);
    line.time ||= TimeUtil.now();
    if (line.cmd !== channel.system && isBlocked(line)) return;
    if (line.cmd === channel.private) {
      // The player's own private lines are there since he has sent them.
      if (line.userId === ownId()) return;
      line.targetUserId ||= ownId();
      this.addPrivateObject(line);
      this.#unreadFrom.add(line.userId);
      Message.send(MsgCMD.CHAT_PRIVATE_INFO);
    }
    if (line.cmd === channel.system || line.userId !== ownId()) this.showRed[cmd - 1] = true;
    if (!this.isMove && this.shownLines([line]).length) this.jiShu++;
    this.addChatInfo(line);
  }
  #takePush(push: { text: string } | { model?: ChitchatInfo | undefined }, cmd: Channel): void {
    if ('text' in push) this.recvScoketMsg({ text: push.text }, channel.system);
    else if (push.model && cmd !== channel.system) this.recvScoketMsg(push.model, cmd);
  }

  /** Posts the server's notices, each once: the channel keeps them over a restart. */
  recvMsg(...[cmd, data]: Received): void {
    if (cmd !== MsgCMDCore.NOTICE_GETMSG || data !== CHAT_NOTICES) return;
    const posted = storedList('ChatNotices');
    for (const { configId, addTime, noticeMsg } of getInstance('ServerNoticeService').getNotice20408()) {
      const key = `${configId}_${addTime}`;
      if (posted.includes(key)) continue;
      posted.push(key);
      this.recvScoketMsg({ text: noticeMsg }, channel.system);
    }
    storeList('ChatNotices', posted.slice(-MOST_POSTED));
  }

  /** Adds a line to the player's own chat; with `isMsg`, without telling anybody. */
  addChatInfo(line: ChatLine, isMsg = false): void {
    if (isOver(line)) return;
    this.#append(line);
    this.storageData(line.cmd);
    if (isMsg) return;
    Message.send(MsgCMD.CHAT_ADD_DATA, line);
    if (this.shieldChat[line.cmd - 1]) return;
    const entry = tickerEntry(line);
    this.#infoArr = [...this.#infoArr, entry].slice(-MOST_TICKER);
    Message.send(MsgCMD.CHAT_TICKER, entry);
  }
  #append(line: ChatLine): void {
    const most = MOST_LINES[line.cmd === channel.private ? 'private' : 'open'];
    this.#chatInfo.set(line.cmd, [...this.linesOf(line.cmd), line].slice(-most));
  }
  storageData(cmd: Channel): void {
    storeLines(cmd, this.linesOf(cmd));
  }

  /** The lines of a channel, the oldest first. */
  linesOf(cmd: Channel): readonly ChatLine[] {
    return this.#chatInfo.get(cmd) ?? [];
  }
  /** The lines of the selected channel; in private, those of the talk with the selected partner. */
  shownLines(lines = this.linesOf(this.select)): ChatLine[] {
    const partner = this.privateObject;
    if (this.select !== channel.private) return lines.filter((it) => it.cmd === this.select && !isOver(it));
    return partner ? lines.filter((it) => isBetween(it, ownId(), partner.userId)) : [];
  }
  getInfoLab(): TickerEntry[] {
    const entries = this.#infoArr;
    return entries.length < MOST_TICKER ? entries : TICKER_PLACES.flatMap((place) => entries.at(-place) ?? []);
  }

  // ---- lines that go

  removeChatById(userId: number): void {
    for (const { id } of channels) this.#remove(id, (it) => it.cmd !== channel.system && it.userId === userId);
    this.#unreadFrom.delete(userId);
    Message.send(MsgCMD.PRIVATE_CHAT_SELECT);
  }
  /** Empties a channel; in private, only the talk with the selected partner. */
  clearScreen(cmd: Channel): void {
    const partner = this.privateObject;
    this.#remove(cmd, (it) => cmd !== channel.private || (!!partner && isBetween(it, ownId(), partner.userId)));
    this.showRed[cmd - 1] = false;
    Message.send(MsgCMD.CHAT_BTN_SELECT);
  }
  #remove(cmd: Channel, isGone: (line: ChatLine) => boolean): void {
    const left = this.linesOf(cmd).filter((it) => !isGone(it));
    this.#chatInfo.set(cmd, left);
    this.storageData(cmd);
  }

  // ---- channels and red dots

  selectChannel(cmd: Channel): void {
    this.select = cmd;
    if (cmd === channel.private)
      this.privateObject = this.privateArr.find((it) => this.hasUnread(it)) ?? this.privateArr[0];
    Message.send(MsgCMD.CHAT_BTN_SELECT);
  }
  /** Opens the chat where a task wants the player to speak, with words ready to send. */
  openForTask(): void {
    this.select = channel.world;
    this.isTaskJump = true;
    getInstance('ViewControl').addPanel('ChatControl');
  }
  /** Called when the panel shows the selected channel, whose lines are read with that. */
  markSeen(): void {
    this.showRed[this.select - 1] = false;
    if (this.select === channel.private && this.privateObject) this.#unreadFrom.delete(this.privateObject.userId);
  }
  /** The private channel keeps its dot until every talk has been read. */
  getRedShow(cmd: Channel): boolean {
    const isUnread = cmd === channel.private ? this.privateArr.some((it) => this.hasUnread(it)) : this.showRed[cmd - 1];
    return !!isUnread && !this.shieldRed[cmd - 1] && !this.shieldChat[cmd - 1];
  }
  hasRed(): boolean {
    return channels.some(({ id }) => this.getRedShow(id));
  }
  saveFlags(shieldChat: readonly boolean[], shieldRed: readonly boolean[]): void {
    this.#setFlags(shieldChat, shieldRed);
    storeList('ChatFlags', [this.shieldChat, this.shieldRed]);
    Message.send(MsgCMD.CHAT_BTN_SELECT);
  }
  #setFlags(muted: readonly unknown[], quiet: readonly unknown[]): void {
    this.shieldChat = channelFlags((id) => muted[id - 1] === true);
    // A channel that came to the game after the flags were stored shows no red dot, as most don't.
    this.shieldRed = channelFlags((id) => quiet[id - 1] !== false);
  }

  // ---- partners in private

  /** Puts a partner first, whether he is new or not. */
  addPrivateObject({ userId, name, fashion, sex, frameId }: Partner): void {
    const others = this.privateArr.filter((it) => it.userId !== userId);
    // The selected partner stays, because the player may be writing to him.
    const stays = (it: Partner, i: number) => i < MOST_PARTNERS || it.userId === this.privateObject?.userId;
    this.privateArr = [{ userId, name, fashion, sex, frameId }, ...others].filter(stays);
    storePartners(this.privateArr);
    this.privateObject ??= this.privateArr[0];
  }
  /** Opens the chat on the talk with a player. */
  talkTo(partner: Partner): void {
    this.addPrivateObject(partner);
    this.privateObject = partner;
    this.select = channel.private;
    Message.send(MsgCMD.CHAT_PRIVATE_ADD);
    getInstance('ViewControl').addPanel('ChatControl');
  }
  selectPartner(partner: Partner): void {
    this.privateObject = partner;
    Message.send(MsgCMD.PRIVATE_CHAT_SELECT);
  }
  removePartner({ userId }: Partner): void {
    this.privateArr = this.privateArr.filter((it) => it.userId !== userId);
    storePartners(this.privateArr);
    this.#unreadFrom.delete(userId);
    if (this.privateObject?.userId === userId) this.privateObject = this.privateArr[0];
    Message.send(MsgCMD.REMOVE_CHAT_OBJ);
  }
  hasUnread({ userId }: Partner): boolean {
    return this.#unreadFrom.has(userId);
  }

  // ---- sending

  /** What the player is typing in the open channel or private talk. */
  get draft(): Draft {
    const talk = this.select === channel.private ? `with ${this.privateObject?.userId}` : `in ${this.select}`;
    const draft = this.#drafts.get(talk) ?? new Draft();
    this.#drafts.set(talk, draft);
    return draft;
  }
  /** Milliseconds until the next line may go; 0 or less: now. */
  isCanSend(): number {
    return this.#gate.left;
  }
  /** Why the player can't speak in a channel at all; empty when he can. Ours: the setting with the level. */
  whyMute(cmd: Channel): string {
    const { userLv, association } = getInstance('UserDataModel');
    const level = getInstance('GameConfigControl').getValToNum('chat_level');
    if (cmd === channel.system) return T.CHAT_READ_ONLY;
    if (cmd === channel.guild) return association ? '' : T.CHAT_NO_GUILD;
    if (cmd === channel.private) return this.privateObject ? '' : T.CHAT_NO_PARTNER;
    return userLv < level ? fillIn(T.CHAT_LEVEL, [level]) : '';
  }
  /**
   * Sends words or an emoji; in private to the selected partner, unless another is named. False when nothing went.
   */
  send(cmd: Channel, text: string, targetUserId = 0, emojiId = 0, ended?: Ended): boolean {
    const sent = emojiId ? emojiText(emojiId) : text;
    return this.#maySend(cmd, emojiId ? '' : text) && this.#transmit(cmd, sent, { targetUserId, ended });
  }
  pickShare(thing: ShareInfo): void {
    this.shareInfo = thing;
    Message.send(MsgCMD.CHAT_SHARE_SELECT);
  }
  /** Shares the picked thing in the selected channel. False when nothing went. */
  share(): boolean {
    const { shareInfo, select } = this;
    if (shareInfo) return this.#maySend(select, '') && this.#transmit(select, shareText(shareInfo), { isShare: 1 });
    TipsControl.show(T.CHAT_PICK);
    return false;
  }
  #maySend(cmd: Channel, words: string): boolean {
    const reason = this.whyMute(cmd);
    if (reason) TipsControl.show(reason);
    return !reason && this.#gate.lets(words);
  }
  #transmit(type: Channel, text: string, { isShare = 0, ended, ...to }: Partial<Sent>): boolean {
    // Until the server has answered, the connection wouldn't send the same words again.
    if (text === this.#sending) return false;
    const isPrivate = type === channel.private;
    const targetUserId = isPrivate ? to.targetUserId || (this.privateObject?.userId ?? 0) : 0;
    // A private line is added here, because the server hands only open ones back to their sender.
    const line = isPrivate ? spokenLine(type, { ...ownVoice(), text, isShare, targetUserId }) : undefined;
    this.#sending = text;
    this.#gate.close();
    if (line) this.addChatInfo(line);
    const sent: Sent = { type, text, targetUserId, isShare, line, ended };
    SocketControl.send(SEND, sent, this.#sendCall, this, this.sendFailCall);
    return true;
  }
  #sendCall(_reply: object, { type, line, ended, isTakenBack }: Sent): void {
    this.#sending = '';
    ended?.(true);
    if (line && isTakenBack) this.addChatInfo(line);
    if (type === channel.world) getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.WORDINFO, 1);
  }
  sendFailCall(error: string, sent: Sent): void {
    const { line, ended } = sent;
    this.#sending = '';
    this.#gate.open();
    ended?.(false);
    if (!line) {
      TipsControl.show(error, true);
      return;
    }
    // A private line is removed without a message. If the server's answer was only late, `#sendCall` adds it again.
    sent.isTakenBack = true;
    this.#remove(channel.private, (it) => it === line);
    Message.send(MsgCMD.CHAT_ADD_DATA, error);
  }

  // ---- shared things and emojis

  shareMsg(targetUserId: number, shareType: number, goodsId: number, text: string): void {
    const told = ParseData3(ParseData3(text)[3], ':').map((it) => Number.parseInt(it, 10) || 0);
    const [hp = 0, atk = 0, def = 0, sp = 0, power = 0] = told;
    const numbers: HeroNumbers = [hp, atk, def, sp, power];
    SocketControl.sendChoice(SHARE, { targetUserId, shareType, goodsId, numbers }, whileHere(this.shareMsgCall), this);
  }
  /** Each request has its own numbers: the player may have tapped another share meanwhile. */
  shareMsgCall(reply: Replies[typeof SHARE], { shareType, targetUserId, numbers }: Look): void {
    this.showShuxing = numbers;
    const card = cardOf(reply, shareType, targetUserId);
    if (card) getInstance('ViewControl').addSmallPanel(card);
  }

  getEmoBtnArr(): { type: number; image: string }[] {
    const groups = ParseData2(getInstance('GameConfigControl').getVal('emoji_group'));
    return groups.map(([type, image]) => ({ type: Number(type), image: `image/Emoji/${image}` }));
  }
  selectEmoGroup(type: number): void {
    if (type === this.selectEmoType) return;
    this.selectEmoType = type;
    Message.send(MsgCMD.CHAT_EMOTYPE_SELECT);
  }
}
register('ChatService', ChatService);

function ownVoice(): Partial<Spoken> {
  const { user_id, petName, dressFashion, sexId, serverId, vip, dressHeadFrame } = getInstance('UserDataModel');
  const looks = { fashion: dressFashion, sex: sexId, frameId: dressHeadFrame };
  return { userId: user_id, name: petName, serverId, vip, ...looks, time: TimeUtil.now() };
}

function tickerEntry(line: ChatLine): TickerEntry {
  if (line.cmd === channel.system) return { cmd: line.cmd, text: wordsOfLine(line.text) };
  const { cmd, name, sectWar, text } = line;
  const share = shareOf(line);
  if (sectWar) return { cmd, name, text: wordsOfLine(sectWar) };
  if (share) return { cmd, name, text: `${T.CHAT_SHARED}[${share.propName}]` };
  return { cmd, name, text: emojiOf(line) ? T.CHAT_EMOJI : text };
}

/*
 * Keeps the player's mails and announcements in memory and hands the views filtered, sorted copies
 * of them. Mails arrive from the server, from the client itself and from features that open, and
 * they all enter through #add, so an id occurs once in the list. A mail held on the device is read
 * or deleted at once. For the server's mails a request goes out first, and the local state changes
 * in its callback. After a change a message is sent, and the views then read the new state from
 * here.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { NoticeLoginInfo, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { type TabIndex, tab } from '../../bag/pack/tabs.ts';
import { MailInfo, mailSort, mailStatus, mailTab, openMailId } from './MailInfo.ts';
import { noticeDeleted, noticeRead, openMailDeleted } from './marks.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    LOOK_MAIL_SUCC: number;
    MAIL_DRAW_SUCC: number;
  }
}

const MAIL_CHECK = 20402;
const MAIL_GET_AWARD = 20403;
const MAIL_DELETE_READ = 20404;
const MAIL_GET_ALL_AWARD = 20405;
const MAIL_DELECT_ONE = 20406;
const MAIL_GET_NOTICE = 20407;

const tip = { nothingToClaim: 101, nothingToDelete: 102, readDeleted: 104, allClaimed: 105, deleted: 106 } as const;

/** The bags that can be full, by the item type that goes into them. */
const bags: Record<number, { name(): string; isFull(): boolean; tab: TabIndex } | undefined> = {
  [itemType.equip]: {
    // Name and fullness are functions, so both are looked up when a claim is made and not when
    // this module loads.
    name: () => T.ARTIFACT_LAB6,
    isFull: () => getInstance('EquipService').isMaxPackage(),
    tab: tab.equip,
  },
  [itemType.relic]: {
    name: () => T.ARTIFACT_LAB10,
    isFull: () => getInstance('ArtifactService').isMaxPackage(),
    tab: tab.relics,
  },
  [itemType.soul]: { name: () => T.SOUL_NAME, isFull: () => getInstance('SoulService').isMaxPackage(), tab: tab.souls },
};

export interface MailNoticeInfo extends NoticeLoginInfo {
  isNew: boolean;
  /** The announcement is open and shows its text. */
  isSelect: boolean;
}
/**
 * The part of the request that drawAwardCall gets back beside the reply, to know which mail was
 * claimed.
 */
type WithMail = { info: MailInfo };

const ownId = (): number => getInstance('UserDataModel').user_id;
/**
 * The later start comes first. Starts of 100 and 200 give 100, which puts the second ahead; equal
 * starts give 0, so the higher configId decides.
 */
const noticeSort = (a: NoticeLoginInfo, b: NoticeLoginInfo): number =>
  b.startTime - a.startTime || b.configId - a.configId;

/**
 * Expired mails are hidden here and not taken out of the list. getMailInfo still finds them, and
 * their ids stay taken.
 */
const isListed = (mail: MailInfo, tab: number): boolean =>
  (tab === mailTab.all || mail.type === tab) && !mail.getOverdue();

/** The mailbox and the announcements. */
export class MailService {
  #mailArr: MailInfo[] = [];
  /**
   * As the server sent them, including those that haven't begun or are over; getNoticeInfo picks
   * by the clock.
   */
  #noticeArr: NoticeLoginInfo[] = [];
  readonly noticesTold = new Freshness();
  /**
   * Compared by identity with the entries of #noticeArr. An announcement that is sent again is a
   * new object and therefore no longer counts as the open one.
   */
  #openNotice: NoticeLoginInfo | undefined;

  // ---- the mailbox

  /** Tells the views that the mails may have changed. */
  getMsg(): void {
    // The first message rebuilds the list, the second the red dots. Reading or claiming a single
    // mail sends only the second of these, so the list isn't sorted anew at that moment.
    Message.send(MsgCMD.MAIL_GET_MSG);
    Message.send(MsgCMD.RUSH_MAIL_RED);
  }
  /** The mails of a tab that haven't expired. */
  getMailData(type: number): MailInfo[] {
    // The filter makes a new array, so the sort leaves #mailArr itself in its order.
    return this.#mailArr.filter((it) => isListed(it, type)).sort(mailSort);
  }
  getMailInfo(id: number): MailInfo | undefined {
    return this.#mailArr.find((it) => it.id === id);
  }
  getRedType(index: number): boolean {
    return this.#mailArr.some((it) => !it.isDone && isListed(it, index));
  }
  /** Opens the mailbox, by default on a tab with something to read or claim. */
  addNoticePanel(first?: number): void {
    // A given `first` wins, even 0. Otherwise the normal tab goes before the important one when
    // both have something waiting.
    const waiting = [mailTab.normal, mailTab.important].find((it) => this.getRedType(it));
    getInstance('ViewControl').addSmallPanel(makeView('MailView', first ?? waiting ?? mailTab.normal));
  }

  // ---- mails that come

  getMsgCall({ mailMessage }: Replies[1000245]): void {
    this.deleteOtherMail();
    // The server's mails may have been read, claimed or deleted while the connection was gone.
    this.#mailArr = this.#mailArr.filter((it) => it.isOnDevice);
    for (const record of mailMessage) this.#add(new MailInfo(record, ownId()));
    this.getMsg();
    this.addDelPanel();
    // With true, the service forgets which gift mails it has added and offers them all again; #add
    // refuses those still in the list.
    getInstance('OpenAwardService').addOpenMail(true);
  }
  mailNewSocket({ model }: Replies[1100131]): void {
    // A reply without a model, or with an id that is already listed, changes nothing and sends no
    // message.
    if (model && this.#add(new MailInfo(model, ownId()))) this.getMsg();
  }
  /** Adds a mail that the client writes itself. Its id is -1, -2 or -3, its title the id of a row of `mailConfig`. */
  addCodMail(id: number, title: string): void {
    this.deleteOtherMail();
    const userId = ownId();
    // Deleted goes before read: while this mark holds, the notice isn't added at all.
    if (noticeDeleted.isSet({ id, userId })) return;
    const status = noticeRead.isSet({ id, userId }) ? mailStatus.read : mailStatus.unread;
    if (this.#add(new MailInfo({ id, title, status, type: mailTab.normal }, userId))) this.getMsg();
  }
  /**
   * Sends no message itself, because the caller adds several in a loop and calls getMsg once at
   * the end.
   */
  addOpenMail(feature: number, title: string, reward: string, status: number, userId: number): void {
    this.#add(new MailInfo({ id: openMailId(feature), title, reward, status, type: mailTab.important }, userId));
  }
  #add(mail: MailInfo): boolean {
    // The mail already listed wins and keeps its status. Adding -2 again after it was read leaves
    // it read.
    if (this.getMailInfo(mail.id)) return false;
    this.#mailArr.push(mail);
    return true;
  }
  /**
   * Call this before adding mails made on the device. Their ids are the same for each user, so one
   * left over from another user would make #add refuse the new one.
   */
  deleteOtherMail(): void {
    this.#mailArr = this.#mailArr.filter((it) => it.userId === ownId());
  }
  /** Warns of attachments that are about to be lost. */
  addDelPanel(): void {
    // Searched again when the panel's turn comes, since the mail may have been claimed or may have
    // expired by then. In that case the callback returns no view.
    const find = () => this.getMailData(mailTab.all).find((it) => it.getIsSoonOver());
    if (!find()) return;
    getInstance('ViewControl').addInTurn(() => {
      const mail = find();
      const yes = () => mail && this.addNoticePanel(mail.type);
      return mail && makeView('ArenaTipPanel', { title: T.TISHI, content: T.MAIL_LAB14, yes });
    });
  }

  // ---- reading

  getOneMsg(info: MailInfo): void {
    if (info.isOnDevice) this.#open(info);
    else SocketControl.send(MAIL_CHECK, { id: info.id }, () => this.#open(info), this);
  }
  #open(info: MailInfo): void {
    // A claimed mail must not fall back to read, so only the unread status changes.
    if (info.status === mailStatus.unread) info.status = mailStatus.read;
    // addCodMail builds its notices anew from these marks. Gift mails get none, because
    // OpenAwardService decides their status when it adds them.
    if (info.isOnDevice && !info.getIsOpenMail()) noticeRead.set(info);
    getInstance('ViewControl').addSmallPanel(makeView('MailContent', info));
    Message.send(MsgCMD.LOOK_MAIL_SUCC, info.id);
    Message.send(MsgCMD.RUSH_MAIL_RED);
  }

  // ---- claiming

  /** False when the claim is refused; the player has been told why. */
  drawAward(info: MailInfo): boolean {
    // The row may still be on screen when the time runs out; getMsg makes the list drop it.
    if (info.getOverdue()) {
      this.getMsg();
      TipsControl.show(T.MAIL_LAB13);
      return false;
    }
    if (!this.mailHandle(info)) return false;
    // A gift is claimed by the number of its feature with type 1, any other mail by its own id
    // with type 0.
    const request = info.getIsOpenMail() ? { id: info.getOpenMailId(), type: 1 } : { id: info.id, type: 0 };
    SocketControl.send(MAIL_GET_AWARD, { ...request, info }, this.drawAwardCall, this);
    return true;
  }
  drawAwardCall({ award }: Replies[typeof MAIL_GET_AWARD], { info }: WithMail): void {
    // State first, messages last: the views read the mail again as soon as they are told.
    markClaimed(info);
    grant(award);
    Message.send(MsgCMD.MAIL_DRAW_SUCC, info.id);
    Message.send(MsgCMD.RUSH_MAIL_RED);
  }
  /** Whether the bags have room for a mail's attachments. If not, the player is asked to make some. */
  mailHandle({ reward }: MailInfo): boolean {
    // The second field of an entry is its item type. Types without a row in `bags` give undefined
    // and never block a claim. Only the first full bag is asked about.
    const full = ParseData(reward)
      .map(([, type = 0]) => bags[type])
      .find((bag) => bag?.isFull());
    if (!full) return true;
    const yes = () => getInstance('ViewControl').addPanel('PackControl', full.tab);
    const question = { title: T.TISHI, content: full.name() + T.MAIL_LAB12, yes };
    getInstance('ViewControl').addSmallPanel(makeView('ArenaTipPanel', question));
    return false;
  }

  /** Claims all attachments of a tab. */
  autoAward(index: number): void {
    const mails = this.getMailData(index);
    // Unclaimed gifts are named in the request by feature number, so features 12 and 30 are sent
    // as '12:30'.
    const gifts = mails.filter((it) => it.getIsOpenMail() && it.status !== mailStatus.claimed);
    const systemOpenIds = gifts.map((it) => it.getOpenMailId()).join(':');
    if (!mails.length) TipsControl.showById(tip.nothingToClaim);
    else SocketControl.send(MAIL_GET_ALL_AWARD, { isConnom: index, systemOpenIds }, this.autoAwardCall, this);
  }
  autoAwardCall(
    { award, updateList }: Replies[typeof MAIL_GET_ALL_AWARD],
    { isConnom, systemOpenIds }: Requests[typeof MAIL_GET_ALL_AWARD],
  ): void {
    // The tab comes from the request, so a change of tab before the reply doesn't matter.
    const mails = this.getMailData(isConnom);
    // The server names its own mails by id; the feature numbers that were sent are turned back
    // into mail ids.
    const ids = [...updateList.map(({ id }) => id), ...idsIn(systemOpenIds).map(openMailId)];
    if (!ids.length) {
      // Nothing was claimed, and a full bag may be why. `every` stops at the first mail that
      // mailHandle refuses, so the player gets one question at most, and the tip only when no bag
      // is full.
      if (mails.every((it) => !it.getBoxShow() || this.mailHandle(it))) TipsControl.showById(tip.nothingToClaim);
      return;
    }
    for (const mail of mails.filter(({ id }) => ids.includes(id))) markClaimed(mail);
    grant(award);
    this.getMsg();
    TipsControl.showById(tip.allClaimed);
  }

  // ---- deleting

  /** A mail stays while its attachments are unclaimed. */
  delOneMail(info: MailInfo): void {
    if (info.getBoxShow()) return;
    if (info.isOnDevice) this.#deleted([info.id], tip.deleted);
    else SocketControl.send(MAIL_DELECT_ONE, { id: info.id }, () => this.#deleted([info.id], tip.deleted), this);
  }
  /** Deletes the mails of a tab that hold nothing new. */
  sutoDelMail(index: number): void {
    const done = this.getMailData(index).filter((it) => it.isDone);
    const own = done.filter((it) => it.isOnDevice);
    for (const mail of own) {
      // Marks the gift so that addOpenMail leaves it out from now on. delMailById sets no such
      // mark, so a gift deleted singly can return.
      if (mail.getIsOpenMail()) openMailDeleted.set(mail);
      this.delMailById(mail.id);
    }
    if (own.length) this.getMsg();
    // Equal lengths mean that nothing is left for the server to delete. With three done mails of
    // which two are on the device, the request goes out and delMailaCall shows the tip.
    if (own.length === done.length) TipsControl.showById(own.length ? tip.readDeleted : tip.nothingToDelete);
    else SocketControl.send(MAIL_DELETE_READ, { isConnom: index }, this.delMailaCall, this);
  }
  delMailaCall({ list }: Replies[typeof MAIL_DELETE_READ]): void {
    this.#deleted(list, tip.readDeleted);
  }
  #deleted(ids: readonly number[], tipId: number): void {
    for (const id of ids) this.delMailById(id);
    this.getMsg();
    TipsControl.showById(tipId);
  }
  delMailById(id: number): void {
    const mail = this.getMailInfo(id);
    // For an unknown id the filter below compares with undefined and removes nothing. Telling the
    // views is left to the caller.
    if (!mail) console.warn(`There is no mail ${id} to delete`);
    else if (mail.isOnDevice && !mail.getIsOpenMail()) {
      // Without this, a notice that comes back once its deleted mark has lapsed would appear as
      // read.
      noticeRead.set(mail, false);
      noticeDeleted.set(mail);
    }
    this.#mailArr = this.#mailArr.filter((it) => it !== mail);
  }

  // ---- announcements

  getNoticeMsg(): void {
    SocketControl.send(MAIL_GET_NOTICE, {}, this.noticeCall, this);
  }
  noticeCall({ list }: Replies[typeof MAIL_GET_NOTICE]): void {
    // Must come before the message in #setNotices, because the view checks isKnown while it
    // handles that message.
    this.noticesTold.renew();
    this.#setNotices(list);
  }
  #setNotices(notices: NoticeLoginInfo[]): void {
    this.#noticeArr = notices;
    Message.send(MsgCMD.NOTICE_GET_MSG);
  }
  newNotice({ notice }: Replies[200200]): void {
    if (notice) this.#setNotices([...this.#noticeArr.filter((it) => it.configId !== notice.configId), notice]);
  }
  /** The announcements on show now, the newest first. */
  getNoticeInfo(): NoticeLoginInfo[] {
    const now = TimeUtil.now();
    // Both ends count: a time from 100 to 200 shows the announcement at 100 and still at 200.
    return this.#noticeArr.filter((it) => it.startTime <= now && now <= it.overTime).sort(noticeSort);
  }
  /** The announcements as the list shows them. With `isSelect`, the first one is opened. */
  getNoticeArr(isSelect: boolean): MailNoticeInfo[] {
    const notices = this.getNoticeInfo();
    if (isSelect) this.#openNotice = notices[0];
    // The comparison needs the stored object `it`; the copy made by the spread would never equal
    // #openNotice.
    return notices.map((it, i) => ({ ...it, isNew: i === 0, isSelect: it === this.#openNotice }));
  }
  /** Opens the announcement at a place, or closes it when it is the open one. */
  setSelectNotice(place: number): MailNoticeInfo[] {
    // A place beyond the end gives undefined, which closes whatever is open.
    const notice = this.getNoticeInfo()[place];
    this.#openNotice = notice === this.#openNotice ? undefined : notice;
    return this.getNoticeArr(false);
  }
}
register('MailService', MailService);

function markClaimed(mail: MailInfo): void {
  // A mail with nothing attached has nothing to claim and counts as read.
  mail.status = mail.reward ? mailStatus.claimed : mailStatus.read;
  if (mail.getIsOpenMail()) getInstance('OpenAwardService').markClaimed(mail.getOpenMailId());
}

const grant = (award: string): void => MaterilDataManager.add(award, USEIngotMsg.MAIL_ADD, 1, false, true);

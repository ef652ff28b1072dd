/*
 * Shows the mailbox with its tabs of mails and its foldable announcements. The view holds the
 * chosen tab and the bars on screen, while the mails and the open announcement live in
 * MailService. Taps call the service, whose messages lead back to #showTab or rushRed, so the
 * lists are drawn from the service's state. Opening an announcement is the exception: touchNatice
 * draws at once what setSelectNotice returns. Rows and announcements also follow the clock through
 * a timer.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Sound } from '../../../ui/Sound.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneNode, smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { untilTold } from '../../common/untilTold.ts';
import { type MailInfo, mailStatus, mailTab } from './MailInfo.ts';
import type { MailNoticeInfo } from './MailService.ts';

/**
 * In the order of the words that initData gives to the tabs.
 */
const TABS: readonly number[] = [mailTab.normal, mailTab.important, mailTab.notices];
/**
 * A bar is 38 high and the next begins 44 further down, which leaves a gap of 6.
 */
const BAR = { height: 38, step: 44 } as const;
/** From the top of an open announcement's bar to its text, and what stays free below it. */
const BODY = { top: 50, bottom: 16 } as const;
/** The room above a bar that is scrolled back into sight. */
const ROOM_ABOVE = 60;
const WITH_BREAKS_AND_SIZES = 4;

const mails = () => getInstance('MailService');

class MailItem extends sceneItem('Mail/MailItem')<MailInfo> {
  override dataChange(mail: MailInfo): void {
    const isUnread = mail.status === mailStatus.unread;
    this.x_icon.skin = `Mail/img_mail_${isUnread ? 8 : 9}.png`;
    this.x_newImg.visible = isUnread;
    this.x_boxImg.visible = mail.getBoxShow();
    this.x_name.text = mail.showTitle;
    this.x_time.text = mail.getAddTime();
  }
  override addViewHandler(): void {
    // Reading or claiming one mail doesn't rebuild the list, so the rows refresh themselves. They
    // don't compare the id in the message, so each row redraws.
    this.addMessage(MsgCMD.LOOK_MAIL_SUCC, MsgCMD.MAIL_DRAW_SUCC);
    TimeUtil.addTimer(this);
  }
  override recvMsg(): void {
    this.dataChange(this.data);
  }
  upDate(): void {
    // The message from getMsg makes MailView build the list again, without this mail.
    if (this.data.getOverdue()) mails().getMsg();
    else this.x_time.text = this.data.getAddTime();
  }
  override touchTapHandler(): void {
    Sound.playEffect(Sound.BTN);
    mails().getOneMsg(this.data);
  }
}

class NoticeBar extends sceneNode('Mail/MailNoticeBar') {
  readonly id: number;

  constructor({ configId, noticeName, isNew, isSelect }: MailNoticeInfo) {
    super();
    this.id = configId;
    this.x_name.text = noticeName;
    this.x_new.text = isNew ? T.XIN : '';
    this.x_arrow.scaleY = isSelect ? 1 : -1;
  }
}

/** Two tabs of mails, and one of announcements. `makeView` is given the tab that shows first. */
export class MailView extends smallPanel('Mail/MailView')<number> {
  readonly #tabs = new TabRow(family(this, 'x_mailBtn'), TABS, { onChange: () => this.#showTab() });
  #bars: NoticeBar[] = [];

  override initData(tab: number): void {
    // Set before #showTab, which draws whichever tab is chosen.
    this.#tabs.chosen = tab;
    this.#tabs.showWords([T.MAIL_LAB2, T.MAIL_LAB3, T.MAIL_LAB4]);
    this.x_drawBtn.label = T.MAIL_LAB7;
    this.x_delBtn.label = T.MAIL_LAB8;
    this.#showTab();
    this.rushRed();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MAIL_GET_MSG, MsgCMD.RUSH_MAIL_RED, MsgCMD.NOTICE_GET_MSG);
    // The reply arrives as NOTICE_GET_MSG and redraws the view if the announcements are showing.
    mails().getNoticeMsg();
    TimeUtil.addTimer(this);
  }
  /** Announcements come and go by the clock. */
  upDate(): void {
    if (this.#tabs.chosen !== mailTab.notices) return;
    // False keeps the player's choice; true would open the newest again each time the timer runs.
    const notices = mails().getNoticeArr(false);
    // Counting them isn't enough: one may end in the moment in which another begins.
    if (notices.length === this.#bars.length && notices.every((it, i) => it.configId === this.#bars[i]?.id)) return;
    this.addNoticeList(notices);
    this.x_noMail.visible = !notices.length;
  }
  override recvMsg(...[cmd]: Received): void {
    // News for a tab that isn't showing can be ignored, since #showTab reads the service afresh
    // when that tab is chosen.
    const ownEvent = this.#tabs.chosen === mailTab.notices ? MsgCMD.NOTICE_GET_MSG : MsgCMD.MAIL_GET_MSG;
    if (cmd === ownEvent) this.#showTab();
    else if (cmd === MsgCMD.RUSH_MAIL_RED) this.rushRed();
  }
  override touchTapHandler({ target }: Touch): void {
    // Bars are made in the order of the service's list, so the index of a bar is the place that
    // setSelectNotice expects. It is -1 when the tap hit no bar.
    const place = this.#bars.findIndex(({ x_bar }) => x_bar === target);
    if (target === this.x_drawBtn) mails().autoAward(this.#tabs.chosen);
    else if (target === this.x_delBtn) mails().sutoDelMail(this.#tabs.chosen);
    else if (place >= 0) this.touchNatice(place);
  }

  rushRed(): void {
    this.#tabs.showDots((tab) => mails().getRedType(tab));
  }
  #showTab(): void {
    const isNotices = this.#tabs.chosen === mailTab.notices;
    const listed = mails().getMailData(this.#tabs.chosen);
    const notices = isNotices ? mails().getNoticeArr(true) : [];
    this.x_mailPage.visible = !isNotices;
    this.x_noticePage.visible = isNotices;
    EuiUtil.setListData(this.x_mailList, MailItem, listed);
    this.addNoticeList(notices);
    this.x_noticePanel.vScrollBar.value = 0;
    // An empty list of announcements says nothing before the server has answered. On the mail tabs
    // the condition holds at once.
    untilTold(() => !isNotices || mails().noticesTold.isKnown, this.x_noMail);
    this.x_noMail.visible = !listed.length && !notices.length;
    this.x_noLab.text = isNotices ? T.MAIL_LAB6 : T.MAIL_LAB5;
  }

  addNoticeList(notices: readonly MailNoticeInfo[]): void {
    const { x_noticePanel: panel, x_content: words, x_contentBg: ground } = this;
    for (const bar of this.#bars) bar.destroy();
    // One text and one background serve all bars. Hidden here, they show again only if #showBody
    // finds an open announcement.
    for (const it of [words, ground]) Object.assign(it, { visible: false, y: 0 });
    let y = 0;
    this.#bars = notices.map((notice) => {
      const bar = panel.content.addChild(new NoticeBar(notice));
      bar.y = y;
      // #showBody gets the top of this bar, as `y` hasn't grown yet. With a text 100 high it
      // returns 50 + 100 + 16 = 166, so `y` grows by 44 + 166 - 38 = 172, and the usual gap of 6
      // follows the background.
      y += BAR.step + (notice.isSelect ? this.#showBody(notice.noticeMsg, y) - BAR.height : 0);
      return bar;
    });
    panel.refresh();
  }
  /** Shows the text of the open announcement. Returns the height of its bar and text together. */
  #showBody(text: string, y: number): number {
    const { x_content: words, x_contentBg: ground } = this;
    Object.assign(words, { visible: true, y: y + BODY.top, markup: getHtmlText(text, false, WITH_BREAKS_AND_SIZES) });
    // Comes after the markup is set, because textHeight must be that of the new text.
    Object.assign(ground, { visible: true, y, height: BODY.top + words.textHeight + BODY.bottom });
    return ground.height;
  }
  /** Opens or closes an announcement, and keeps it in sight. */
  touchNatice(place: number): void {
    const { x_noticePanel: panel, x_contentBg: body } = this;
    const scrolled = panel.vScrollBar.value;
    this.addNoticeList(mails().setSelectNotice(place));
    const top = this.#bars[place]?.y ?? 0;
    // Far enough to show the foot of the text, but never past its bar. With a panel 400 high and a
    // bar at 300, a body of 166 gives 66, and one of 500 gives 300 instead of 400.
    const toFoot = body.visible ? Math.min(top, top + body.height - panel.height) : 0;
    // A bar above the visible part, say at 300 with the panel scrolled to 350, is brought back at
    // 240. Otherwise the panel stays put or moves down to the foot.
    panel.vScrollBar.value = scrolled > top ? top - ROOM_ABOVE : Math.max(scrolled, toFoot);
  }
}
registerView('MailView', MailView);

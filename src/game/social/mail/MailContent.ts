/*
 * Shows one mail with its text, its expiry and its attachments, and offers to claim, follow or
 * delete it. The constructor fits the window to whether there are attachments, `initData` writes
 * what stays fixed, and `recvMsg` draws the parts that depend on the mail's status. A claim goes
 * to MailService, and MAIL_DRAW_SUCC then brings `recvMsg` round again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime, alltime } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { cutOut } from '../../../ui/tools/cutOut.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { countdown } from '../../common/countdown.ts';
import { type MailInfo, mailStatus } from './MailInfo.ts';

const DAY_AND_TIME = 4;
const ICON = 94;

interface Attachment {
  reward: string;
  status: number;
}

class MailAward extends sceneItem('Mail/MailAward')<Attachment> {
  override dataChange({ reward, status }: Attachment): void {
    showAward(this.x_icon, reward);
    this.x_add.visible = status === mailStatus.claimed;
    this.x_icon.alpha = this.x_add.visible ? 0.5 : 1;
  }
}

/** One mail. It can be deleted once nothing is left to claim. */
export class MailContent extends smallPanel('Mail/MailContent')<MailInfo> {
  constructor(mail: MailInfo) {
    super(mail);
    const { x_attached: attached } = this;
    attached.visible = mail.reward !== '';
    // A mail without a reward loses the whole band of the attachments, so no gap remains.
    if (!attached.visible) cutOut(this, attached.y, attached.height);
  }

  override initData(mail: MailInfo): void {
    this.x_name.text = mail.showTitle;
    this.x_content.text = mail.showMessage;
    this.x_time.text = alltime(mail.addTime, false, DAY_AND_TIME);
    this.x_overTime.visible = !mail.isOnDevice;
    const format = (left: number) => fillIn(T.MAIL_EXPIRES, [activityTime(left)]);
    // Mails written on the device have infinite time left, so they get neither the label nor a
    // countdown.
    if (!mail.isOnDevice) countdown(this.x_overTime, () => mail.timeLeft, { format, ended: T.MAIL_LAB13 });
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MAIL_DRAW_SUCC);
  }
  /**
   * Reads the status from the same mail object each time, so it must be updated before the message
   * is sent.
   */
  override recvMsg(): void {
    const { x_list: list, data: mail } = this;
    const attachments = ParseData3(mail.reward).map((reward) => ({ reward, status: mail.status }));
    // With a gap of 10, three icons take 3 * 104 - 10 = 302, up to the width of the box. Counting
    // at least one keeps an empty list from getting a negative width.
    list.width = Math.min(this.x_attached.width, Math.max(1, attachments.length) * (ICON + list.spaceX) - list.spaceX);
    EuiUtil.setListData(list, MailAward, attachments);
    this.x_delBtn.visible = !mail.getBoxShow();
    // One button serves two purposes, claiming first: a mail with both a reward and a `skip` leads
    // on only after the claim.
    this.x_btn.visible = mail.getBoxShow() || mail.skip > 0;
    this.x_btn.label = mail.getBoxShow() ? T.LINGQU : T.QIANWANG;
  }

  override touchTapHandler({ target }: Touch): void {
    const { data: mail } = this;
    if (target === this.x_delBtn) {
      getInstance('MailService').delOneMail(mail);
      this.cost();
    } else if (target === this.x_btn && mail.getBoxShow()) getInstance('MailService').drawAward(mail);
    else if (target === this.x_btn) getInstance('PackService').jumpView(mail.skip);
  }
}
registerView('MailContent', MailContent);

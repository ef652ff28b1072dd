/*
 * Handles friends first, then mail, in two windows that do not depend on each other. Within the
 * mails a plain letter is read before one with an attachment is claimed.
 */
import { tour } from '../browser/tour.ts';

/** Exchanges love points, accepts and finds friends; claims a mail and reads the announcements. */
export default tour({}, async (tourist) => {
  await tourist.tap('x_friendBtn');
  await tourist.picture('friends');
  await tourist.gain('一键赠领');
  await tourist.tap('添加好友');
  await tourist.tap('申请');
  await tourist.picture('search');
  await tourist.closePopUp();
  await tourist.tap('申请列表');
  await tourist.picture('applications');
  await tourist.tap('同意');
  await tourist.tap('黑名单');
  await tourist.picture('blocked');
  await tourist.closePopUp();

  await tourist.tap('mailBtn');
  await tourist.tap('背包整理提醒');
  await tourist.sees('邮件详情');
  await tourist.picture('letter');
  await tourist.closePopUp();
  await tourist.picture('mails');
  await tourist.tap('擂台每日排名奖励');
  await tourist.picture('attached');
  await tourist.gain('领取');
  await tourist.picture('claimed');
  // Comes after the claim, so that the attachment is already taken when the mail is deleted.
  await tourist.tap('删除');
  await tourist.tap('公告');
  await tourist.sees(/亲爱的仙友/);
  await tourist.picture('announcements');
});

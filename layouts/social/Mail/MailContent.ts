/*
 * Shows a single mail: its title, expiry and sending time, a scrolling text and the attachments.
 * The attachments sit in a box of their own, so the caption and the list can be hidden together.
 */
import { box, button, group, inset, label, list, popup, scroll, text } from '../../kit/index.ts';

/**
 * A fixed width with wrapping makes long mails grow downwards, inside the scroll that is 220 high.
 */
const words = label('x_content', '服务器维护已经完成。', { size: 22, wraps: true, leading: 10, x: 0, y: 2, w: 528 });

/**
 * Five awards fit whole in the strip, since 5 × 94 + 4 × 12 is 518; a sixth would need 624 of the
 * 568.
 */
export default popup(
  { title: '邮件详情', w: 640, foot: [button('x_delBtn', 'red', '删除'), button('x_btn', 'yellow', '领取')] },
  [
    label('x_name', '擂台每日排名奖励', { style: 'name', align: 'center', w: 568, h: 30, overflow: 'clip' }),
    group(
      [
        label('x_overTime', '29天23小时后过期', { style: 'minor', left: 4, top: 2 }),
        label('x_time', '04月05日 06:07', { style: 'good', right: 4, top: 0 }),
      ],
      { w: 0, h: 22 },
    ),
    inset(scroll('x_words', [words], { h: 220 })),
    box(
      'x_attached',
      [
        text('附件', { style: 'heading', tone: 'caption', centerX: 0, top: 0 }),
        list('x_list', { cell: 'Mail/MailAward', rows: 1, gap: 12, centerX: 0, top: 32, w: 568, h: 94 }),
      ],
      { w: 568, h: 126 },
    ),
  ],
);

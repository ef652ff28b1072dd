/*
 * Lays out the mail popup with three tabs over two pages, one for mails and one for notices. Both
 * pages fill the same area and the notice page starts hidden. The message for an empty mailbox is
 * a separate box beside them, so its visibility is set apart from the pages'.
 */
import {
  box,
  button,
  image,
  inset,
  label,
  list,
  picture,
  popup,
  richText,
  row,
  scroll,
  tabs,
} from '../../kit/index.ts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/**
 * The later bottom of 82 overrides the zero from the spread and clears room for the buttons.
 */
const mails = box(
  'x_mailPage',
  [
    inset(list('x_mailList', { cell: 'Mail/MailItem', gap: 4 }), { ...whole, bottom: 82 }),
    row([button('x_delBtn', 'red', '删除已读'), button('x_drawBtn', 'yellow', '一键领取')], {
      centerX: 0,
      bottom: 14,
      gap: 60,
    }),
  ],
  { ...whole, w: 0, h: 0 },
);

/**
 * The text starts at 50, which leaves 12 below a MailNoticeBar of 38 placed at the top, and its
 * 586 width leaves 19 on both sides.
 */
const body = [
  image('x_contentBg', 'PublicSource/rowGround.png', { kind: 'rowGround', x: 0, y: 0, w: 624, h: 160 }),
  richText('x_content', '亲爱的仙友', { color: '#7a583d', wraps: true, leading: 8, x: 19, y: 50, w: 586 }),
];
const notices = box('x_noticePage', [inset(scroll('x_noticePanel', body))], { ...whole, w: 0, h: 0, hidden: true });

const nothing = box(
  'x_noMail',
  [
    picture('Mail/img_mail_10.png', { centerX: 0, top: 0, w: 96 }),
    label('x_noLab', '暂时没有邮件', { tone: 'minor', size: 22, align: 'center', top: 108 }),
  ],
  { w: 300, h: 134, centerX: 0, centerY: -40, hidden: true },
);

export default popup(
  { title: '邮件', w: 704, h: 860, tabs: tabs('x_mailBtn', ['普通邮件', '重要邮件', '公告'], { dot: 'x_mailRed' }) },
  [box('', [mails, notices, nothing], { w: 0, h: 0 })],
);

/*
 * Puts together a form for feedback: the kind, the message, a contact and the count for today. The
 * two kinds are separate tick boxes with names of their own, so nothing in this layout makes one
 * exclude the other.
 */
import { button, label, popup, row, text } from '../../kit/index.ts';
import { tickBox } from '../../shared/tickBox.ts';
import { typingField } from '../../shared/typing.ts';

/**
 * The welcome may take two lines, so its row is aligned at the start and the caption stays beside
 * the first.
 */
export default popup(
  { title: '意见反馈', w: 640, foot: [button('x_no', 'blue', '取消'), button('x_btn', 'yellow', '提交')] },
  [
    row([text('仅做建议收集:', 'caption'), label('x_welcome', '欢迎留言您对游戏的意见和建议', { lines: 2, w: 430 })], {
      gap: 8,
      align: 'start',
    }),
    row(
      [
        tickBox({ as: 'x_kind1', tick: 'x_check1', words: 'BUG反馈' }),
        tickBox({ as: 'x_kind2', tick: 'x_check2', words: '游戏建议', sample: false }),
      ],
      { gap: 60 },
    ),
    typingField('x_input', '点击输入', { w: 568, h: 210, max: 300, multiline: true }),
    row([text('联系方式:', 'caption'), typingField('x_contact', '点击输入', { w: 470, h: 46, max: 40 })]),
    row([text('今日反馈次数:', 'caption'), label('x_count', '0/5', 'strong')], { gap: 8 }),
  ],
);

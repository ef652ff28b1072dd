/*
 * A feedback form: one of two kinds, a message of up to 300 characters, a contact of up to 40, and
 * the day's count. The number given to a kind goes into its names, so that box and tick stay
 * paired, as x_kind1 and x_check1.
 */
import { button, group, image, label, popup, row, text } from '../kit/index.ts';
import { typingField } from '../shared/typing.ts';

/** The whole of it takes taps, not just the small box. */
const kind = (number: 1 | 2, word: string, sample: boolean) =>
  group([
    image(`x_kind${number}`, 'SetUser/checkBox.png', { kind: 'checkBox', w: 40, touch: true }),
    image(`x_check${number}`, 'SetUser/tick.png', { kind: 'tick', x: 0, y: 0, w: 40, hidden: true, sample }),
    text(word, { style: 'strong', x: 50, y: 10 }),
  ]);

/**
 * Both ticks start hidden; the sample flag is true for the first kind alone, so the sample has one
 * choice ticked.
 */
export default popup(
  { title: '意见反馈', w: 640, foot: [button('x_no', 'blue', '取消'), button('x_btn', 'yellow', '提交')] },
  [
    row([text('仅做建议收集:', 'caption'), label('x_welcome', '欢迎留言您对游戏的意见和建议', { lines: 2, w: 430 })], {
      gap: 8,
      align: 'start',
    }),
    row([kind(1, 'BUG反馈', true), kind(2, '游戏建议', false)], { gap: 60 }),
    typingField('x_input', '点击输入', { w: 568, h: 210, max: 300, multiline: true }),
    row([text('联系方式:', 'caption'), typingField('x_contact', '点击输入', { w: 466, h: 46, max: 40 })]),
    row([text('今日反馈次数:', 'caption'), label('x_count', '0/5', 'strong')], { gap: 8 }),
  ],
);

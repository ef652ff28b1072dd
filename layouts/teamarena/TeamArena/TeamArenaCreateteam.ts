/*
 * Builds a small popup that asks for a team's name, takes at most 12 characters and confirms with
 * one button.
 */
import { button, label, popup } from '../../kit/index.ts';
import { typingField } from '../../shared/typing.ts';

export default popup({ title: { as: 'x_title', text: '创建队伍' }, foot: [button('x_btn', 'yellow', '确定')] }, [
  label('x_words', '为队伍取一个响亮的名字', { align: 'center', lines: 1 }),
  typingField('x_input', '点击输入队名', { w: 488, h: 56, max: 12, sample: '凌云三侠' }),
]);

/*
 * Asks for a gift code in one field, limited to 32, with its button in the foot.
 */
import { button, popup } from '../../kit/index.ts';
import { typingField } from '../../shared/typing.ts';

export default popup(
  { title: { as: 'x_title', text: '兑换礼包' }, foot: [button('x_btn', 'yellow', '兑 换', { caption: 'x_btnLab' })] },
  [typingField('x_input', '输入CDK兑换码', { w: 488, h: 56, max: 32, sample: 'YUNQUE2026VIP888' })],
);

import { button, popup, row, text } from '../../../kit/index.ts';
import { typingField } from '../../../shared/typing.ts';

/** Where the player writes a line that runs across the betting screen. */
export default popup({ title: '发送弹幕', foot: [button('x_sendBtn', 'yellow', '发送')] }, [
  row([typingField('x_input', '请输入内容', { max: 30, w: 488, h: 54 })], { h: 54 }),
  text('弹幕会从所有人的竞猜画面上飘过', { style: 'minor', align: 'center' }),
]);

/*
 * Fills the shared friend row with three actions: taking a gift, giving one and chatting
 * privately. None starts hidden here.
 */
import { button, iconButton } from '../../kit/index.ts';
import { friendRow } from '../../shared/friendRow.ts';

export default friendRow([
  iconButton('x_giveBtn1', 'Friend/takeLove.png', { kind: 'sign', sign: 'present:red', w: 64, words: '领取' }),
  iconButton('x_giveBtn', 'Friend/giveLove.png', { kind: 'sign', sign: 'lotus:pink', w: 64, words: '赠送' }),
  button('x_btn', 'blue', '私聊', { small: true }),
]);

/*
 * One emoji with its caption, 112 wide so that five fill a row in the chat drawer.
 */
import { cell, iconButton, label } from '../../kit/index.ts';

export default cell(112, 130, [
  iconButton('x_icon', 'image/Emoji/emoji1.png', { centerX: 0, top: 2, w: 92 }),
  label('x_name', '哈哈', { style: 'caption', align: 'center', top: 100 }),
]);

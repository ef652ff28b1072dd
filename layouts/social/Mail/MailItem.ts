/*
 * One mail in the list. The title is clipped at 508, which keeps it 24 clear of the attachment
 * sign that starts at 532. The new-mail dot ends at 116, 12 beyond the icon's right edge.
 */
import { cell, dot, image, label, rowGround } from '../../kit/index.ts';

export default cell(624, 124, [
  rowGround({ as: 'x_bg', left: 0, right: 0, top: 0, bottom: 0, touch: true }),
  image('x_icon', 'Mail/img_mail_8.png', { x: 20, y: 18, w: 84 }),
  dot('x_newImg', { top: 16, right: 508, sample: true }),
  label('x_name', '擂台每日排名奖励', { style: 'name', x: 128, y: 26, w: 380, h: 30, overflow: 'clip' }),
  label('x_time', '12分钟前', { style: 'minor', x: 128, y: 74 }),
  image('x_boxImg', 'Mail/attachment.png', { kind: 'sign', sign: 'present:red', right: 28, centerY: -2, w: 64 }),
]);

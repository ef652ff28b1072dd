/*
 * Heading bar of one notice, with its title, a mark for new ones and an arrow. The arrow is
 * anchored at its middle, at half the bar's height, so turning it does not shift it.
 */
import { cell, hbox, image, label } from '../../kit/index.ts';

export default cell(624, 38, [
  image('x_bar', 'Mail/img_mail_3.png', { x: 0, y: 0, w: 624, h: 38, edges: '4,0,4,0', touch: true }),
  hbox(
    '',
    [
      label('x_name', '版本更新公告', { size: 22, bold: true, color: '#fff8f0' }),
      label('x_new', '新', { size: 22, color: '#56ff44', stroke: 2, strokeColor: '#000000' }),
    ],
    { centerX: 0, top: 7, gap: 6 },
  ),
  image('x_arrow', 'PublicImage/img_public_arrow.png', { x: 573, y: 19, w: 24, h: 24, anchor: 0.5 }),
]);

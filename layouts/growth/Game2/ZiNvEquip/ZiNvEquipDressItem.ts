/*
 * Lays out one equipment row: icon at the left, name and attributes stacked in the middle, wearer
 * or button at the right. The wearer's words span x 462 to 612 and the button starts at 474, so
 * the two share one place and should not show together; the button starts hidden.
 */
import { button, cell, image, label, rowGround, vbox } from '../../../kit/index.ts';

export default cell(622, 120, [
  rowGround({ w: 622, h: 120 }),
  image('x_icon', 'image/PropIcon/props44.png', { x: 16, y: 12 }),
  vbox(
    '',
    [
      label('x_name', '祥云长命锁+10', 'heading'),
      label('x_att', '生命+128600   暴击伤害+12.5%\n攻击+12860   效果命中+12.5%\n防御+12860   效果抵抗+12.5%', {
        size: 18,
        leading: 4,
        maxWidth: 336,
      }),
    ],
    { x: 126, top: 0, bottom: 0, h: 0, gap: 6, pack: 'middle' },
  ),
  label('x_wearer', '善财龙女穿戴中', { style: 'note', align: 'center', x: 462, y: 48, w: 150, sample: '' }),
  button('x_btn', 'yellow', '穿戴', { small: true, x: 474, y: 36, hidden: true, sample: true }),
]);

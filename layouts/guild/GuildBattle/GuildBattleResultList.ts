import { cell, image, itemIcon, label, rowGround } from '../../kit/index.ts';

/** A chest, or what was in it and who has drawn it. */
export default cell(147, 165, [
  rowGround({ x: 0, y: 0, w: 147, h: 165 }),
  image('x_box', 'GuildBattle/img_adbox.png', { kind: 'chest', quality: 4, x: 24, y: 34, w: 100, touch: true }),
  itemIcon('x_propRT', { x: 26, y: 12, w: 94, hidden: true }),
  label('x_name', '一剑霜寒十四州', {
    size: 18,
    lines: 2,
    leading: 2,
    align: 'center',
    valign: 'middle',
    x: 4,
    y: 110,
    w: 139,
    hidden: true,
  }),
]);

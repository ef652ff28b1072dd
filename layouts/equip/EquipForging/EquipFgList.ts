import { cell, digits, dot, image, label } from '../../kit/index.ts';

/** A recipe. */
export default cell(106, 128, [
  image('x_icon', 'image/PropIcon/props44.png', { x: 8, y: 8, w: 90, touch: true }),
  image('x_select', 'PublicImage/img_select.png', { x: 0, y: 0, w: 106, h: 106, hidden: true }),
  image('x_lock', 'PublicImage/img_equip_locking.png', { x: 33, y: 33, w: 40, hidden: true }),
  image('x_forge', 'EquipForging/canForge.png', { kind: 'greenSeal', word: '锻', x: 6, y: 66, w: 34, hidden: true }),
  digits('x_numBox', 'x_fntRunTime', '99', { x: 44, y: 74, w: 50, pack: 'end' }),
  label('x_name', '青铜长剑', { size: 18, bold: true, align: 'center', y: 106 }),
  dot('x_red', { right: 0, top: 0 }),
]);

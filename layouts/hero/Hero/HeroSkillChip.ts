import { cell, iconButton, image, label } from '../../kit/index.ts';

/** A skill or the talent, in small. */
export default cell(160, 78, [
  iconButton('x_icon', 'image/SkillIcon/skill12.png', { x: 2, y: 4, w: 70 }),
  image('x_mask', 'PublicImage/img_unlock.png', { x: 19, y: 20, w: 36, hidden: true }),
  label('x_name', '九天惊雷', { size: 18, bold: true, x: 76, y: 16 }),
  label('x_lv', '30级解锁', { style: 'minor', x: 76, y: 42 }),
]);

import { cell, iconButton, image, label } from '../../kit/index.ts';

/** A skill or the talent, in small. */
export default cell(160, 78, [
  iconButton('x_icon', 'image/SkillIcon/skill12.png', { x: 0, y: 1, w: 76 }),
  image('x_mask', 'PublicImage/img_unlock.png', { x: 20, y: 20, w: 36, hidden: true }),
  label('x_name', '九天惊雷', { size: 18, bold: true, x: 80, y: 16 }),
  label('x_lv', '30级解锁', { style: 'minor', x: 80, y: 42 }),
]);

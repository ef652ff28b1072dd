import { cell, darkPlate, iconButton, image, label } from '../../kit/index.ts';

export default cell(166, 190, [
  image('x_bg', 'Hero/skillBg.png', { kind: 'rowGround', x: 4, y: 0, w: 158, h: 186 }),
  iconButton('x_icon', 'image/SkillIcon/skill12.png', { x: 30, y: 14 }),
  image('x_mask', 'PublicImage/skill_icon_mask.png', { x: 30, y: 14, hidden: true }),
  darkPlate({ as: 'x_lvBg', x: 48, y: 104, w: 70, h: 28 }),
  label('x_lv', '10级', { size: 18, bold: true, color: '#ffffff', align: 'center', x: 48, y: 109, w: 70 }),
  image('x_nameBg', '', { x: 8, y: 140, w: 150, h: 32 }),
  label('x_name', '九天惊雷', { style: 'strong', align: 'center', x: 8, y: 146, w: 150 }),
  image('x_talent', 'Hero/img_tips4.png', { x: 112, y: 6, w: 44, hidden: true }),
]);

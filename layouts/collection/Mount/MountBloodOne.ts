import { cell, dot, image, label, ownRowGround, rowGround } from '../../kit/index.ts';

const GROUND = { x: 0, y: 4, w: 204, h: 108 } as const;

export default cell(204, 114, [
  rowGround({ as: 'x_ground', ...GROUND, touch: true }),
  ownRowGround({ as: 'x_done', ...GROUND, hidden: true }),
  image('x_icon', 'image/SkillIcon/skill_icon1.png', { x: 10, y: 18, w: 76 }),
  image('x_lock', 'PublicImage/img_unlock.png', { x: 30, y: 36, w: 36, hidden: true }),
  label('x_name', '赤焰血脉', { style: 'heading', x: 94, y: 18 }),
  label('x_share', '100%', { style: 'strong', tone: 'caption', x: 94, y: 48 }),
  label('x_lv', '10/12', { style: 'minor', x: 94, y: 76 }),
  dot('x_red', { top: 0, right: 0 }),
]);

/*
 * Shows one skill with its effect and a button to use it. The hidden stamp lies over the button's
 * place, so one of them is meant to be shown at a time.
 */
import { button, cell, image, label, rowGround } from '../../kit/index.ts';

export default cell(616, 142, [
  rowGround(),
  image('x_icon', 'image/SkillIcon/skill12.png', { x: 16, y: 16 }),
  image('x_xianImg', 'HeroDengXian/img_dengxian_18.png', { x: 90, y: 10, w: 42 }),
  label('x_name', '万劫不磨', { style: 'name', x: 144, y: 26 }),
  label('x_intro', '攻击提升12%，暴击伤害提升30%', { lines: 2, x: 144, y: 66, w: 316 }),
  button('x_btn', 'yellow', '使用', { small: true, x: 472, y: 46 }),
  image('x_select', 'HeroDengXian/inUse.png', { kind: 'stamp', word: '使用中', x: 486, y: 40, hidden: true }),
]);

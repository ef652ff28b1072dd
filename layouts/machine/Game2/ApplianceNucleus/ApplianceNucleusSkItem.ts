import { dot, flatCell, image, label } from '../../../kit/index.ts';

/** A talent or a skill of a machine. */
export default flatCell(106, 106, [
  image('x_icon', 'image/SkillIcon/skill12.png', { x: 0, y: 0, touch: true, name: '技能ICON' }),
  dot('x_red', { right: 0, top: 0, hidden: false, name: '技能可激活|升级红点' }),
  image('x_lockBg', 'PublicImage/skill_icon_mask.png', { x: 0, y: 0, touch: true, name: '未解锁背景' }),
  label('x_lockLab', '6阶解锁', {
    size: 18,
    color: '#ffffff',
    stroke: 2,
    strokeColor: '#222222',
    name: '解锁文本',
    align: 'center',
    x: 0,
    y: 78,
    w: 106,
    sample: '12阶解锁',
  }),
]);

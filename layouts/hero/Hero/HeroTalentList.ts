/*
 * Shows one talent with its effect. The plate is 8 shorter than the cell, which separates
 * neighbours in the list.
 */
import { cell, darkPlate, image, label, on } from '../../kit/index.ts';

export default cell(616, 138, [
  on(darkPlate({ x: 0, y: 0, w: 616, h: 130 }), [
    image('x_icon', 'image/SkillIcon/skill12.png', { x: 14, y: 12 }),
    label('x_name', '铜皮铁骨(灵品1星解锁)', { style: 'name', x: 136, y: 20 }),
    label('x_intro', '生命与攻击各提升10%，暴击提升5%', { lines: 2, x: 136, y: 60, w: 460 }),
  ]),
]);

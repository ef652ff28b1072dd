/*
 * Explains a child's talents; the list's 308 height fits three 100-high lines with two gaps of 4.
 */
import { column, image, inset, label, list, popup, row, text } from '../../kit/index.ts';

export default popup({ title: '子女天赋', w: 640 }, [
  row(
    [
      image('x_icon', 'image/SkillIcon/skill_icon1.png', { w: 88 }),
      column([label('x_name', '善财龙女', 'name'), text('上阵后，已解锁的天赋对同位置的英雄生效', 'caption')]),
    ],
    { gap: 20 },
  ),
  inset(list('x_group', { cell: 'ZiNv/ZiNvTalentLine', gap: 4, w: 548, h: 308 }), { pad: 10 }),
]);

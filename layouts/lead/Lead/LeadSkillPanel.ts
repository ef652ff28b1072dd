/*
 * A popup that shows the chosen talismans in one row above a scrolling list of those to choose
 * from. The upper list is exactly three cells wide: 3 * 106 + 2 * 48 = 414.
 */
import { button, inset, label, list, popup } from '../../kit/index.ts';

export default popup(
  { title: '法宝技能', w: 704, foot: [button('x_saveBtn', 'yellow', '保存', { name: 'guide045' })] },
  [
    label('x_lab', '选择主角带入战斗的法宝技能', { style: 'caption', align: 'center' }),
    list('x_list1', { cell: 'Lead/LeadOneSkill', rows: 1, gap: 48, w: 414, h: 114, centerX: 0 }),
    inset(list('x_list2', { cell: 'Lead/LeadSkillItem', gap: 4, h: 510, empty: '还没有法宝' }), { pad: 16 }),
  ],
);

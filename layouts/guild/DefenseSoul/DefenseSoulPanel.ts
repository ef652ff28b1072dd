import { group, inset, label, list, popup, richText } from '../../kit/index.ts';

/** All levels with what they bring. */
export default popup({ title: '军魂祝福', w: 704, h: 840 }, [
  group(
    [
      label('x_lab1', '当前等级：', { style: 'caption', x: 16, y: 6 }),
      label('x_lvLab', '等级128', { style: 'heading', x: 120, y: 5 }),
      richText('x_attLab', '攻击：128600', { size: 18, bold: true, x: 16, y: 40, w: 200 }),
      richText('x_hpLab', '生命：128600', { size: 18, bold: true, x: 226, y: 40, w: 200 }),
      richText('x_defLab', '防御：128600', { size: 18, bold: true, x: 436, y: 40, w: 190 }),
    ],
    { w: 632, h: 66 },
  ),
  inset(list('x_list', { cell: 'DefenseSoul/DefenseSoulItem', gap: 4 }), { pad: 14 }),
]);

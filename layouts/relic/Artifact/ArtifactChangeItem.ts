import { box, button, cell, label, richText, row, rowGround } from '../../kit/index.ts';
import { materialTile } from '../../shared/relics.ts';

/** A relic that a hero can put on. */
export default cell(624, 128, [
  rowGround(),
  materialTile({ x: 14, y: 17 }),
  label('x_name', '九霄雷音鼓+12', { style: 'name', tone: 'quality4', x: 122, y: 14 }),
  richText('x_skill', '技能效果：战斗开始时，佩戴者的攻击提高12%，持续3回合。', {
    size: 18,
    lines: 3,
    leading: 3,
    x: 122,
    y: 50,
    w: 330,
  }),
  box(
    'x_wearerBox',
    [
      row([label('x_wearerLab', '佩戴者:', 'minor'), label('x_wearer', '降龙尊者', { style: 'good', size: 18 })], {
        gap: 4,
      }),
    ],
    { x: 470, y: 18 },
  ),
  button('x_btn', 'yellow', '装备', { small: true, x: 478, y: 54 }),
]);

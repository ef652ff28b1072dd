import { cell, image, label, row, rowGround, text } from '../../kit/index.ts';

/** A suit to filter by. */
export default cell(636, 132, [
  rowGround({ touch: true }),
  image('x_suitImg', '', { x: 22, y: 26, w: 80, h: 80 }),
  label('x_name', '破军', { style: 'name', x: 122, y: 32 }),
  row([text('已持有：', 'caption'), label('x_num', '120', 'good')], { gap: 0, x: 122, y: 76 }),
  label('x_steps', '2件套：攻击+6%\n4件套：暴击率+5%\n6件套：暴击伤害+15%', { x: 290, y: 26, w: 250 }),
  image('x_check', 'Equip/EquipImg8.png', { right: 36, y: 42, w: 48 }),
]);

/*
 * One row of a talisman list: picture and worn seal at the left, name, cost and description in the
 * middle, the button at the right.
 */
import { button, cell, image, label, rowGround } from '../../kit/index.ts';

/**
 * The description is clipped after three lines and ends at x = 124 + 340 = 464, which keeps it
 * clear of the button at 478.
 */
export default cell(600, 132, [
  rowGround({ x: 0, y: 0, w: 600, h: 132 }),
  image('x_icon', 'image/TalismanIcon/talisman1.png', { x: 16, y: 19, w: 94, touch: true }),
  image('x_wear', 'Lead/img_lead_worn.png', { kind: 'greenSeal', word: '佩', x: 6, y: 8, w: 42, hidden: true }),
  label('x_name', '玲珑宝塔', { style: 'heading', x: 124, y: 16 }),
  label('x_mana', '法力消耗 8  冷却10回合', { style: 'minor', x: 250, y: 19 }),
  label('x_desc', '祭出宝塔镇压敌方全体，造成主角攻击 180% 的伤害，并有几率令其眩晕一回合。', {
    size: 18,
    lines: 3,
    leading: 5,
    overflow: 'clip',
    x: 124,
    y: 50,
    w: 340,
  }),
  button('x_btn', 'green', '佩戴', { small: true, x: 478, y: 43, w: 108 }),
]);

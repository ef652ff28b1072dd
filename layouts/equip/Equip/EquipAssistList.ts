import { box, cell, image, label } from '../../kit/index.ts';

/** An attribute to sort by. */
export default cell(206, 56, [
  box(
    'x_box',
    [
      image('x_check', 'Equip/EquipImg7.png', { x: 0, y: 8, w: 40 }),
      label('x_name', '暴击伤害', { style: 'strong', x: 50, y: 18 }),
    ],
    { x: 0, y: 0, w: 206, h: 56, touch: true },
  ),
]);

import { button, cell, image, itemIcon, label, row, rowGround, text } from '../../kit/index.ts';

/** An ingredient that fits a slot. */
export default cell(540, 116, [
  rowGround(),
  itemIcon('x_propRT', { x: 12, y: 16, scale: 0.9, sample: { item: 'image/PropIcon/props9.png', count: '' } }),
  label('x_name', '天外陨铁', { style: 'heading', x: 110, y: 22 }),
  label('x_num', '3865万/2000', { style: 'good', x: 226, y: 23 }),
  row(
    [
      text('极品率', 'caption'),
      label('x_rate', '100%', 'strong'),
      text('保底值', 'caption'),
      label('x_pity', '+15%', 'strong'),
    ],
    { gap: 8, x: 110, y: 66 },
  ),
  button('x_btn', 'yellow', '放入', { small: true, right: 14, y: 34 }),
  image('x_chosen', 'EquipForging/chosen.png', { kind: 'tick', right: 54, y: 34, w: 48, hidden: true }),
]);

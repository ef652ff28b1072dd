import { button, inset, label, list, popup } from '../../kit/index.ts';

/** The material of a class-up. */
export default popup(
  {
    title: '请选择材料',
    w: 704,
    foot: [
      label('x_count', '已选择: 0/100', 'heading'),
      button('x_autoBtn', 'blue', '一键放入'),
      button('x_okBtn', 'yellow', '确定'),
    ],
  },
  [
    inset(list('x_list', { cell: 'Equip/EquipComposeChooseList', gap: 4, w: 636, h: 600, empty: '没有可用的神兵' }), {
      pad: 14,
      w: 664,
      left: -16,
    }),
  ],
);

/*
 * Lets the player pick materials: the need and the chosen amount stand above a grid. Its height of
 * 202 shows two rows of 94 with a gap of 14.
 */
import { button, inset, label, list, popup, row, space } from '../../kit/index.ts';

export default popup(
  {
    title: { as: 'x_title', text: '请选择材料' },
    w: 640,
    foot: [
      button('x_autoBtn', 'blue', '万能碎片补足', { w: 200 }),
      button('x_selectBtn', 'yellow', '确定', { w: 200 }),
    ],
  },
  [
    row(
      [
        label('x_lab2', '需要：降龙尊者碎片', 'heading'),
        space,
        label('x_lab1', '已选择：', 'caption'),
        label('x_numLab', '100/100', 'good'),
      ],
      { h: 30 },
    ),
    inset(list('x_list', { cell: 'Hero/HeroStarItem', columns: 5, gap: 14, h: 202 })),
  ],
);

import { awardStrip, button, group, inset, list, popup, text } from '../../../kit/index.ts';

/** Breaks surplus fragments down. */
export default popup(
  {
    title: '分解碎片',
    w: 704,
    h: 900,
    foot: [button('x_allBtn', 'blue', '全选'), button('x_okBtn', 'yellow', '分解')],
  },
  [
    group(
      [
        inset(list('x_list', { cell: 'Game2/FourFood/FourFoodRecountItem', gap: 4, empty: '没有多余的食谱碎片' }), {
          pad: 11,
          left: -16,
          right: -16,
          top: 0,
          bottom: 0,
        }),
      ],
      { w: 0, h: 0 },
    ),
    group(
      [
        text('共可获得', { style: 'heading', x: 20, y: 24 }),
        awardStrip('x_yield', { size: 66, x: 130, y: 2, w: 480, sample: 1 }),
      ],
      { w: 632, h: 72 },
    ),
  ],
);

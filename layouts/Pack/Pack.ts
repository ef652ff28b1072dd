import { button, flatList, fullPanel, inset, label, times } from '../kit/index.ts';

const goods = times(32, (i) => ({ x_icon: `image/PropIcon/props${i + 3}.png`, x_red: i === 1 }));

export default fullPanel(
  {
    title: '背包',
    foot: [label('x_capacity', '40/500', 'heading'), button('x_btn3', 'blue', '回收', { dot: 'x_btn3Red' })],
  },
  [inset(flatList('x_list', { cell: 'Pack/PackList', columns: 6, gap: 12, gapY: 14, sample: goods }))],
);

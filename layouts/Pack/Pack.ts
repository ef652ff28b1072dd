import { bottomRow, button, fullPanel, inset, label, list, onAzure, type Sample, times } from '../kit/index.ts';

export default fullPanel({ title: '背 包', top: 226 }, [
  inset(list('x_list', { cell: 'Pack/PackList', columns: 6, gap: 12, gapY: 14 })),
  bottomRow(
    label('x_capacity', '40/500', { size: 22, bold: true, color: onAzure.main }),
    button('x_btn3', 'blue', '回收'),
  ),
]);

const qualities = [6, 5, 5, 5, 4, 4, 4, 4, 4, 3, 3, 3, 3, 3, 3, 2, 2, 2, 2, 2, 2, 2, 2, 1, 1, 1, 1, 1, 1, 1, 1, 1];
export const sample: Sample = {
  x_list: times(qualities.length, (i) => ({
    x_icon: { skin: `image/PropIcon/props${i + 3}.png` },
    x_red: { visible: i === 1 },
  })),
};

import { inset, list, popup } from '../../kit/index.ts';

/** Who has shaken what from the tree. */
export default popup({ title: '招财记录', w: 704, h: 760 }, [
  inset(list('x_list', { cell: 'GoldTree/GoldTreeReaordList', gap: 12, empty: '暂无招财记录' })),
]);

import { inset, list, popup } from '../../../kit/index.ts';

/** The chances of a pool. */
export default popup({ title: { as: 'x_title', text: '召唤概率' }, w: 704 }, [
  inset(list('x_list', { cell: 'Game2/Totem/TotemPackItem', columns: 5, gap: 18, gapY: 10, w: 562, h: 560 }), {
    pad: 24,
  }),
]);

/*
 * Popup that lists suit attributes under a title that has its own name, x_lab, and so can be
 * changed.
 */
import { flatList, inset, popup } from '../../../kit/index.ts';

export default popup({ title: { as: 'x_lab', text: '套装属性' }, w: 704 }, [
  inset(flatList('x_list', { cell: 'Game2/ZiWeiShenDian/ZiWeiShenDianTzSxItem', gap: 6, h: 482 }), {
    pad: 14,
    left: -16,
    right: -16,
  }),
]);

/*
 * Popup that lists refining suits; 482 holds four 116 high rows and three gaps of 6.
 */
import { flatList, inset, popup } from '../../../kit/index.ts';

export default popup({ title: '精炼套装', w: 704 }, [
  inset(flatList('x_list', { cell: 'Game2/ZiWeiShenDian/WjSdTzSxItem', gap: 6, h: 482 }), {
    pad: 14,
    left: -16,
    right: -16,
  }),
]);

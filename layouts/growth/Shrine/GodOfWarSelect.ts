/*
 * Offers heroes in five columns above one confirming button; five 124-wide cells fill the 620
 * width.
 */
import { button, inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '选择英雄', w: 704, foot: [button('x_okBtn', 'yellow', '放入')] }, [
  inset(list('x_list', { cell: 'Shrine/ShrineItem', columns: 5, w: 620, h: 470, empty: '没有可以放入的英雄' }), {
    pad: 6,
  }),
]);

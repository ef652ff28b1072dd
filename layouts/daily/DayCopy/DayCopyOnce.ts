import { button, inset, list, popup } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';

/** Chooses how often each dungeon is swept. */
export default popup(
  {
    title: { as: 'x_title', text: '一键扫荡' },
    w: 704,
    foot: [
      costLine({ caption: '花费', words: '1800', names: { icon: 'x_smIcon', amount: 'x_costNum' } }),
      button('x_btn', 'yellow', '一键扫荡'),
    ],
  },
  [inset(list('x_list', { cell: 'DayCopy/DayCopyOnceList', gap: 4, h: 6 * 98 - 4 }), { pad: 10 })],
);

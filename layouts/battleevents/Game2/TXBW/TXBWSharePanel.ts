import { inset, list, popup } from '../../../kit/index.ts';

/** The past runs. */
export default popup({ title: '历届战绩', w: 704, h: 760 }, [
  inset(
    list('x_list', {
      cell: 'Game2/TXBW/TXBWShareItem',
      gap: 4,
      w: 616,
      centerX: 0,
      top: 0,
      bottom: 0,
      empty: '尚未完成过一轮挑战',
    }),
    { pad: 8 },
  ),
]);

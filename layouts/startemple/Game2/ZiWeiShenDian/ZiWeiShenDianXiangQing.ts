/*
 * Popup that lists who cleared a floor first; the space between the two captions pushes them to
 * the ends of the 560 wide row.
 */
import { flatList, inset, label, popup, row, space } from '../../../kit/index.ts';

export default popup({ title: '首通详情', w: 704 }, [
  row([label('x_rankLab', '排名', 'caption'), space, label('x_timeLab', '达成时间', 'caption')], { w: 560, h: 24 }),
  inset(
    flatList('x_list', {
      cell: 'Game2/ZiWeiShenDian/ZiWeiShenDianXiangQingList',
      gap: 6,
      h: 482,
      empty: '虚位以待',
    }),
    { pad: 14, left: -16, right: -16 },
  ),
]);

/*
 * Pop-up that lists fights, one HuangChengZbReportList cell for each; filled with no data, the
 * list shows its notice.
 */
import { flatList, inset, popup } from '../../../kit/index.ts';

export default popup({ title: '战报', w: 704, h: 900 }, [
  inset(
    flatList('x_list', {
      cell: 'Game2/HuangChengZb/HuangChengZbReportList',
      gap: 4,
      w: 616,
      centerX: 0,
      empty: '暂无战报信息',
    }),
    {
      pad: 8,
      left: -10,
      right: -10,
    },
  ),
]);

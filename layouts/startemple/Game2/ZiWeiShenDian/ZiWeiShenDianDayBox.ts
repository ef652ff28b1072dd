import { flatList, inset, popup } from '../../../kit/index.ts';

/** The floors that were fought today, each with its chest. */
export default popup({ title: '今日宝箱', w: 704, h: 508 }, [
  inset(
    flatList('x_list', {
      cell: 'Game2/ZiWeiShenDian/ZiWeiShenDianDayBoxList',
      columns: 4,
      gap: 12,
      empty: '今天还没有通关神殿',
    }),
    {
      pad: 6,
    },
  ),
]);

/*
 * Shows the purchases as a list in a padded inset, or a line of text when there are none.
 */
import { inset, list, popup } from '../../../kit/index.ts';

export default popup({ title: '购买记录', w: 704, h: 700 }, [
  inset(
    list('x_list', {
      cell: 'Game2/ActivitySubtractionDiscounts/ActivitySubtractionDiscountsRecordItem',
      gap: 10,
      empty: '暂无购买记录',
    }),
    { pad: 12 },
  ),
]);

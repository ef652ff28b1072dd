/*
 * The same award rows as on the page, in a popup.
 */
import { list, popup } from '../../kit/index.ts';

export default popup({ title: '全部奖励', w: 704, h: 900 }, [
  list('x_list', { cell: 'ActivityWeekDouble/ActivityWeekDoubleList', gap: 7 }),
]);

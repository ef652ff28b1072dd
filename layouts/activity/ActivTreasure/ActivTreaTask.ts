/*
 * The treasure tasks, with words for a list without any.
 */
import { list, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '宝库任务' }, w: 704, h: 920 }, [
  list('x_list', { cell: 'ActivTreasure/ActivTreaTaskItem', gap: 4, empty: '本期没有任务' }),
]);

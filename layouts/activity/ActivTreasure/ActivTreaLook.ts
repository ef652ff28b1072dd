/*
 * Awards to look through, in a popup with five columns.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '奖励预览' }, w: 640, h: 540 }, [
  inset(list('x_list', { cell: 'ActivTreasure/ActivTreaLookItem', columns: 5, gap: 14 })),
]);

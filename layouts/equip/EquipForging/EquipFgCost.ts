/*
 * A popup that lists ingredients to pick from, without foot buttons.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '选择材料', w: 640 }, [
  inset(list('x_list', { cell: 'EquipForging/EquipFgCostList', gap: 4, h: 356 }), { as: 'x_ground', pad: 14 }),
]);

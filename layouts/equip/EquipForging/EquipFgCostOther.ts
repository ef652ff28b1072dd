/*
 * Lists additives with the same cell as the material popup, plus a foot button for adding none.
 */
import { button, inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '选择添加物', w: 640, foot: [button('x_noneBtn', 'blue', '不加入')] }, [
  inset(list('x_list', { cell: 'EquipForging/EquipFgCostList', gap: 4, h: 356 }), { as: 'x_ground', pad: 14 }),
]);

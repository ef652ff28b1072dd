/*
 * Shows one inset list of equipment rows in a 704-wide popup, with words for an empty list.
 */
import { inset, list, popup } from '../../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '选择装备' }, w: 704 }, [
  inset(
    list('x_list', { cell: 'Game2/ZiNvEquip/ZiNvEquipDressItem', gap: 4, w: 622, h: 560, empty: '没有这个部位的装备' }),
    { pad: 5 },
  ),
]);

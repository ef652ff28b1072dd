/*
 * Lists forged pieces in a popup; cells of 636 plus padding of 14 on both sides fill the inset's
 * 664.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '锻造成功', w: 704, paper: 'x_paper' }, [
  inset(list('x_list', { cell: 'EquipForging/EquipFgOkList', gap: 4, w: 636, h: 620 }), {
    as: 'x_ground',
    pad: 14,
    w: 664,
    left: -16,
  }),
]);

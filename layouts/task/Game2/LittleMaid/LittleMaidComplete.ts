/*
 * Popup that lists the affairs that were carried out, with a summary line beneath.
 */
import { inset, label, list, popup } from '../../../kit/index.ts';

export default popup({ title: '事务完成', w: 640, h: 860 }, [
  inset(list('x_list', { cell: 'Game2/LittleMaid/LittleMaidTransactionOKItem', gap: 4 }), { pad: 12 }),
  label('x_state', '已办妥 12 件事务', { style: 'good', align: 'center', h: 30, valign: 'middle' }),
]);

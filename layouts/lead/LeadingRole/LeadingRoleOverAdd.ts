/*
 * A popup with a list exactly four rows high: 4 * 132 + 3 * 4 = 540.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '圆满加成', w: 704 }, [
  inset(list('x_list', { cell: 'LeadingRole/LeadingRoleOverAddBigItem', gap: 4, h: 540 }), { pad: 16 }),
]);

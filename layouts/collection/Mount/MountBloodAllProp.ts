/*
 * Lists the summed blood attributes in two columns, four rows of 50 at a time.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '属性加成' }, w: 640 }, [
  inset(list('x_list', { cell: 'Mount/MountBloodAllPropItem', columns: 2, w: 528, h: 200, empty: '尚未培养血脉' })),
]);

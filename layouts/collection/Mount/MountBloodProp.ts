/*
 * Lists the effects that finished bloods activate, one MountBloodPropOne per row.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '血脉激活效果' }, w: 640 }, [
  inset(list('x_list', { cell: 'Mount/MountBloodPropOne', gap: 4, w: 548, h: 546 }), { pad: 10 }),
]);

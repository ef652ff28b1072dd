/*
 * A popup with the attribute bonuses in two columns, or a notice if there are none.
 */
import { inset, popup } from '../../kit/index.ts';
import { bonusList } from '../../shared/leadScreen.ts';

export default popup({ title: { as: 'x_title', text: '属性加成' }, w: 640 }, [
  inset(bonusList('x_list', { columns: 2, h: 290, empty: '暂无属性加成' }), { pad: 16 }),
]);

/*
 * Offers skills to choose from; 434 fits three cells with gaps.
 */
import { list, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '选择仙法' }, w: 704 }, [
  list('x_list', { cell: 'HeroDengXian/DengXianSkillItem', gap: 4, centerX: 0, w: 616, h: 434 }),
]);

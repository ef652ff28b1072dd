/*
 * Lists what the star steps cost, one HeroStarTipItem per step, under a short explanation.
 */
import { inset, label, list, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '升阶消耗' }, w: 704 }, [
  label('x_lab1', '可以通过消耗碎片提升英雄星级', { style: 'caption', align: 'center' }),
  inset(list('x_list', { cell: 'Hero/HeroStarTipItem', gap: 4, h: 650 }), { pad: 16 }),
]);

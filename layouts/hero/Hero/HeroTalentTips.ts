/*
 * Lists a hero's talents; the height of 552 fits four cells.
 */
import { list, popup } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '天赋' }, w: 704 }, [
  list('x_list', { cell: 'Hero/HeroTalentList', centerX: 0, w: 616, h: 552, empty: '该英雄没有天赋' }),
]);

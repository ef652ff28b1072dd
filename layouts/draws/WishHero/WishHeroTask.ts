/*
 * Lays out the list of recruiting rewards in a popup of fixed size.
 */
import { flatList, inset, popup } from '../../kit/index.ts';

export default popup({ title: '招募奖励', w: 704, h: 800 }, [
  inset(flatList('x_list', { cell: 'WishHero/WishHeroTaskItem', gap: 4 }), { pad: 14, left: -16, right: -16 }),
]);

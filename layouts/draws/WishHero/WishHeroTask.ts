import { flatList, inset, popup } from '../../kit/index.ts';

export default popup({ title: '招募奖励', w: 704, h: 760 }, [
  inset(flatList('x_list', { cell: 'WishHero/WishHeroTaskItem', gap: 4 }), { pad: 8, left: -16, right: -16 }),
]);

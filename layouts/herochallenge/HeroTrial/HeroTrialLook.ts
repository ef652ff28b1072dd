import { inset, list, popup } from '../../kit/index.ts';

/** The awards for passed difficulties. */
export default popup({ title: '总奖励', w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'HeroTrial/HeroTrialLookItem', gap: 4 }), { pad: 8 }),
]);

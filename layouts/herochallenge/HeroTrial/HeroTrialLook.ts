import { inset, list, popup } from '../../kit/index.ts';

/** Awards for all that was passed. */
export default popup({ title: '总奖励', w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'HeroTrial/HeroTrialLookItem', gap: 4 }), { pad: 8 }),
]);

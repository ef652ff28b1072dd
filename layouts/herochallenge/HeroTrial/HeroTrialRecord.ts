import { inset, list, popup } from '../../kit/index.ts';

/** The notable clears of a stage. */
export default popup({ title: { as: 'x_title', text: '通关记录' }, w: 704, h: 572 }, [
  inset(list('x_list', { cell: 'HeroTrial/HeroTrialRecItem', gap: 8, empty: '还没有人通关' }), { pad: 0 }),
]);

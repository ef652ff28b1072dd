import { inset, list, popup } from '../../kit/index.ts';

/** What several layers have given at once. */
export default popup({ title: '获得奖励', w: 640, h: 640 }, [
  inset(list('x_list', { cell: 'AsgardIndiana/AsgardIndianaSaoDangItem', gap: 4 }), { pad: 16 }),
]);

import { flatList, popup } from '../../kit/index.ts';

/** The packs for money beside a summon. */
export default popup({ title: { as: 'x_title', text: '坐骑召唤礼包' }, w: 704, h: 640 }, [
  flatList('x_list', { cell: 'RecruitMount/SummonGiftItem', gap: 6 }),
]);

import { flatList, inset, popup } from '../../../kit/index.ts';

/** Fragments for what the surplus ones have given. */
export default popup({ title: '兑换碎片', w: 704, h: 900 }, [
  inset(flatList('x_list', { cell: 'Game2/FourFood/FourFoodExchangeItem', gap: 4, empty: '所有食谱的碎片都已集齐' }), {
    pad: 12,
  }),
]);

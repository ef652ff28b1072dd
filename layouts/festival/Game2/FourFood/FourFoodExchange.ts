import { flatList, group, inset, popup } from '../../../kit/index.ts';

/** Fragments for what the surplus ones have given. */
export default popup({ title: '兑换碎片', w: 704, h: 900 }, [
  group(
    [
      inset(
        flatList('x_list', {
          cell: 'Game2/FourFood/FourFoodExchangeItem',
          columns: 3,
          gap: 8,
          empty: '所有食谱的碎片都已集齐',
        }),
        { pad: 16, left: -16, right: -16, top: 0, bottom: 0 },
      ),
    ],
    { w: 0, h: 0 },
  ),
]);

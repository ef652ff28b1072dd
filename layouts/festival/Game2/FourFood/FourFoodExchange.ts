import { flatList, group, hbox, image, inset, label, popup, text } from '../../../kit/index.ts';

/** Sells single fragments for what the player got by breaking down surplus ones. */
export default popup({ title: '兑换碎片', w: 704, h: 950 }, [
  group(
    [
      hbox(
        '',
        [
          text('持有数量', 'caption'),
          image('x_costIcon', 'image/smallIcon/smallIcon1_1.png', { w: 34 }),
          label('x_costNum', '1280', 'heading'),
        ],
        { gap: 6, x: 4, y: 2 },
      ),
    ],
    { w: 632, h: 38 },
  ),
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

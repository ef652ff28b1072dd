/*
 * A pack bought once, whose awards are then claimed as combat power grows. The foot holds either
 * the offer or the line that says it is active.
 */
import { box, flatList, group, label, picture, popup } from '../../kit/index.ts';
import { moneyButton } from '../../shared/goods.ts';

/**
 * The bar lies over the middle of the old price and is as wide as its label, to strike it out.
 */
const buying = box(
  'x_showBox',
  [
    label('x_showMoney', '原价 648元', { style: 'caption', size: 22, align: 'center', x: 96, y: 16, w: 130 }),
    picture('PublicSource/redBar.png', { kind: 'redBar', x: 96, y: 26, w: 130, h: 3 }),
    moneyButton('x_buyBtn', 'yellow', '68元', { x: 237, y: 0 }),
  ],
  { x: 0, y: 10, w: 632, h: 54 },
);

export default popup({ title: '战力礼包', w: 704, h: 900 }, [
  picture('PowerGift/Poster7.jpg', { w: 632, h: 160 }),
  flatList('x_list', { cell: 'PowerGift/PowerGiftItem', gap: 6 }),
  group(
    [buying, label('x_bought', '礼包已激活，提升战力即可领取', { style: 'good', centerX: 0, y: 26, hidden: true })],
    { w: 632, h: 70 },
  ),
]);

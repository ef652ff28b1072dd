/** Skins for money, for things, or from other places. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  grant,
  held,
  itemType,
  type Pictures,
  type Player,
  pay,
  type Rows,
  refuse,
  rowOf,
} from '../../area.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { OrderType, sell } from '../recharge/orders.ts';

const EXCHANGE = 33557;

builtIn([ActivityCMD.FASHIONSHOP]);
export const pictures: Pictures = pagePictures('FashionShop/page', 'FashionShop/pageTitle.png', {
  name: '时装商店',
  word: '时装',
  sign: 'cape:red',
});

/**
 * Goes behind the skin's own award: skin 2003 gives '90013:5:1#2214:5:1', since 90011 + 2003 -
 * 2001 is 90013. Blank presents are filtered out, so the other skins get no trailing '#'.
 */
const TITLE = '2214:5:1';
const TO_CURIO_SHOP = 3;
/** Skin, price in money, price in things, a way to where it is gained, and what comes with it. */
const goods = (
  [
    [2003, 198, '0', 0, TITLE],
    [2005, 128, '1:1:12800', 0, ''],
    [2006, 0, '1:1:8800', 0, ''],
    [2001, 0, '0', TO_CURIO_SHOP, ''],
    [2002, 98, '0', 0, ''],
    [2004, 68, '0', 0, ''],
  ] as const
).map(([skinId, topUpId, propExchange, activityObtain, present], i) => ({
  id: i + 1,
  skinShow: 1,
  skinId,
  getType: 1,
  topUpId,
  propExchange,
  activityObtain,
  skinSaleAward: [`${90011 + skinId - 2001}:5:1`, present].filter(Boolean).join('#'),
}));
export const rows: Rows = { skinStoreConfig: goods };

/**
 * Both ways of buying start here, so a skin gained by one of them can't be bought again by the
 * other.
 */
function onSale(player: Player, id: number) {
  const row = goods.find((it) => it.id === id) ?? refuse('商品不存在');
  // The first number in the skin's cost text is the prop whose possession counts as owning the
  // skin.
  const [prop = 0] = (rowOf('heroSkinConfig', row.skinId)?.cost ?? '').split(':').map(Number);
  if (held(player, prop, itemType.prop)) refuse('已拥有该时装');
  return row;
}
answer(EXCHANGE, ({ awardId }, player) => {
  const { propExchange, skinSaleAward } = onSale(player, awardId);
  // '0' marks skins without a price in things, such as 2003, and must be caught before it reaches
  // pay.
  if (propExchange === '0') refuse('不可兑换');
  const cost = pay(player, propExchange);
  return { cost, award: grant(player, skinSaleAward) };
});
// No sold callback is needed, as nothing is counted here: a repeat purchase is stopped by what the
// player holds.
sell(OrderType.fashion, ({ id }, player) => {
  const { topUpId, skinSaleAward } = onSale(player, id);
  return { topUpId, award: skinSaleAward };
});

/** Goods that are put into a cart; the more it costs, the more is taken off. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Counts, grant, type Player, pay, type Rows, refuse, textEntries } from '../../area.ts';
import { DISCOUNT_CART } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';

const [GET_MSG, CHANGE, SETTLE] = [33553, 33554, 33555] as const;

const listing = announced([
  {
    id: DISCOUNT_CART,
    type: ActivityCMD.SUBTRACTION_DISCOUNTS,
    name: '满减优惠',
    word: '满减',
    sign: 'shopping-cart:gold',
  },
]);
export const { pictures } = listing;

/**
 * Each price is an amount of 1:1, and the position of a shelf plus one becomes the type of its
 * goods and thresholds.
 */
const shelves = [
  [
    ['31:5:1', 120],
    ['102:5:10', 80],
    ['2:1:200000', 60],
    ['3:5:10', 100],
    ['121:5:20', 90],
    ['32:5:1', 260],
    ['103:5:10', 150],
  ],
  // More goods than a page has places for.
  [
    ['31:5:5', 560],
    ['32:5:2', 500],
    ['104:5:3', 180],
    ['2:1:500000', 140],
    ['3:5:20', 190],
    ['121:5:50', 210],
    ['103:5:20', 280],
    ['2:5:50', 120],
  ],
  [
    ['32:5:5', 1200],
    ['31:5:10', 1080],
    ['104:5:10', 560],
    ['105:5:1', 480],
  ],
] as const;

/**
 * Ids are given after the shelves are joined, so they run on: shelf 1 has 1 to 7, shelf 2 has 8 to
 * 15 and shelf 3 has 16 to 19. Adding goods to an early shelf shifts all later ids, and the
 * veteran's state below names ids 1 and 3.
 */
const goods = shelves
  .flatMap((shelf, i) => shelf.map(([award, price]) => ({ type: i + 1, award, cost: `1:1:${price}`, version: 1 })))
  .map((row, i) => ({ id: i + 1, ...row }));
/**
 * The three steps are repeated for each shelf and chained by nextId within it: rows 1, 2 and 3
 * point to 2, 3 and -1, and row 4 starts the next shelf's chain. The helper field step is dropped
 * from the finished rows.
 */
const thresholds = shelves
  .flatMap((_, i) =>
    [
      [300, 40],
      [600, 100],
      [1200, 260],
    ].map(([needNum = 0, cutNum = 0], step) => ({ type: i + 1, needNum, cutNum, step })),
  )
  .map(({ step, ...row }, i) => ({ id: i + 1, ...row, nextId: step === 2 ? -1 : i + 2, version: 1 }));

export const rows: Rows = {
  ...listing.rows,
  activityMjAwardConfig: goods,
  activityMjDiscountsConfig: thresholds,
  tipsConfig: [
    { id: 277, text: '该商品已购买' },
    { id: 279, text: '商品已加入购物车' },
    { id: 280, text: '商品已移出购物车' },
    { id: 281, text: '购物车中没有商品' },
    { id: 282, text: '本页商品已全部购买' },
    { id: 283, text: '本页商品已全部购买' },
    { id: 284, text: '没有可加入的商品' },
  ],
};

/** Goods with the moments at which they were bought, or put into the cart. */
const state = ofRun(DISCOUNT_CART, ({ isVeteran, now }) => ({
  bought: (isVeteran ? { 3: now - 3_600_000 } : {}) as Counts,
  cart: (isVeteran ? { 1: now - 60_000 } : {}) as Counts,
}));
const listsOf = (player: Player) => ({
  buyRecordSet: textEntries(state(player).bought),
  detailedList: textEntries(state(player).cart),
});
atLogin(33553, (player) => ({ ...listsOf(player), activityId: DISCOUNT_CART }));
answer(
  GET_MSG,
  ({ activityNum }, player) => openRun(player, activityNum) && { ...listsOf(player), activityId: DISCOUNT_CART },
);

const ADD = 1;
answer(CHANGE, ({ type, activityNum, goods: ids }, player) => {
  openRun(player, activityNum);
  const { bought, cart } = state(player);
  const meant = ids.split(':').map(Number);
  // The whole request is refused if one id is unknown or already bought. Both checks run over all
  // ids before the cart is touched, so a refused request changes nothing.
  if (!meant.every((id) => goods.some((row) => row.id === id) && !(id in bought))) refuse('商品不存在');
  // Here "in" binds tighter than "===". Adding is refused if some id is already in the cart, and
  // any other type, which means removal, is refused if some id is not in it.
  if (meant.some((id) => id in cart === (type === ADD))) refuse('购物车有误');
  for (const [i, id] of meant.entries()) {
    // Adding the index gives goods from one request different moments, a millisecond apart, in the
    // order they were sent.
    if (type === ADD) cart[id] = player.now + i;
    else delete cart[id];
  }
  return { detailedList: textEntries(cart) };
});

answer(SETTLE, ({ type, activityNum }, player) => {
  openRun(player, activityNum);
  const { bought, cart } = state(player);
  // Only goods of the requested shelf are settled; those of other shelves stay in the cart.
  const taken = goods.filter((row) => row.type === type && row.id in cart);
  if (!taken.length) refuse('购物车中没有商品');
  const total = taken.reduce((sum, { cost }) => sum + Number(cost.split(':')[2]), 0);
  // Every threshold that the total reaches is collected. Goods for 560 and 500 make 1060, which
  // gives cuts of 40 and 100.
  const cuts = thresholds.filter((row) => row.type === type && row.needNum <= total).map(({ cutNum }) => cutNum);
  // Cuts do not add up: the largest counts, so 1060 costs 960. The 0 is needed for totals below
  // 300, as Math.max without arguments is -Infinity. Payment comes before the loop, so if it
  // throws, cart and purchases stay as they were.
  const cost = pay(player, `1:1:${total - Math.max(0, ...cuts)}`);
  for (const { id } of taken) {
    bought[id] = player.now;
    delete cart[id];
  }
  return { cost, award: grant(player, taken.map(({ award }) => award).join('#')), ...listsOf(player) };
});

/** The player's totems, their fragments and the alchemy boost. */
import type { Totem } from '../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  countedItems,
  elementsOf,
  grant,
  idNums,
  inLogin,
  itemType,
  joined,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  times,
  uniqueItems,
} from '../../area.ts';
import { counterList, totemCounts } from './counters.ts';
import {
  boostLevels,
  designs,
  essence,
  highTicket,
  levels,
  lowTicket,
  needOf,
  stars,
  TOP_LEVEL,
  TOP_STAR,
} from './rows.ts';

const [HUISHOU, HECHENG, UPLV, UPSTAR, LIANJINZENGFU] = [33422, 200565, 200566, 200567, 200568] as const;

/**
 * A new totem has level 0 and star 1, the lowest rows of the two ladders. With star 0, `stepOf`
 * would find no row and refuse every rise.
 */
const totem = (totemId: number, totemLv = 0, totemStar = 1): Totem => ({ totemId, totemLv, totemStar });

/** Four of the veteran's totems make up a suit, and one of them has all levels and stars. */
export const totems = part('totems', ({ isVeteran }) => ({
  owned: isVeteran ? [totem(1, 12, 2), totem(3, TOP_LEVEL, TOP_STAR), totem(5, 6, 3), totem(4, 3), totem(11)] : [],
}));
/**
 * Returns the stored object itself, so the handlers below raise a totem by changing what they
 * find.
 */
const find = (player: Player, id: number) => totems(player).owned.find(({ totemId }) => totemId === id);
const designOf = (id: number) => designs.find((it) => it.id === id) ?? refuse('没有这个图腾');

// Tells the shared item code how to look up and add a totem, and how many fragments stand for one.
// The number comes from the design, so an id without a design is refused.
uniqueItems(itemType.totem, {
  ids: 'totemConfig',
  has: (player, id) => find(player, id) !== undefined,
  add: (player, id) => void totems(player).owned.push(totem(id)),
  fragments: { type: itemType.totemShard, need: (id) => needOf(designOf(id)) },
});
const fragments = countedItems(itemType.totemShard, 'totemDebrisConfig', (player) =>
  player.isVeteran ? { 1: 26, 3: 18, 7: 44, 9: 12, 6: 8 } : {},
);
atFirst((player) => {
  const supplies = [essence(640), lowTicket(12), highTicket(11), '173:5:120', '174:5:20', '175:5:3'];
  if (player.isVeteran) grant(player, joined(supplies));
});

atLogin(1000380, (player) => ({ totem: totems(player).owned, typeNum: counterList(player) }));
atLogin(1000381, (player) => ({ idNum: idNums(fragments(player)) }));

const ownedOf = (player: Player, id: number) => find(player, id) ?? refuse('没有这个图腾');
/**
 * Looks up the row of the present level or star, whose cost is that of the next step. The last row
 * of a ladder has a `nextId` of -1 and is refused, as is a level without a row, so callers get a
 * row only if there is a step left.
 */
function stepOf<Row extends { quality: number; type: number; lv: number; nextId: number }>(
  rows: readonly Row[],
  id: number,
  lv: number,
): Row {
  const { quality, type } = designOf(id);
  const row = rows.find((it) => it.quality === quality && it.type === type && it.lv === lv);
  return row && row.nextId !== -1 ? row : refuse('已达上限');
}

answer(HECHENG, ({ totem: text }, player) => {
  const id = Number.parseInt(text, 10);
  if (find(player, id)) refuse('已拥有该图腾');
  // The id is checked by `designOf` while the price is put together, so an unknown totem or a text
  // without a number is refused before anything is paid. Totem 5, of quality 5, takes 40
  // fragments.
  const cost = pay(player, `${id}:${itemType.totemShard}:${needOf(designOf(id))}`);
  return { cost, award: grant(player, `${id}:${itemType.totem}:1`) };
});
answer(UPLV, ({ totemId, number }, player) => {
  const userTotem = ownedOf(player, totemId);
  if (number !== 1) refuse('数量有误');
  // Paying comes before the rise, so a refused payment leaves the level alone.
  const cost = pay(player, stepOf(levels, totemId, userTotem.totemLv).cost);
  userTotem.totemLv++;
  return { cost, userTotem };
});
answer(UPSTAR, ({ totemId, number }, player) => {
  const userTotem = ownedOf(player, totemId);
  if (number !== 1) refuse('数量有误');
  const row = stepOf(stars, totemId, userTotem.totemStar);
  const own = `${totemId}:${itemType.totemShard}:${row.costProp}`;
  // Both parts go into one payment. A "0" is not an item and must stay out of it. Leaving star 1
  // takes 10 fragments, and leaving star 3 takes 30 fragments and 30 essence.
  const cost = pay(player, row.cost === '0' ? own : joined([own, row.cost]));
  userTotem.totemStar++;
  return { cost, userTotem };
});
answer(HUISHOU, ({ recoverMsg }, player) => {
  // The text lists id and number, as in "8:3#5:1". Three fragments of totem 8 bring two essence
  // each, so six.
  const recycled = recoverMsg.split('#').map((it) => it.split(':').map(Number));
  const gains = recycled.map(([id = 0, num = 0]) => {
    pay(player, `${id}:${itemType.totemShard}:${num}`);
    return times(rowOf('totemDebrisConfig', id)!.recover, num);
  });
  return { award: grant(player, joined(gains)) };
});

// ---- the alchemy boost

const boost = part('totemBoost', ({ isVeteran }) => ({
  totemAddLv: isVeteran ? 4 : 0,
  totemAddExp: isVeteran ? 1100 : 0,
}));
inLogin((player) => {
  const { totemAddLv, totemAddExp } = boost(player);
  return { userModel: { totemAdditionLv: totemAddLv, totemAdditionExp: totemAddExp } };
});
answer(LIANJINZENGFU, ({ costProp }, player) => {
  const state = boost(player);
  if (state.totemAddLv === boostLevels.at(-1)!.lv) refuse('已达最高等级');
  const cost = pay(player, costProp);
  // The experience is counted from what `pay` reports as taken, item by item, and not from the
  // request.
  for (const { id, num } of elementsOf(cost)) state.totemAddExp += Number(rowOf('propsConfig', id)!.award) * num;
  // The level is worked out anew from the total, so one feeding can raise it by several. From 1100
  // at level 4, two items of 200 make 1500 and level 5.
  state.totemAddLv = boostLevels.findLast((row) => Number(row.cost) <= state.totemAddExp)!.lv;
  return { cost, ...state };
});

book('totems', (player) =>
  Object.fromEntries(totems(player).owned.map((it) => [it.totemId, [it.totemLv, it.totemStar]])),
);
// Counters at zero are left out, so the book shows only those that have moved.
book('totemCounters', (player) => Object.fromEntries(Object.entries(totemCounts(player)).filter(([, num]) => num)));
book('totemBoost', (player) => ({ ...boost(player) }));

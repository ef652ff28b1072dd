/** The merchants of the treasure dungeon. Each has some of the goods, and sells each of them once. */
import { plotType } from '../../../src/game/treasuredungeon/map.ts';
import { answer, grant, type Player, pay, refuse, rowOf, rowsOf, textEntries } from '../../area.ts';
import { mapNow, type Offer, round } from './dungeon.ts';

const [SHOP, SHOPBUY, SHOPMSG, ZHAOHUANSHANGREN] = [201924, 201925, 201936, 201951] as const;

/**
 * Fewer than the goods in `palaceStoreConfig`, so merchants can differ.
 */
const OFFERED = 6;

/**
 * Each call draws new goods and adds them to the round, so `SHOP` looks for earlier offers first.
 */
function open(player: Player, location: number): Offer[] {
  const state = round(player);
  const ids = player.random.some(
    rowsOf('palaceStoreConfig').map(({ id }) => id),
    OFFERED,
  );
  // Numbers run on through the round: after 12 offers the next six are 13 to 18. This keeps ids
  // unique only as long as no offer is removed.
  const first = state.offers.length + 1;
  const offers = ids.map((commodityId, i) => ({ id: first + i, tier: state.layer, location, commodityId }));
  state.offers.push(...offers);
  return offers;
}

answer(SHOPMSG, (_request, player) => ({
  storeList: round(player).offers,
  buyRecord: round(player).bought.join('#'),
}));
answer(SHOP, ({ location }, player) => {
  const state = round(player);
  const plot = mapNow(state)[location - 1];
  if (plot?.type !== plotType.merchant || !plot.isShow) refuse('这里没有商人');
  const met = state.offers.filter((offer) => offer.tier === state.layer && offer.location === location);
  return { storeCommodity: met.length ? met : open(player, location) };
});
answer(ZHAOHUANSHANGREN, (_request, player) => {
  const state = round(player);
  if (state.summons <= 0) refuse('没有可以召唤的商人');
  state.summons--;
  // Plots count from 1, so location 0 cannot be mistaken for a merchant on the map.
  return { storeCommodity: open(player, 0) };
});
answer(SHOPBUY, ({ commodityId: id }, player) => {
  const { offers, bought } = round(player);
  const offer = offers.find((it) => it.id === id) ?? refuse('商品不存在');
  // `bought` holds offer ids, so the same commodity can still be bought from another merchant.
  if (bought.includes(id)) refuse('商品已售罄');
  const row = rowOf('palaceStoreConfig', offer.commodityId)!;
  // Paid before the offer is noted as bought: a refused payment leaves it on sale.
  const cost = pay(player, row.cost);
  bought.push(id);
  return { msg: textEntries({ cost, award: grant(player, row.award) }) };
});

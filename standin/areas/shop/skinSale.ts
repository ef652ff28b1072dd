/** Hero skins for money. */
import { answer, atLogin, type Pictures, type Player, type Rows, refuse } from '../../area.ts';
import { SKIN_SALE } from '../activity/ids.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { OrderType, sell } from '../recharge/orders.ts';

const DRAW_FREE_AWARD = 33351;

/**
 * The position gives the id, so skin 2003 is offer 1. Its award holds item 90013 and 198 * 10 =
 * 1980 of the main currency entry `1:1`.
 */
const offers = [
  { skinId: 2003, propId: 90013, word: '惊鸿照影', topUpId: 198 },
  { skinId: 2005, propId: 90015, word: '桃夭灼灼', topUpId: 98 },
  { skinId: 2006, propId: 90016, word: '丹霞羽衣', topUpId: 98 },
  { skinId: 2002, propId: 90012, word: '落日熔金', topUpId: 68 },
  { skinId: 2001, propId: 90011, word: '踏雪寻梅', topUpId: 128 },
  { skinId: 2004, propId: 90014, word: '上元灯影', topUpId: 68 },
].map((offer, i) => ({ ...offer, id: i + 1, award: `${offer.propId}:5:1#1:1:${offer.topUpId * 10}#32:5:3` }));

const FREE_AWARD = '1:1:20';
/**
 * Both the config rows and the keys of `pictures` take the path from here, so that each row finds
 * its picture.
 */
const wordOf = (id: number): string => `LimitSale/skinName${id}.png`;

export const rows: Rows = {
  skinLimitedSaleConfig: offers.map(({ id, skinId, topUpId, award }) => ({
    id,
    skinId,
    topUpId,
    version: 1,
    skinWord: wordOf(id),
    skinSaleAward: award,
    freeReward: FREE_AWARD,
  })),
};
export const pictures: Pictures = Object.fromEntries(
  offers.map(({ id, word }) => [wordOf(id), { kind: 'lettering', word }]),
);

const sale = ofRun(SKIN_SALE, () => ({ bought: [] as number[], claimed: [] as number[] }));

/**
 * An open run isn't enough: the id could belong to another campaign, so it is compared with
 * `SKIN_SALE` too.
 */
function offerOf(player: Player, activityId: number, id: number) {
  openRun(player, activityId);
  return offers.find((it) => it.id === id && activityId === SKIN_SALE) ?? refuse('商品不存在');
}

atLogin(33339, (player) => ({
  activityId: SKIN_SALE,
  skinMsg: sale(player).bought.join('#'),
  freeAward: sale(player).claimed.join(':'),
}));
// The gift belongs to an offer but doesn't depend on buying it, hence the `true`. `award` is
// worked out before `freeAward`, so the list is read after the claim.
answer(DRAW_FREE_AWARD, ({ activityNum, awardId }, player) => {
  const { id } = offerOf(player, activityNum, awardId);
  const { claimed } = sale(player);
  return { award: claim(player, claimed, { id, award: FREE_AWARD }, true), freeAward: claimed.join(':') };
});
// Each skin sells once per state of the run. The offer's fields, `topUpId` and `award` among them,
// go into the order, and the id is noted when `sold` is called.
sell(OrderType.skinSale, ({ id, activityId }, player) => {
  const { bought } = sale(player);
  if (bought.includes(id)) refuse('购买次数不足');
  return { ...offerOf(player, activityId, id), sold: () => bought.push(id) };
});

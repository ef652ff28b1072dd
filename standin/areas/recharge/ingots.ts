/** Ingots and vouchers for money, and the free draw gift. */
import { answer, atLogin, daily, grant, joined, type Pictures, part, type Rows, refuse } from '../../area.ts';
import { OrderType, sell } from './orders.ts';

const GETAWARD = 33718;

const [ONCE, ALWAYS] = [1, 2];
const FREE_DRAW = '31:5:1';
const heaps = [
  'ingot',
  'ingot',
  'ingot',
  'swap-bag:gold',
  'swap-bag:red',
  'locked-chest:gold',
  'locked-chest:red',
  'open-treasure-chest:gold',
  'open-treasure-chest:red',
];

const ingotTiers = [6, 18, 30, 68, 98, 128, 198, 328, 648].map((price, i) => ({
  id: i + 1,
  name: `${price * 10}元宝`,
  type: price === 648 ? ALWAYS : ONCE,
  topUpId: price,
  award: `1:1:${price * 10}`,
  giveNum: price * 10,
  icon: `Recharge/ingots${i + 1}.png`,
}));
const voucherTiers = [6, 30, 68, 128, 328, 648].map((price, i) => ({
  id: i + 1,
  name: `${price}代金券`,
  topUpId: price,
  icon: 'vouchers.png',
  award: `1698:5:${price}`,
  giveNum: Math.ceil(price / 5),
}));

export const rows: Rows = {
  topUpIdgotConfig: ingotTiers,
  topUpDjqConfig: voucherTiers,
  gameConfig: [{ name: 'btzk_wuxianchouka', value: FREE_DRAW }],
};
export const pictures: Pictures = Object.fromEntries(
  ingotTiers.map(({ icon }, i) => [icon, { kind: 'thing', sign: heaps[i]! }]),
);

/** The tiers whose bonus is used up. */
const used = part('firstPurchases', ({ isVeteran }) => ({
  ingots: isVeteran ? [1, 3] : [],
  vouchers: isVeteran ? [1] : [],
}));
const today = daily('freeDraw', () => ({ isTaken: false }));

atLogin(1100133, (player) => ({ firstChargeMsg: used(player).ingots }));
sell(OrderType.ingots, ({ id }, player) => {
  const { type, award, giveNum, topUpId } = ingotTiers[id - 1] ?? refuse('商品不存在');
  const state = used(player);
  const hasBonus = type === ALWAYS || !state.ingots.includes(id);
  function sold(): void {
    state.ingots.push(id);
    if (ingotTiers.every((tier) => tier.type !== ONCE || state.ingots.includes(tier.id))) state.ingots = [];
  }
  return { topUpId, award: hasBonus ? joined([award, `1:1:${giveNum}`]) : award, sold };
});

atLogin(33717, (player) => ({
  wxckSign: today(player).isTaken ? '1' : '',
  djqDoubleSign: used(player).vouchers.join(':'),
}));
sell(OrderType.vouchers, ({ id }, player) => {
  const { award, giveNum, topUpId } = voucherTiers[id - 1] ?? refuse('商品不存在');
  const { vouchers } = used(player);
  return {
    topUpId,
    award: vouchers.includes(id) ? award : joined([award, `1698:5:${giveNum}`]),
    sold: () => vouchers.push(id),
  };
});
answer(GETAWARD, (_, player) => {
  if (today(player).isTaken) refuse('今日已领取');
  today(player).isTaken = true;
  grant(player, FREE_DRAW);
  return {};
});

/** The realm pass, and the awards for what the whole server buys. */
import { realmTiers, realmTierTypes } from '../../../src/game/recharge/realmPass/tiers.ts';
import { serverAwardKinds, serverAwardTypes } from '../../../src/game/recharge/serverAwards/kinds.ts';
import { answer, atLogin, onTime, type Player, part, type Rows, refuse, watch } from '../../area.ts';
import { claimPassRow, marksAsTexts, noMarks } from '../common/pass.ts';
import { realm } from '../lead/realm.ts';
import { claimTowerPass } from '../offers/towerPass.ts';
import { hasPrivilege } from '../shop/privileges.ts';
import { OrderType, onPayment, sell, timesBought } from './orders.ts';

const CLAIM = 34411;
const GET_AWARD = 21714;

const PRICES = { 1: 30, 2: 68, 3: 128 } as const;
const ownAward = (price: number): string => `1:1:${price * 10}`;

const realmRows = Array.from({ length: 20 }, (_, i) => {
  const type = realmTierTypes[Math.floor(i / 7)]!;
  const award = i % 2 ? `2:1:${10_000 * (i + 1)}` : `1:5:${10 * (i + 1)}`;
  return {
    id: i + 1,
    realmLv: i + 1,
    type,
    award,
    superAward: `1:1:${200 * type}#${type === 1 ? 31 : 32}:5:${type + 1}`,
  };
});

const NAMES = { 1: '通天战令', 2: '招财特权', 3: '快速挂机特权' } as const;
const serverRows = serverAwardTypes.flatMap((type) =>
  [5, 10, 30, 60, 100].map((num, i) => ({
    id: type * 10 + i,
    type,
    num,
    intro: `全服购买${NAMES[type]}${num}次`,
    award: `1:1:${20 * (i + 1)}`,
    superAward: `1:1:${100 * (i + 1)}#31:5:${i + 1}`,
  })),
);

export const rows: Rows = {
  activityWarmakesRealmConfig: realmRows,
  warmakesBugConfig: serverRows,
  gameConfig: realmTierTypes.flatMap((type) => [
    { name: realmTiers[type].priceSetting, value: String(PRICES[type]) },
    { name: realmTiers[type].awardSetting, value: ownAward(PRICES[type]) },
  ]),
};

// ---- the realm pass

const realmMarks = part('realmPass', ({ isVeteran }) => ({
  1: isVeteran ? { common: [1, 2, 3, 4, 5, 6, 7], advanced: [] } : noMarks(),
  2: isVeteran ? { common: [8], advanced: [] } : noMarks(),
  3: noMarks(),
}));
const hasTier = (player: Player, type: 1 | 2 | 3): boolean => timesBought(player, realmTiers[type].orderType) > 0;

for (const type of realmTierTypes) {
  const offer = { topUpId: PRICES[type], award: ownAward(PRICES[type]) };
  sell(realmTiers[type].orderType, (_, player) => (hasTier(player, type) ? refuse('已经购买') : offer));
}
atLogin(1000352, (player) => {
  const tier = (type: 1 | 2 | 3) => ({ ...marksAsTexts(realmMarks(player)[type]), isHave: hasTier(player, type) });
  const [basic, high, supreme] = [tier(1), tier(2), tier(3)];
  return {
    commonAward1: basic.commonAward,
    advancedAward1: basic.advancedAward,
    isHave1: basic.isHave,
    commonAward2: high.commonAward,
    advancedAward2: high.advancedAward,
    isHave2: high.isHave,
    commonAward3: supreme.commonAward,
    advancedAward3: supreme.advancedAward,
    isHave3: supreme.isHave,
  };
});
answer(CLAIM, ({ awardId }, player) => {
  const row = realmRows[awardId - 1] ?? refuse('奖励不存在');
  const marks = realmMarks(player)[row.type];
  const has = { isReached: realm(player).lv >= row.realmLv, isBought: hasTier(player, row.type) };
  return { award: claimPassRow(player, marks, row, has), ...marksAsTexts(marks) };
});

// ---- the whole server

const serverMarks = part('serverAwards', ({ isVeteran }) => ({
  1: noMarks(),
  2: noMarks(),
  3: isVeteran ? { common: [30], advanced: [] } : noMarks(),
}));
const kinds = {
  1: { record: 1000237, count: 1000391, isBought: (player: Player) => timesBought(player, OrderType.towerPass) > 0 },
  2: {
    record: 1000317,
    count: 1000392,
    isBought: (player: Player) => hasPrivilege(player, 4) || hasPrivilege(player, 5),
  },
  3: { record: 1000316, count: 1000393, isBought: (player: Player) => hasPrivilege(player, 1) },
} as const;
/** Some privileges cost ingots. */
const BUY_FOR_INGOTS = 33021;
/** How many have bought what the awards of a type count: one more player each day, and perhaps the player himself. */
const countOf = (player: Player, type: 1 | 2 | 3): number => player.serverDay + Number(kinds[type].isBought(player));

for (const type of serverAwardTypes) {
  atLogin(kinds[type].record, (player) => ({
    msg: { ...marksAsTexts(serverMarks(player)[type]), count: countOf(player, type) },
  }));
  onTime(
    kinds[type].count,
    (day) => [day],
    (player) => ({ count: countOf(player, type) }),
  );
}
function tellCounts(player: Player): void {
  for (const type of serverAwardTypes.filter((it) => kinds[it].isBought(player)))
    player.pushAfter(kinds[type].count, { count: countOf(player, type) });
}
onPayment(tellCounts);
watch(BUY_FOR_INGOTS, (_, player) => () => tellCounts(player));

answer(GET_AWARD, ({ type: claimType, awardId }, player) => {
  if (claimType === 1 || claimType === 2) return claimTowerPass(player, claimType, awardId);
  const isAsked = ({ id, type }: (typeof serverRows)[number]) =>
    id === awardId && serverAwardKinds[type].claimType === claimType;
  const row = serverRows.find(isAsked) ?? refuse('奖励不存在');
  const marks = serverMarks(player)[row.type];
  const has = { isReached: countOf(player, row.type) >= row.num, isBought: kinds[row.type].isBought(player) };
  return { award: claimPassRow(player, marks, row, has), ...marksAsTexts(marks) };
});

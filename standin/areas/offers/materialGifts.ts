/** Packs of materials by the age of the server, and their special offer. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  book,
  type Counts,
  daily,
  grant,
  type Pictures,
  type Player,
  part,
  type Rows,
  refuse,
  rowOf,
  weekly,
} from '../../area.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { OrderType, sell } from '../recharge/orders.ts';

const [BUY_FREE, BUY_FREE_KIT] = [33577, 33839] as const;

builtIn([ActivityCMD.MATERIALGIFT]);
builtIn([ActivityCMD.MATERIALGIFTKIT]);
export const pictures: Pictures = {
  ...pagePictures('MaterialGift/page', 'MaterialGift/pageTitle.png', {
    name: '材料礼包',
    word: '材料',
    sign: 'swap-bag:red',
  }),
  ...pagePictures('MaterialGiftKit/page', 'MaterialGiftKit/pageTitle.png', {
    name: '材料特惠',
    word: '特惠',
    sign: 'price-tag:red',
  }),
};

/**
 * These numbers are indexes into counts further down: 0 is the lasting record, 1 the daily one and
 * 2 the weekly one. Change the two together, or packs will be counted over the wrong period.
 */
const limit = { day: 1, week: 2, tab: 0 } as const;

/**
 * Days are days of the server, both ends included. A lastDay of -1 leaves the tab open for good,
 * while the third tab shows its packs from day 8 to day 60.
 */
const tabs = [
  { id: 1, awardGroup: 1, name: '英雄材料', firstDay: 1, lastDay: -1, image: '0' },
  { id: 2, awardGroup: 2, name: '装备材料', firstDay: 1, lastDay: -1, image: 'material2.jpg' },
  { id: 3, awardGroup: 3, name: '坐骑材料', firstDay: 8, lastDay: 60, image: 'material3.jpg' },
  { id: 4, awardGroup: 4, name: '新服材料', firstDay: 1, lastDay: 7, image: '0' },
];

/**
 * The id comes from the place in this list, and purchases are recorded under it. Inserting a row
 * in the middle would shift the counts of all later packs to their neighbours.
 */
const packs = (
  [
    [1, '每日突破石', 0, limit.day, 1, '2:5:10#2:1:20000'],
    [1, '突破礼包', 12, limit.day, 2, '1:1:120#2:5:80#2:1:100000'],
    [1, '升星礼包', 68, limit.week, 3, '1:1:680#90001:5:25#2:1:300000'],
    [2, '每周强化石', 0, limit.week, 2, '121:5:20#2:1:50000'],
    [2, '强化礼包', 30, limit.week, 3, '1:1:300#121:5:150'],
    [2, '锻造礼包', 98, limit.tab, 2, '1:1:980#121:5:500#102:5:50'],
    [3, '驭兽礼包', 30, limit.week, 3, '1:1:300#2701:5:60'],
    [3, '神驹礼包', 128, limit.tab, 2, '1:1:1280#2701:5:300#2:1:800000'],
    [4, '开服礼包', 6, limit.day, 1, '1:1:60#2:5:20#1:5:30'],
  ] as const
).map(([awardGroup, name, topUpId, limitationType, buyNum, award], i) => ({
  id: i + 1,
  awardGroup,
  name,
  topUpId,
  limitationType,
  buyNum,
  award,
}));
type Gift = (typeof packs)[number];

/** A chain of packs for each type: the first is free, and each further one is dearer. */
const kits = (
  [
    ['英雄', '2:5', 30],
    ['装备', '121:5', 40],
    ['坐骑', '2701:5', 20],
  ] as const
).flatMap(([name, thing, num], type) =>
  [0, 6, 30, 68].map((topUpId, i, prices) => ({
    id: 10 * (type + 1) + i,
    name: `${name}特惠${i + 1}档`,
    type: type + 1,
    nextId: i + 1 < prices.length ? 10 * (type + 1) + i + 1 : -1,
    num: 1 + Number(i > 1),
    award: `${thing}:${num * (i * i * 3 + 1)}${topUpId ? `#1:1:${topUpId * 12}` : ''}`,
    topUpId,
    lv: 20 + 10 * type,
  })),
);

/**
 * kitOnOffer reads activityMaterialsConfig back by id, so the kits must be in these rows to be
 * sold. Their amounts grow by 3 * i * i + 1 times the base: 30, 120, 390 and 840 for the first
 * type.
 */
export const rows: Rows = { materialTabConfig: tabs, materialGiftConfig: packs, activityMaterialsConfig: kits };

// ---- packs

const counts = [
  part('materialGifts', (): Counts => ({})),
  daily('materialGiftsToday', (): Counts => ({})),
  weekly('materialGiftsWeek', (): Counts => ({})),
] as const;
/**
 * Picks the period by the pack's limitationType, so that checking and counting always use the same
 * record.
 */
const countsOf = (player: Player, { limitationType }: Gift): Counts => counts[limitationType](player);

function buyable(player: Player, id: number): Gift {
  const gift = packs.find((it) => it.id === id) ?? refuse('商品不存在');
  const tab = tabs.find(({ awardGroup }) => awardGroup === gift.awardGroup)!;
  // The lastDay > 0 test keeps -1 from closing a tab. On day 8 the fourth tab is refused, as its
  // last day is 7, and the third one opens.
  if (player.serverDay < tab.firstDay || (tab.lastDay > 0 && player.serverDay > tab.lastDay)) refuse('已经下架');
  if ((countsOf(player, gift)[id] ?? 0) >= gift.buyNum) refuse('购买次数不足');
  return gift;
}
function count(player: Player, gift: Gift): void {
  const bought = countsOf(player, gift);
  bought[gift.id] = (bought[gift.id] ?? 0) + 1;
}

/**
 * Merging loses nothing: pack ids are unique, and each pack is counted in just one of the three
 * records, so no key overwrites another.
 */
const allCounts = (player: Player) => Object.assign({}, ...counts.map((of) => of(player))) as Counts;
atLogin(1000325, (player) => ({
  giftMap: Object.entries(allCounts(player)).map(([key, value]) => ({ key, value })),
}));
answer(BUY_FREE, ({ awardId }, player) => {
  const gift = buyable(player, awardId);
  // Keeps paid packs out of the free command. The count is raised before the award is granted.
  if (gift.topUpId) refuse('需要付费');
  count(player, gift);
  grant(player, gift.award);
  return {};
});
sell(OrderType.materialPack, ({ id }, player) => {
  const gift = buyable(player, id);
  // Limits are checked when the order is looked up, but the purchase is counted only when sold
  // runs.
  return { topUpId: gift.topUpId, award: gift.award, sold: () => count(player, gift) };
});
book('materialGifts', (player) => allCounts(player));

// ---- the special offer

type Step = { id: number; bought: number };
/**
 * Keyed by kit type, with the id of the kit now on offer and how often it was bought. Being
 * weekly, every chain starts again from its free kit.
 */
const steps = weekly('materialKit', (): Record<number, Step> => ({}));
/**
 * A type without a record stands at its first kit. This relies on the ids given in kits: type 2
 * has 20 to 23, so 10 * type is its start. The default is not stored, which is why sold writes a
 * new object instead of changing this one.
 */
const stepOf = (player: Player, type: number): Step => steps(player)[type] ?? { id: 10 * type, bought: 0 };

function kitOnOffer(player: Player, id: number) {
  const row = rowOf('activityMaterialsConfig', id) ?? refuse('商品不存在');
  const step = stepOf(player, row.type);
  // Only the current kit of a type can be had. Kits already passed and kits further on fail the id
  // test, and a finished last kit fails the count.
  if (step.id !== id || step.bought >= row.num) refuse('购买次数不足');
  const sold = () => {
    const bought = step.bought + 1;
    // Moves on once the kit is used up. For type 1, buying 10 leads to 11 and then to 12, which
    // has to be bought twice before 13. Kit 13 has nextId -1, so it stays with bought at 2 and is
    // refused until the week's record is renewed.
    steps(player)[row.type] = bought >= row.num && row.nextId > 0 ? { id: row.nextId, bought: 0 } : { id, bought };
  };
  return { topUpId: row.topUpId, award: row.award, sold };
}
// Only types with a purchase this week are in the map; the others are left out instead of being
// sent with their default step.
atLogin(33837, (player) => ({
  typeMap: Object.entries(steps(player)).map(([key, { id, bought }]) => ({ key, value: `${id}:${bought}` })),
}));
answer(BUY_FREE_KIT, ({ awardId }, player) => {
  const { topUpId, award, sold } = kitOnOffer(player, awardId);
  if (topUpId) refuse('需要付费');
  sold();
  return { award: grant(player, award) };
});
sell(OrderType.materialKit, ({ id }, player) => kitOnOffer(player, id));

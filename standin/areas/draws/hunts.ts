/** The two treasure hunts and their shop. */
import { huntFeature, huntKind } from '../../../src/game/draws/hunt/kinds.ts';
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atFirst,
  crowd,
  grant,
  HOUR,
  itemType,
  MINUTE,
  type Pictures,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  rowOf,
  rowsOf,
  setting,
} from '../../area.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { hasLevelFor } from '../city/features.ts';
import { claim, sell } from '../common/deals.ts';
import { wayTo } from '../common/ways.ts';
import { role } from '../player/role.ts';
import { enterCounter } from '../shop/counter.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';

const GET_HUNT = 33030;
const GET_HIGH_HUNT = 33031;
const HUNT = 33032;
const REFRESH = 33033;
const INTEGRALAWARD = 33034;
const SHOP_MSG = 33036;
const SHOP_REFRESH = 33037;
const SHOP_BUY = 33038;

const HUNTS = 4251;
const ITEM_STORE = '5';
/**
 * Ids of the three items. HUNTS has the same number as COMPASS but is the id of a gain way, so the
 * two aren't interchangeable.
 */
const [COMPASS, GOLD_COMPASS, CHARM] = [4251, 4252, 4253];
const COIN_ICON = 'image/PropIcon/huntCoin.png';
/**
 * The 20 matches the currencyId of the coin's row below.
 */
const coins = (count: number): string => `20:1:${count}`;

/**
 * The awards in `prizes` lie in this order: index 0 belongs to place 1.
 */
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8];
/** The places of the grand prizes: each can be won once on a board. */
const GRAND: readonly number[] = [1, 5];
/** The awards that may lie on each of the eight places. */
const prizes = {
  [huntKind.ordinary]: [
    ['32:5:3', '14:5:1', '1:1:588'],
    ['2:1:20000', '1:5:20'],
    [coins(20), coins(30)],
    ['2:5:10', '121:5:10'],
    ['13:5:1', '31:5:10', '104:5:5'],
    ['4:5:2', '3:5:1'],
    [coins(10), coins(15)],
    ['1:1:20', '122:5:2'],
  ],
  [huntKind.high]: [
    ['32:5:10', '1:1:2888', '303:7:1'],
    ['2:1:200000', '3:5:5'],
    [coins(120), coins(150)],
    ['104:5:2', '31:5:3'],
    ['14:5:3', '13:5:3', '404:7:1'],
    ['122:5:10', '2:5:50'],
    [coins(60), coins(80)],
    ['1:1:100', '4:5:8'],
  ],
} as const;
/**
 * Taken from the keys of `prizes`, so another kind of hunt also needs its terms and an entry in
 * `kinds`.
 */
type Kind = keyof typeof prizes;
const kinds = [huntKind.ordinary, huntKind.high] as const;

/** By kind: the settings of its prices, and the feature that opens it. */
const terms = {
  [huntKind.ordinary]: {
    prices: ['general_hunt_cost_1', 'general_hunt_cost_15'],
    refresh: 'general_hunt_refresh',
    fullLuck: 'hunt_treasure_rp_max_1',
    feature: huntFeature.ordinary,
  },
  [huntKind.high]: {
    prices: ['tall_hunt_cost_1', 'tall_hunt_cost_10'],
    refresh: 'tall_hunt_refresh',
    fullLuck: 'hunt_treasure_rp_max_2',
    feature: huntFeature.high,
  },
} as const;

/**
 * The wait after a free refresh, used for the boards and for the shop alike.
 */
const PAUSE = 8 * HOUR;
const prop = (id: number, name: string, quality: number, intro: string, source: string) => ({
  id,
  name,
  type: 1,
  quality,
  icon: `image/PropIcon/hunt${id}.png`,
  source,
  award: '0',
  cost: '0',
  skip: HUNTS,
  intro,
});

/**
 * The ids are the positions plus 1, which `buy` and `dealWares` rely on when they index this list.
 * `num` is how many can be bought from one slot.
 */
const wares = (
  [
    ['32:5:1', 160, 2],
    ['31:5:2', 80, 5],
    ['104:5:2', 120, 3],
    ['105:8:5', 200, 1],
    ['303:8:5', 200, 1],
    ['14:5:1', 500, 1],
    ['2:5:20', 30, 5],
    ['3:5:2', 60, 5],
    ['122:5:5', 60, 3],
    ['121:5:30', 25, 5],
    ['2:1:100000', 40, 5],
    [`${CHARM}:5:1`, 50, 1],
  ] as const
).map(([award, price, num], i) => ({ id: i + 1, type: 1, award, cost: coins(price), recruit: 1, num }));

/**
 * A location row's id is built from kind, place and variant, with room for ten variants per place.
 * The weights in huntTreasureConfig add up to 2 * 2 + 6 * 16 = 100 on a fresh board, so each grand
 * place has 2% and each other place 16%. The ids of the points awards start at 1 and at 11, which
 * keeps the two kinds apart.
 */
export const rows: Rows = {
  propsConfig: [
    prop(COMPASS, '寻龙盘', 3, '指针轻颤，必有宝物在侧。用来普通寻宝。', ITEM_STORE),
    prop(GOLD_COMPASS, '鎏金龙盘', 5, '前朝司天监的遗物，只认绝世珍宝。用来高级寻宝。', ITEM_STORE),
    prop(CHARM, '换宝符', 4, '焚此一符，宝盘上的宝物便全部换新。', ITEM_STORE),
  ],
  currencyConfig: [
    {
      currencyId: 20,
      type: itemType.currency,
      name: '探宝币',
      quality: 4,
      icon: COIN_ICON,
      source: String(HUNTS),
      intro: '寻宝途中拾得的古币，可在寻宝商店中使用。',
    },
  ],
  gainWayConfig: [wayTo(HUNTS, '寻宝', { activityId: ActivityCMD.XUNBAO, icon: 'image/gainWay/hunt.png' })],
  gameConfig: [
    { name: 'general_hunt_cost_1', value: `${COMPASS}:5:1` },
    { name: 'general_hunt_cost_15', value: `${COMPASS}:5:15` },
    { name: 'general_hunt_refresh', value: `${CHARM}:5:1` },
    { name: 'hunt_treasure_rp_max_1', value: '100' },
    { name: 'tall_hunt_cost_1', value: `${GOLD_COMPASS}:5:1` },
    { name: 'tall_hunt_cost_10', value: `${GOLD_COMPASS}:5:10` },
    { name: 'tall_hunt_refresh', value: `${CHARM}:5:2` },
    { name: 'hunt_treasure_rp_max_2', value: '60' },
    { name: 'store_hunt_treasure_refresh', value: `${CHARM}:5:1` },
  ],
  huntTreasureLocationConfig: kinds.flatMap((type) =>
    prizes[type].flatMap((awards, i) =>
      awards.map((award, k) => ({
        id: 4000 + 1000 * type + 10 * (i + 1) + k,
        type,
        award,
        location: i + 1,
        recruit: 1,
      })),
    ),
  ),
  huntTreasureConfig: kinds.flatMap((type) =>
    PLACES.map((location) => ({
      id: 10 * type + location,
      type,
      location,
      recruit: GRAND.includes(location) ? 2 : 16,
      prize: Number(GRAND.includes(location)),
    })),
  ),
  huntTreasureAwardConfig: [
    ...[`${COMPASS}:5:3`, '31:5:3', `${CHARM}:5:1`, '32:5:1', '14:5:1'].map((award, i) => ({
      id: i + 1,
      type: huntKind.ordinary,
      num: 30 * (i + 1),
      award,
    })),
    ...[`${GOLD_COMPASS}:5:1`, '104:5:5', `${CHARM}:5:2`, '32:5:5', '404:7:1'].map((award, i) => ({
      id: i + 11,
      type: huntKind.high,
      num: 20 * (i + 1),
      award,
    })),
  ],
  storeHuntTreasureConfig: wares,
};

builtIn([ActivityCMD.XUNBAO, ActivityCMD.XUNBAOHIGH]);
export const pictures: Pictures = {
  [COIN_ICON]: { sign: 'two-coins:jade' },
  [`image/PropIcon/hunt${COMPASS}.png`]: { sign: 'compass:jade' },
  [`image/PropIcon/hunt${GOLD_COMPASS}.png`]: { sign: 'compass:gold' },
  [`image/PropIcon/hunt${CHARM}.png`]: { sign: 'charm:red' },
  'image/gainWay/hunt.png': { kind: 'sign', sign: 'compass:jade' },
  ...pagePictures('XunBao/page', 'XunBao/pageTitle.png', { name: '寻宝', word: '寻宝', sign: 'compass:jade' }),
  ...pagePictures('XunBao/highPage', 'XunBao/highPageTitle.png', {
    name: '高级寻宝',
    word: '高级',
    sign: 'compass:gold',
  }),
};

// ---- the hunts

function deal(player: Player, kind: Kind): Record<number, number> {
  // The candidates come from the config rows, because the board stores row ids and the client gets
  // the same table.
  const lying = (place: number) =>
    rowsOf('huntTreasureLocationConfig').filter(({ type, location }) => type === kind && location === place);
  // Picks one award for each place. The rows here all have weight 1, so the variants of a place
  // are equally likely.
  return Object.fromEntries(
    PLACES.map((place) => [place, player.random.weighted(lying(place), (it) => it.recruit).id]),
  );
}
/**
 * `taken` belongs to the present board and is emptied with it; points, claimed awards and luck
 * outlast a refresh.
 */
const begin = (player: Player, kind: Kind) => ({
  board: deal(player, kind),
  taken: [] as number[],
  points: player.isVeteran ? 35 : 0,
  claimed: [] as number[],
  luck: player.isVeteran ? 35 : 0,
  freeTime: 0,
  won: [] as { time: number; awardId: number }[],
});
export const hunts = part('treasureHunts', (player) => ({
  [huntKind.ordinary]: begin(player, huntKind.ordinary),
  [huntKind.high]: begin(player, huntKind.high),
}));
// A veteran gets enough for several hunts of both kinds, some refreshes and coins for the shop.
atFirst((player) => {
  if (player.isVeteran) grant(player, `${COMPASS}:5:48#${GOLD_COMPASS}:5:24#${CHARM}:5:6#${coins(640)}`);
});

/**
 * The common entry of the requests that name a hunt: it turns the client's number into a known
 * kind, checks the level, and joins the live state with the kind's terms. Changes to `state` are
 * therefore changes to the player's hunt.
 */
function openHunt(player: Player, classify: number) {
  const kind = kinds.find((it) => it === classify) ?? refuse('寻宝不存在');
  if (!hasLevelFor(player, terms[kind].feature)) refuse('寻宝尚未开启');
  return { kind, state: hunts(player)[kind], ...terms[kind] };
}
type OpenHunt = ReturnType<typeof openHunt>;

/**
 * The client gets maps as lists of key and value, with the numbers as text.
 */
const entries = (board: Record<number, number>) =>
  Object.entries(board).map(([key, value]) => ({ key, value: String(value) }));
const standing = ({ luck, points, claimed }: OpenHunt['state']) => ({
  luckyValue: luck,
  integral: points,
  integralAward: claimed.join('#'),
});

function newsOf(player: Player, kind: Kind) {
  // All variants of the grand places, six for either kind, whether or not they lie on the player's
  // board.
  const grand = rowsOf('huntTreasureLocationConfig').filter((it) => it.type === kind && GRAND.includes(it.location));
  // The other winners are made up from the crowd. Their wins lie 22, 33 and so on up to 143
  // minutes before now, so they move along with the clock. Steps of 5 through six awards visit all
  // of them before one repeats.
  const others = crowd.slice(0, 12).map(({ name }, i) => ({
    time: player.now - (i + 2) * 11 * MINUTE,
    name,
    awardId: grand[(i * 5 + kind) % grand.length]!.id,
  }));
  // The own wins carry just time and award; the name is added here, so it is the present one.
  const own = hunts(player)[kind].won.map((it) => ({ ...it, name: role(player).petName }));
  return [...others, ...own].map(({ time, name, awardId }) => ({
    key: String(time),
    value: { name, awardId, type: kind },
  }));
}
function stateOf(player: Player, classify: number) {
  const { kind, state } = openHunt(player, classify);
  return {
    locationAwardMap: entries(state.board),
    locationAwardRecord: state.taken.join('#'),
    takeOutRecord: newsOf(player, kind),
    huntTreasure: standing(state),
    freeTime: state.freeTime > player.now ? state.freeTime : 0,
  };
}
answer(GET_HUNT, (_, player) => stateOf(player, huntKind.ordinary));
answer(GET_HIGH_HUNT, (_, player) => stateOf(player, huntKind.high));

/** One hunt. Returns the place that it wins: with full luck a grand prize's, as long as one is left. */
function hit(player: Player, { kind, state, fullLuck }: OpenHunt): number {
  // Places enter `taken` when their grand prize is won, so those drop out while the ordinary
  // places can be hit again and again. After one grand prize the weights add up to 98.
  const left = rowsOf('huntTreasureConfig').filter((it) => it.type === kind && !state.taken.includes(it.location));
  const grand = left.filter(({ prize }) => prize > 0);
  // Looks at the luck from before this hunt. In the ordinary hunt, 100 misses from zero fill it,
  // and the next hunt is certain. Without a grand prize left, the draw falls back to the remaining
  // places.
  const isCertain = state.luck >= Number(setting(fullLuck)) && grand.length > 0;
  const { location, prize } = player.random.weighted(isCertain ? grand : left, ({ recruit }) => recruit);
  // Points grow with each hunt, whatever it brings, and aren't spent when an award is claimed.
  state.points++;
  // A grand prize uses up the luck; a miss adds one up to the maximum. When both grand prizes are
  // gone, luck still gathers and then helps on the next board.
  state.luck = prize ? 0 : Math.min(state.luck + 1, Number(setting(fullLuck)));
  if (prize) {
    const awardId = state.board[location]!;
    state.taken.push(location);
    // Keeps the last ten wins: nine old ones and this one.
    state.won = [...state.won.slice(-9), { time: player.now, awardId }];
    player.pushAfter(600601, { model: { name: role(player).petName, awardId, type: kind } });
  }
  return location;
}
answer(HUNT, ({ classify, recruitNum }, player) => {
  const hunt = openHunt(player, classify);
  // The count is the third part of the price, as in "4251:5:15". So the prices themselves decide
  // which counts are allowed: 1 and 15 in the ordinary hunt, 1 and 10 in the high one.
  const price = hunt.prices.map(setting).find((it) => Number(it.split(':')[2]) === recruitNum) ?? refuse('次数有误');
  const cost = pay(player, price);
  // One after the other on the same state, so a grand prize won early in the series is out of the
  // draw for the rest, and luck can fill up midway.
  const hits = Array.from({ length: recruitNum }, () => hit(player, hunt));
  // Safe to look up after all hits, since a hunt changes `taken` but not the board. Places that
  // were hit twice give their award twice.
  const awardAt = (place: number) => rowOf('huntTreasureLocationConfig', hunt.state.board[place]!)!.award!;
  did(player, TaskDataMsg.XUNBAO_COUNT, recruitNum);
  // A high hunt counts for both deeds, the general one above and its own.
  if (hunt.kind === huntKind.high) did(player, TaskDataMsg.GAOJIXUNBAO, recruitNum);
  return {
    cost,
    award: grant(player, hits.map(awardAt).join('#')),
    location: hits.find((place) => GRAND.includes(place)) ?? hits.at(-1)!,
    huntTreasure: standing(hunt.state),
    locationAwardRecord: hunt.state.taken.join('#'),
  };
});

answer(REFRESH, ({ classify, costType }, player) => {
  const { kind, state, refresh } = openHunt(player, classify);
  // Here 0 stands for the free refresh; the shop's refresh below uses 1 for it.
  const isFree = costType === 0;
  if (isFree && state.freeTime > player.now) refuse('免费刷新时间未到');
  const cost = isFree ? '' : pay(player, setting(refresh));
  // A paid refresh leaves the waiting time as it is, so it doesn't put off the next free one.
  if (isFree) state.freeTime = player.now + PAUSE;
  // Board and `taken` have to change together: with the old `taken`, the grand places of the new
  // board would stay out of the draw.
  Object.assign(state, { board: deal(player, kind), taken: [] });
  return { cost, freeTime: isFree ? state.freeTime : 0, locationAwardMap: entries(state.board) };
});

answer(INTEGRALAWARD, ({ classify, configId }, player) => {
  const { kind, state } = openHunt(player, classify);
  // The kind is compared too, so that points from one hunt can't claim an award of the other.
  const row = rowsOf('huntTreasureAwardConfig').find(({ id, type }) => id === configId && type === kind);
  const award = claim(player, state.claimed, row, row !== undefined && state.points >= row.num);
  return { award, huntTreasure: standing(state) };
});

// ---- the shop

const SLOTS = 8;
/** Goods for all slots. `shown` is the first of the present ones, so that a refresh doesn't bring the same again. */
function dealWares(player: Player, shown?: number) {
  // Without `shown`, as for a new shop, all wares can come first. The -1 turns the id into an
  // index.
  const first = player.random.pick(wares.filter(({ id }) => id !== shown)).id - 1;
  // Steps of 5 in a list of 12 don't meet the same ware within eight slots, because 5 and 12 have
  // no common divisor. From index 0 the ids are 1, 6, 11, 4, 9, 2, 7, 12. Another length of
  // `wares` would need this checked again.
  return Array.from({ length: SLOTS }, (_, i) => ({ id: wares[(first + 5 * i) % wares.length]!.id, bought: 0 }));
}
/**
 * Each slot counts its own purchases, so a new stock starts with full limits.
 */
const shop = part('treasureShop', (player) => ({ stock: dealWares(player), freeTime: 0 }));
const stockOf = (player: Player) =>
  shop(player).stock.map(({ id, bought }, i) => ({ key: String(i + 1), value: `${id}#${bought}` }));

/**
 * Slots count from 1, so slot 0 or one beyond the last finds no entry and is refused.
 */
function buy(player: Player, slot: number, count: number) {
  const entry = shop(player).stock[slot - 1] ?? refuse('商品不存在');
  const ware = wares[entry.id - 1]!;
  // `sell` works with counts by ware id, while the shop keeps them by slot. This small record
  // carries the slot's count in, and the new count is read back from it afterwards.
  const bought = { [ware.id]: entry.bought };
  const sold = sell(player, bought, { ...ware, limit: ware.num }, count);
  entry.bought = bought[ware.id]!;
  did(player, TaskDataMsg.SHOP_COUNT, count);
  return sold;
}
// Makes the same `buy` reachable through the common counter, so a purchase there uses up the same
// slots as SHOP_BUY.
enterCounter({ type: 2, id: 5 }, { bought: () => [], buy });

answer(SHOP_MSG, (_, player) => {
  const { freeTime } = shop(player);
  return { storeFreeTime: freeTime > player.now ? freeTime : 0, storeCommodity: stockOf(player) };
});
answer(SHOP_REFRESH, ({ costType }, player) => {
  const state = shop(player);
  const isFree = costType === 1;
  if (isFree && state.freeTime > player.now) refuse('免费刷新时间未到');
  const cost = isFree ? '' : pay(player, setting('store_hunt_treasure_refresh'));
  if (isFree) state.freeTime = player.now + PAUSE;
  // Passes on the first ware on display, so that the new stock starts with another and the slots
  // change. The limits start afresh with it.
  state.stock = dealWares(player, state.stock[0]?.id);
  return { cost, storeFreeTime: isFree ? state.freeTime : 0, storeCommodity: stockOf(player) };
});
// The purchase comes first in the object, so the stock that follows already contains the new
// count.
answer(SHOP_BUY, ({ commodityId, num }, player) => ({
  ...buy(player, commodityId, num),
  storeCommodity: stockOf(player),
}));

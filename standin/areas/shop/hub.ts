/** The shops that the hub runs itself. */
import { answer, atLogin, book, type Pictures, type Player, part, type Rows } from '../../area.ts';
import { heroes } from '../hero/heroes.ts';
import { TaskDataMsg, tally } from '../task/deeds.ts';
import { limitKind, shopCounter, waresOf } from './counter.ts';

const [RACE_MSG, RACE_BUY, RANKED_MSG, RANKED_BUY] = [31003, 31004, 31100, 31101] as const;

const { none, ever, day, week, month } = limitKind;

const FIRST_SHELF = 8;
/** What serves a single feature comes on sale with it, so that a beginner finds only what he can use. */
const soldFrom: readonly (readonly [lv: number, things: RegExp])[] = [
  [15, /^241:5/],
  [16, /^10[1-3]:5/],
  [18, /^4:5/],
  [26, /^(272\d|9001\d):5/],
  [28, /^(30|260[12]):5/],
  [30, /^(10[45]|12[2-5]|270\d):5/],
  [34, /^(2[34]|2501):5|^\d+:14/],
  [40, /^(203|271\d):5/],
  [45, /^(1602|264[12]|2730):5|^\d+:39/],
  [50, /^2502:5/],
  [52, /^(1603|260[34]):5/],
  [55, /^(2643|9000[23]):5/],
  [65, /^(1604|2651):5/],
];
const shelfLevel = ({ id, award }: { id: number; award: string }): number =>
  id <= FIRST_SHELF ? 0 : (soldFrom.find(([, things]) => things.test(award))?.[0] ?? 20);

const items = waresOf(
  ['2:1:5000', '0', day, 1],
  ['31:5:1', '1:1:40', day, 5, 8],
  ['32:5:1', '1:1:150', day, 3, 7],
  ['1:5:20', '2:1:4000', day, 10],
  ['2:5:10', '1:1:30', day, 10],
  ['14:5:1', '1:1:250', ever, 1, 5],
  ['3:5:2', '1:1:98', week, 20],
  ['121:5:20', '2:1:20000', day, 10],
  ['30:5:1', '1:1:120', week, 10, 8],
  ['4:5:5', '1:1:60'],
  ['44:5:1', '1:1:50'],
  ['7:5:5', '2:1:10000'],
  ['203:5:1', '1:1:28800', month, 1],
  // For heroes: universal shards, what ascension takes, and two skins.
  ['90001:5:5', '1:1:200', week, 10],
  ['90002:5:5', '1:1:150', week, 10],
  ['90003:5:20', '1:1:100', week, 10],
  ['90011:5:1', '1:1:2880', ever, 1],
  ['90014:5:1', '1:1:1280', ever, 1],
  // For the forge: ingredients, what divine weapons take, and the drawings.
  ['101:5:15', '2:1:6000', day, 10],
  ['102:5:10', '2:1:20000', day, 5],
  ['103:5:5', '1:1:40', day, 5],
  ['104:5:1', '1:1:40', day, 5],
  ['105:5:1', '1:1:120', week, 5],
  ['122:5:5', '1:1:30', day, 10],
  ['123:5:10', '1:1:150', week, 10],
  // Tickets for the race recruit and for the summons of children, war souls and machine parts.
  ['1601:5:1', '1:1:300', week, 10],
  ['1602:5:1', '1:1:160', week, 10],
  ['1603:5:1', '1:1:200', week, 10],
  ['1604:5:1', '1:1:100', week, 10],
  ['241:5:1', '1:1:20', none],
  // For the lead: two fashions, two timed titles and two for ever.
  ['2201:5:1', '1:1:1880', ever, 1],
  ['2202:5:1', '1:1:4880', ever, 1],
  ['2211:5:1', '1:1:120', week, 2],
  ['2213:5:1', '1:1:380', week, 1],
  ['56:5:1', '1:1:2880', ever, 1],
  ['2214:5:1', '1:1:3880', ever, 1],
  // What the merchant takes for some of his goods.
  ['3:1:50', '1:1:80', week, 5],
  // For talismans, war souls, the hall, children and enlightenment; then the fragments of children's equipment.
  ['2601:5:20', '2:1:15000', day, 10],
  ['2602:5:5', '1:1:50', day, 5],
  ['2603:5:50', '1:1:50', day, 10],
  ['2604:5:5', '1:1:80', week, 4],
  ['2641:5:20', '2:1:20000', day, 10],
  ['2642:5:1', '1:1:40', week, 3],
  ['2643:5:10', '2:1:30000', day, 5],
  ['1:39:10', '1:1:100', week, 5],
  ['2:39:10', '1:1:100', week, 5],
  ['3:39:10', '1:1:100', week, 5],
  ['4:39:10', '1:1:100', week, 5],
  ['5:39:10', '1:1:100', week, 5],
  ['6:39:10', '1:1:100', week, 5],
  // For mounts and their skins, gifts for heroes, and the support level.
  ['2701:5:30', '2:1:8000', day, 10],
  ['2702:5:5', '1:1:40', day, 5],
  ['2703:5:10', '1:1:50', day, 5],
  ['2711:5:1', '1:1:1280', ever, 1],
  ['2712:5:1', '1:1:2880', ever, 1],
  ['2713:5:1', '1:1:2880', ever, 1],
  ['2721:5:5', '2:1:5000', day, 5],
  ['2722:5:5', '2:1:12000', day, 3],
  ['2723:5:5', '2:1:12000', day, 3],
  ['2724:5:1', '1:1:30', week, 10],
  ['2725:5:1', '1:1:90', week, 4],
  ['2730:5:5', '1:1:60', day, 3],
  // For relics and exclusive artifacts.
  ['5:14:10', '1:1:100', week, 6],
  ['6:14:10', '1:1:100', week, 6],
  ['23:5:10', '2:1:10000', day, 10],
  ['24:5:2', '1:1:40', day, 5],
  ['2501:5:10', '1:1:80', day, 3],
  ['2502:5:10', '1:1:100', day, 5],
  // What head frames take, and pieces that are put together in the bag.
  ['8:5:1', '1:1:60', none],
  ['18:5:2', '1:1:80', week, 5],
  ['19:5:5', '1:1:150', week, 6],
  // For the core of the machines.
  ['2651:5:10', '1:1:60', day, 5],
  // For treasure hunts.
  ['4251:5:5', '1:1:200', day, 6],
  ['4252:5:1', '1:1:160', day, 10],
  ['4253:5:1', '1:1:50', day, 5],
  // For wished heroes and wishing lanterns.
  ['60:5:1', '1:1:280', day, 25],
  ['64:5:1', '1:1:60', day, 20],
  // For totems: levels, draws and the alchemy boost.
  ['2661:5:20', '2:1:30000', day, 10],
  ['2662:5:1', '1:1:60', week, 10],
  ['2663:5:1', '1:1:180', week, 10],
  ['173:5:5', '2:1:20000', day, 10],
  ['174:5:2', '1:1:60', day, 5],
  ['175:5:1', '1:1:120', week, 5],
  // What keys open, and the incense of the secret realms.
  ['16:5:1', '1:1:120', day, 2],
  ['17:5:1', '1:1:400', week, 2],
  ['205:5:1', '1:1:40', day, 3],
).map((row) => ({ ...row, isShow: 1, openLv: shelfLevel(row), day: 0 }));

const arena = waresOf(
  ['105:8:10', '7:1:1200', ever, 6],
  ['405:8:10', '7:1:1200', ever, 6],
  ['32:5:1', '7:1:600', ever, 20],
  ['14:5:1', '7:1:5000', ever, 2],
  ['2:5:10', '7:1:100', none],
  ['3:5:1', '7:1:150', none],
  ['122:5:5', '7:1:200', none],
  ['121:5:20', '7:1:80', none],
  ['2:1:50000', '7:1:60', none],
);

const ranked = waresOf(
  ['2:5:20', '17:1:100', week, 10],
  ['3:5:3', '17:1:200', week, 10],
  ['122:5:10', '17:1:300', week, 5],
  ['32:5:1', '17:1:400', week, 5],
  ['123:5:5', '17:1:600', month, 5],
  ['503:8:10', '17:1:1500', month, 3],
);
/** The division that each of the ranked goods needs. */
const DIVISIONS = [0, 0, 0, 2, 4, 6];

const shardSellers = heroes.filter(({ quality }) => quality >= 4);
const races = shardSellers.map(({ id, race, quality }, i) => ({
  id: i + 1,
  typeRace: race,
  award: `${id}:8:10`,
  cost: `11:1:${quality > 4 ? 300 : 100}`,
  limitationType: week,
  num: quality > 4 ? 3 : 6,
}));

const limited = (needs: readonly number[]) =>
  waresOf(
    ['2:1:30000', '0', ever, 1],
    ['31:5:5', '1:1:100', ever, 2, 4],
    ['2:5:50', '1:1:90', ever, 3, 6],
    ['32:5:3', '1:1:320', ever, 2, 5],
    ['3:5:10', '1:1:340', ever, 3, 7],
    ['14:5:2', '1:1:500', ever, 1, 5],
    ['32:5:10', '1:1:1080', ever, 1, 5],
    ['13:5:3', '1:1:200', ever, 1, 3],
  ).map((row, i) => ({ ...row, conditionNum: needs[i] ?? 0 }));
const arenaLimited = limited([3, 0, 10, 20, 50, 100, 200, 500]);
const towerLimited = limited([5, 0, 10, 20, 30, 40, 50, 60]);

export const rows: Rows = {
  propStoreConfig: items,
  storeArenaConfig: arena,
  storeRankingConfig: ranked.map(({ cost, ...row }, i) => ({ ...row, price: cost, type: DIVISIONS[i] ?? 0 })),
  storeRaceConfig: races,
  limitStoreArenaConfig: arenaLimited,
  limitStoreBabelConfig: towerLimited,
};

export const pictures: Pictures = Object.fromEntries(
  ['荣誉商店', '奇货坊', '公会商店', '限购特惠'].map((word, i) => [
    `Shop/title${i + 1}.png`,
    { kind: 'pageTitle', word },
  ]),
);

const VETERAN_FIGHTS = 36;
const progressOf = tally(part('deeds for limited shops', () => ({})));
const reached = (player: Player, taskCondition: number) => progressOf(player, { taskCondition, conditionNum: '0:1' });

shopCounter({ type: 1, id: 1 }, arena, { veteranBought: { 2: 6, 3: 4 } });
shopCounter({ type: 4, id: 1 }, arenaLimited, {
  progress: (player) => (player.isVeteran ? VETERAN_FIGHTS : 0) + reached(player, TaskDataMsg.ARENA_COUNT),
});
shopCounter({ type: 4, id: 2 }, towerLimited, { progress: (player) => reached(player, TaskDataMsg.TOWEER_LV) });

const itemStore = shopCounter({ type: 2, id: 7 }, items, { veteranBought: { 6: 1 } });
book('item store, for good', (player) =>
  itemStore.bought(player).filter(({ id }) => items[id - 1]?.limitationType === ever),
);
atLogin(1000241, (player) => ({ propStoreMsg: itemStore.bought(player) }));

const rankedShop = shopCounter({ type: 1, id: 3 }, ranked);
answer(RANKED_MSG, (_, player) => ({ rankingStoreMsg: rankedShop.bought(player) }));
answer(RANKED_BUY, ({ commodityId, num }, player) => ({ ...rankedShop.buy(player, commodityId, num), count: num }));

const raceShop = shopCounter({ type: 2, id: 2 }, races);
answer(RACE_MSG, (_, player) => ({ raceStoreMsg: raceShop.bought(player) }));
answer(RACE_BUY, ({ commodityId, num }, player) => ({
  msg: Object.entries(raceShop.buy(player, commodityId, num)).map(([key, value]) => ({ key, value })),
  returnMap: raceShop.bought(player),
}));

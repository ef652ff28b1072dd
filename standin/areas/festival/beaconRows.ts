/** The land of the beacon cities: who defends them, and what they bring. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { wayTo } from '../common/ways.ts';
import { limitKind } from '../shop/counter.ts';
import { citiesBefore } from './beaconRoads.ts';
import { way } from './ways.ts';

/**
 * Works out the rows of the beacon cities, their defenders, the ranking and the shop. A city's
 * number is its place in `lands`; the roads between those numbers give its depth, and depth
 * together with size sets its awards, attempts and defenders. `npcTeam` adds fields to the city
 * and also brings the defenders' own rows, which go to a separate table.
 */
const TOKEN_TYPE = 269;
const ICON = 'image/PropIcon/beaconToken.png';
/** The currency that taken cities yield. */
export const token = { type: TOKEN_TYPE, id: 1 } as const;
const tokens = (num: number): string => `1:${TOKEN_TYPE}:${num}`;

export const pictures = {
  [ICON]: { sign: 'token:gold' },
} as const;

/**
 * The numbers also serve as factors in a city's `num` and award, so changing one changes the
 * yields.
 */
const size = { outpost: 1, fort: 2, capital: 3 } as const;

/**
 * The place in this list, from 1 on, is the number that the roads and `BOSSES` use. A city put in
 * between would shift those after it.
 */
const lands = [
  ['临洮烽', size.outpost],
  ['萧关', size.fort],
  ['狄道烽', size.outpost],
  ['陇西烽', size.outpost],
  ['居延塞', size.fort],
  ['张掖城', size.fort],
  ['祁连烽', size.outpost],
  ['受降城', size.fort],
  ['酒泉城', size.capital],
  ['敦煌城', size.fort],
  ['燕然烽', size.outpost],
  ['玉门关', size.fort],
  ['阳关', size.fort],
  ['龙城', size.capital],
] as const;

/** How far away a city is: its place on the longest way to it, from 1 on. */
const depthOf = (id: number): number => 1 + Math.max(0, ...citiesBefore(id).map(depthOf));

const BOSSES: Readonly<Record<number, string>> = { 9: '酒泉都尉', 14: '龙城单于' };

/**
 * City 5 is a fort at depth 3, by way of 1 and 2. It gets `num` 9 + 6 = 15, an award of
 * `1:1:160#1:269:70#3:5:3`, and defenders of level 70 with power 405,000.
 */
export const cities = lands.map(([name, type], i) => {
  const id = i + 1;
  // Follows the roads backwards until a city has none before it, so they must not form a loop.
  const depth = depthOf(id);
  const boss = BOSSES[id];
  // `needId` lists the cities that lead here, `11#12#13` for the last one, and is `0` for the
  // first. The team's fields are spread last and would win over those of the same name. First ids
  // lie ten apart from city to city.
  return {
    id,
    name,
    type,
    needId: citiesBefore(id).join('#') || '0',
    num: 3 * depth + 3 * type,
    image: '0',
    award: `1:1:${50 * type + 20 * depth}#${tokens(20 * type + 10 * depth)}#3:5:${depth}`,
    randomAward: `${tokens(10 + 5 * depth)}#2:1:${20_000 * depth}#3:5:1#103:5:2#1:1:30`,
    // The last cities are so strong that it takes several attacks to win.
    ...npcTeam({ firstId: 10 * id, lv: 40 + 10 * depth, power: 45_000 * depth ** 2, ...(boss && { boss }) }),
  };
});

/**
 * First rank, last rank and a factor for the award. The bands follow one another without a gap up
 * to rank 100.
 */
const bands = [
  [1, 1, 10],
  [2, 2, 8],
  [3, 3, 6],
  [4, 10, 4],
  [11, 20, 3],
  [21, 50, 2],
  [51, 100, 1],
] as const;

/**
 * Award, price in tokens and purchase limit; a limit of 0 selects the kind without one. Ids follow
 * the order, so inserting goods renumbers those after them.
 */
const goods = (
  [
    ['32:5:1', 60, 10],
    ['14:5:1', 90, 3],
    ['31:5:2', 50, 10],
    ['104:5:5', 40, 10],
    ['13:5:1', 80, 5],
    ['3:5:10', 30, 20],
    ['1:1:100', 40, 5],
    ['103:5:10', 20, 20],
    ['2:1:100000', 10, 0],
  ] as const
).map(([award, price, limit], i) => ({
  id: i + 1,
  award,
  cost: tokens(price),
  limitationType: limit ? limitKind.ever : limitKind.none,
  limitationNum: limit,
  version: 1,
}));

/**
 * The defenders' rows are taken out of each city here and listed in npcCityConfig. Rank ids are 10
 * to 16 for the first type and 20 to 26 for the second, which leaves room for ten bands. First
 * place in the first ranking, with factor 10, gets `1:1:2000#32:5:10`.
 */
export const rows: Rows = {
  activityCityConfig: cities.map(({ rows: _, ...city }) => city),
  npcCityConfig: cities.flatMap((city) => city.rows),
  activityCityRankConfig: [1, 2].flatMap((type) =>
    bands.map(([start, end, worth], i) => ({
      id: 10 * type + i,
      start,
      end,
      award: type === 1 ? `1:1:${200 * worth}#32:5:${worth}` : `1:1:${150 * worth}#31:5:${worth}#3:5:${5 * worth}`,
      type,
      version: 1,
    })),
  ),
  activityCityStoreConfig: goods,
  currencyConfig: [
    {
      currencyId: 1,
      type: TOKEN_TYPE,
      name: '烽火令',
      quality: 4,
      intro: '攻占的城池每小时产出，可在烽火商店兑换珍宝，活动结束后作废。',
      source: String(way.beacons),
      icon: ICON,
    },
  ],
  gainWayConfig: [wayTo(way.beacons, '烽火连城', { activityId: ActivityCMD.FIRECITY })],
  tipsConfig: [
    { id: 269, text: '攻城时间已结束' },
    { id: 270, text: '行动力不足' },
    { id: 271, text: '这座城池已经攻占' },
    { id: 272, text: '城中已无守军' },
  ],
  gameConfig: [
    { name: 'activity_city_award_type', value: `1:${TOKEN_TYPE}` },
    { name: 'activity_city_show', value: `${tokens(100)}#1:1:2000#32:5:10#14:5:1#31:5:10#3:5:50` },
    { name: 'activity_city_cost', value: '2' },
    { name: 'activity_city_cost_time', value: '1' },
    { name: 'activity_city_re', value: '4' },
    { name: 'activity_city_num', value: '12' },
    { name: 'activity_city_day', value: '2' },
    { name: 'activity_city_time', value: '12' },
  ],
};

/** Cities, places, guards, awards, goods and settings of the imperial city. */
import { CITIES, KING, placeKind } from '../../../src/game2/imperialcity/places.ts';
import { texts } from '../../../src/game2/imperialcity/texts.ts';
import type { Pictures, Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { fashions } from '../lead/looks.ts';
import { limitKind, shopCounter, waresOf } from '../shop/counter.ts';

const { none, week, month } = limitKind;

/**
 * Values are plain here and become strings in gameConfig below. The team code reads
 * hczb_friend_atk back through Number(), so it has to stay numeric.
 */
const settings = {
  // Ours: how often each friend's heroes fight, and the challenges of a day.
  hczb_friend_atk: 3,
  hczb_num: 5,
  hczb_buy_num: 5,
  hczb_buy_cost: '1:1:50',
};

const WAYS_ID = 4106;

/** Three teams of guards for each city, and for the throne above them. Each place has them in another order. */
const garrisons = Array.from({ length: KING.city }, (_, i) =>
  [0, 1, 2].map((team) => npcTeam({ firstId: 1000 + 100 * i + 10 * team, lv: 30 + 8 * i - 3 * team })),
);
/**
 * Cities count from 1, so city must lie between 1 and KING.city. Place 0 gets teams 0, 1, 2; place
 * 1 gets 1, 2, 0; place 2 gets 2, 0, 1. The places of a city thus share its guards, whose rows are
 * entered once.
 */
const teamsOf = (city: number, place: number) => {
  const [one, two, three] = [0, 1, 2].map((team) => garrisons[city - 1]![(team + place) % 3]!.npc);
  return { npc: one!, npc2: two!, npc3: three! };
};

/**
 * The index of a gate goes into the id, the suitId and the order of the guards, so reordering this
 * list renumbers the places. Gates of the chest type also get an award row of type 3 below.
 */
const GATES = [
  ['外城', placeKind.loans],
  ['中军', 2],
  ['内城', placeKind.chest],
] as const;
const cities = Array.from({ length: CITIES }, (_, i) => i + 1);
const nameOf = (city: number): string => texts.HCZB_CITYNAME[city] ?? '';

/**
 * For city 2 and the third gate (i = 2) this gives id 6 and suitId 23. The ids run on without gaps
 * and must stay below the throne's 100.
 */
const places = cities.flatMap((city) =>
  GATES.map(([gate, type], i) => ({
    id: (city - 1) * 3 + i + 1,
    name: `${nameOf(city)}·${gate}`,
    city,
    suitId: 10 * city + i + 1,
    type,
    nextId: '0',
    ...teamsOf(city, i),
  })),
);
const throne = {
  id: 100,
  name: '凌霄宝座',
  city: KING.city,
  suitId: KING.seat,
  type: 2,
  nextId: '0',
  ...teamsOf(KING.city, 0),
};

/**
 * These numbers land in the cityId column of the type 1 awards, while type 3 rows hold a suitId
 * there. The third row gets cityId 6 and the award 60:1:120#1:1:90#2:1:60000.
 */
const HONOURS = [1, 3, 6, 10, 15] as const;

const wares = waresOf(
  ['32:5:1', '60:1:120', week, 5],
  ['14:5:1', '60:1:600', month, 2],
  ['13:5:1', '60:1:600', month, 2],
  ['3:5:3', '60:1:60', week, 10],
  ['203:5:1', '60:1:3000', month, 1],
  ['122:5:10', '60:1:80', none],
  ['2:5:20', '60:1:30', none],
);
// The counter and storeHczbConfig take the same wares, so what the table lists and what the
// counter sells cannot drift apart.
shopCounter({ type: 1, id: 8 }, wares);

export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  hczbSuitConfig: [...places, throne],
  hczbNpcConfig: garrisons.flatMap((teams) => teams.flatMap((team) => team.rows)),
  hczbRankConfig: [...cities, KING.city].map((cityId) => ({
    id: cityId,
    cityId,
    name: nameOf(cityId),
    dayAward: `60:1:${20 + 10 * cityId}#2:1:${5000 * cityId}`,
    award: cityId < 4 ? '0' : `60:1:${60 * cityId}#1:1:${20 * cityId}#3:5:${Math.ceil(cityId / 4)}`,
  })),
  hczbAwardConfig: [
    ...HONOURS.map((cityId, i) => ({
      id: i + 1,
      name: '荣耀宝箱',
      type: 1,
      cityId,
      award: `60:1:${40 * (i + 1)}#1:1:${30 * (i + 1)}#2:1:${20_000 * (i + 1)}`,
    })),
    ...places
      .filter(({ type }) => type === placeKind.chest)
      .map(({ suitId: cityId, city, name }) => ({
        id: 100 + city,
        name,
        type: 3,
        cityId,
        award: `60:1:${30 + 5 * city}#2:1:${10_000 + 2000 * city}#3:5:1`,
      })),
  ],
  storeHczbConfig: wares.map(({ num: limitationNum, ...row }) => ({ ...row, limitationNum })),
  currencyConfig: [
    {
      currencyId: 60,
      type: 1,
      name: '皇城令',
      quality: 4,
      intro: '驻守皇城所得的令牌，可在皇城商店中使用。',
      source: String(WAYS_ID),
      icon: 'image/PropIcon/currency60.png',
      showMsg: 1,
    },
  ],
  gainWayConfig: [
    {
      id: WAYS_ID,
      text: '皇城争霸',
      icon: 'image/gainWay/imperialCity.png',
      skipId: WAYS_ID,
      showAward: '0',
      systemOpenId: 54,
    },
  ],
};

/**
 * The position in [girl, man] is the sex in the file name: 0 for the girl, 1 for the man. Fashion
 * 2 gives lihui2_0 with person 10 and lihui2_1 with person 8.
 */
export const pictures: Pictures = {
  // The glory king in his fashion, by sex.
  ...Object.fromEntries(
    fashions.flatMap(({ id, man, girl }) =>
      [girl, man].map((person, sexId) => [`HuangChengZbs/lihui${id}_${sexId}.png`, { person }]),
    ),
  ),
  'image/PropIcon/currency60.png': { sign: 'checked-shield:gold' },
  'image/gainWay/imperialCity.png': { kind: 'sign', sign: 'checked-shield:gold' },
};

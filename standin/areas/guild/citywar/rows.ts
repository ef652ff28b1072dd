/** The land of the city war: states, cities with their guards, awards, the shop and the defence soul. */

import type { Pictures, Rows } from '../../../area.ts';
import { roadsOf } from '../../../art/draw/stateLand.ts';
import { neighboursOf } from '../../../art/draw/states.ts';
import { npcTeam } from '../../battle/foes.ts';
import { ladder } from '../../common/ladder.ts';
import { limitKind, shopCounter, waresOf } from '../../shop/counter.ts';

/**
 * Builds the tables of the city war from a few short lists. States get their ids from their order,
 * and each state's level picks the levels of its cities; these in turn decide the guards, awards
 * and income. Ids tie the tables together: cities name their guards, neighbours and random awards,
 * the shop names the cities that unlock goods, and the defence soul's setting names its skills.
 * Reordering a list therefore changes ids in several tables at once.
 */
const { none, week, month } = limitKind;

/** The states from the west to the east, row by row: name, level, and whether it is closed. */
const STATES = [
  ['凉州', 3, 'closed'],
  ['雍州', 2],
  ['幽州', 2],
  ['瀛州', 1],
  ['益州', 3, 'closed'],
  ['冀州', 3],
  ['豫州', 3],
  ['兖州', 2],
  ['青州', 1],
  ['梁州', 2, 'closed'],
  ['荆州', 2],
  ['徐州', 2],
  ['扬州', 1],
] as const;

/** The levels of a state's cities in their order, by the level of the state. The last one is the main city. */
const CITY_LEVELS: Readonly<Record<number, readonly number[]>> = {
  1: [1, 1, 2, 2, 2, 3, 4],
  2: [1, 2, 2, 2, 2, 3, 3, 4],
  3: [1, 1, 2, 2, 2, 3, 3, 3, 4],
};
const STEMS =
  '落霞 听松 白石 飞云 望月 青萝 栖凤 沧浪 紫竹 寒山 流萤 照水 桃溪 玉屏 龙门 雁回 金沙 碧潭 云台 清风 孤舟 丹枫 雪岭 梅花 赤壁 长亭 晓雾 灵泉 虎啸 鹿鸣 烟波 石梁 红叶 银川 松涛 柳营 鹤归 苍梧 朝阳 暮雨 钟鸣 天柱 沉香 琼花 锦屏 星落 渔歌 铁岭 凤鸣 临渊 采薇 踏雪'.split(
    ' ',
  );
const ENDINGS = ['关渡', '镇寨', '堡坊', '城府'];
/**
 * Goes through the 52 stems and switches to the other ending on each new round. City 0 is '落霞关',
 * city 52 is '落霞寨', and city 104, the last, is '落霞城': its level keeps it apart from city 0.
 */
const nameOf = (index: number, lv: number): string =>
  STEMS[index % STEMS.length]! + ENDINGS[lv - 1]![Math.floor(index / STEMS.length) % 2]!;

/**
 * An empty list becomes '0', which stands for no neighbours.
 */
const joinedIds = (ids: readonly number[]): string => ids.join('#') || '0';

/** Guards by the level of the state and of the city. */
const guards = [1, 2, 3].flatMap((state) =>
  [1, 2, 3, 4].map((city) => {
    // Runs from 1 to 10, and each state level begins where the main city of the one below stands:
    // state 2 with city 1 has rank 4, like state 1 with city 4. The strongest guards have level 90
    // and power 240,000.
    const rank = 3 * (state - 1) + city;
    const boss = city === 4 ? { boss: '守城大将' } : {};
    return {
      state,
      city,
      ...npcTeam({ firstId: 100 * state + 10 * city, lv: 30 + 6 * rank, power: 24_000 * rank, ...boss }),
    };
  }),
);

const places = STATES.flatMap(([, lv], state) =>
  CITY_LEVELS[lv]!.map((cityLv, sequence) => ({ state: state + 1, lv, cityLv, sequence })),
);
/**
 * The sequence counts from 0 but the id from 1, so the ninth city of state 7 is 709. There is room
 * for 99 cities in a state before ids would clash.
 */
export const cityId = (state: number, sequence: number): number => 100 * state + sequence + 1;

const cities = places.map(({ state, lv, cityLv, sequence }, index) => {
  // In a state of level 3 the main city is worth 7, which gives the award
  // '1:1:140#34:1:210#31:5:4' and the income '2:1:280#4:1:35'. The second part of the income
  // begins with cities of level 3.
  const worth = lv + cityLv;
  // Roads are pairs of sequences and are listed once, so a city has to look for itself at both
  // ends.
  const beside = roadsOf(lv).flatMap(([from, to]) => (from === sequence ? to : to === sequence ? from : []));
  return {
    id: cityId(state, sequence),
    name: nameOf(index, cityLv),
    stateBelongs: state,
    sequence,
    lv: cityLv,
    npc: guards.find((it) => it.state === lv && it.city === cityLv)!.npc,
    award: `1:1:${20 * worth}#34:1:${30 * worth}#31:5:${cityLv}`,
    cityRevenue: `2:1:${40 * worth}${cityLv > 2 ? `#4:1:${5 * worth}` : ''}`,
    attackAward: `34:1:${10 * worth}#2:1:${4000 * worth}`,
    randomAward: 900 + cityLv,
    isMainCity: cityLv === 4 ? 1 : 0,
    lastId: joinedIds(beside.map((other) => cityId(state, other))),
  };
});

/**
 * The chances add up to 10,000. The table is repeated for each city level under the types 901 to
 * 904, which is what randomAward of a city refers to.
 */
const RANDOM = [
  ['1:1:20', 3000],
  ['2:1:20000', 4000],
  ['31:5:1', 1250],
  ['3:5:1', 1000],
  ['32:5:1', 500],
  ['14:5:1', 250],
] as const;

/**
 * The order matters: lockOf goes by position and ties the fifth and sixth goods to cities 609 and
 * 709, the main cities of two open states of level 3. New goods belong behind the first four only
 * if they should be locked.
 */
const wares = waresOf(
  ['32:5:1', '34:1:300', week, 5],
  ['14:5:1', '34:1:1200', month, 2],
  ['3:5:3', '34:1:120', week, 10],
  ['122:5:10', '34:1:160', none],
  ['105:5:1', '34:1:500', week, 5],
  ['13:5:1', '34:1:900', month, 2],
);
/** The best goods are for guilds that hold the main city of a central state. */
const lockOf = (i: number): string => (i > 3 ? String(cityId(i + 2, 8)) : '0');
shopCounter({ type: 1, id: 4 }, wares);

/**
 * Each skill has the soul level that opens it, its name, its text and its bonus. The percentage
 * stands in the text and in the bonus, so both have to be changed together.
 */
const SKILLS = [
  [0, '破阵', '进攻城池时，全队攻击提升5%。', { atkPercent: 5 }],
  [5, '坚甲', '进攻城池时，全队防御提升10%。', { defPercent: 10 }],
  [10, '军医', '进攻城池时，全队生命提升10%。', { hpPercent: 10 }],
  [20, '神速', '进攻城池时，全队速度提升10%。', { spPercent: 10 }],
] as const;
/**
 * Skill ids count up from here by position, both in the setting below and in talentConfig.
 */
const FIRST_SKILL = 98_001;

/** The row of `gainWayConfig` that leads to the contests. */
const WAY = 4110;

/**
 * The two war times are in seconds; cities.ts multiplies them by 1000 to compare them with the
 * clock. The talent setting becomes '0:98001#5:98002#10:98003#20:98004'.
 */
const settings = {
  free_orders: 3,
  war_time: 3600,
  avoid_war_time: 3600,
  orders_max: 10,
  orders_cost: '1:1:50',
  orders_cost_add: 10,
  city_revenue_max: 7200,
  soul_military_talent: SKILLS.map(([lv], i) => `${lv}:${FIRST_SKILL + i}`).join('#'),
};

/**
 * A closed state gets openingTime 0, and cities.ts leaves the cities of such a state to the guards
 * at first. In the soul's table, cost is the price of leaving a level: '34:1:20#2:1:5000' at level
 * 0, and '0' at level 30, where the ladder ends.
 */
export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  tipsConfig: [
    { id: 213, text: '请先加入公会' },
    { id: 253, text: '只有会长、副会长与精英可以调动神兽' },
  ],
  gainWayConfig: [
    {
      id: WAY,
      text: '攻城战',
      skipId: 204,
      systemOpenId: 47,
      icon: 'image/gainWay/cityWar.png',
      recommend: 1,
      showAward: '0',
    },
  ],
  stateConfig: STATES.map(([name, lv, closed], i) => ({
    id: i + 1,
    name,
    lv,
    openingTime: closed ? 0 : 1,
    lastStateId: joinedIds(neighboursOf(i + 1)),
  })),
  cityConfig: cities,
  qunxiongNpcConfig: guards.flatMap(({ rows }) => rows),
  crossBossAwardConfig: [1, 2, 3, 4].flatMap((lv) =>
    RANDOM.map(([award, probability], i) => ({ id: 9000 + 10 * lv + i, type: 900 + lv, award, probability })),
  ),
  exploitConfig: [100, 300, 600, 1000, 2000, 4000, 8000, 15_000].map((num, i) => ({
    id: i + 1,
    num,
    award: `1:1:${30 * (i + 1)}#34:1:${40 * (i + 1)}#2:1:${20_000 * (i + 1)}`,
  })),
  exploitStoreConfig: wares.map(({ num: buyNum, ...row }, i) => ({
    ...row,
    buyNum,
    limitationCity: lockOf(i),
    sOrder: i + 1,
  })),
  soulMilitaryConfig: ladder(1, 0, 30, (lv) => ({
    cost: lv < 30 ? `34:1:${20 + 10 * lv}#2:1:${5000 * (lv + 1)}` : '0',
    hp: 400 * lv,
    atk: 40 * lv,
    def: 20 * lv,
    isShow: lv ? 1 : 0,
  })),
  talentConfig: SKILLS.map(([, name, intro, bonus], i) => ({
    id: FIRST_SKILL + i,
    name,
    intro,
    type: 1,
    array: '0',
    classes: '0',
    skillId: '0',
    ...bonus,
    icon: `DefenseSoul/DS_skill${i}_0.png`,
  })),
  propsConfig: [
    {
      id: 98,
      name: '军令',
      quality: 4,
      intro: '持此令可发兵攻城。免费次数用尽后，每次进攻消耗一枚。',
      icon: 'image/PropIcon/prop_98.png',
      type: 1,
      award: '0',
      cost: '0',
      source: String(WAY),
    },
  ],
  currencyConfig: [
    {
      currencyId: 34,
      type: 1,
      name: '军功',
      quality: 4,
      intro: '攻城略地所立的功劳，可在军功商店中使用，也可用来提升军魂。',
      source: String(WAY),
      icon: 'image/PropIcon/currency34.png',
      showMsg: 1,
    },
  ],
};

/**
 * The keys repeat the icon paths of the rows above, so a path has to be changed in both places.
 */
export const pictures: Pictures = {
  'image/gainWay/cityWar.png': { kind: 'sign', sign: 'castle:steel' },
  'image/PropIcon/prop_98.png': { sign: 'token:blue', quality: 4 },
  'image/PropIcon/currency34.png': { sign: 'flying-flag:gold' },
};

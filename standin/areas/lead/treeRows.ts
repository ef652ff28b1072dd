/** Methods of cultivation: free, timed and locked ones, of one to three tiers. */
import type { Pictures, Rows } from '../../area.ts';
import { TaskDataMsg } from '../task/deeds.ts';

/** Methods are comprehended with tea, and practised with cultivation. */
export const tea = (num: number): string => (num ? `4:5:${num}` : '0');
/**
 * A price of nothing is written as '0', not as a prop string with the number 0.
 */
const cultivation = (num: number): string => (num ? `4:1:${num}` : '0');

const NAMES = {
  hp: '生命',
  atk: '攻击',
  def: '防御',
  leadingAtk: '主角攻击',
  leadingSp: '主角速度',
  talismanDamage: '法宝伤害',
};
/**
 * Limiting the keys to those of NAMES ensures that inWords has a word for each gain.
 */
type Gains = Partial<Record<keyof typeof NAMES, number>>;

/**
 * A method without price is free, one without seconds has no wait, and one without need gets '0'.
 * need lists ids of xinfaLimitConfig joined by '#', not ids of methods: '2#3' points to the two
 * conditions with these ids. stage and tier together multiply the price of practising.
 */
interface Method {
  name: string;
  sign: string;
  stage: number;
  site: string;
  tiers: number;
  /** What each level adds. The talent of tier n adds 5 n times as much. */
  gains: Gains;
  text: string;
  price?: number;
  seconds?: number;
  need?: string;
}

/**
 * The position gives the id, counted from 1. Inserting or moving a method would shift the ids that
 * the conditions in xinfaLimitConfig, the free first levels of method 1 and the methods already
 * held by players refer to, so new ones belong at the end.
 */
const methods: readonly Method[] = [
  {
    name: '吐纳诀',
    sign: 'meditation:gold',
    stage: 1,
    site: '1:1',
    tiers: 1,
    gains: { hp: 30 },
    text: '一呼一吸，暗合天地。万般心法皆由此入门。',
  },
  {
    name: '青木长生功',
    sign: 'sprout:leaf',
    stage: 1,
    site: '2:1',
    tiers: 2,
    gains: { hp: 40, def: 2 },
    price: 5,
    need: '1',
    text: '取草木生发之意，气血绵长，生生不息。',
  },
  {
    name: '离火剑意',
    sign: 'sword-brandish:fire',
    stage: 1,
    site: '2:2',
    tiers: 2,
    gains: { atk: 4, leadingAtk: 8 },
    price: 10,
    seconds: 60,
    need: '1',
    text: '心中一点离火，出手便是燎原之势。',
  },
  {
    name: '玄水真经',
    sign: 'big-wave:blue',
    stage: 2,
    site: '1:1',
    tiers: 2,
    gains: { def: 4, leadingSp: 1 },
    price: 20,
    seconds: 600,
    need: '2#3',
    text: '上善若水，以至柔驰骋天下之至坚。',
  },
  {
    name: '九天御雷诀',
    sign: 'lightning-storm:gold',
    stage: 2,
    site: '1:2',
    tiers: 3,
    gains: { atk: 6, talismanDamage: 0.2 },
    price: 30,
    seconds: 1800,
    need: '4#5',
    text: '引九天之雷淬炼法宝，声动八荒。',
  },
  {
    name: '太上忘情诀',
    sign: 'yin-yang:steel',
    stage: 3,
    site: '1:1',
    tiers: 3,
    gains: { hp: 120, leadingAtk: 20 },
    price: 60,
    seconds: 3600,
    need: '6#7',
    text: '太上忘情，非是无情。修至深处，万法不能动其心。',
  },
];

const FIRST_TALENT = 22000;
/**
 * Rounding to one decimal removes floating-point noise: 0.2 * 3 would otherwise show as
 * 0.6000000000000001. Gains finer than a tenth would be lost.
 */
const scaled = (gains: Gains, by: number): Gains =>
  Object.fromEntries(Object.entries(gains).map(([key, value]) => [key, Number((value * by).toFixed(1))]));
/**
 * Only the talisman's damage is a percentage: { atk: 6, talismanDamage: 0.2 } reads
 * 攻击+6，法宝伤害+0.2%.
 */
const inWords = (gains: Gains): string =>
  (Object.keys(gains) as (keyof Gains)[])
    .map((key) => `${NAMES[key]}+${gains[key]}${key === 'talismanDamage' ? '%' : ''}`)
    .join('，');
const talent = (id: number, gains: Gains) => ({ id, name: '心法天赋', type: 1, intro: inWords(gains), ...gains });

/** Pictures 1 and 3 have eleven nodes, 2 and 4 ten. */
const pictureOf = (id: number, tier: number): number => (((id - 1) * 2 + (tier - 1) * 3) % 4) + 1;
const tiersOf = ({ tiers }: Method): number[] => Array.from({ length: tiers }, (_, i) => i + 1);

/**
 * Row 0 is the state before the first node, so there is one row more than nodes and lv equals the
 * index. Method 2 uses pictures 3 and 2, hence 11 + 10 nodes and the rows 200 to 221, the last
 * with nextId -1. An id leaves two digits for the level, so a method must stay below 100 rows. The
 * gains are totals, not steps: level 0 already has one portion and level 9 has ten. cost is the
 * price of leaving the level, and levels 0 to 2 of method 1 are free.
 */
function levelsOf(method: Method, id: number) {
  const nodes = tiersOf(method).flatMap((tier) => {
    const count = pictureOf(id, tier) % 2 ? 11 : 10;
    return Array.from({ length: count }, (_, i) => ({ tier, place: i + 1, isLast: i + 1 === count }));
  });
  return [{ tier: 1, place: 0, isLast: false }, ...nodes].map(({ tier, place, isLast }, lv) => ({
    id: id * 100 + lv,
    stage: id,
    lv,
    tier,
    place,
    nextId: lv < nodes.length ? id * 100 + lv + 1 : -1,
    tierImage: `LeadingRole/tier${pictureOf(id, tier)}.png`,
    placeImage: `LeadingRole/${isLast ? 'gate' : 'node'}`,
    cost: cultivation(id === 1 && lv < 3 ? 0 : 100 * method.stage * tier),
    ...scaled(method.gains, lv + 1),
  }));
}

/**
 * Method 2, tier 1 has 22021. The talents of the bonuses start at 22500, so the two ranges would
 * meet only at a method with id 50.
 */
const talentId = (id: number, tier: number): number => FIRST_TALENT + id * 10 + tier;
/**
 * The levels are computed once here because two tables need them: xinfaAddConfig lists them, and
 * xinfaConfig looks up where each tier ends.
 */
const numbered = methods.map((method, i) => ({ method, id: i + 1, levels: levelsOf(method, i + 1) }));

/**
 * The number is how many methods must be complete. It cannot usefully exceed the number of
 * methods, and the last entry already asks for all six.
 */
const completions: readonly [num: number, talents: Gains[]][] = [
  [1, [{ hp: 500 }, { leadingAtk: 100 }]],
  [2, [{ atk: 80 }, { talismanDamage: 3 }]],
  [4, [{ hp: 2000 }, { leadingSp: 10 }]],
  [6, [{ atk: 300 }, { talismanDamage: 8 }]],
];
/**
 * bonus counts from 0 here although the row's id counts from 1: the row with id 1 has the talents
 * 22500 and 22501. Both xinfaMaxConfig and talentConfig must pass the same index.
 */
const completionTalent = (bonus: number, index: number): number => FIRST_TALENT + 500 + bonus * 10 + index;

/**
 * progressTalent pairs the last level of each tier with its talent. Method 2 ends its tiers at
 * levels 11 and 21, which gives '11:22021#21:22022'. Talent 22022 is scaled by 5 * 2, so its hp of
 * 40 becomes 400 and its def of 2 becomes 20.
 */
export const rows: Rows = {
  xinfaConfig: numbered.map(({ id, levels, method }) => ({
    id,
    name: method.name,
    stage: method.stage,
    site: method.site,
    text: method.text,
    need: method.need ?? '0',
    cost: tea(method.price ?? 0),
    times: method.seconds ?? 0,
    image: `LeadingRole/method${id}.png`,
    progressTalent: tiersOf(method)
      .map((tier) => `${levels.findLast((it) => it.tier === tier)?.lv}:${talentId(id, tier)}`)
      .join('#'),
  })),
  xinfaAddConfig: numbered.flatMap(({ levels }) => levels),
  xinfaLimitConfig: [
    { id: 1, taskCondition: 301, conditionNum: '1:5', text: '吐纳诀修至5级' },
    { id: 2, taskCondition: 201, conditionNum: '0:6' },
    { id: 3, taskCondition: 301, conditionNum: '2:5', text: '青木长生功修至5级' },
    { id: 4, taskCondition: 201, conditionNum: '0:11' },
    { id: 5, taskCondition: 301, conditionNum: '3:11', text: '离火剑意修至11级' },
    { id: 6, taskCondition: 201, conditionNum: '0:14' },
    { id: 7, taskCondition: TaskDataMsg.TOWEER_LV, conditionNum: '0:30', text: '登上通天塔第30层' },
  ],
  xinfaMaxConfig: completions.map(([num, talents], i) => ({
    id: i + 1,
    num,
    cost: tea(num * 10),
    addition: talents.map((_, index) => completionTalent(i, index)).join('#'),
  })),
  talentConfig: [
    ...numbered.flatMap(({ id, method }) =>
      tiersOf(method).map((tier) => talent(talentId(id, tier), scaled(method.gains, 5 * tier))),
    ),
    ...completions.flatMap(([, talents], i) =>
      talents.map((gains, index) => talent(completionTalent(i, index), gains)),
    ),
  ],
  gameConfig: [
    { name: 'lead_atk_coefficient', value: '5' },
    { name: 'lead_sp_coefficient', value: '3' },
  ],
};

/**
 * The method pictures are numbered by position, just like the image column. The placeImage of a
 * level is only the stem, 'LeadingRole/node' or 'LeadingRole/gate', and the pictures add _0 or _1
 * to it.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(methods.map(({ sign }, i) => [`LeadingRole/method${i + 1}.png`, { kind: 'skill', sign }])),
  ...Object.fromEntries(
    [1, 2, 3, 4].map((n) => [`LeadingRole/tier${n}.png`, { kind: 'prospect', width: 720, height: 1104 }]),
  ),
  'LeadingRole/node_0.png': { kind: 'skill', sign: 'sun-radiations:gold' },
  'LeadingRole/node_1.png': { kind: 'greyDisc' },
  'LeadingRole/gate_0.png': { kind: 'skill', sign: 'lotus:pink' },
  'LeadingRole/gate_1.png': { kind: 'skill', sign: 'lotus:dusk' },
};

/** The floors of the three temples, the levels of the endless bosses, and what both give. */
import { joined, type Pictures, type Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { wayTo } from '../common/ways.ts';
import { heroes } from '../hero/heroes.ts';
import { copper, pills } from '../hero/prices.ts';
import { type StarMap, sitesOf, starDust, starPiece, starSand, TO_TEMPLE } from './starmap/pieces.ts';

/**
 * Must stay a multiple of `TIER`, as the number of tiers is `FLOORS / TIER`, here 20 / 5 = 4. With
 * a remainder the last floors would find no tier.
 */
const FLOORS = 20;
export const LEVELS = 20;
/** The grade that each of five floors asks of the one before it: the first takes any, the others a better one. */
const NEEDED = [5, 3, 3, 2, 2] as const;
const NUMBERS = '一二三四五六七八九十';
/**
 * Holds for 1 to 99: up to ten it is one character, above that the tens, 十 and the units. 14 gives
 * 十四 without a leading 一, 20 gives 二十 without a unit, and 21 gives 二十一.
 */
export const numeral = (n: number): string =>
  n <= 10
    ? NUMBERS[n - 1]!
    : `${n >= 20 ? NUMBERS[Math.floor(n / 10) - 1] : ''}十${n % 10 ? NUMBERS[(n % 10) - 1] : ''}`;

/**
 * Floor 7 of temple 2 is 207. `temple.ts` gets the floor back with `% 100`, so a temple must stay
 * below 100 floors.
 */
export const floorId = (temple: number, floor: number): number => 100 * temple + floor;
/**
 * The same scheme as for floors. The two sets of ids stay apart because temples are 1 to 3 and
 * bosses 4 to 6, so the first level of the first boss is 401.
 */
export const levelId = (boss: number, level: number): number => 100 * boss + level;

export const TICKET = 3860;

/** The guardians of the temples, each with the index of his hero, and words on how to fight him. */
const GUARDIANS = [
  ['紫微帝君', 8, '弱点&爆发伤害#强项&为部下恢复生命#建议&先集中攻击他本人'],
  ['南斗星君', 21, '弱点&减防与控制#强项&使后排中毒#建议&带上能解毒的英雄'],
  ['北斗星君', 33, '弱点&高命中英雄#强项&突袭并沉默后排#建议&后排放一名护卫'],
] as const;
/**
 * The place in this list decides the type of the boss (4, 5, 6) and the star map whose sand and
 * pieces he gives (1, 2, 3), so reordering moves both.
 */
const BOSSES = [
  ['贪狼星君', 14],
  ['破军星君', 27],
  ['七杀星君', 39],
] as const;
/**
 * The index wraps around, so a short list of heroes still yields somebody.
 */
const heroAt = (index: number) => heroes[index % heroes.length]!;
/**
 * The boss comes first, then at most four guards. `turn` picks those whose id leaves the same
 * remainder by 7, so turn 9 takes ids with remainder 2, and the guards repeat after seven floors.
 */
const withGuards = (index: number, turn: number): number[] => {
  const boss = heroAt(index);
  const guards = heroes.filter(({ id }) => id !== boss.id && id % 7 === turn % 7).slice(0, 4);
  return [boss.id, ...guards.map(({ id }) => id)];
};

/** Each group gives one of its awards, by chance. */
const groups: { type: number; awards: readonly (readonly [award: string, probability: number])[] }[] = [];
/**
 * Registers the group and hands back its id, so that a row can name it at once.
 * `crossBossAwardConfig` reads the list when `rows` is built, so each call has to come before
 * that. The probabilities of a group add up to 10,000.
 */
function group(type: number, ...awards: (readonly [award: string, probability: number])[]): number {
  groups.push({ type, awards });
  return type;
}

/** So many floors share all awards but the star piece. */
const TIER = 5;
function tierOf(temple: StarMap, tier: number) {
  // Ten ids are set aside for each tier: three shared groups, then one for the piece of each of
  // its five floors. Temple 1 has 3900 to 3907 for its first tier, and temple 3 ends at 4137,
  // below the bosses' groups from 4200 on.
  const first = 3800 + 100 * temple + 10 * tier;
  const certain = group(first, [copper(8000 * (tier + 1)), 10_000]);
  const sand = group(first + 1, [starSand(temple, 4 + 2 * tier), 7000], [starSand(temple, 8 + 4 * tier), 3000]);
  const extra = group(first + 2, [starDust(3 + tier), 6000], [starDust(5 + tier), 4000]);
  return { first, certain, sand, extra };
}
const tiersOf = (temple: StarMap) => Array.from({ length: FLOORS / TIER }, (_, tier) => tierOf(temple, tier));
/**
 * Built once for each temple. Calling `tierOf` for every floor would register the shared groups
 * five times under the same ids.
 */
const tiers = { 1: tiersOf(1), 2: tiersOf(2), 3: tiersOf(3) };

/** What a floor shows, and what it gives: the better the grade, the more groups. */
function awardsOf(temple: StarMap, floor: number) {
  // `floor` counts from zero here, so index 7, the eighth floor, lies in tier 1.
  const tier = Math.floor(floor / TIER);
  const { first, certain, sand, extra } = tiers[temple][tier]!;
  // The sites take turns from floor to floor. The number goes to the `tier` parameter of
  // `starPiece`, so `pieces(2)` is one piece of the second tier, not two pieces.
  const pieces = (num: number) => starPiece(temple, (floor % sitesOf(temple)) + 1, num);
  // Only this group differs within a tier. Index 7 of temple 1 has `first` 3910 and so gets group
  // 3915.
  const piece = group(first + 3 + (floor % TIER), [pieces(1), 6000], [pieces(2), 3000], [starDust(10), 1000]);
  const joinedIds = (...groups: number[]): string => groups.join('#');
  return {
    showAward: joined([pieces(1), starSand(temple, 4 + 2 * tier), starDust(3 + tier)]),
    award: joinedIds(certain, sand, extra, piece),
    award1: joinedIds(certain, sand, extra),
    award2: joinedIds(certain, sand, sand),
    award3: joinedIds(certain, sand),
    award4: joinedIds(certain),
  };
}

const floors = GUARDIANS.flatMap(([boss, index], t) =>
  Array.from({ length: FLOORS }, (_, i) => {
    const temple = (t + 1) as StarMap;
    const id = floorId(temple, i + 1);
    // Ten ids are left for each team, which has five heroes at most. Power grows by 15% a floor
    // and by a tenth of the base for each further temple: 200,000, then 230,000 in temple 1, and
    // 220,000 at the start of temple 2.
    const foes = npcTeam({
      firstId: 10 * id,
      heroIds: withGuards(index, i),
      lv: 40 + 4 * i,
      power: 200_000 * 1.15 ** i * (1 + 0.1 * t),
      boss,
    });
    // The condition names the floor before and the grade it needs: 102 has `101:3`, 104 has
    // `103:2`, and 106 starts the cycle again with `105:5`. The first floor has none to ask for.
    const row = {
      id,
      name: `第${numeral(i + 1)}重`,
      type: temple,
      npc: foes.npc,
      icon: '',
      openCondition: i === 0 ? '0' : `${id - 1}:${NEEDED[i % 5]}`,
      ...awardsOf(temple, i),
    };
    return { row, foes: foes.rows };
  }),
);

const levels = BOSSES.flatMap(([boss, index], b) =>
  Array.from({ length: LEVELS }, (_, i) => {
    const type = b + 4;
    const map = (b + 1) as StarMap;
    const id = levelId(type, i + 1);
    const group1 = 4200 + 100 * b + i;
    // Steeper than the floors: each level has 1.35 times the power of the last, so the first boss
    // goes from 350,000 to 472,500 at level 2.
    const foes = npcTeam({
      firstId: 10 * id,
      heroIds: withGuards(index, i),
      lv: 40 + 4 * i,
      power: 350_000 * 1.35 ** i * (1 + 0.1 * b),
      boss,
    });
    // Called for its effect alone, as the id is already known. Sand and dust grow by one with each
    // level, while the piece stays in the first tier.
    group(
      group1,
      [starSand(map, 3 + i), 5000],
      [starDust(2 + i), 3000],
      [starPiece(map, (i % sitesOf(map)) + 1, 1), 2000],
    );
    // `nextId` chains the levels, 401 to 402 and so on, and -1 ends the chain at level 20.
    const row = {
      id,
      type,
      lv: i + 1,
      nextId: i + 1 < LEVELS ? id + 1 : -1,
      npc: foes.npc,
      award: String(group1),
      text: `首领等级达到${i + 1}级`,
    };
    return { row, foes: foes.rows };
  }),
);

/** An award for everybody, for each second floor and each third level that somebody has cleared. */
const firsts = [
  ...floors.filter((_, i) => i % 2 === 0).map(({ row: { id, type } }) => ({ systemType: 1, type, checkpointId: id })),
  ...levels.filter((_, i) => i % 3 === 0).map(({ row: { id, type } }) => ({ systemType: 2, type, checkpointId: id })),
].map((it, i) => ({
  id: i + 1,
  ...it,
  award: joined([`1:1:${30 + 5 * (it.checkpointId % 100)}`, pills(20), `${TICKET}:5:1`]),
}));

/**
 * The first number is how many floors must be cleared in a temple. `blessingOf` takes the last
 * entry that is reached, so these have to ascend.
 */
const blessings = [
  [3, '全体英雄生命提升 3%', 'lotus:pink', { hpPercent: 3 }],
  [6, '全体英雄攻击提升 3%', 'crossed-swords:steel', { atkPercent: 3 }],
  [10, '全体英雄防御提升 5%', 'checked-shield:blue', { defPercent: 5 }],
  [15, '全体英雄生命与攻击各提升 8%', 'polar-star:gold', { hpPercent: 8, atkPercent: 8 }],
] as const;
const TALENT = 38_001;

/**
 * A hero with id 12 is shown as `1211#1221#1231`, from slots 1 to 3. The id of an award is ten
 * times its group plus its place, which leaves room for ten awards in a group.
 */
export const rows: Rows = {
  zwsdConfig: GUARDIANS.map(([name, index, text], i) => ({
    id: i + 1,
    type: i + 1,
    name,
    image: `hero${heroAt(index).id}.png`,
    talentId: '',
    showHeroId: [1, 2, 3].map((slot) => (heroAt(index).id * 10 + slot) * 10 + 1).join('#'),
    text,
  })),
  zwsdCheckpointConfig: floors.map(({ row }) => row),
  zwsdBossAwardConfig: levels.map(({ row }) => row),
  zwsdNpcConfig: [...floors, ...levels].flatMap(({ foes }) => foes),
  zwsdFirstConfig: firsts,
  crossBossAwardConfig: groups.flatMap(({ type, awards }) =>
    awards.map(([award, probability], i) => ({ id: 10 * type + i, award, type, probability })),
  ),
  talentConfig: blessings.map(([, intro, , gain], i) => ({
    id: TALENT + i,
    name: '神殿庇护',
    intro,
    icon: `image/skill/blessing${i + 1}.png`,
    type: 1,
    array: '0',
    classes: '0',
    skillId: '0',
    ...gain,
  })),
  propsConfig: [
    {
      id: TICKET,
      name: '星辰令',
      quality: 4,
      intro: '每日次数用尽后，凭此令仍可挑战紫微神殿一次。',
      icon: 'image/PropIcon/starTicket.png',
      type: 1,
      award: '0',
      cost: '0',
      source: String(TO_TEMPLE),
    },
  ],
  gainWayConfig: [
    wayTo(TO_TEMPLE, '紫微神殿', { skipId: 1103, systemOpenId: 79, icon: 'image/gainWay/starTemple.png' }),
  ],
  gameConfig: [
    { name: 'zwsd_atk_num', value: '3' },
    { name: 'zwsd_privilege_num', value: '2' },
    { name: 'zwsd_talent_id', value: blessings.map(([floor], i) => `${floor}:${TALENT + i}`).join('#') },
    { name: 'zwsd_atk_award', value: `${TICKET}:5:1` },
  ],
};

/**
 * The blessing paths are put together just as in `talentConfig`, so a change of naming has to be
 * made in both.
 */
export const pictures: Pictures = {
  'image/PropIcon/starTicket.png': { sign: 'ticket:gold' },
  'image/gainWay/starTemple.png': { sign: 'polar-star:gold' },
  ...Object.fromEntries(blessings.map(([, , sign], i) => [`image/skill/blessing${i + 1}.png`, { sign }])),
};

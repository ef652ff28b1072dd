/** The pieces that are worn on the three star maps, their suits, and what maps and pieces are raised with. */
import { itemType, type Pictures, type Rows } from '../../../area.ts';

/** The row of `gainWayConfig` that leads to the star temple, whose floors give pieces and materials. */
export const TO_TEMPLE = 3861;

/** By map: a star for each site, with its sign. */
const stars = {
  1: {
    天府: 'fire-ring:fire',
    天梁: 'sun-radiations:gold',
    天机: 'burning-meteor:fire',
    天同: 'dragon-orb:jade',
    天相: 'medal:gold',
    七杀: 'crossed-swords:steel',
  },
  2: {
    太阳: 'sunrise:fire',
    太阴: 'moon:violet',
    文昌: 'secret-book:blue',
    文曲: 'tied-scroll:paper',
    左辅: 'checked-shield:blue',
    右弼: 'jeweled-chalice:gold',
    天魁: 'gem-pendant:gold',
  },
  3: {
    天枢: 'polar-star:gold',
    天璇: 'crystal-ball:violet',
    天玑: 'round-star:gold',
    天权: 'yin-yang:steel',
    玉衡: 'floating-crystal:blue',
    开阳: 'thunderball:gold',
    摇光: 'snowflake-1:blue',
  },
} as const;
export type StarMap = keyof typeof stars;
/**
 * Has to list the same numbers as the keys of `stars`, since most tables here are built by walking
 * through it.
 */
export const MAPS: readonly StarMap[] = [1, 2, 3];
/**
 * A site is the place of its star in the list, counted from 1. Inserting a star in the middle
 * would shift the later sites, and with them the ids of pieces that players hold.
 */
const starsOf = (map: StarMap) => Object.entries(stars[map]).map(([name, sign], i) => ({ name, sign, site: i + 1 }));
/**
 * Six for map 1 and seven for the others.
 */
export const sitesOf = (map: StarMap): number => starsOf(map).length;

/** By tier: what the piece is made of, and its quality. */
const tiers = [
  ['青铜', 3],
  ['白玉', 4],
  ['赤金', 5],
  ['琉璃', 6],
  ['星辰', 7],
] as const;
const TOP = tiers.length;

/** Each map is strengthened with its own sand. */
const sands = { 1: 3851, 2: 3852, 3: 3853 } as const;
/**
 * Unlike the sands, these two serve all maps: dust for advancing pieces, dew for refining sites.
 */
const [DUST, DEW] = [3854, 3855];
/**
 * The form is id, type and number, as `elementsOf` reads it back in `maps.ts`.
 */
const prop = (id: number, num: number): string => `${id}:${itemType.prop}:${num}`;
export const starSand = (map: StarMap, num: number): string => prop(sands[map], num);
export const starDust = (num: number): string => prop(DUST, num);
export const starDew = (num: number): string => prop(DEW, num);

/**
 * Map 2, site 3, tier 4 gives 2034. There is one digit for the tier and two for the site.
 */
const idOf = (map: number, site: number, tier: number): number => map * 1000 + site * 10 + tier;
/** A piece for awards; tiers go from 1 to 5. */
export const starPiece = (map: StarMap, site: number, tier: number, num = 1): string =>
  `${idOf(map, site, tier)}:${itemType.starEquip}:${num}`;
export const pieceId = idOf;
const iconOf = (map: number, site: number, tier: number): string => `image/PropIcon/star${map}_${site}_${tier}.png`;

/** From the third tier on, a step also takes a spare piece of the first one. */
function advanceCost(map: StarMap, site: number, tier: number): string {
  // The top tier has no next step. Its `nextId` is -1, which makes advancing refuse before this
  // price is used.
  if (tier === TOP) return '0';
  // `tier` is the one the piece has now: 10 dust from the first, 20 from the second, and 30 plus a
  // piece from the third.
  return tier < 3 ? starDust(tier * 10) : `${starDust(tier * 10)}#${starPiece(map, site, 1)}`;
}

/**
 * Shared by the table, the pictures and `designOf` in `maps.ts`, so that all three agree on ids
 * and values.
 */
export const pieceRows = MAPS.flatMap((map) =>
  starsOf(map).flatMap(({ name, site }) =>
    tiers.map(([stuff, quality], i) => {
      const tier = i + 1;
      // The sites take turns in what they favour: 1, 4 and 7 health, 2 and 5 attack, 3 and 6
      // defence. Odd sites also raise the health percentage of the map, even ones its attack. Site
      // 4 in tier 2 thus has 480 health, 20 attack, 8 defence and 2 in `atkPercentZwsd`, and gives
      // 160 experience when fed.
      return {
        id: idOf(map, site, tier),
        name: stuff + name,
        type: map,
        quality,
        siteId: site,
        classLv: tier,
        hp: site % 3 === 1 ? 240 * tier : 120 * tier,
        atk: site % 3 === 2 ? 24 * tier : 10 * tier,
        def: site % 3 === 0 ? 12 * tier : 4 * tier,
        hpPercent: tier === TOP ? 1 : 0,
        hpPercentZwsd: site % 2 ? tier : 0,
        atkPercentZwsd: site % 2 ? 0 : tier,
        source: String(TO_TEMPLE),
        cost: advanceCost(map, site, tier),
        nextId: tier === TOP ? -1 : idOf(map, site, tier + 1),
        exp: 40 * tier * tier,
        icon: iconOf(map, site, tier),
        image: iconOf(map, site, tier),
        effect: quality < 5 ? 'image/zwsd/0' : `image/zwsd/${quality}.json`,
      };
    }),
  ),
);

/**
 * Sets of three, six and seven pieces, for each tier. Map 1 has just six sites, so its set of
 * seven is left out. The id joins map, number and tier: three pieces of tier 1 on map 1 are 131.
 * Sets of six add a health percentage, and those of seven attack as well.
 */
const suitRows = MAPS.flatMap((map) =>
  [3, 6, 7].flatMap((num) =>
    num > sitesOf(map)
      ? []
      : tiers.map((_, i) => ({
          id: map * 100 + num * 10 + i + 1,
          type: map,
          num,
          classLv: i + 1,
          hp: 100 * num * (i + 1),
          atk: 8 * num * (i + 1),
          def: 4 * num * (i + 1),
          hpPercent: num > 3 ? i + 1 : 0,
          atkPercent: num > 6 ? i + 1 : 0,
        })),
  ),
);

/** What a level takes grows by this with each level. */
const EXP_STEP = 100;
export const LAST_LEVEL = 50;
/**
 * The price for leaving level `lv`: 300 from level 3 to 4. All 49 steps together take 122,500
 * points, or 2,450 grains of sand.
 */
export const expFor = (lv: number): number => lv * EXP_STEP;

export const LAST_REFINING = 10;
/**
 * `lv` is the level reached so far, so a site takes 1 + 2 + … + 10 = 55 dew in all.
 */
export const refineCost = (lv: number): string => (lv === LAST_REFINING ? '0' : starDew(lv + 1));

/**
 * For each thing its name, its sign and its words. The keys come from the constants above, so an
 * id is changed in one place.
 */
const things = {
  [sands[1]]: ['南斗星砂', 'ore:fire', '南斗星君座前的星砂，可强化南斗之轮。'],
  [sands[2]]: ['中天星砂', 'ore:gold', '中天星辰落下的星砂，可强化中天之轮。'],
  [sands[3]]: ['北斗星砂', 'ore:blue', '北斗七星磨出的星砂，可强化北斗之轮。'],
  [DUST]: ['星尘', 'magic-swirl:violet', '星辰燃尽后的微尘，用于星辰装备升阶。'],
  [DEW]: ['星露', 'water-drop:blue', '夜半凝于星盘的清露，用于精炼星位。'],
} as const;
/**
 * Used for the rows and for the pictures, which keeps both on the same path. It takes strings as
 * well, because `Object.entries` turns the ids into strings.
 */
const thingIcon = (id: string | number): string => `image/PropIcon/starThing${id}.png`;
/**
 * Both the `award` of the sand rows and the strengthening in `maps.ts` use this, so what is shown
 * matches what is given.
 */
export const SAND_EXP = 50;

/**
 * Levels run from 1 to 50, and the last asks for no experience. Refining has eleven rows for each
 * site, as level 0 is a row of its own, and -1 ends its chain. In `zwsdCompoundConfig` the `cost`
 * lists the pieces that may be converted, which are those of the first two tiers.
 */
export const rows: Rows = {
  zwsdEquipConfig: pieceRows,
  zwsdEquipSuitConfig: suitRows,
  zwsdLvConfig: MAPS.flatMap((map) =>
    Array.from({ length: LAST_LEVEL }, (_, i) => ({
      id: map * 1000 + i + 1,
      type: map,
      lv: i + 1,
      hp: 80 * (i + 1),
      atk: 6 * (i + 1),
      def: 3 * (i + 1),
      sp: Math.floor((i + 1) / 5),
      hpPercentZwsd: Math.floor(i / 2),
      exp: i + 1 < LAST_LEVEL ? expFor(i + 1) : 0,
    })),
  ),
  zwsdCompoundConfig: MAPS.map((map) => ({
    id: map,
    award: starDust(8),
    cost: starsOf(map)
      .flatMap(({ site }) => [idOf(map, site, 1), idOf(map, site, 2)])
      .join('#'),
  })),
  zwsdRefineConfig: MAPS.flatMap((map) =>
    starsOf(map).flatMap(({ site }) =>
      Array.from({ length: LAST_REFINING + 1 }, (_, lv) => ({
        id: map * 10_000 + site * 100 + lv,
        type: map,
        siteId: site,
        lv,
        cost: refineCost(lv),
        nextId: lv === LAST_REFINING ? -1 : map * 10_000 + site * 100 + lv + 1,
        hpPercent: lv / 2,
        atkPercent: lv / 4,
        defPercent: lv / 4,
      })),
    ),
  ),
  zwsdRefineSuitConfig: MAPS.flatMap((map) =>
    Array.from({ length: LAST_REFINING }, (_, i) => ({
      id: map * 100 + i + 1,
      type: map,
      classLv: i + 1,
      hpPercent: i + 1,
      atkPercent: (i + 1) / 2,
      defPercent: (i + 1) / 2,
    })),
  ),
  propsConfig: Object.entries(things).map(([id, [name, , intro]]) => ({
    id: Number(id),
    name,
    quality: 4,
    intro,
    icon: thingIcon(id),
    type: 1,
    // The experience that one grain of sand gives to its map.
    award: Number(id) === DUST || Number(id) === DEW ? '0' : String(SAND_EXP),
    cost: '0',
    source: String(TO_TEMPLE),
  })),
  gameConfig: [
    { name: 'zwsd_cost_prop', value: Object.values(sands).join('#') },
    { name: 'zwsd_compound', value: '10' },
  ],
};

/**
 * `siteId` counts from 1, the list from 0. The tiers of a star share its sign and differ by
 * quality.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    pieceRows.map(({ icon, type, siteId, quality }) => [icon, { sign: starsOf(type)[siteId - 1]!.sign, quality }]),
  ),
  ...Object.fromEntries(Object.entries(things).map(([id, [, sign]]) => [thingIcon(id), { sign }])),
};

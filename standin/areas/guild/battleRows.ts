/** Grades, awards and settings of the guild battle. */
import type { Pictures, Rows } from '../../area.ts';

/**
 * Builds the tables that the battle reads through rowsOf and setting, and the pictures that belong
 * to them. The order of the tiers carries meaning: a tier's position gives its lv and gradingType,
 * which link grades, rank awards and chest awards. Inserting a tier therefore shifts all that
 * follow.
 */
const TIERS = [
  ['青铜', 'medal:wood', 3],
  ['白银', 'medal:steel', 3],
  ['黄金', 'medal:gold', 3],
  ['铂金', 'laurels-trophy:steel', 3],
  ['钻石', 'cut-diamond:blue', 3],
  ['王者', 'laurels-trophy:gold', 1],
] as const;
const FIRST_STEP = 300;

/**
 * Makes 16 grades, with lv counting tiers and danLv counting single grades. The points needed are
 * 0, 300, 750, 1350 and so on, each step 150 longer than the one before. A tier with one step gets
 * no number in its name.
 */
const grades = TIERS.flatMap(([tier, sign, steps], i) =>
  Array.from({ length: steps }, (_, step) => ({
    tier,
    sign,
    lv: i + 1,
    name: steps > 1 ? `${tier}${step + 1}` : tier,
  })),
).map((grade, i) => ({ ...grade, danLv: i + 1, exp: (FIRST_STEP * i * (i + 3)) / 4 }));

/**
 * One icon for a whole tier, but lettering for each grade. Rows and pictures both take their paths
 * from these two functions, so they match.
 */
const icon = (lv: number): string => `GuildBattle/grade${lv}.png`;
const lettering = (danLv: number): string => `GuildBattle/gradeName${danLv}.png`;

const settings = {
  // Defenders can be attacked at three strengths: in percent of their own, and the factor for the feats.
  faction_feats1: 60,
  faction_feats2: 80,
  faction_feats3: 100,
  faction_feats_num: 100,
  faction_feats_coefficient1: 0.5,
  faction_feats_coefficient2: 0.8,
  faction_feats_coefficient3: 1.2,
  faction_attack_max: 30,
};

/**
 * First and last rank of each band. The -1 means no upper end, and the mail's search tests for it.
 */
const PLACES = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 6],
  [7, 10],
  [11, -1],
] as const;

export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  tipsConfig: [
    { id: 183, text: '公会战尚未开启' },
    { id: 188, text: '今日进攻次数已用完' },
    { id: 191, text: '本场轮空，没有敌方城池' },
    { id: 192, text: '你已经开启过宝箱了' },
    { id: 193, text: '未参加上一场公会战，不能开启宝箱' },
  ],
  factionGradingLvConfig: grades.map(({ name, lv, danLv, exp }, i) => ({
    id: i + 1,
    name,
    lv,
    danLv,
    exp,
    icon: icon(lv),
    image: lettering(danLv),
    awardFirst: `1:1:${50 * danLv}#13:1:${100 * danLv}`,
    award: `1:1:${30 * danLv}#13:1:${200 * danLv}#2:1:${10_000 * danLv}`,
  })),
  factionAwardConfig: TIERS.flatMap((_, tier) =>
    PLACES.map(([min, max], place) => {
      // Better tiers and better places multiply: ranks 4 to 6 in the lowest tier give 2 * 3 = 6,
      // and so an award of 120, 30 and 18000. The ids stay unique as long as a tier has fewer than
      // ten bands.
      const worth = (tier + 2) * (PLACES.length - place);
      return {
        id: 10 * (tier + 1) + place + 1,
        gradingType: tier + 1,
        min,
        max,
        award: `13:1:${20 * worth}#1:1:${5 * worth}#2:1:${3000 * worth}`,
      };
    }),
  ),
  factionBoxAwardConfig: TIERS.flatMap((_, tier) =>
    [
      `1:1:${60 * (tier + 1)}:10000`,
      `13:1:${80 * (tier + 1)}`,
      `2:1:${20_000 * (tier + 1)}`,
      `7:1:${30 * (tier + 1)}`,
    ].map((award, i) => ({ id: 10 * (tier + 1) + i + 1, gradingType: tier + 1, type: 1, award })),
  ),
};

export const pictures: Pictures = Object.fromEntries([
  ...TIERS.map(([, sign], i) => [icon(i + 1), { kind: 'sign', sign, width: 200, height: 200 }] as const),
  ...grades.map(
    ({ name, danLv }) => [lettering(danLv), { kind: 'lettering', word: name, width: 200, height: 50 }] as const,
  ),
]);

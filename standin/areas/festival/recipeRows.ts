/** The recipes of the four seasons, their fragments, and the awards for those who know them. */
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { way } from './ways.ts';

/** What draws take, and what surplus fragments become. */
export const [TICKET, SPICE] = [1, 2];
/**
 * Builds the text for tickets, spice and fragments alike; they share one type and differ by id.
 */
export const recipeThing = (id: number, num: number): string => `${id}:${itemType.recipeThing}:${num}`;
/**
 * Recipes 1 to 12 have fragments 11 to 22, clear of the ids of ticket and spice.
 */
export const fragmentOf = (recipe: number): number => 10 + recipe;

/**
 * Limits both giving and receiving: the settings below show it, and the handlers in `recipes.ts`
 * check against it.
 */
export const MOST_GIFTS = 5;
export const boxKind = { top: 1, bottom: 2 } as const;

/**
 * The number of seasons is also the number of dishes in a tier, so it appears in each calculation
 * of tier and season.
 */
const seasons = ['春', '夏', '秋', '冬'];
/** The tiers of recipes, the easiest first. In `dishes`, each tier has one dish of every season. */
const tiers = [
  { numMax: 3, quality: 2, recover: 1, cost: 3, weight: 5, rewards: '1:1:50#3:5:2' },
  { numMax: 4, quality: 3, recover: 2, cost: 5, weight: 3, rewards: '1:1:100#31:5:1' },
  { numMax: 5, quality: 4, recover: 3, cost: 8, weight: 2, rewards: '1:1:150#32:5:1' },
];
/**
 * The position decides everything else about a dish. The tenth, at index 9, gets id 10, tier
 * floor(9 / 4) = 2, the hardest, and season 9 % 4 + 1 = 2, summer. Moving a line would change the
 * id, fragments and needs of dishes.
 */
const dishes = [
  ['青团', 'dumpling-bao:leaf', '艾草揉进糯米里，一口便是整个春天。'],
  ['荷叶鸡', 'roast-chicken:gold', '荷叶包鸡，黄泥封口，揭开时满屋清香。'],
  ['桂花蟹', 'crab:fire', '秋风起，蟹脚痒。桂花酒蒸蟹，膏满黄肥。'],
  ['糖葫芦', 'dango:red', '山楂裹上冰糖，咬开时又脆又酸又甜。'],
  ['桃花酥', 'cookie:pink', '三月采桃花，和面起酥，层层如瓣。'],
  ['冰瓜盅', 'watermelon:red', '井水镇瓜，挖空盛果，暑气一扫而空。'],
  ['南瓜羹', 'pumpkin:fire', '老南瓜慢火熬到金黄，暖胃又暖心。'],
  ['腊八粥', 'bowl-of-rice:wood', '八样米豆煮一夜，岁末的第一碗暖意。'],
  ['龙井虾仁', 'shrimp:peach', '明前龙井点河虾，茶香清浅，虾肉弹牙。'],
  ['莲子甜汤', 'lotus:pink', '新采莲子去芯，与百合同煮，清心安神。'],
  ['栗子糕', 'cake-slice:gold', '栗子磨粉过筛三遍，入口即化。'],
  ['长寿面', 'noodles:gold', '一碗只有一根面，愿食者岁岁长安。'],
] as const;

/**
 * `award` is what one draw or exchange brings, a single fragment; `rewards` is what learning the
 * recipe brings. The tier is spread first so that `recover` and `cost`, mere numbers there, are
 * replaced by texts naming the spice.
 */
export const recipes = dishes.map(([, , text], i) => {
  const id = i + 1;
  const { weight, quality: _, ...tier } = tiers[Math.floor(i / seasons.length)]!;
  return {
    ...tier,
    id,
    award: recipeThing(fragmentOf(id), 1),
    type: (i % seasons.length) + 1,
    recruit: String(weight),
    recover: recipeThing(SPICE, tier.recover),
    cost: recipeThing(SPICE, tier.cost),
    icon: `FourFood/dish${id}.png`,
    image: '0',
    smallicon: '0',
    text,
    version: 1,
  };
});

/**
 * Here `need` is how many recipes must be known, from whichever season.
 */
const top = (
  [
    [3, '1:1:200'],
    [6, '31:5:3'],
    [9, '32:5:3'],
    [12, '14:5:2'],
  ] as const
).map(([need, award], i) => ({ id: i + 1, type: boxKind.top, need, award, text: `学会${need}道食谱`, version: 1 }));
/**
 * Here `need` is the number of a season, all of whose recipes must be known. Ids start at 11 to
 * stay clear of the boxes above, since the opened boxes of both kinds share one list.
 */
const bottom = ['1:1:300', '104:5:10', '13:5:2', '32:5:5'].map((award, i) => ({
  id: 11 + i,
  type: boxKind.bottom,
  need: i + 1,
  award,
  text: `学会全部${seasons[i]}季食谱`,
  version: 1,
}));
export const boxes = [...top, ...bottom];

const iconOf = (id: number): string => `image/PropIcon/recipe${id}.png`;
const smallIconOf = (id: number): string => `image/PropIcon/smallIcon${itemType.recipeThing}_${id}.png`;
const thing = (id: number, name: string, quality: number, intro: string) => ({
  currencyId: id,
  type: itemType.recipeThing,
  name,
  quality,
  intro,
  source: String(way.recipes),
  icon: iconOf(id),
});

/**
 * A dish's sign serves twice, as the icon of its fragments and on its card, which also takes the
 * quality of the tier.
 */
export const pictures: Pictures = Object.fromEntries([
  ...[
    [TICKET, 'chopsticks:red'],
    [SPICE, 'chili-pepper:red'],
  ].flatMap(([id, sign]) => [
    [iconOf(Number(id)), { sign }],
    [smallIconOf(Number(id)), { sign }],
  ]),
  ...dishes.flatMap(([, sign], i) => [
    [iconOf(fragmentOf(i + 1)), { sign }],
    [`FourFood/dish${i + 1}.png`, { kind: 'dishCard', sign, quality: tiers[Math.floor(i / seasons.length)]!.quality }],
  ]),
]);

export const rows: Rows = {
  activityFoodConfig: recipes,
  activityFoodAwardConfig: boxes,
  currencyConfig: [
    thing(TICKET, '寻味签', 4, '在四时食谱中寻访一次美味，活动结束后作废。'),
    thing(SPICE, '百味香料', 3, '分解多余的食谱碎片所得，可兑换尚缺的碎片，活动结束后作废。'),
    ...dishes.map(([name], i) => {
      // Must find the tier the same way as `recipes` does, or the text would promise another
      // number of fragments than learning asks for.
      const { numMax, quality } = tiers[Math.floor(i / seasons.length)]!;
      return thing(fragmentOf(i + 1), name, quality, `食谱碎片，集齐${numMax}个即可学会这道菜。`);
    }),
  ],
  gameConfig: [
    { name: 'activity_food_prop', value: recipeThing(TICKET, 1) },
    { name: 'activity_food_give', value: String(MOST_GIFTS) },
    { name: 'activity_food_get', value: String(MOST_GIFTS) },
    { name: 'activity_food_prize', value: '1:1:30' },
  ],
};

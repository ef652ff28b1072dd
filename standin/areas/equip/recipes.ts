/** What the smithy makes, and of what. */
import type { Pictures, Rows } from '../../area.ts';
import { CLASSES, copper, METALS, props, realmOf, recipeId, SLOTS, SURFACES } from './kinds.ts';

/** The prop that unlocks a class's recipes; those of the first class need none. */
export const drawingOf = (classLv: number): number => 122 + classLv;
/**
 * The time for one piece, by class. The smithy takes a VIP's saving off it.
 */
const SECONDS = [10, 30, 60];
export const IRON = 101;
const [JADE, CRYSTAL, METEOR, SCALE] = [102, 103, 104, 105];

/** An ingredient's place, cost for a piece of the first class, weights of the five qualities, and pity points. */
const INGREDIENTS = [
  [1, (times: number) => props(IRON, 3 * times), [50, 30, 15, 5, 0], 2],
  [1, (times: number) => props(JADE, 2 * times), [20, 35, 30, 12, 3], 4],
  [2, (times: number) => copper(2000 * times), [40, 30, 20, 8, 2], 1],
  [2, (times: number) => props(CRYSTAL, times), [10, 25, 40, 20, 5], 4],
  [3, (times: number) => props(METEOR, times), [0, 0, 40, 45, 15], 8],
  [3, (times: number) => props(SCALE, times), [0, 0, 0, 60, 60], 15],
] as const;

/**
 * Both the rows and the pictures are drawn from this list. Name and sign are built just as for the
 * ordinary piece of the same class and slot, so a recipe looks like what it makes.
 */
const recipes = CLASSES.flatMap((classLv) =>
  SLOTS.map(({ slot, noun, shapes }) => ({
    classLv,
    slot,
    smithingId: recipeId(classLv, slot),
    name: METALS[classLv - 1] + noun,
    sign: `${shapes[0]}:${SURFACES[classLv - 1]}`,
  })),
);
/**
 * Recipe ids overlap with piece ids, so the file name needs its own prefix beside the `equip`
 * icons.
 */
const iconOf = (smithingId: number): string => `image/EquipIcon/recipe${smithingId}.png`;
const drawingIcon = (classLv: number): string => `image/EquipIcon/drawing${classLv}.png`;
/**
 * Classes 2 and 3, the ones whose recipes have an unlock cost.
 */
const DRAWN_CLASSES = CLASSES.slice(1);

/**
 * Recipe 21 is the first slot of class 2. Its third ingredient gets id 212, costs `2:1:4000` and
 * has the probability text `0:40:1#0:30:2#0:20:3#0:8:4#0:2:5`, where the middle number is the
 * weight and the last the quality. `finish` in smithing.ts reads the parts by these positions. It
 * pools the weights of the chosen ingredients, so one ingredient's weights need not add up to 100.
 */
export const rows: Rows = {
  equipSmithingConfig: recipes.map(({ classLv, slot, smithingId, name }) => ({
    smithingId,
    name,
    classLv,
    type: slot,
    realmLv: realmOf(classLv),
    icon: iconOf(smithingId),
    unlockCost: classLv > 1 ? props(drawingOf(classLv), 1) : '0',
    time: SECONDS[classLv - 1]!,
  })),
  equipIngredientsConfig: recipes.flatMap(({ smithingId, classLv }) =>
    INGREDIENTS.map(([type, costOf, weights, guaranteed], i) => ({
      id: smithingId * 10 + i,
      smithingId,
      type,
      cost: costOf(classLv),
      guaranteed,
      probability: weights.map((weight, grade) => `0:${weight}:${grade + 1}`).join('#'),
    })),
  ),
  propsConfig: DRAWN_CLASSES.map((classLv) => ({
    id: drawingOf(classLv),
    name: `${METALS[classLv - 1]}图纸`,
    quality: classLv + 2,
    icon: drawingIcon(classLv),
    type: 1,
    intro: `有了它，锻坊的师傅便能打造${classLv}阶装备。`,
    award: '0',
    cost: '0',
    source: '10',
  })),
  gameConfig: [
    { name: 'equip_smithing_vip', value: '1' },
    { name: 'equip_smithing_guaranteed', value: '100' },
  ],
};

/**
 * A drawing's quality is worked out here and again in its propsConfig row, so the two formulas
 * must change together.
 */
export const pictures: Pictures = Object.fromEntries([
  ...recipes.map(
    ({ smithingId, classLv, sign }) => [iconOf(smithingId), { kind: 'item', sign, quality: classLv + 1 }] as const,
  ),
  ...DRAWN_CLASSES.map(
    (classLv) => [drawingIcon(classLv), { kind: 'item', sign: 'scroll-unfurled:paper', quality: classLv + 2 }] as const,
  ),
]);

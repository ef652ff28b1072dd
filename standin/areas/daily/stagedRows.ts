/** The staged trial: three ladders of levels and chests, and the goods of the chests and the shop. */
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { way } from '../offers/ways.ts';
import { limitKind, waresOf } from '../shop/counter.ts';

/**
 * Divides the power curve, whose last step is LEVELS - 1, and ends each ladder: the level with
 * this number gets nextId -1 instead of a following id.
 */
export const LEVELS = 15;
/**
 * These levels hold no rival's reward: their award and awardWarmakes are '0', and awardShop names
 * the difficulty, which is the awardId of the goods below. The last level, 15, is a fight.
 */
const CHEST_LEVELS: readonly number[] = [4, 8, 12];
const [FIGHT, CHEST] = [1, 2];
/** About the combat power of the first and the last rival of each difficulty. */
const POWERS = [
  [70_000, 240_000],
  [450_000, 800_000],
  [500_000, 1_600_000],
] as const;

/**
 * An award string puts the id first and the count last; 19 has to match the currencyId in
 * currencyConfig below.
 */
const badges = (num: number): string => `19:1:${num}`;

const levels = POWERS.flatMap(([first, last], i) =>
  Array.from({ length: LEVELS }, (_, step) => {
    const [difficulty, levelId] = [i + 1, step + 1];
    // Difficulty 2, level 7 gets 207. The factor of 100 keeps the ladders apart as long as a
    // ladder has fewer than 100 levels, and lets nextId be id + 1.
    const id = 100 * difficulty + levelId;
    const isChest = CHEST_LEVELS.includes(levelId);
    // Grows by a constant factor per level, so step 0 gives exactly `first` and step 14 exactly
    // `last`. In difficulty 1, level 8 has step 7, half of the way: 70000 * (240000 / 70000) **
    // 0.5 is about 129615.
    const power = Math.round(first * (last / first) ** (step / (LEVELS - 1)));
    // The three prizes take turns by step. Difficulty 2, level 7 has step 6 and so the first prize
    // with 2000 * 2 * 7 = 28000, next to 10 * 2 + 2 * 7 = 34 badges. Chest levels use up a turn
    // too, though their prize is dropped.
    const prize = [`2:1:${2000 * difficulty * levelId}`, `122:5:${difficulty}`, '1:1:20'][step % 3]!;
    return {
      id,
      difficulty,
      levelId,
      type: isChest ? CHEST : FIGHT,
      min: power,
      max: Math.round(power * 1.1),
      nextId: levelId < LEVELS ? id + 1 : -1,
      award: isChest ? '0' : `${badges(10 * difficulty + 2 * levelId)}#${prize}`,
      awardShop: isChest ? String(difficulty) : '0',
      awardWarmakes: isChest ? '0' : `1:${itemType.trialPass}:${4 * difficulty}`,
    };
  }),
);

/** The goods of the chests, the same in each difficulty: award, price, and how many tenths that is of the usual. */
const goods = [
  ['2:5:20', '2:1:40000', 8],
  ['121:5:280', '1:1:60', 7],
  ['31:5:2', '1:1:70', 7],
  ['3:5:5', '1:1:90', 10],
  ['122:5:5', '1:1:15', 5],
  ['32:5:1', '1:1:130', 6],
] as const;

const { day, week, month, none } = limitKind;
export const wares = waresOf(
  ['32:5:1', badges(400), week, 5],
  ['14:5:1', badges(2400), month, 2],
  ['204:8:10', badges(1600), month, 3],
  ['123:5:2', badges(300), week, 6],
  ['3:5:2', badges(120), day, 3],
  ['122:5:5', badges(200), none],
  ['2:5:20', badges(90), none],
);

export const rows: Rows = {
  qimenConfig: levels,
  qimenAwardStoreConfig: POWERS.flatMap((_, i) =>
    goods.map(([award, cost, discount], step) => ({
      id: 10 * (i + 1) + step,
      awardId: i + 1,
      realmMin: 0,
      realmMax: 999,
      award,
      cost,
      discount,
      probability: 1,
    })),
  ),
  storeQimenConfig: wares,
  tipsConfig: [{ id: 148, text: '阵中英雄已全部阵亡，请调整阵型' }],
  gameConfig: [
    { name: 'qimen_num', value: '1' },
    { name: 'qimen_show_power', value: POWERS.map(([, last]) => last).join('#') },
  ],
  currencyConfig: [
    {
      currencyId: 19,
      type: itemType.currency,
      name: '遁甲令',
      quality: 4,
      intro: '在遁甲试炼中击败对手所得，可在遁甲商店中使用。',
      source: String(way.trials),
      icon: 'image/PropIcon/currency19.png',
    },
  ],
};

export const pictures: Pictures = {
  'image/PropIcon/currency19.png': { sign: 'yin-yang:steel' },
};

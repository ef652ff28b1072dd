/** Formations and bonds. */
import type { Pictures, Rows } from '../../area.ts';

/**
 * The position gives the id, counted from 1, which saved line-ups refer to. numId lists the open
 * slots, five in each formation, and checkedTeam refuses a hero in any other.
 */
const formations = [
  { name: '鹤翼阵', playerLv: 0, numId: '1#3#5#7#9', sign: 'feathered-wing:steel' },
  { name: '锋矢阵', playerLv: 10, numId: '2#4#6#7#9', sign: 'pointy-sword:steel' },
  { name: '磐石阵', playerLv: 20, numId: '1#2#3#7#9', sign: 'checked-shield:blue' },
  { name: '五行阵', playerLv: 35, numId: '2#4#5#6#8', sign: 'yin-yang:steel' },
  { name: '偃月阵', playerLv: 50, numId: '1#3#4#6#8', sign: 'moon:gold' },
  { name: '北斗阵', playerLv: 100, numId: '2#5#7#8#9', sign: 'polar-star:gold' },
];

/** Percent of hit points, attack, defence and speed. */
type Bonus = readonly [hp: number, atk?: number, def?: number, sp?: number];
/**
 * A step asks either for races or for classes. The one that is absent becomes '-1' in the row.
 */
interface Step {
  race?: string;
  classes?: string;
  text: string;
  bonus: Bonus;
}

/**
 * The condition is "race:count", so race 1 gives '1:3' for the first step and '1:5' for the
 * second.
 */
const ofRace = (race: number, name: string, three: Bonus, five: Bonus): Step[] => [
  { race: `${race}:3`, text: `${name}:3`, bonus: three },
  { race: `${race}:5`, text: `${name}:5`, bonus: five },
];

/**
 * The order gives the groupId and the number of the icon. The steps of a bond go from the weaker
 * to the stronger, because their position becomes lv.
 */
const bonds: { name: string; sign: string; steps: Step[] }[] = [
  { name: '天庭之威', sign: 'sunrise:fire', steps: ofRace(1, '天庭', [5, 5], [12, 12]) },
  { name: '幽冥之影', sign: 'lantern', steps: ofRace(2, '幽冥', [0, 6, 0, 2], [0, 14, 0, 5]) },
  { name: '蓬莱之息', sign: 'lotus:pink', steps: ofRace(3, '蓬莱', [8, 0, 4], [18, 0, 10]) },
  { name: '人间之志', sign: 'crossed-swords:steel', steps: ofRace(4, '人间', [0, 5, 5], [0, 12, 12]) },
  { name: '洪荒之力', sign: 'dragon-head:gold', steps: ofRace(5, '洪荒', [4, 7], [10, 15]) },
  { name: '五方来朝', sign: 'yin-yang:steel', steps: [{ race: '0:5', text: '不同阵营:5', bonus: [8, 8, 8, 3] }] },
  {
    name: '攻守兼备',
    sign: 'checked-shield:blue',
    steps: [
      { classes: '1:1#2:1', text: '坦克:1#输出:1', bonus: [3, 3] },
      { classes: '1:1#2:2#4:1', text: '坦克:1#输出:2#治疗:1', bonus: [6, 6] },
    ],
  },
  {
    name: '奇袭',
    sign: 'wingfoot:leaf',
    steps: [{ classes: '3:1#5:2', text: '辅助:1#刺客:2', bonus: [0, 4, 0, 2.5] }],
  },
];

/**
 * The rows and the pictures both get their paths from these two helpers, so an icon and its
 * picture cannot drift apart.
 */
const formationIcon = (index: number): string => `image/formation/formation${index + 1}.png`;
const bondIcon = (index: number): string => `image/formation/bond${index + 1}.png`;

export const rows: Rows = {
  formationConfig: formations.map(({ sign: _, ...row }, i) => ({ id: i + 1, icon: formationIcon(i), ...row })),
  heroRaceEffectConfig: bonds.flatMap(({ name, steps }, group) =>
    steps.map(({ race = '-1', classes = '-1', text, bonus }, step) => {
      // Trailing zeros may be left out: [8, 0, 4] means no attack and no speed, but the 0 in the
      // middle is needed to keep the places.
      const [hpPercent, atkPercent = 0, defPercent = 0, spPercent = 0] = bonus;
      // The second step of 幽冥之影, at index 1, has id 2 * 10 + 1 = 21, groupId 2 and lv 2. A bond
      // has room for ten steps before its ids run into the next group.
      const row = { id: (group + 1) * 10 + step, groupId: group + 1, lv: step + 1, name, icon: bondIcon(group) };
      return { ...row, race, classes, text, hpPercent, atkPercent, defPercent, spPercent };
    }),
  ),
  tipsConfig: [{ id: 149, text: '没有可以上阵的英雄' }],
};

export const pictures: Pictures = Object.fromEntries([
  ...formations.map(({ sign }, i) => [formationIcon(i), { kind: 'sign', sign }]),
  ...bonds.map(({ sign }, i) => [bondIcon(i), { kind: 'sign', sign }]),
]);

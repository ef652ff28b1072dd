/** The boss challenge: two bosses in five difficulties, and its awards. */
import { joined, type Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { heroes } from '../hero/heroes.ts';
import { copper, pills } from '../hero/prices.ts';

/** The bosses by name, with the place in `heroes` of the hero whom each looks like, and how he is beaten. */
const BOSSES = [
  ['炎魔君', 11, '为全队套上护盾，阵亡后可能复活。集中火力，先击倒他身边的护卫。'],
  ['玄冥龟', 26, '铜甲能吸收三成伤害，受击后防御还会提升，又会吞噬面前的英雄。多用持续伤害与减防。'],
] as const;
/** About the combat power of each difficulty. */
const POWERS = [150_000, 320_000, 560_000, 900_000, 1_500_000];
const VERSION = 1;

const bosses = BOSSES.flatMap(([name, index, text], b) =>
  POWERS.map((power, i) => {
    const id = 10 * (b + 1) + i + 1;
    const hero = heroes[index % heroes.length]!;
    const guards = heroes.filter(({ id: it }) => it % 6 === (b + i) % 6 && it !== hero.id).slice(0, 4);
    const foes = npcTeam({
      firstId: 10 * id,
      heroIds: [hero.id, ...guards.map((it) => it.id)],
      lv: 45 + 20 * i,
      power: power * (1 + 0.1 * b),
      boss: name,
    });
    const row = {
      id,
      type: b + 1,
      name,
      difficulty: i + 1,
      npc: foes.npc,
      award: joined([`1:1:${30 * (i + 1)}`, copper(15_000 * (i + 1)), pills(30 * (i + 1)), `123:5:${i + 1}`]),
      showNpc: `image/HeroBigAction/hero${hero.id}.sk`,
      showIcon: `image/HeroHead/hero${hero.id}_${hero.quality}_0.png`,
      map: '',
      text,
      showSkill: [1, 2, 3].map((slot) => `${hero.id * 10 + slot}:1`).join('#'),
      version: VERSION,
    };
    return { row, foes: foes.rows };
  }),
);

const goals = [
  [1, '1:1:50#2:1:20000'],
  [3, '1:1:80#121:5:20'],
  [6, '1:1:100#31:5:2'],
  [10, '1:1:150#32:5:1'],
  [15, '1:1:200#123:5:5'],
  [20, '1:1:300#90001:5:5'],
] as const;
/** Awards by rank: the first and the last percent of the ranking that get each. */
const bands = [
  [0, 1, '1:1:2000#32:5:10#90001:5:20#123:5:20'],
  [2, 5, '1:1:1200#32:5:6#90001:5:10#123:5:12'],
  [6, 20, '1:1:800#32:5:3#123:5:8'],
  [21, 50, '1:1:500#31:5:5#123:5:5'],
  [51, 100, '1:1:200#31:5:2#2:1:100000'],
] as const;

export const rows: Rows = {
  activityChallengeConfig: bosses.map(({ row }) => row),
  npcChallengeConfig: bosses.flatMap(({ foes }) => foes),
  activityChallengeAwConfig: goals.map(([num, award], i) => ({
    id: i + 1,
    text: `累计挑战首领 ${num} 次`,
    num,
    award,
    version: VERSION,
  })),
  activityChallengeRankConfig: bands.map(([start, end, award], i) => ({
    id: i + 1,
    start,
    end,
    award,
    version: VERSION,
  })),
  gameConfig: [{ name: 'activity_challenge_num', value: '3' }],
};

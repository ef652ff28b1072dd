/** The hero trial's bosses of each day, and the awards for passing many of them. */
import { joined, type Rows } from '../../../area.ts';
import { ingots } from '../../adventure/curve.ts';
import { npcTeam } from '../../battle/foes.ts';
import { heroes } from '../../hero/heroes.ts';
import { copper, pills } from '../../hero/prices.ts';

/**
 * Generates a week of trial bosses, four a day with rising difficulty, each with a team of guards
 * and an award. `bosses` keeps each config row beside its enemies' rows, and `rows` then splits
 * the two into separate tables. The goals for total clears are written by hand and numbered by
 * position.
 */
export const DAYS = 7;
/**
 * One string for each day, easiest boss first. Names are split at spaces, so a name can't contain
 * one, and each string needs as many names as there are `POWERS`.
 */
const NAMES = [
  '巡山小妖 黑风怪 虎先锋 独角兕王',
  '精细鬼 黄袍怪 金角大王 牛魔王',
  '奔波儿灞 灵感大王 红孩儿 九头虫',
  '伶俐虫 白骨夫人 蝎子精 玉面狐王',
  '有来有去 金鱼怪 百眼魔君 九灵元圣',
  '刁钻古怪 玉兔精 狮驼王 青狮怪',
  '古怪刁钻 犀牛怪 蜘蛛女王 金翅大鹏',
].map((names) => names.split(' '));
/** About the combat power of each difficulty. */
const POWERS = [120_000, 300_000, 550_000, 850_000];

const bosses = NAMES.flatMap((names, d) =>
  names.map((name, i) => {
    // Day and difficulty can be read from the id: the third boss of the second day is 203.
    const id = 100 * (d + 1) + i + 1;
    const hero = heroes[(7 * d + 5 * i + 3) % heroes.length]!;
    // Up to four guards whose ids leave the same remainder by 6, without the boss's own hero, who
    // would otherwise appear twice.
    const guards = heroes.filter(({ id: it }) => it % 6 === (d + i) % 6 && it !== hero.id).slice(0, 4);
    // Ids ten apart leave room for the five fighters: boss 203 starts at 2030, boss 204 at 2040.
    // Power grows 5% of the base a day, so the last day's hardest boss has 850,000 * 1.3 =
    // 1,105,000.
    const foes = npcTeam({
      firstId: 10 * id,
      heroIds: [hero.id, ...guards.map((it) => it.id)],
      lv: 45 + 20 * i,
      power: POWERS[i]! * (1 + 0.05 * d),
      boss: name,
    });
    const row = {
      id,
      day: d + 1,
      name,
      difficulty: i + 1,
      npc: foes.npc,
      award: joined([ingots(20 * (i + 1)), copper(10_000 * (i + 1)), pills(40 * (i + 1)), `123:5:${i + 1}`]),
      showIcon: `image/HeroHead/hero${hero.id}_${hero.quality}_0.png`,
      showNpc: `image/HeroBigAction/hero${hero.id}.sk`,
      map: '',
    };
    return { row, foes: foes.rows };
  }),
);

/**
 * Type 0 counts clears of whatever difficulty; another type counts those of the difficulty with
 * that number. Inserting a goal in the middle would change the ids of those after it, by which
 * claimed awards are remembered.
 */
const goals: readonly (readonly [text: string, type: number, num: number, award: string])[] = [
  ['累计通关 1 次试炼', 0, 1, '1:1:50#2:1:20000'],
  ['累计通关 3 次试炼', 0, 3, '1:1:80#121:5:20'],
  ['累计通关 8 次试炼', 0, 8, '1:1:120#31:5:2'],
  ['累计通关 15 次试炼', 0, 15, '1:1:200#32:5:1'],
  ['累计通关 3 次噩梦难度', 3, 3, '1:1:150#123:5:5'],
  ['累计通关 3 次地狱难度', 4, 3, '1:1:300#90001:5:5'],
];

export const rows: Rows = {
  activityTrialConfig: bosses.map(({ row }) => row),
  npcTrialConfig: bosses.flatMap(({ foes }) => foes),
  activityTrialAwardConfig: goals.map(([text, type, num, award], i) => ({ id: i + 1, text, day: 0, type, num, award })),
  tipsConfig: [{ id: 174, text: '活动尚未开启' }],
  gameConfig: [
    { name: 'activity_trial_strength', value: '10' },
    { name: 'activity_trial_awards', value: joined(goals.map(([, , , award]) => award)) },
  ],
};

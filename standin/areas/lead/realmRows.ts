/** Five realms of four steps each, with their tasks and awards. */
import { TO_HEROES } from '../../../src/game/hero/limits.ts';
import { leadFeature, leadWay } from '../../../src/game/lead/features.ts';
import type { Pictures, Rows } from '../../area.ts';
import { wayTo } from '../common/ways.ts';
import { TaskDataMsg } from '../task/deeds.ts';

const REALMS = ['练气', '筑基', '金丹', '元婴', '化神'];
const STEPS = ['初期', '中期', '后期', '圆满'];
const PLACES = ['170:430', '540:360', '200:260', '410:162'];
/**
 * 5 realms of 4 steps give 20 levels. Level 20 is the end of the chain: it has no tasks, costs '0'
 * and has -1 as its nextId.
 */
const HIGHEST = REALMS.length * STEPS.length;
const FIRST_TASK = 22000;

/** The `source` of props that come from the realm: its row of `gainWayConfig`. */
export const FROM_REALM = String(leadWay.realm);

const BREAK_PILL = 2200;
export const pills = (num: number): string => `${BREAK_PILL}:5:${num}`;

const levels = Array.from({ length: HIGHEST }, (_, i) => i + 1);
/**
 * The realm counts from 1 and the step from 0, which is why nameOf subtracts 1 from the first
 * only. Level 10 gives ceil(10 / 4) = 3 and (10 - 1) % 4 = 1, hence 金丹中期.
 */
const realmOf = (lv: number): number => Math.ceil(lv / STEPS.length);
const stepOf = (lv: number): number => (lv - 1) % STEPS.length;
const nameOf = (lv: number): string => `${REALMS[realmOf(lv) - 1]}${STEPS[stepOf(lv)]}`;

/**
 * The parameter and the target end up joined as conditionNum, where the realm's claim reads the
 * part after the colon as the number to reach.
 */
type Task = [name: string, condition: number, parameter: number, target: number, skip: number];
const { USER_LV, MAOXIAN_LEVEL, HERO_LV, HERO_TUPO, POWER_USER, TOWEER_LV, HANGUP_AWARD, MAKEEQUIP_COUNT } =
  TaskDataMsg;

const level = (n: number): Task => [`玩家等级达到${n}级`, USER_LV, 0, n, 1];
/**
 * Of these builders only this one uses the parameter: the level goes there and the number of
 * heroes is the target, so heroes(3, 10) becomes '10:3'.
 */
const heroes = (count: number, lv: number): Task => [`${count}名英雄达到${lv}级`, HERO_LV, lv, count, TO_HEROES];
const cleared = (n: number): Task => [`通过第${n}关历练`, MAOXIAN_LEVEL, 0, n, 1];
const idle = (n: number): Task => [`领取${n}次历练收益`, HANGUP_AWARD, 0, n, 1];
const breaks = (n: number): Task => [`英雄累计突破${n}次`, HERO_TUPO, 0, n, TO_HEROES];
const tower = (n: number): Task => [`登上通天塔第${n}层`, TOWEER_LV, 0, n, 4];
const forged = (n: number): Task => [`累计锻造${n}件装备`, MAKEEQUIP_COUNT, 0, n, 201];
const duels = (n: number): Task => [`累计挑战竞技场${n}次`, TaskDataMsg.ARENA_COUNT, 0, n, 204];
/** Entering the secret realm with this id or a higher one. */
const secret = (name: string, id: number): Task => [`进入秘境“${name}”`, TaskDataMsg.SECERT_CLASS, 0, id, 5];
const trial = (n: number): Task => [`炼狱试炼通过第${n}关`, TaskDataMsg.YUJIEPASS, 0, n, 5];
const guild: Task = ['加入公会', TaskDataMsg.ADDGUILD, 0, 1, 206];
const chapters = (n: number): Task => [`挑战武林传奇${n}次`, TaskDataMsg.HEROSL_COUNT, 0, n, 5];
/**
 * The name counts in units of ten thousand but the target is the full number: power(2) asks for
 * 20000.
 */
const power = (n: number): Task => [`战力达到${n}万`, POWER_USER, 0, n * 10_000, TO_HEROES];

/** The tasks of the first levels. Level 4 has none, so those before it bring the pills for its breakthrough, too. */
const early: readonly (readonly Task[])[] = [
  [level(5), heroes(1, 5), idle(1)],
  [level(10), heroes(3, 10), cleared(8)],
  [level(16), breaks(2), tower(3)],
  [],
  [level(24), heroes(5, 20), forged(1)],
  [level(30), cleared(24), power(2)],
  [level(35), heroes(3, 35), duels(5)],
];
/**
 * Keyed by level and read by later() alone, so an entry for one of the first seven levels would
 * have no effect. Levels that are absent here, such as 10 and 14, get a number of breakthroughs
 * instead.
 */
const special: Readonly<Record<number, Task>> = {
  8: secret('赤焰原', 5),
  9: guild,
  11: trial(10),
  12: secret('流沙古城', 9),
  13: chapters(5),
  15: trial(20),
  16: secret('龙骨荒原', 13),
};
/**
 * The hero level stops at 80 while the player level goes on rising: level 18 asks for player level
 * 90, three heroes at 80 and 36 breakthroughs.
 */
const later = (lv: number): Task[] => [level(lv * 5), heroes(3, Math.min(lv * 5, 80)), special[lv] ?? breaks(lv * 2)];

/**
 * The id holds the level and the position, so level 10 has 22100 to 22102, and more than ten tasks
 * would run into the next level's ids. The empty entry of level 4 is not nullish and so does not
 * fall through to later(). Awards go by position and there are three, so a fourth task would have
 * none. The first brings lv + 2 pills against a breakthrough cost of lv: levels 1 to 3 bring 12
 * and use 6, which leaves 6 for the 4 that level 4 costs.
 */
const tasksOf = (lv: number) =>
  (lv === HIGHEST ? [] : (early[lv - 1] ?? later(lv))).map(([name, taskCondition, parameter, target, skip], i) => ({
    id: FIRST_TASK + lv * 10 + i,
    type: 7,
    name,
    taskCondition,
    conditionNum: `${parameter}:${target}`,
    skip,
    award: [pills(lv + 2), `4:5:${2 + lv}`, `2:1:${lv * 5000}`][i]!,
  }));

/**
 * An empty task list joins to '', which is replaced by '0'. realm1 lists the four levels that
 * share a realm: level 10 is at step 1, so it counts from 10 - 1 and gives '9:10:11:12'. The cost
 * is that of leaving this level, not of reaching it. hp and atk grow with the square of the level,
 * from 400 hp at level 1 to 80200 at level 20.
 */
const realmRow = (lv: number) => ({
  id: lv,
  lv,
  realmName: nameOf(lv),
  nextId: lv < HIGHEST ? lv + 1 : -1,
  location: stepOf(lv) + 1,
  task:
    tasksOf(lv)
      .map(({ id }) => id)
      .join(':') || '0',
  cost: lv < HIGHEST ? pills(lv) : '0',
  realm1: STEPS.map((_, i) => lv - stepOf(lv) + i).join(':'),
  image: `LeadRealm/realm${realmOf(lv)}.jpg`,
  nameImage: `LeadRealm/name${lv}.png`,
  hp: 200 + 200 * lv ** 2,
  atk: 100 + 20 * lv ** 2,
  sp: 96 + 4 * lv,
  talismanDamage: lv - 1,
  talismanCrit: Math.floor(lv / 2),
  talismanCritiDamage: 2 * (lv - 1),
  talismanEffectHit: realmOf(lv) - 1,
});

/**
 * Gift i is due at level 2 * (i + 1), so these ten end exactly at level 20. An eleventh would ask
 * for level 22, which no realm reaches. The order also gives the award ids, which players keep as
 * claimed.
 */
const GIFTS = [
  '31:5:3',
  '55:5:1',
  '1:1:300',
  '50:5:1',
  '4:5:60',
  '32:5:2',
  '2212:5:1',
  '51:5:1',
  '1:1:1500',
  '2203:5:1',
];

/**
 * This compares the whole string, so only gifts of a single piece with 5 in the middle match: 55
 * does, but 31 does not, because its gift is '31:5:3'.
 */
export const isRealmGift = (prop: number): boolean => GIFTS.includes(`${prop}:5:1`);

/**
 * The realm rows and taskConfig both take their ids from tasksOf, which keeps the references
 * between the two tables intact.
 */
export const rows: Rows = {
  leadingRealmConfig: levels.map(realmRow),
  leadingRealmAffiliateConfig: levels.map((lv) => ({ id: lv, realmName: nameOf(lv), place: PLACES[stepOf(lv)]! })),
  leadingRealmAwardConfig: GIFTS.map((award, i) => ({ id: i + 1, lv: 2 * (i + 1), award })),
  taskConfig: levels.flatMap(tasksOf),
  propsConfig: [
    {
      id: BREAK_PILL,
      name: '破境丹',
      type: 1,
      quality: 4,
      icon: 'image/PropIcon/breakPill.png',
      skip: leadWay.realm,
      source: FROM_REALM,
      intro: '丹中封着一缕天雷，主角突破境界时服用。完成境界任务可得。',
    },
  ],
  systemOpenConfig: [
    { type: leadFeature.realm, name: '境界', lv: 5, icon: `image/SystemOpen/open_${leadFeature.realm}.png` },
    { type: leadFeature.tree, name: '心法', lv: 18, icon: `image/SystemOpen/open_${leadFeature.tree}.png` },
  ],
  gainWayConfig: [
    wayTo(leadWay.realm, '境界任务与奖励', {
      systemOpenId: leadFeature.realm,
      icon: 'image/gainWay/leadRealm.png',
    }),
  ],
  skipConfig: [
    { id: leadWay.realm, intro: '境界' },
    { id: leadWay.fashions, intro: '时装' },
    { id: leadWay.titles, intro: '称号' },
    { id: leadWay.tree, intro: '心法' },
  ],
  tipsConfig: [{ id: 70, text: '请先完成并领取全部境界任务' }],
};

/**
 * The keys must equal image and nameImage of the realm rows. The four levels of a realm produce
 * the same realm picture, and fromEntries folds the equal keys into one, which leaves 5 realm
 * pictures and 20 names.
 */
export const pictures: Pictures = {
  'image/gainWay/leadRealm.png': { kind: 'sign', sign: 'summits:jade' },
  'image/PropIcon/breakPill.png': { sign: 'pill:violet', quality: 4 },
  ...Object.fromEntries(
    levels.flatMap((lv) => [
      [`LeadRealm/realm${realmOf(lv)}.jpg`, { kind: 'prospect', width: 720, height: 500 }],
      [`LeadRealm/name${lv}.png`, { kind: 'lettering', word: nameOf(lv) }],
    ]),
  ),
};

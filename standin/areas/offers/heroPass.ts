/*
 * Runs a pass of 30 levels with a common and an advanced award on each. Experience comes from
 * tasks, from bought levels and from buying the pass itself, and is granted as an item whose kind,
 * registered here, adds it to the state of the run. No level is stored: a level counts as reached
 * when the experience is at least that of its row. A paid order sets isBought, which is handed on
 * with each claim of a level.
 */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  DAY,
  daily,
  grant,
  itemKind,
  itemType,
  joined,
  type Pictures,
  type Player,
  pay,
  type Rows,
  refuse,
  rowsOf,
  times,
} from '../../area.ts';
import { HERO_PASS } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { isRunning, ofRun, openRun } from '../activity/runs.ts';
import { claimPassRow, noMarks } from '../common/pass.ts';
import { OrderType, sell } from '../recharge/orders.ts';
import { type Deeds, TaskDataMsg, tally } from '../task/deeds.ts';
import { skipOf } from '../task/taskRows.ts';
import { way } from './ways.ts';

const [TASK, AWARD, BUY_EXP] = [22002, 22003, 22004] as const;

const SEASON = 1;
/** The hero whom the last level brings. */
const HERO = 106;
const LEVELS = 30;
const EXP_PER_LEVEL = 100;
const PRICE = 128;
/**
 * The 500 experience that comes with the pass is worth five levels.
 */
const OWN_AWARD = `1:1:1280#1:${itemType.heroPass}:500`;
const LEVEL_PRICE = '1:1:80';
/**
 * Holds for levels bought with 1:1, and is lifted in the last LAST_HOURS of the run.
 */
const LEVELS_A_DAY = 5;
const LAST_HOURS = 24;
/**
 * Writes experience as an award. Some handlers below have a local number of the same name that
 * hides this function.
 */
const exp = (num: number): string => `1:${itemType.heroPass}:${num}`;

const listed = announced(
  [{ id: HERO_PASS, type: ActivityCMD.YINGJIEWARMAKES, name: '英杰战令', word: '英杰', sign: 'laurels-trophy:gold' }],
  { daysAgo: 5, days: 28 },
);

/**
 * Common and advanced award of a level. The four pairs repeat, so level 5 gives the same as level
 * 1.
 */
const awards = [
  ['1:5:30', '1:1:200#1:5:300'],
  ['2:1:50000', '31:5:5#2:1:500000'],
  ['3:5:2', '32:5:2#3:5:10'],
  ['1:1:50', '1:1:300#14:5:1'],
] as const;

/**
 * The columns are text, condition, how often it must be done, and experience. The first task
 * brings 100, which is a whole level, and each adds 20 of 1:1. The two tasks with SPEED_FIGHT
 * share one count, so the first 5 also count towards the 20.
 */
const tasks = (
  [
    ['快速挂机 5 次', TaskDataMsg.SPEED_FIGHT, 5, 100],
    ['快速挂机 20 次', TaskDataMsg.SPEED_FIGHT, 20, 200],
    ['竞技场挑战 10 次', TaskDataMsg.ARENA_COUNT, 10, 150],
    ['赠送 20 次友情点', TaskDataMsg.FRIEND_SEND, 20, 100],
    ['挑战通天塔 5 次', TaskDataMsg.TOWER_COUNT, 5, 150],
    ['打造 10 件装备', TaskDataMsg.MAKEEQUIP_COUNT, 10, 150],
    ['向商人购买 5 次', TaskDataMsg.YUNYOU_COUNT, 5, 200],
    ['世界频道发言 3 次', TaskDataMsg.WORDINFO, 3, 50],
  ] as const
).map(([text, taskCondition, need, gain], i) => ({
  id: i + 1,
  text,
  taskCondition,
  need,
  conditionNum: `0:${need}`,
  award: `${exp(gain)}#1:1:20`,
  skip: skipOf(taskCondition),
  version: SEASON,
}));

/**
 * The season number is part of the picture names, so a new season needs pictures under new names.
 */
const folder = 'image/activityswitching/';
export const pictures: Pictures = {
  ...listed.pictures,
  [`${folder}outstanding_title${SEASON}.png`]: { kind: 'pageTitle', word: '英杰战令' },
  [`${folder}outstanding_name${SEASON}.png`]: { kind: 'lettering', word: '云中君战令' },
  [`${folder}outstanding_pay${SEASON}.png`]: { kind: 'lettering', word: '云中君战令' },
  [`${folder}outstanding_bg${SEASON}_1.png`]: { kind: 'heroGround' },
  [`${folder}outstanding_bgbd${SEASON}_1.png`]: { kind: 'bottomShade' },
  'image/PropIcon/currency38_1.png': { sign: 'laurels:gold' },
};

export const rows: Rows = {
  ...listed.rows,
  activityOutstandingConfig: Array.from({ length: LEVELS }, (_, i) => {
    const [award, superAward] = awards[i % awards.length]!;
    // Level 1 needs no experience and level 30 needs 2900, as each row holds the total from the
    // start and not the step from the level before.
    const row = { id: i + 1, lv: i + 1, exp: EXP_PER_LEVEL * i, award, superAward, version: SEASON };
    // The last level's advanced award is replaced by the hero and 1000 of 1:1; its common award
    // still follows the cycle.
    return i + 1 === LEVELS ? { ...row, superAward: `${HERO}:${itemType.hero}:1#1:1:1000` } : row;
  }),
  activityOutstandingTaskConfig: tasks.map(({ need: _, ...task }) => task),
  currencyConfig: [
    {
      currencyId: 1,
      type: itemType.heroPass,
      name: '英杰经验',
      quality: 4,
      intro: '完成英杰战令的任务所得，用来提升战令等级。',
      source: String(way.heroPass),
      icon: 'image/PropIcon/currency38_1.png',
    },
  ],
  gameConfig: [
    { name: 'outstanding_super_pay', value: OWN_AWARD },
    { name: 'outstanding_super_topup', value: String(PRICE) },
    { name: 'outstanding_exp_day', value: String(LEVELS_A_DAY) },
    { name: 'outstanding_exp_price', value: LEVEL_PRICE },
    { name: 'outstanding_exp_purchase', value: String(LAST_HOURS) },
    { name: 'outstanding_hero_num', value: `${SEASON}:${HERO}:1:云中君` },
    { name: 'outstanding_title_image', value: 'outstanding_title' },
    { name: 'outstanding_name_image', value: 'outstanding_name' },
    { name: 'outstanding_pay_image', value: 'outstanding_pay' },
  ],
};

/**
 * With 640 experience the veteran has reached level 7, which needs 600, and has claimed the common
 * awards up to 5, so two are open. Task 1 is done but unclaimed, and task 8 is claimed.
 */
const state = ofRun(HERO_PASS, ({ isVeteran }) => ({
  exp: isVeteran ? 640 : 0,
  isBought: false,
  marks: isVeteran ? { common: [1, 2, 3, 4, 5], advanced: [] } : noMarks(),
  claimed: isVeteran ? [8] : [],
  deeds: (isVeteran
    ? { [TaskDataMsg.SPEED_FIGHT]: 6, [TaskDataMsg.ARENA_COUNT]: 4, [TaskDataMsg.WORDINFO]: 3 }
    : {}) as Deeds,
}));
/**
 * Kept by day and not by run, as it counts towards the daily limit on bought levels.
 */
const today = daily('heroPassToday', () => ({ levels: 0 }));
/**
 * Progress is read from the deeds in the state of the run, so the tasks have their own counts
 * there.
 */
const progressOf = tally((player) => state(player).deeds);

// Lets grant handle experience like any other thing, so task awards, bought levels and the pass
// itself all end in add.
itemKind(itemType.heroPass, {
  ids: [1],
  // Outside the run the player counts as having none, and the state is not read.
  count: (player) => (isRunning(player, HERO_PASS) ? state(player).exp : 0),
  add: (player, _, num) => {
    state(player).exp += num;
  },
});

atLogin(22001, (player) => {
  const { exp, isBought, marks, claimed } = state(player);
  // Keyed by condition, so tasks that share one, such as 1 and 2, send a single entry.
  const conditions = new Map(tasks.map((task) => [task.taskCondition, progressOf(player, task)]));
  return {
    taskRecord: claimed,
    taskNum: [...conditions].map(([condition, value]) => ({ key: String(condition), value })),
    exp,
    awardRecord: marks.common.join(':'),
    supAwardRecord: marks.advanced.join(':'),
    isBuy: Number(isBought),
    buyExpCount: today(player).levels,
    activityId: HERO_PASS,
  };
});

answer(TASK, ({ activityNum, taskId }, player) => {
  openRun(player, activityNum);
  const task = tasks.find(({ id }) => id === taskId) ?? refuse('任务不存在');
  const { claimed } = state(player);
  if (claimed.includes(taskId)) refuse('奖励已领取');
  if (progressOf(player, task) < task.need) refuse('条件未达成');
  // The id is noted so that the task can't be claimed twice; the award then raises the experience
  // through the item kind above.
  claimed.push(taskId);
  return { award: grant(player, task.award) };
});
answer(AWARD, ({ activityNum, ids }, player) => {
  openRun(player, activityNum);
  const { marks, isBought, exp } = state(player);
  // Several levels can be claimed at once, with ids parted by colons. Filtering the table drops
  // unknown ids, takes a repeated id once and keeps the order of the levels.
  const claimed = rowsOf('activityOutstandingConfig').filter(({ id }) => ids.split(':').includes(String(id)));
  if (!claimed.length) refuse('奖励不存在');
  // Experience of 640 reaches the row that needs 600 but not the one that needs 700. Each row is
  // handed the same marks, which keep common and advanced claims apart.
  const given = claimed.map((row) => claimPassRow(player, marks, row, { isReached: exp >= row.exp, isBought }));
  return { award: joined(given) };
});

/**
 * True from one day before the end of the run. This is also where BUY_EXP, whose request carries
 * no activity number, opens the run.
 */
const isUnlimited = (player: Player): boolean =>
  openRun(player, HERO_PASS).overTime - player.now <= (LAST_HOURS / 24) * DAY;
answer(BUY_EXP, ({ num }, player) => {
  // Must come before the price is multiplied, as a negative or broken number would give a
  // senseless cost and lower the day's count.
  if (!Number.isInteger(num) || num < 1) refuse('数量有误');
  // After 3 levels today, 2 more are allowed and 3 are refused as a whole. isUnlimited stands
  // first, so the run is opened for each valid number.
  if (!isUnlimited(player) && today(player).levels + num > LEVELS_A_DAY) refuse('购买次数不足');
  const cost = pay(player, times(LEVEL_PRICE, num));
  // Levels bought in the last day are counted too, so the number sent at login can exceed
  // LEVELS_A_DAY.
  today(player).levels += num;
  return { cost, award: grant(player, exp(EXP_PER_LEVEL * num)) };
});

// A second purchase is refused while the order's price is being worked out, so no award is offered
// for it.
sell(OrderType.heroPass, ({ activityId }, player) => {
  openRun(player, activityId);
  return {
    topUpId: state(player).isBought ? refuse('已经购买') : PRICE,
    award: OWN_AWARD,
    // Changes the state only when the order code reports the sale; until then the pass stays
    // unbought.
    sold: () => {
      state(player).isBought = true;
    },
  };
});

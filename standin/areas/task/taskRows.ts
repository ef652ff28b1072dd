/** The rows of the main, branch, daily and weekly tasks, and of the chests for activeness. */
import { TO_HEROES } from '../../../src/game/hero/limits.ts';
import type { Row } from '../../../src/schema/types.ts';
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { TaskDataMsg as C, otherDeed } from './deeds.ts';

/**
 * Turns short lists of goals into the configuration rows for tasks and chests when the module
 * loads. `tasksOf` numbers the goals from a base id, takes `skip` from `places`, and writes a
 * plain count as "0:count", so a need of 5 becomes "0:5" while "10:1" stays as it is. The lists
 * are exported as well as merged into `rows`, because tasks.ts finds its tasks by membership and
 * by position in them. An id follows from the place in a list, so inserting a goal in the middle
 * renumbers those behind it. `places` must stand above the lists, which read it while they are
 * built.
 */
export type Task = Row<'taskConfig'>;
/** A need is a count, or "parameter:count". */
export type Goal = readonly [name: string, condition: number, need: number | string, award: string];

/** For each condition that a task here has: the skip id of where it is done, and its sign. */
const places: Readonly<Record<number, readonly [skip: number, sign: string]>> = {
  [C.MAOXIAN_LEVEL]: [1, 'treasure-map:paper'],
  [C.USER_LV]: [1, 'laurels:gold'],
  [C.SPEED_FIGHT]: [1, 'hourglass:wood'],
  [C.HANGUP_AWARD]: [1, 'open-treasure-chest:gold'],
  [C.SHOP_COUNT]: [4252, 'two-coins:gold'],
  [C.TOWER_COUNT]: [4, 'pagoda:red'],
  [C.TOWEER_LV]: [4, 'pagoda:red'],
  [otherDeed.towerChallenge]: [4, 'pagoda:red'],
  [C.LEIJICHONGZHI]: [15, 'two-coins:gold'],
  [C.HERO_LV]: [TO_HEROES, 'lotus:pink'],
  [C.HERO_STAR]: [901, 'falling-star:gold'],
  [C.HERO_TUPO]: [TO_HEROES, 'rune-stone:blue'],
  [C.HERO_NUMUP]: [TO_HEROES, 'flying-flag:red'],
  [C.HEROQUALITY_NUM]: [203, 'tally:gold'],
  [C.EQUIP_DRESS]: [1701, 'round-shield:gold'],
  [C.SHENBING_NUM]: [201, 'crossed-swords:steel'],
  [C.MAKEEQUIP_COUNT]: [201, 'anvil:steel'],
  [C.MAKEEQUIPQUALITY_NUM]: [201, 'anvil:steel'],
  [C.FRIEND_SEND]: [202, 'triquetra:red'],
  [C.ARENA_COUNT]: [204, 'trophy-cup:gold'],
  [C.YUNYOU_COUNT]: [205, 'ticket:gold'],
  [C.ZHENGYINGZHAOMU]: [1604, 'tally:gold'],
  [C.WUXINGZHAOMU_COUNT]: [1602, 'asian-lantern:gold'],
  [C.WORDINFO]: [207, 'charm:blue'],
  [C.GANGS_MAKE]: [206, 'flying-flag:blue'],
  [C.GANGSBOOS_COUNT]: [206, 'dragon-head:gold'],
  [C.MENGPAISHIWU]: [206, 'scroll-unfurled:paper'],
  [C.WANGRIZHIYING]: [1503, 'lotus:pink'],
  [C.WUJINGCHUANSHUO]: [5, 'three-friends:gold'],
  [C.DUNJIA_COUNT]: [5, 'yin-yang:steel'],
  [C.KUAFU_BOSS]: [1101, 'spiked-dragon-head:red'],
  [C.XIULUOPASS]: [1102, 'flaming-trident:fire'],
  [C.GONGCHENGNUM]: [204, 'castle:steel'],
  [C.MEIRIFUBEN]: [701, 'calendar:paper'],
  [C.WEIPAI_COUNT]: [702, 'scroll-unfurled:paper'],
  [C.WEIPAI_QCOUNT]: [702, 'scroll-unfurled:paper'],
  [C.DAY_LOGIN]: [0, 'calendar:paper'],
  [C.CHUANGJUESHIJIAN]: [0, 'calendar:paper'],
  [C.RICHANGHUOYUE]: [0, 'flame:fire'],
};
/**
 * A condition without an entry in `places` gives 0, the same value as the entries that have no
 * place to go to, such as the days of login.
 */
export const skipOf = (condition: number): number => places[condition]?.[0] ?? 0;

/** Rows with ids from `first` on. In a chain, each leads to the next. */
export const tasksOf = (first: number, type: number, goals: readonly Goal[], isChain = false): Task[] =>
  goals.map(([name, taskCondition, need, award], i) => ({
    id: first + i,
    type,
    name,
    taskCondition,
    award,
    skip: skipOf(taskCondition),
    conditionNum: typeof need === 'number' ? `0:${need}` : need,
    nextId: isChain && i + 1 < goals.length ? first + i + 1 : -1,
  }));

/**
 * The number goes unchanged into the `type` of a row. The lists below use the first four;
 * `activity` is for tasks built elsewhere with `tasksOf`, such as those of travel.ts.
 */
export const taskType = { main: 1, branch: 2, daily: 3, weekly: 4, activity: 9 } as const;

/** The guide lets the player claim the first main task at checkpoint 6. */
export const mainTasks = tasksOf(
  18_001,
  taskType.main,
  [
    ['通过第 5 关', C.MAOXIAN_LEVEL, 5, '1:1:50#2:1:5000'],
    ['上阵 3 名英雄', C.HERO_NUMUP, 3, '1:1:20#2:1:5000'],
    ['穿戴 4 件装备', C.EQUIP_DRESS, 4, '1:1:20#2:1:8000'],
    ['1 名英雄达到 10 级', C.HERO_LV, '10:1', '31:5:1#2:1:8000'],
    ['通过第 10 关', C.MAOXIAN_LEVEL, 10, '1:1:60#2:1:10000'],
    ['快速挂机 1 次', C.SPEED_FIGHT, 1, '1:1:30#2:5:10'],
    ['英雄突破 1 次', C.HERO_TUPO, 1, '31:5:1#2:1:10000'],
    ['通天塔通过 3 层', C.TOWEER_LV, 3, '1:1:50#2:1:15000'],
    ['通过第 20 关', C.MAOXIAN_LEVEL, 20, '1:1:100#31:5:2'],
    ['3 名英雄达到 30 级', C.HERO_LV, '30:3', '1:1:100#2:1:30000'],
    ['打造 1 件装备', C.MAKEEQUIP_COUNT, 1, '1:1:50#121:5:20'],
    ['竞技场挑战 5 次', C.ARENA_COUNT, 5, '1:1:50#101:5:15'],
    ['通过第 35 关', C.MAOXIAN_LEVEL, 35, '1:1:50#101:5:15'],
    ['通天塔通过 25 层', C.TOWEER_LV, 25, '1:1:50#121:5:30'],
    ['穿戴 18 件装备', C.EQUIP_DRESS, 18, '32:5:1#2721:5:5'],
    ['通过第 45 关', C.MAOXIAN_LEVEL, 45, '1:1:50#2:1:30000'],
    ['5 名英雄达到 50 级', C.HERO_LV, '50:5', '31:5:2#2:1:30000'],
    ['通过第 50 关', C.MAOXIAN_LEVEL, 50, '1:1:50#2:1:30000'],
    ['主角达到 28 级', C.USER_LV, 28, `1:${itemType.talisman}:1#2601:5:40`],
    ['主角达到 30 级', C.USER_LV, 30, `1:${itemType.mount}:1#2701:5:60#1:1:300`],
  ],
  true,
);

/** An achievement in steps; the award grows with each. */
const steps = (name: string, condition: number, needs: readonly number[], parameter = 0): Goal[] =>
  needs.map((need, i) => [
    name.replace('#', String(need)),
    condition,
    `${parameter}:${need}`,
    `1:1:${20 * (i + 1)}#2:1:${5000 * 2 ** i}`,
  ]);

/**
 * Each chain gets a block of ten ids: the second starts at 18111 and ends at 18114, whose `nextId`
 * is -1. A chain of more than ten steps would run into the next block, and an eleventh chain would
 * start at 18201, where the daily tasks begin. For the third chain `steps` fills in the level 40
 * as parameter, so its second step needs "40:3" and awards 1:1:40#2:1:10000. Keep at least three
 * steps in a chain, since the veteran starts on the third.
 */
export const branchChains = [
  steps('主角达到 # 级', C.USER_LV, [10, 20, 40, 60, 80, 100]),
  steps('通过第 # 关', C.MAOXIAN_LEVEL, [15, 30, 45, 60]),
  steps('# 名英雄达到 40 级', C.HERO_LV, [1, 3, 5, 30], 40),
  steps('英雄突破 # 次', C.HERO_TUPO, [3, 10, 30, 60]),
  steps('打造 # 件装备', C.MAKEEQUIP_COUNT, [5, 20, 50, 200]),
  steps('通天塔通过 # 层', C.TOWEER_LV, [10, 30, 45, 60]),
  steps('赠送 # 次友情点', C.FRIEND_SEND, [10, 50, 200]),
  steps('在往日之影获胜 # 次', C.WANGRIZHIYING, [2, 15, 30]),
  steps('通关武林传奇 # 个章节', C.WUJINGCHUANSHUO, [1, 3, 5]),
  steps('通过修罗战场 # 关', C.XIULUOPASS, [1, 10, 20]),
].map((goals, i) => tasksOf(18_101 + 10 * i, taskType.branch, goals, true));

/**
 * Puts the points in front of the award as one more element: `active(20, '2:1:5000')` gives
 * "1:16:20#2:1:5000". They have no field of their own, because `claimInPeriod` in tasks.ts finds
 * activeness by going through the elements of the award.
 */
const active = (points: number, award: string): string => `1:16:${points}#${award}`;

/**
 * No chain, so `nextId` is -1 throughout and the tasks can be claimed in any order. Together they
 * bring 200 points, twice what the dearest daily chest asks. The third row is used by position in
 * tasks.ts, as the task already claimed by a player who is midway; moving it changes that state.
 */
export const dailyTasks = tasksOf(18_201, taskType.daily, [
  ['登录游戏', C.DAY_LOGIN, 1, active(20, '2:1:5000')],
  ['领取挂机收益 1 次', C.HANGUP_AWARD, 1, active(10, '2:1:5000')],
  ['快速挂机 1 次', C.SPEED_FIGHT, 1, active(20, '1:5:2')],
  ['世界频道发言 1 次', C.WORDINFO, 1, active(10, '2:1:3000')],
  ['赠送 3 次友情点', C.FRIEND_SEND, 3, active(10, '6:1:10')],
  ['挑战通天塔 1 次', C.TOWER_COUNT, 1, active(20, '2:5:5')],
  ['竞技场挑战 2 次', C.ARENA_COUNT, 2, active(20, '7:1:20')],
  ['打造 2 件装备', C.MAKEEQUIP_COUNT, 2, active(20, '121:5:10')],
  ['向云游商人购买 1 次', C.YUNYOU_COUNT, 1, active(10, '2:1:5000')],
  ['完成每日试炼 2 次', C.MEIRIFUBEN, 2, active(10, '2:5:5')],
  ['派遣英雄 1 次', C.WEIPAI_COUNT, 1, active(10, '2:1:8000')],
  ['建设公会 1 次', C.GANGS_MAKE, 1, active(10, '18:1:20')],
  ['处理 2 件公会事务', C.MENGPAISHIWU, 2, active(10, '18:1:20')],
  ['挑战公会首领 1 次', C.GANGSBOOS_COUNT, 1, active(20, '18:1:40')],
]);

/**
 * Twelve tasks of 100 points each make 1200, while the dearest weekly chest asks for 400. The need
 * '3:3' is a parameter and a count, so its target is the second 3. Here too tasks.ts takes the
 * third row by position.
 */
export const weeklyTasks = tasksOf(18_301, taskType.weekly, [
  ['登录游戏 3 天', C.DAY_LOGIN, 3, active(100, '1:1:30')],
  ['获得 300 点活跃度', C.RICHANGHUOYUE, 300, active(100, '1:1:50')],
  ['快速挂机 7 次', C.SPEED_FIGHT, 7, active(100, '1:5:10')],
  ['打造 10 件装备', C.MAKEEQUIP_COUNT, 10, active(100, '121:5:50')],
  ['完成 3 次紫色派遣', C.WEIPAI_QCOUNT, '3:3', active(100, '2901:5:2')],
  ['竞技场挑战 10 次', C.ARENA_COUNT, 10, active(100, '7:1:100')],
  ['赠送 20 次友情点', C.FRIEND_SEND, 20, active(100, '6:1:50')],
  ['五行召唤 5 次', C.WUXINGZHAOMU_COUNT, 5, active(100, '1:1:50')],
  ['在寻宝商店购买 3 件', C.SHOP_COUNT, 3, active(100, '2:1:50000')],
  ['挑战异界首领 3 次', C.KUAFU_BOSS, 3, active(100, '10:1:50')],
  ['挑战遁甲试炼 10 次', C.DUNJIA_COUNT, 10, active(100, '19:1:100')],
  ['在攻城战中进攻 5 次', C.GONGCHENGNUM, 5, active(100, '34:1:100')],
]);

/**
 * The columns are type, activeness and award. Type 1 is a chest of the day and type 2 one of the
 * week; the id is the position plus one, so the day has 1 to 4 and the week 5 to 8. `as const`
 * keeps the tuples, without which each column would be typed as number or string.
 */
const boxes = [
  [1, 25, '2:1:10000#1:5:2'],
  [1, 50, '1:1:20#2:5:5'],
  [1, 75, '1:1:30#121:5:10'],
  [1, 100, '1:1:50#31:5:1'],
  [2, 100, '2:1:50000#2:5:10'],
  [2, 200, '1:1:80#121:5:30'],
  [2, 300, '1:1:120#31:5:2'],
  [2, 400, '1:1:200#31:5:3#32:5:1'],
] as const;

export const rows: Rows = {
  taskConfig: [...mainTasks, ...branchChains.flat(), ...dailyTasks, ...weeklyTasks],
  taskDayConfig: boxes.map(([type, activeness, award], i) => {
    // The four daily chests bring 60 of these points in all and the four weekly ones 160. They
    // stay apart from `award` in `awardWar`, and tasks.ts joins the two when a chest is claimed.
    const points = type === 1 ? 15 : 40;
    return { id: i + 1, type, activeness, award, awardWar: `1:${itemType.dailyPass}:${points}` };
  }),
};

/**
 * Goes through the values of `C`, not through `places`, so that a condition which no task here
 * uses still has an icon. It then gets the scroll.
 */
export const pictures: Pictures = Object.fromEntries(
  Object.values(C).map((condition) => [
    `Task/taskIcon${condition}.png`,
    { kind: 'activityIcon', sign: places[condition]?.[1] ?? 'scroll-unfurled:paper' },
  ]),
);

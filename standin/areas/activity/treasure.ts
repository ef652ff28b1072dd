/** The treasure lottery and its shop. */
import {
  answer,
  atFirst,
  atLogin,
  type Counts,
  crowd,
  grant,
  MINUTE,
  type Pictures,
  type Player,
  pay,
  type Rows,
  setting,
} from '../../area.ts';
import { claim } from '../common/deals.ts';
import { capsuleCoins } from '../draws/capsules.ts';
import { flipTickets } from '../draws/cardFlop.ts';
import { praiseTickets } from '../draws/praise.ts';
import { role } from '../player/role.ts';
import { OrderType } from '../recharge/orders.ts';
import { TaskDataMsg } from '../task/deeds.ts';
import { skipOf } from '../task/taskRows.ts';
import { charms } from './customRecruit.ts';
import { TREASURE, TREASURE_SHOP } from './ids.ts';
import { pack, packShop } from './packs.ts';
import { entriesOf, ofRun, openRun } from './runs.ts';

/**
 * Runs a lottery paid for with keys, with awards for points and for tasks beside it, and a shop
 * that is an activity of its own. A draw raises luck and points in the state of the present run,
 * picks a prize by weight or by full luck, and keeps a record of it. The replies read that same
 * state, so what the client sees follows from the draws and claims. The tables are built from the
 * constants that the handlers use.
 */
const LUCK_DRAW = 31920;
const GET_RECORD = 31921;
const GET_MSG = 31922;
const TASK_GET_MSG = 31923;
const BUY = 31925;
const DRAW_AWARD = 31926;

const KEY = 1501;
/**
 * Builds the string for so many keys, used both as a price and as an award: `keys(5)` gives
 * '1501:5:5'.
 */
const keys = (count: number) => `${KEY}:5:${count}`;
const KEY_ICON = 'image/PropIcon/treasureKey.png';
const FULL_LUCK = 100;
const PERCENT = 100_000;

/** With their chances in percent; the first is the grand prize. */
const prizes = (
  [
    ['32:5:10', 0.5],
    ['13:5:1', 1.25],
    ['1:1:888', 2.25],
    ['14:5:1', 3],
    ['31:5:2', 6],
    ['104:5:2', 7],
    ['3:5:5', 10],
    ['61:5:5', 10],
    ['4:5:5', 12],
    ['2:5:20', 14],
    ['1:5:30', 16],
    ['2:1:50000', 18],
  ] as const
).map(([award, chance], i) => ({ id: 1501 + i, award, showRecruit: chance * PERCENT, isShow: 1, version: 1 }));
/**
 * This is the same object as the first entry of `prizes`, so `drawOnce` can compare by identity
 * whether the prize came by luck or by weight. The chances in the list add up to 100, so 0.5 there
 * means one draw in 200.
 */
const grandPrize = prizes[0]!;

/**
 * The awards need 20, 40, 60, 80 and 100 points.
 */
const pointAwards = ['1:1:100', '31:5:2', '14:5:1', '13:5:1', '32:5:5'].map((award, i) => ({
  id: i + 1,
  award,
  num: 20 * (i + 1),
  version: 1,
}));

const RACE_RECRUITS = 21;
const MERCHANT_GOODS = 11;
/**
 * `type` is also the key under which `progress` counts the deeds. Any type other than
 * `RACE_RECRUITS` gets the merchant's skip target, so a third type needs its own case here.
 */
const task = (id: number, name: string, type: number, need: number, award: string) => ({
  id,
  name,
  type,
  need,
  num: `0:${need}`,
  award,
  skipId: skipOf(type === RACE_RECRUITS ? TaskDataMsg.ZHENGYINGZHAOMU : TaskDataMsg.YUNYOU_COUNT),
  version: 1,
});
const tasks = [
  task(1, '进行 1 次种族招募', RACE_RECRUITS, 1, `${keys(1)}#2:1:20000`),
  task(2, '进行 10 次种族招募', RACE_RECRUITS, 10, `${keys(3)}#1:1:50`),
  task(3, '进行 30 次种族招募', RACE_RECRUITS, 30, `${keys(5)}#1:1:100#3:5:2`),
  task(4, '在云游商人处购买 3 件商品', MERCHANT_GOODS, 3, `${keys(2)}#2:1:50000`),
  task(5, '在云游商人处购买 10 件商品', MERCHANT_GOODS, 10, `${keys(5)}#1:1:100`),
];

const packsForAll = [
  pack(1, '每日钥匙', `${keys(1)}#2:1:10000`, 'free', { daily: 1 }),
  pack(2, '钥匙小袋', keys(5), '1:1:450', { daily: 3 }),
  pack(3, '宝库补给', `${keys(10)}#1:1:300#2:1:200000`, 30, { daily: 2 }),
  pack(4, '宝库豪礼', `${keys(40)}#1:1:1280#14:5:1#13:5:1`, 128, { ever: 1 }),
  pack(5, '召唤符小袋', charms(10), '1:1:900', { daily: 2 }),
];
/** A beginner's shop has only `packsForAll`, because the activities for which the other packs are don't run for him. */
export const shopVersion = ({ isVeteran }: Player): number => (isVeteran ? 1 : 2);
/**
 * The copies for version 2 have the ids 11 to 15. They must differ from the others, because the
 * shop finds a pack and counts its purchases by id alone.
 */
const packs = [
  ...packsForAll,
  pack(6, '扭蛋币小袋', capsuleCoins(10), '1:1:450', { daily: 5 }),
  pack(7, '点赞券小袋', praiseTickets(10), '1:1:250', { daily: 5 }),
  pack(8, '翻牌券小袋', flipTickets(10), '1:1:750', { daily: 2 }),
  ...packsForAll.map((it) => ({ ...it, id: 10 + it.id, version: 2 })),
];

/**
 * The prices of a draw and the luck limit are published here from the same constants that the
 * draws rest on. `LUCK_DRAW` asks for its price by these names, so renaming a setting means
 * changing both places.
 */
export const rows: Rows = {
  propsConfig: [
    {
      id: KEY,
      name: '宝库钥匙',
      type: 20,
      quality: 5,
      icon: KEY_ICON,
      source: '1501',
      award: '0',
      cost: '0',
      intro: '开启幸运宝库的金钥匙，每一把都可能换来大奖。',
    },
  ],
  gameConfig: [
    { name: 'treasure_cost', value: keys(1) },
    { name: 'treasure_one_cost', value: keys(1) },
    { name: 'treasure_ten_cost', value: keys(10) },
    { name: 'treasure_lucky', value: String(FULL_LUCK) },
  ],
  activityTreasureConfig: prizes,
  activityTreasureAwardConfig: pointAwards,
  activityTreasureTaskConfig: tasks.map(({ need: _, ...row }) => row),
  activityTreasureStoreConfig: packs,
};
export const pictures: Pictures = { [KEY_ICON]: { sign: 'key:gold' } };

/**
 * The veteran starts in the middle of things: 45 points reach the awards at 20 and 40, of which
 * the first is taken. His 12 recruits reach tasks 1 and 2, with task 1 claimed, and his 2
 * purchases are one short of task 4.
 */
export const lottery = ofRun(TREASURE, ({ isVeteran }) => ({
  luck: isVeteran ? 45 : 0,
  points: isVeteran ? 45 : 0,
  claimedPoints: isVeteran ? [1] : [],
  /** By the type of task. */
  progress: (isVeteran ? { [RACE_RECRUITS]: 12, [MERCHANT_GOODS]: 2 } : {}) as Counts,
  claimedTasks: isVeteran ? [1] : [],
  drawn: [] as { time: number; awardId: number }[],
}));
atFirst((player) => player.isVeteran && grant(player, keys(36)));

function stateOf(player: Player) {
  const { luck, points, claimedPoints } = lottery(player);
  const pointState = { treasureLuck: luck, integral: points, integralAward: claimedPoints.join('#') };
  return { ...pointState, ...taskStateOf(player), activityId: TREASURE };
}
/**
 * Kept apart from `stateOf` because the task request is answered with this part alone.
 */
function taskStateOf(player: Player) {
  const { progress, claimedTasks } = lottery(player);
  return { taskMap: entriesOf(progress), taskAward: claimedTasks.join('#') };
}
atLogin(31922, stateOf);
answer(GET_MSG, ({ activityNum }, player) => openRun(player, activityNum) && stateOf(player));
answer(TASK_GET_MSG, ({ activityNum }, player) => openRun(player, activityNum) && taskStateOf(player));

function drawOnce(player: Player): string {
  const state = lottery(player);
  state.points++;
  state.luck++;
  // Luck has already been raised for this draw, so the hundredth draw since the last grand prize
  // is certain to bring it. With the veteran's 45 that is the 55th draw at the latest.
  const prize = state.luck >= FULL_LUCK ? grandPrize : player.random.weighted(prizes, (it) => it.showRecruit);
  // Keeps the newest 30 draws: the last 29 and this one.
  state.drawn = [...state.drawn.slice(-29), { time: player.now, awardId: prize.id }];
  // A grand prize won by weight resets the luck as well, not just one forced by full luck. Points
  // are never reset here.
  if (prize === grandPrize) {
    state.luck = 0;
    player.pushAfter(600601, { model: { name: role(player).petName, awardId: prize.id } });
  }
  return prize.award;
}

answer(LUCK_DRAW, ({ type, activityNum }, player) => {
  openRun(player, activityNum);
  const cost = pay(player, setting(type === 1 ? 'treasure_one_cost' : 'treasure_ten_cost'));
  // Ten draws run one after another, each with its own luck. From a luck of 95 the fifth draw
  // brings the grand prize at the latest; if it comes just then and not again, the luck ends at 5.
  const award = Array.from({ length: type === 1 ? 1 : 10 }, () => drawOnce(player)).join('#');
  grant(player, award);
  return { cost, award, treasureLuck: lottery(player).luck, integral: lottery(player).points };
});

answer(GET_RECORD, (_, player) => {
  const record = (time: number, name: string, awardId: number) => ({ key: String(time), value: { name, awardId } });
  const own = lottery(player).drawn.map(({ time, awardId }) => record(time, role(player).petName, awardId));
  // The records of others are made up anew for each request: twenty names, 7 to 140 minutes ago.
  // The step of 3 modulo 5 goes through the first five prizes in the order 1, 4, 2, 5, 3.
  const others = crowd
    .slice(0, 20)
    .map(({ name }, i) => record(player.now - (i + 1) * 7 * MINUTE, name, prizes[(i * 3) % 5]!.id));
  return { userTakeOutRecord: own, takeOutRecordAll: others };
});

answer(DRAW_AWARD, ({ configId, type, activityNum }, player) => {
  openRun(player, activityNum);
  // These arrays belong to the state and aren't copies, so `claim` works on the player's real
  // lists, and the reply joins them after it has run.
  const { points, claimedPoints, progress, claimedTasks } = lottery(player);
  const pointAward = pointAwards.find(({ id }) => id === configId);
  const done = tasks.find(({ id }) => id === configId);
  // Both lists number their rows from 1, so `configId` alone is ambiguous; `type` 1 means the
  // awards for points and anything else the tasks.
  const award =
    type === 1
      ? claim(player, claimedPoints, pointAward, points >= (pointAward?.num ?? 0))
      : claim(player, claimedTasks, done, done !== undefined && (progress[done.type] ?? 0) >= done.need);
  return { award, integral: points, integralAward: claimedPoints.join('#'), taskAward: claimedTasks.join('#') };
});

const shop = packShop(TREASURE_SHOP, OrderType.treasureShop, packs);
atLogin(31924, (player) => ({ msg: entriesOf(shop.counts(player)), activityId: TREASURE_SHOP }));
answer(BUY, ({ awardId, activityNum }, player) => shop.buy(player, activityNum, awardId));

/** The seven-day targets. */

import { dayNumber } from '../../../src/core/calendar.ts';
import { countsQuality, targetType as K, needOf, qualityOf } from '../../../src/game/task/sevenDays/targets.ts';
import { answer, atLogin, book, type Counts, type Player, type Rows, refuse, textEntries } from '../../area.ts';
import { SEVEN_DAYS } from '../activity/ids.ts';
import { entriesOf, isRunning, ofRun, openRun } from '../activity/runs.ts';
import { claim, sell } from '../common/deals.ts';
import { role } from '../player/role.ts';
import { OrderType, sell as sellForMoney } from '../recharge/orders.ts';
import { TaskDataMsg as C, type Deeds, otherDeed, tally } from './deeds.ts';
import { skipOf } from './taskRows.ts';

const [SEVENDAY_MSG, GIFTAWARD, COMPLEAWARD, TASKAWARD] = [31826, 31827, 31828, 31829] as const;

const DAYS = [1, 2, 3, 4, 5, 6, 7];
/**
 * The score is the number of claimed targets times this; reaching a target without claiming it
 * gives nothing.
 */
const POINTS_PER_TARGET = 10;
/**
 * Put in front of the need of targets that count a quality: three blue pieces are '2:3'.
 */
const BLUE = 2;

/** By tab: its caption, and its targets with what each day adds to their need. */
const tabs = [
  [
    '历练',
    [
      ['通过第 # 关', K.checkpoint, C.MAOXIAN_LEVEL, 6],
      ['快速挂机 # 次', K.quickIdle, C.SPEED_FIGHT, 1],
      ['派遣英雄 # 次', K.dispatch, C.WEIPAI_COUNT, 1],
    ],
  ],
  [
    '修行',
    [
      ['打造 # 件蓝色装备', K.smithingOfQuality, C.MAKEEQUIPQUALITY_NUM, 1],
      ['挑战通天塔 # 次', K.towerChallenge, otherDeed.towerChallenge, 2],
      ['完成每日试炼 # 次', K.dailyDungeon, C.MEIRIFUBEN, 2],
    ],
  ],
  [
    '仙缘',
    [
      ['赠送 # 次友情点', K.friendshipGiven, C.FRIEND_SEND, 3],
      ['累计充值 # 元', K.paid, C.LEIJICHONGZHI, 6],
    ],
  ],
] as const;

/**
 * Builds eight targets for each of seven days. The id reads day, tab, position: 122 is day 1,
 * second tab, third target. Needs grow with the day: the checkpoint of day 3 is 6 * 3 = 18, and
 * its award is '1:1:25#2:1:15000#1:5:5'. Claimed ids are kept in the state, so moving a tab or
 * goal changes which target a kept id stands for. `condition` stays outside `row`, as the config
 * doesn't carry it.
 */
const targets = DAYS.flatMap((day) =>
  tabs.flatMap(([activityTypeText, goals], tab) =>
    goals.map(([words, type, condition, step], i) => ({
      condition,
      row: {
        id: 100 * day + 10 * (tab + 1) + i,
        day,
        activityType: tab + 1,
        activityTypeText,
        type,
        version: 1,
        text: words.replace('#', String(step * day)),
        num: countsQuality(type) ? `${BLUE}:${step * day}` : String(step * day),
        skip: skipOf(condition),
        award: `1:1:${10 + 5 * day}#2:1:${5000 * day}#${['1:5', '121:5', '2:5'][tab]}:${2 + day}`,
      },
    })),
  ),
);

/**
 * Ids are ten times the day plus the position from 0, so 33 is the fourth gift of day 3. A `topUp`
 * above 0 marks a gift sold for money, `num` is how often it can be bought, and the third gift
 * asks for a VIP level equal to its day.
 */
const gifts = DAYS.flatMap((day) =>
  [
    { text: `第${day}天贺礼`, award: `1:1:20#2:1:${10_000 * day}`, cost: '0', topUp: 0, vip: 0, num: 1 },
    { text: '半价成长礼包', award: '31:5:4#2:5:50#2:1:200000', cost: '1:1:200', topUp: 0, vip: 0, num: 2 },
    { text: '贵宾锻造礼包', award: '121:5:100#104:5:2', cost: '1:1:300', topUp: 0, vip: day, num: 1 },
    { text: '超值招贤礼包', award: '31:5:5#1:1:60', cost: '0', topUp: 6, vip: 0, num: 1 },
  ].map((gift, i) => ({ ...gift, id: 10 * day + i, day, limitationType: 2, version: 1 })),
);

/**
 * The thresholds are 60, 120, 180, 240 and 300 points, so the last one takes 30 claimed targets.
 */
const scoreAwards = ['1:1:100', '31:5:3', '104:5:5', '32:5:1', '303:7:1'].map((award, i) => ({
  id: i + 1,
  num: 60 * (i + 1),
  version: 1,
  award,
}));

export const rows: Rows = {
  activitySevendayConfig: targets.map(({ row }) => row),
  activitySevendayGiftConfig: gifts,
  activitySevendayAwardConfig: scoreAwards,
  tipsConfig: [{ id: 166, text: 'VIP等级不足' }],
};

/**
 * The veteran's claims fit his deeds: 121 and 221 need two and four tower challenges, 130 and 230
 * three and six gifts of friendship, and 131 a payment of 6. Five claims make 50 points, one
 * target short of the first score award. Changing the steps in `tabs` can break this match.
 */
const state = ofRun(SEVEN_DAYS, ({ isVeteran }) => ({
  deeds: (isVeteran
    ? { [C.SPEED_FIGHT]: 3, [C.FRIEND_SEND]: 7, [C.LEIJICHONGZHI]: 12, [otherDeed.towerChallenge]: 4 }
    : {}) as Deeds,
  claimed: isVeteran ? [121, 130, 131, 221, 230] : [],
  scoreAwards: [] as number[],
  bought: {} as Counts,
}));
const progressOf = tally((player) => state(player).deeds);

/**
 * `tally` reads only the first number of `conditionNum`, the quality, so the second can be 0.
 * Deeds are kept by exact quality: a piece better than blue does not count for a blue target.
 */
const countOf = (player: Player, { condition, row }: (typeof targets)[number]): number =>
  progressOf(player, { taskCondition: condition, conditionNum: `${qualityOf(row)}:0` });
/**
 * Keyed by type, so the seven targets of one type fall into one entry. They share condition and
 * quality, and differ only in their need.
 */
const countsOf = (player: Player): Counts =>
  Object.fromEntries(targets.map((it) => [it.row.type, countOf(player, it)]));
/**
 * Worked out from the claims each time, so there is no stored score that could fall out of step.
 */
const scoreOf = (player: Player): number => state(player).claimed.length * POINTS_PER_TARGET;

const recordOf = (player: Player) => ({
  sevendayBuyNumMap1: textEntries(state(player).bought),
  sevendaySpeedNum: scoreOf(player),
  sevendayGetTaskSet: state(player).claimed.map(String),
  sevendaySpeedBagSet: state(player).scoreAwards.map(String),
  sevendayTaskNumMap: entriesOf(countsOf(player)),
  activityId: SEVEN_DAYS,
});
atLogin(SEVENDAY_MSG, recordOf);
answer(SEVENDAY_MSG, ({ activityNum }, player) => openRun(player, activityNum) && recordOf(player));

/**
 * Days already past stay open; only those ahead of the run's current day are refused. The run is
 * looked up by its fixed id, since the callers pass no activity number.
 */
function checkDay(player: Player, day: number): void {
  if (day > dayNumber(openRun(player, SEVEN_DAYS).startTime, player.now)) refuse('尚未开启');
}

answer(TASKAWARD, ({ taskId }, player) => {
  const target = targets.find(({ row }) => row.id === taskId) ?? refuse('任务不存在');
  checkDay(player, target.row.day);
  const award = claim(player, state(player).claimed, target.row, countOf(player, target) >= needOf(target.row));
  // The score is read after `claim`, and not before, as it depends on the claimed list.
  return { award, speedNum: scoreOf(player) };
});

answer(COMPLEAWARD, ({ awardId, activityNum }, player) => {
  openRun(player, activityNum);
  const row = scoreAwards.find(({ id }) => id === awardId);
  // With an unknown id the need is 0 and the condition holds, so it is left to `claim` to deal
  // with the missing row.
  return { award: claim(player, state(player).scoreAwards, row, scoreOf(player) >= (row?.num ?? 0)) };
});

function giftFor(player: Player, id: number, isForMoney: boolean) {
  // The comparison with 0 binds first, so this matches gifts whose way of paying is the one asked
  // for. Gift 33 costs '0' but has a `topUp` of 6: asked for through GIFTAWARD, it is not found
  // and can't be had for nothing.
  const gift = gifts.find((it) => it.id === id && it.topUp > 0 === isForMoney) ?? refuse('商品不存在');
  checkDay(player, gift.day);
  if (role(player).vipLv < gift.vip) refuse('VIP等级不足');
  return gift;
}

// The spread of `sell` comes first, so `buyNum` is read from the same `bought` afterwards.
answer(GIFTAWARD, ({ awardId }, player) => {
  const gift = giftFor(player, awardId, false);
  const { bought } = state(player);
  return {
    ...sell(player, bought, { ...gift, limit: gift.num }),
    buyNum: bought[awardId] ?? 0,
    speedNum: scoreOf(player),
  };
});

sellForMoney(OrderType.sevenDayGift, ({ id }, player) => {
  const { topUp, award, num } = giftFor(player, id, true);
  const { bought } = state(player);
  // The limit is checked when the order is made, but the count goes up only in `sold`. There it is
  // read again instead of reusing the number seen here.
  if ((bought[id] ?? 0) >= num) refuse('购买次数不足');
  return { topUpId: topUp, award, sold: () => Object.assign(bought, { [id]: (bought[id] ?? 0) + 1 }) };
});

/** The counts leave out the checkpoint, which the adventure's book has. After the run nothing counts any more. */
book('sevenDayTargets', (player) => {
  if (!isRunning(player, SEVEN_DAYS)) return 'over';
  // The computed key takes the checkpoint out, and the rest pattern gathers the other counts.
  const { [K.checkpoint]: _, ...counts } = countsOf(player);
  return { score: scoreOf(player), counts };
});

/*
 * Checks that deeds done by a player of level 9 are counted by eight activities, and which of
 * those counts start again at zero on the next day. The table holds a way to read each count, what
 * the deeds add to it, and whether it is daily. The test reads all counts before the deeds, after
 * them and a day later, and repeats the last two readings after a new login, where the counts must
 * be the same.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../../standin/area.ts';
import {
  FESTIVAL,
  GROWTH_PATH,
  JIGSAW,
  SEVEN_TREASURES,
  SKY_LANTERNS,
  TASKS,
  TRAVELS,
  TREASURE,
} from '../../../standin/areas/activity/ids.ts';
import { did } from '../../../standin/areas/task/deeds.ts';
import { enterGame } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { OrderType } from '../common/orders.ts';

const RACE_RECRUITS = 21;
const { MAKEEQUIP_COUNT } = TaskDataMsg;
/**
 * Picks the task whose condition is the deed that the test reports.
 */
const makes = ({ taskCondition }: { taskCondition: number }) => taskCondition === MAKEEQUIP_COUNT;

/** What each activity has counted, what the deeds below add to it, and whether it begins anew each day. */
const counts = [
  ['lottery', () => getInstance('ActivTreasureService').getTaskSpeed(RACE_RECRUITS, TREASURE), 1, false],
  ['jigsaw', () => getInstance('LeXiangPinTuService').getTaskSpeed(RACE_RECRUITS, JIGSAW), 1, false],
  ['tasks', () => getInstance('ActivityTaskService').getTaskSpeed(150_004, TASKS), 1, false],
  ['seven days', () => getInstance('QiRiBzService').getDayMoney(SEVEN_TREASURES), 6, true],
  [
    'travels',
    () => {
      const travels = getInstance('TravelsLvService');
      return travels.getTaskNum(travels.showArr(TRAVELS).find(makes)!, TRAVELS);
    },
    1,
    true,
  ],
  [
    'growth path',
    () => {
      const path = getInstance('QianLongLiyingService');
      return path.getNumById(path.getTasks(GROWTH_PATH).find(makes)!, GROWTH_PATH);
    },
    1,
    false,
  ],
  ['lanterns', () => getInstance2('VotiveSkyLanternService').getTsakSpeed(152_004, SKY_LANTERNS), 1, true],
  ['festival', () => getInstance2('ActivityDWService').getNumById(4, 1, FESTIVAL), 1, true],
] as const;

test('what a player does before he has unlocked the activities counts, and begins anew with the day', async () => {
  const game = await enterGame({ level: 9, has: '1601:5:1' });
  const read = async () => {
    // Fetches the jigsaw's tasks, which otherwise only its window does.
    getInstance('LeXiangPinTuService').askAfterOrder();
    await game.settle();
    // Reads the counts only once the replies have settled, as the functions in the table return
    // what the client holds at that moment.
    return Object.fromEntries(counts.map(([name, count]) => [name, count()]));
  };
  const before = await read();
  // The deed is noted for the game's player and, in the next line, reported to the client's own
  // task data.
  did(game.player, MAKEEQUIP_COUNT);
  getInstance('TaskDataManger').isSucceed(MAKEEQUIP_COUNT, 1);
  getInstance('RaceRecruitService').recruit(0, 1, false);
  await game.settle();
  // The payment of 6 is what the row for the seven days expects to be added.
  getInstance('Pay').recharge(1, OrderType.ingots, 6);
  await game.tap('x_okBtn');
  await game.settle();
  const after = await read();
  // Compares with the first reading instead of fixed totals: a count that began at 2 and gains 1
  // must now be 3.
  expect(after).toEqual(Object.fromEntries(counts.map(([name, , added]) => [name, before[name]! + added])));
  await game.logInAgain();
  expect(await read()).toEqual(after);
  await game.passTime(DAY);
  // Daily counts must be back at 0, while the others keep the value they had after the deeds.
  const nextDay = Object.fromEntries(counts.map(([name, , , isDaily]) => [name, isDaily ? 0 : after[name]]));
  expect(await read()).toEqual(nextDay);
  await game.logInAgain();
  expect(await read()).toEqual(nextDay);
});

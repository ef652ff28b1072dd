/** What the game tells of things, awards and privileges, and what then happens. */
import { expect, test } from 'vitest';
import { HOUR, MINUTE } from '../src/core/calendar.ts';
import { getInstance } from '../src/core/registry.ts';
import { TimeUtil } from '../src/core/TimeUtil.ts';
import { itemType } from '../src/game/bag/items/itemType.ts';
import { ALL_CLEARED, adventure } from '../standin/areas/adventure/progress.ts';
import { deedFrames } from '../standin/areas/player/frameRows.ts';
import { marriage } from '../standin/areas/social/marriage.ts';
import { MAIN_FLOORS } from '../standin/areas/tower/floors.ts';
import { mainTower } from '../standin/areas/tower/main.ts';
import { allTables } from '../standin/server/tables.ts';
import { enterGame } from './support/enterGame.ts';

/** Kinds of props that the bag opens or wears, and those that only count. */
const USED_IN_THE_BAG = [2, 3, 4, 8, 10, 11, 12, 15, 16, 21];
/** Used by the code of their areas: gifts for heroes, and orders for the city war and the star temple. */
const USED_BY_CODE = [98, 2721, 2722, 2723, 2724, 2725, 3860];
const GIVEN = /award|reward|gift|show|resolve/i;

test('whatever players can get serves for something', async () => {
  await enterGame();
  const given = new Set<number>();
  const taken = new Set(USED_BY_CODE);
  for (const [table, rows] of Object.entries(allTables() as Record<string, readonly Record<string, unknown>[]>)) {
    for (const row of rows) {
      for (const [column, value] of Object.entries(row)) {
        if (typeof value !== 'string') continue;
        const name = table === 'gameConfig' ? String(row.name) : column;
        const isPrice = /cost|price|consume|exchange|_prop$/i.test(name) || !GIVEN.test(name);
        for (const [, id, type] of value.matchAll(/(?:^|#)(\d+):(\d+):\d+/g)) {
          if (Number(type) === itemType.prop) (isPrice ? taken : given).add(Number(id));
        }
        // Some settings only list the ids of what raises a level.
        if (table === 'gameConfig' && /props?$/.test(name)) for (const id of value.split('#')) taken.add(Number(id));
      }
    }
  }
  const idle = (allTables().propsConfig ?? []).filter(
    ({ id, type, award }) =>
      given.has(id!) && !taken.has(id!) && !USED_IN_THE_BAG.includes(type!) && !(Number(award) > 0),
  );
  expect(idle.map(({ name }) => name)).toEqual([]);
});

test.each([
  ['3:5', '1:5', 10],
  ['5:5', '2701:5', 5],
  ['6:5', '2603:5', 10],
  ['61:5', '2:5', 10],
  ['202:5', '90001:5', 5],
])('two of %s become as much of %s as their text says', async (thing, other, num) => {
  const game = await enterGame({ has: `${thing}:2#${other}:0` });
  const [propId = 0] = thing.split(':').map(Number);
  getInstance('PackService').useProp(propId, 2);
  await game.settle();
  expect([game.holds(thing), game.holds(other)]).toEqual([0, 2 * num]);
});

test('an affair that runs at midnight can be collected in the morning', async () => {
  const game = await enterGame();
  const affairs = getInstance('GuildAffairService');
  await game.passTime(TimeUtil.getTimeToZeroPoint() - HOUR);
  const { id, config } = affairs.getArr().find(({ time }) => time === 0)!;
  affairs.start(id);
  await game.passTime(HOUR + config.time * MINUTE);
  affairs.receive(id);
  await game.sees('恭喜获得');
});

test.each([
  ['千里同心', deedFrames.wedding],
  ['登天', deedFrames.towerTop],
])('the deed that the frame %s asks for brings it', async (_, frame) => {
  const game = await enterGame({
    has: '1:1:1314',
    prepare(player) {
      Object.assign(marriage(player), { partnerId: 0, marriedTime: 0 });
      adventure(player).checkpoint = ALL_CLEARED;
      mainTower(player).cleared = MAIN_FLOORS - 1;
    },
  });
  if (frame === deedFrames.wedding) {
    getInstance('MarriageService').wallMsg();
    await game.settle();
    getInstance('MarriageService').marry(getInstance('MarriageService').wallArr[0]!);
  } else {
    const report = { randomSeed: 1, fightMap: '', winUserId: game.player.userId };
    getInstance('TowerService').challenge(report, 3);
  }
  await game.settle();
  expect([...getInstance('SelfAvaterBorderService').returnMsg.keys()]).toContain(frame);
});

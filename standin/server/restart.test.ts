/*
 * Plays one player through a restart: a first world takes his purchases and lineup, a second one a
 * day later gets a copy of his parts, and the same commands then show what lasted and what began
 * anew. Requests go straight to the handlers in `answers`, so a refusal arrives here as a thrown
 * error.
 */
import { expect, test } from 'vitest';
import { HeroDmblCMD } from '../../src/game/common/HeroDmblCMD.ts';
import { START } from '../../test/support/start.ts';
import { DAY } from '../area.ts';
import { SUPER_DISCOUNT } from '../areas/activity/ids.ts';
import { lineups, mainLineup } from '../areas/lineup/lineups.ts';
import { OrderType } from '../areas/recharge/orders.ts';
import { serverOf, serverRecord } from '../servers.ts';
import { answers } from './areas.ts';
import { loadAreas } from './load.ts';
import type { Player } from './players.ts';
import { setUp } from './setUp.ts';
import { World } from './world.ts';

const [SAVE_DEFENCE, POST_AWARD, ORDER, THRONE_PASS] = [33652, 33659, 31506, 33523] as const;
const ask = (player: Player, command: number, request: object = {}): object =>
  answers.get(command)!(request as never, player);
/**
 * The price travels as `productId` inside a JSON text; `awardId` and `activityNum` stay 0 where a
 * purchase doesn't name them, as for the pass.
 */
const buy = (player: Player, type: OrderType, price: number, awardId = 0, activityNum = 0): object =>
  ask(player, ORDER, { type, awardId, activityNum, data: JSON.stringify({ productId: price, payReplace: 1 }) });

test('after a restart on the next day, the server is a day older, the player keeps his pass and his defence, and daily packs are sold anew', async () => {
  await loadAreas();
  const before = setUp(new World(undefined, START), { has: '1698:5:1000' });
  const special = (player: Player) => buy(player, OrderType.superDiscount, 1, 21, SUPER_DISCOUNT);
  const claimTwice = (player: Player) => expect(() => ask(player, POST_AWARD, { awardId: 1 })).toThrow('奖励已领取');
  claimTwice(before);
  ask(before, SAVE_DEFENCE, mainLineup(before));
  buy(before, OrderType.thronePass, 98);
  special(before);
  expect(() => special(before)).toThrow('购买次数不足');

  const world = new World(undefined, START + DAY);
  const after = world.players.on(before.server);
  // A deep copy, so that nothing the second player does reaches the first one's state through a
  // shared object.
  Object.assign(after.parts, structuredClone(before.parts));
  expect(after.serverDay).toBe(before.serverDay + 1);
  expect(serverRecord(serverOf(after.server)!, world).open_time).toBe(after.serverOpenTime);
  // A refusal would throw and end the test, so the bare call shows that yesterday's purchase no
  // longer counts.
  special(after);
  expect(ask(after, THRONE_PASS)).toMatchObject({ order: true });
  claimTwice(after);
  expect(lineups(after)[HeroDmblCMD.GUANZHIZD]).toBeDefined();
});

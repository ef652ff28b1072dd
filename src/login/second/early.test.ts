import { expect, test, vi } from 'vitest';
import { DAY, itemType, startOfDay } from '../../../standin/area.ts';
import { SINGLE_RECHARGE } from '../../../standin/areas/activity/ids.ts';
import { beacons } from '../../../standin/areas/festival/beacons.ts';
import { partId } from '../../../standin/areas/machine/rows.ts';
import { starMapsWeek } from '../../../standin/areas/startemple/starmap/maps.ts';
import { pieceId, starPiece } from '../../../standin/areas/startemple/starmap/pieces.ts';
import { totemCounts } from '../../../standin/areas/totem/counters.ts';
import { grant } from '../../../standin/server/items.ts';
import type { Player } from '../../../standin/server/players.ts';
import { enterGame, entrance, START } from '../../../test/support/enterGame.ts';
import { digitsIn } from '../../../test/support/finder.ts';
import { getGameObj, getInstance, getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { timer } from '../../engine/timer.ts';
import { MaterilDataManager } from '../../game/bag/gains/MaterilDataManager.ts';
import { heldCount } from '../../game/bag/items/holdings.ts';
import { OrderType } from '../../game/common/orders.ts';
import { PayMode } from '../channel/payMode.ts';
import { packages } from '../packages.ts';

const SECOND = 'zjs/min/tavex2.min';
const SILENT = -1;

const second = vi.hoisted(() => ({ load: async (): Promise<unknown> => undefined }));
// Otherwise the test's page would load the second package at once.
vi.mock('../packages.ts', async (importOriginal) => {
  const real = await importOriginal<typeof import('../packages.ts')>();
  second.load = real.packages['zjs/min/tavex2.min'];
  real.packages['zjs/min/tavex2.min'] = async () => {};
  return real;
});

test('what is gained while the second package is on its way is there when it has come, and then comes midnight', async () => {
  // This midnight also begins a new week.
  const midnight = startOfDay(START + 4 * DAY) + DAY;
  let player!: Player;
  const shownPowers = new Set<string>();
  entrance.watch = (game) => {
    player = game.player;
    timer.everyFrames(1, shownPowers, () => {
      const bars = getGameObj('NavigationBarUi');
      if (bars) shownPowers.add(digitsIn(bars.x_power));
    });
  };
  const part = partId(1, 3);
  packages[SECOND] = async () => {
    // The server books something now, for example a payment of the last visit.
    const award = grant(
      player,
      `${part}:${itemType.machinePart}:3#7:${itemType.totemShard}:5#${starPiece(1, 4, 1, 2)}`,
    );
    MaterilDataManager.add(award, 0, SILENT);
    totemCounts(player)[1]! += 1;
    getInstance('PublicGame2Fun').refreshTotem(1, 1);
    getInstance('Pay').tokensHandleCall(Table.get('topUpConfig', 6), 0, OrderType.ingots, 1, 0, PayMode.channel);
    // The package comes only after midnight. Until then the game goes on.
    while (player.now < midnight + 500) await new Promise(setImmediate);
    await second.load();
  };
  const game = await enterGame({
    time: midnight - 1000,
    prepare(it) {
      beacons(it).used = 20;
      starMapsWeek(it).conversions = 10;
    },
  });
  const things = [
    [part, itemType.machinePart],
    [7, itemType.totemShard],
    [pieceId(1, 4, 1), itemType.starEquip],
  ] as const;
  for (const [id, type] of things) expect([id, heldCount(id, type)]).toEqual([id, game.holds(`${id}:${type}`)]);
  expect(getInstance2('DBCZService').getNumByPrice(6, SINGLE_RECHARGE)).toBe(4);
  expect(getInstance2('TotemService').getTypeNum(1)).toBe(totemCounts(player)[1]);
  // A power without the second package's share would be too low.
  expect([...shownPowers]).toEqual(['', digitsIn(getInstance('NavigationBarUi').x_power)]);
  const fundDay = () => getInstance2('STEFundService').fund.rules.day();
  const day = fundDay();
  await game.logInAgain();
  expect(day).toBe(fundDay());
});

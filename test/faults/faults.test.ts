/*
 * Tests the sweep itself from both sides. A real level-up has to come through five mishaps with no
 * faults, and a deliberately careless service has to be caught. Each planted case swaps that
 * service's failure handler, so the damage is done only once the request has failed, and the sweep
 * must then name it.
 */
import { expect, test } from 'vitest';
import { hooks } from '../../src/core/hooks.ts';
import { getInstance } from '../../src/core/registry.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { timer } from '../../src/engine/timer.ts';
import { MaterilDataManager } from '../../src/game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../src/game/bag/gains/USEIngotMsg.ts';
import { TipsControl } from '../../src/ui/TipsControl.ts';
import type { Mishap } from '../../standin/server/trouble.ts';
import { enterGame } from '../support/enterGame.ts';
import { traceMethods } from './Deeds.ts';
import { sweep } from './sweep.ts';

const LEVEL_UP = 30101;
const BUY_TICKETS = 20713;
const NO_COMMAND = 0;

test('a level-up comes through every mishap', async (context) => {
  const levelUp = async () => {
    const game = await enterGame({ as: 'beginner' });
    getInstance('HeroService').heroUpLvHandle(101);
    await game.settle();
  };
  // The served mishaps, lateReply and cutAfter, carry no isRepeated here: the trial returns after
  // them without repeating the request, so the flag stays false.
  expect(await sweep(context, levelUp, LEVEL_UP)).toMatchObject([
    { mishap: 'refusal', faults: [], isRepeated: true },
    { mishap: 'silence', faults: [], isRepeated: true },
    { mishap: 'lateReply', faults: [] },
    { mishap: 'cutBefore', faults: [], isRepeated: true },
    { mishap: 'cutAfter', faults: [] },
  ]);
});

/** Buys a ticket for the arena. Each case plants a fault in what it does if that fails. */
class CarelessService {
  /**
   * Once set, a repeated ask() returns before it sends, so the trial sees no new request and
   * reports "locked".
   */
  isLocked = false;
  failed = (_text: string): void => {};

  ask(): void {
    if (this.isLocked) return;
    const arena = getInstance('ArenaService');
    SocketControl.send(BUY_TICKETS, { num: 1 }, arena.buyPropCall, arena, (text) => this.failed(text));
  }
}
// The tracing in Deeds covers registered services only. Without this call the trial would know no
// call behind the request, and could neither repeat ask() nor report "locked".
traceMethods(CarelessService.prototype);

/**
 * The first entry is how the reported fault must begin. The 2000 ms of "told twice" fit within the
 * 3000 ms that the trial waits before it collects the messages.
 */
const planted: [fault: string, Mishap, (service: CarelessService, text: string) => unknown][] = [
  ['locked', 'refusal', (service) => Object.assign(service, { isLocked: true })],
  ['books', 'silence', () => MaterilDataManager.sub('1:1:30', USEIngotMsg.ONHOOK_MOPUP)],
  ['paid or granted twice', 'cutAfter', (service) => service.ask()],
  ['error', 'cutBefore', () => JSON.parse('')],
  ['told twice', 'silence', (_, text) => timer.once(2000, {}, () => TipsControl.show(text))],
  ['still waits', 'refusal', () => hooks.busy.add(NO_COMMAND)],
];

test.for(planted)('the sweep finds a planted fault: %s', async ([fault, mishap, plant], context) => {
  const ask = async () => {
    const game = await enterGame({ has: '1:1:1000' });
    const service = new CarelessService();
    service.failed = (text) => plant(service, text);
    service.ask();
    await game.settle();
  };
  const [outcome] = await sweep(context, ask, BUY_TICKETS, [[mishap]]);
  // Takes back what the "still waits" case added, and does so before the assertion, so that a
  // failing case cleans up too.
  hooks.busy.remove(NO_COMMAND);
  expect(outcome?.faults).toContainEqual(expect.stringMatching(`^${fault}`));
});

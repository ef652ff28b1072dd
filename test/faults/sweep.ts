/** Runs a test again and again, so that each of its requests meets each mishap. */
import { type TestContext, vi } from 'vitest';
import { hooks } from '../../src/core/hooks.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import type { Mishap } from '../../standin/server/trouble.ts';
import { entrance } from '../support/enterGame.ts';
import { frames } from '../support/Game.ts';
import { type Body, playTest } from '../support/playTest.ts';
import { runningCall, traceParts } from './Deeds.ts';
import type { Sighting } from './plan.ts';
import { type Outcome, Trial } from './Trial.ts';

/** The mishaps that are tried in one game. A cut closes all windows, so the cuts come in another game. */
const ROUNDS: readonly Mishap[][] = [
  ['refusal', 'silence', 'lateReply'],
  ['cutBefore', 'cutAfter'],
];

/** Plays a test untroubled. Returns the requests for whose replies the game has waited. */
export async function survey(context: TestContext, body: Body): Promise<Sighting[]> {
  const sightings = new Map<number, Sighting>();
  const awaited = new Set<number>();
  let [frame, isInFrame] = [0, false];
  await playTest(context, body, () => {
    const { send } = SocketControl;
    vi.spyOn(SocketControl, 'send').mockImplementation((...request) => {
      const [command] = request;
      const sender = `${runningCall()?.name}${isInFrame ? ' by itself' : ''}`;
      if (!sightings.has(command)) sightings.set(command, { command, sender, frame });
      Reflect.apply(send, SocketControl, request);
    });
    const wait = hooks.busy.add;
    vi.spyOn(hooks.busy, 'add').mockImplementation((command) => {
      awaited.add(command);
      wait(command);
    });
    frames.around = async (next) => {
      isInFrame = true;
      await next();
      isInFrame = false;
      frame++;
      traceParts();
    };
  });
  return [...sightings.values()].filter(({ command }) => awaited.has(command));
}

export async function sweep(context: TestContext, body: Body, command: number, rounds = ROUNDS): Promise<Outcome[]> {
  const outcomes: Outcome[] = [];
  for (const round of rounds) {
    for (let left = round; left.length > 0; ) {
      let tried: Outcome[] = [];
      let playsServer = false;
      entrance.played = () => {
        playsServer = true;
      };
      await playTest(context, body, (game, errors) => {
        tried = new Trial(game, errors, command, left, playsServer).outcomes;
      });
      outcomes.push(...tried);
      // If nothing was tried, the request depends on chance and hasn't come about again. Then this round ends.
      left = left.slice(tried.length || left.length);
    }
  }
  return outcomes;
}

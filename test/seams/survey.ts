/** Plays a test untroubled, and looks at its end whether the open game shows what a fresh page does. */
import { type TestContext, vi } from 'vitest';
import { LOGIN } from '../../src/core/frame.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { answers } from '../../standin/server/areas.ts';
import { WITHOUT_REPLY } from '../../standin/server/connection.ts';
import type { Player } from '../../standin/server/players.ts';
import { entrance } from '../support/enterGame.ts';
import { frames, type Game } from '../support/Game.ts';
import { type Body, playTest } from '../support/playTest.ts';
import { listenForAwards } from './awards.ts';
import { staleness } from './freshPage.ts';
import type { Deed } from './plan.ts';
import { Windows } from './Windows.ts';

/** Commands and windows after which the open game has been looked at in this file. */
const lookedAfter = new Set<number | string>();
function isNews({ deeds, windows }: { deeds: readonly Deed[]; windows: Windows }): boolean {
  const before = lookedAfter.size;
  for (const it of [...deeds.map(({ command }) => command), ...windows.names]) lookedAfter.add(it);
  return lookedAfter.size > before;
}

export async function survey(context: TestContext, body: Body): Promise<void> {
  const deeds: Deed[] = [];
  let game: Game | undefined;
  let [frame, isInFrame, playsServer] = [0, false, false];
  const windows = new Windows();
  entrance.played = () => {
    playsServer = true;
  };
  await playTest(
    context,
    body,
    (entered) => {
      game = entered;
      const noteAward = noteDeeds(deeds, entered, () => frame);
      // A test may also credit things by itself, between the frames.
      listenForAwards((award) => isInFrame && noteAward(award));
      // A test that sends a push by itself, between the frames, plays the server, too.
      const push = entered.player.push.bind(entered.player);
      vi.spyOn(entered.player, 'push').mockImplementation((...given) => {
        playsServer ||= !isInFrame;
        push(...given);
      });
      // The server's own pushes come after a reply, and that is between the frames, too. They don't count.
      vi.spyOn(entered.player, 'pushAfter').mockImplementation((...given) => queueMicrotask(() => push(...given)));
      frames.around = async (next) => {
        isInFrame = true;
        await next();
        isInFrame = false;
        frame++;
      };
    },
    async () => {
      context.task.meta.survey = { deeds, windows: windows.names.length, playsServer };
      if (!game || playsServer || !isNews({ deeds, windows })) return;
      await game.settle();
      if (SocketControl.isClose) await game.logInAgain();
      context.task.meta.seams?.push({ check: 'fresh page', findings: await staleness(game, windows.look) });
    },
  );
  entrance.played = undefined;
  windows.leave();
}

/**
 * Notes the requests that change the server's state. Returns a function to call with each shown award, which belongs to
 * the last such request if its reply had it.
 */
function noteDeeds(deeds: Deed[], game: Game, frame: () => number): (award: string) => void {
  const answerOf = answers.get.bind(answers);
  let last: { deed: Deed; reply: string } | undefined;
  vi.spyOn(answers, 'get').mockImplementation((command) => {
    const answer = answerOf(command);
    if (!answer || command === LOGIN || WITHOUT_REPLY.has(command)) return answer;
    return (request: never, player: Player) => {
      if (deeds.some((it) => it.command === command)) return answer(request, player);
      const before = stateOf(player);
      const reply = answer(request, player);
      const now = stateOf(player);
      // New parts of the state don't count, because a part is also made when it is first read.
      if ([...before].some(([name, text]) => now.get(name) !== text)) {
        // Earlier requests of this command count, even if they were refused.
        const after = game.network.requests.filter((it) => it.command === command).length - 1;
        const deed = { command, after, frame: frame(), isRewarding: false };
        last = { deed, reply: JSON.stringify(reply) };
        deeds.push(deed);
      }
      return reply;
    };
  });
  return (award) => {
    if (last && award.split('#').some((thing) => last?.reply.includes(thing))) last.deed.isRewarding = true;
  };
}

const stateOf = ({ parts }: Player): Map<string, string> =>
  new Map(Object.entries(parts).map(([name, part]) => [name, JSON.stringify(part)]));

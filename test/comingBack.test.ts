/** After a change of server, nothing of the old player is left on the screens. */
import { expect, test } from 'vitest';
import { BEGINNER_SERVER, VETERAN_SERVER } from '../standin/servers.ts';
import { enterGame } from './support/enterGame.ts';
import { changesBetween, lookAt, openEveryWindow, PARTS, takeWhatIsOffered } from './support/everyWindow.ts';

test.each(PARTS)(
  'a beginner who comes back from the veteran’s server sees what he saw before in the windows whose names match %s',
  async (part) => {
    const game = await enterGame({ as: 'beginner', level: 99 });
    const lookAround = async () => {
      const windows = await openEveryWindow(game, part);
      const sights = lookAt(windows);
      windows.close();
      return sights;
    };
    // The beginner's windows are looked at twice with a stay as the veteran in between. What is
    // offered there is taken too, so that whatever this stay leaves in shared state shows up as a
    // difference in the second look.
    const before = await lookAround();

    await game.goToServer(VETERAN_SERVER);
    await takeWhatIsOffered(game, part);
    await game.goToServer(BEGINNER_SERVER);
    await game.passTime(4000);

    // The changes are joined to one string, so a failure prints them line by line.
    expect(changesBetween(await lookAround(), before).join('\n')).toBe('');
  },
);

/** What comes of a window that a player opens, and of a button that he taps in it. */
import { vi } from 'vitest';
import { HEARTBEAT, PING } from '../../../src/core/frame.ts';
import { getInstance } from '../../../src/core/registry.ts';
import { Image } from '../../../src/engine/Image.ts';
import type { Point } from '../../../src/engine/Node.ts';
import { timer } from '../../../src/engine/timer.ts';
import { TipsControl } from '../../../src/ui/TipsControl.ts';
import type { Player } from '../../../standin/server/players.ts';
import { Random } from '../../../standin/server/random.ts';
import { allComes, type Game } from '../../support/enterGame.ts';
import { signsOf } from '../../support/everyWindow.ts';
import { shownNodes, shownTexts, spotOf } from '../../support/finder.ts';
import { closeAll } from '../Windows.ts';
import type { Opening } from './openings.ts';

/** Times are in ms. By then everything was answered, and what closes by itself has closed. */
const LOOK = 15_000;
/** A player sees a window for so long before he taps. */
const GLANCE = 400;

/** What comes of an open window in the end. */
export interface Sight {
  /** Texts, pictures and errors. */
  shown: string[];
  /** Its yellow buttons, at the player's first glance. */
  buttons: string[];
  /** The commands that leave from then on, and the messages that rise. */
  follows: (number | 'toast')[];
  /** Parts of the server's state that change. */
  changed: string[];
}

/** Yellow is the next step. Of rows with the same button, one is enough. */
function mainButtons(): Map<string, Point> {
  const found = new Map<string, Point>();
  for (const node of shownNodes()) {
    const spot = node instanceof Image && /yellow/i.test(node.skin) && spotOf(node);
    const words = (shownTexts(node).join(' ') || node.name).replace(/\s/g, '');
    if (spot && !found.has(words)) found.set(words, spot);
  }
  return found;
}

/** The idle income grows by itself, and is counted each minute. */
const GROWING = 'adventure';
const BY_ITSELF: readonly number[] = [PING, HEARTBEAT, 32001];

const stateOf = ({ parts: { [GROWING]: _, ...parts } }: Player): Map<string, string> =>
  new Map(Object.entries(parts).map(([name, part]) => [name, JSON.stringify(part)]));

/** Opens a window, taps one of its buttons if one is named, and waits. */
export async function look(game: Game, { open }: Opening, button?: string): Promise<Sight> {
  // What windows draw by lot when they open, such as rivals, is the same each time.
  Object.assign(game.player, { random: new Random('one') });
  const errors: string[] = [];
  const end = timer.now + LOOK;
  vi.mocked(console.error).mockImplementation((...words) => void errors.push(words.join(' ')));
  try {
    open();
  } catch (error) {
    errors.push(String(error));
  }
  await game.passTime(GLANCE);
  const buttons = mainButtons();
  const before = stateOf(game.player);
  const { requests } = game.network;
  const asked = requests.length;
  const toasts = vi.spyOn(TipsControl.prototype, 'addSelf').mockClear();
  const spot = button && buttons.get(button);
  if (spot) await game.tapAt(spot.x, spot.y);
  await allComes(game);
  await game.passTime(end - timer.now);
  const after = stateOf(game.player);
  const { mainPanel, smallPanel } = getInstance('ViewControl');
  const commands = requests.slice(asked).map(({ command }) => command);
  const sight: Sight = {
    shown: [...signsOf(mainPanel), ...signsOf(smallPanel), ...errors.map((it) => it.split('\n')[0]!)],
    buttons: [...buttons.keys()],
    follows: [...commands.filter((it) => !BY_ITSELF.includes(it)), ...toasts.mock.calls.map(() => 'toast' as const)],
    changed: [...before].flatMap(([name, text]) => (after.get(name) !== text ? name : [])),
  };
  closeAll();
  await game.settle();
  return sight;
}

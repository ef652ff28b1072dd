/** Opens a window, taps a button in it, and tells what has come of it. */
import { vi } from 'vitest';
import { FrameReader, HEARTBEAT, PING } from '../../../src/core/frame.ts';
import { getInstance } from '../../../src/core/registry.ts';
import { Image } from '../../../src/engine/Image.ts';
import type { Point } from '../../../src/engine/Node.ts';
import { timer } from '../../../src/engine/timer.ts';
import { TipsControl } from '../../../src/ui/TipsControl.ts';
import { onPay } from '../../../standin/server/items.ts';
import type { Player } from '../../../standin/server/players.ts';
import { Random } from '../../../standin/server/random.ts';
import { allComes, type Game } from '../../support/enterGame.ts';
import { signsOf } from '../../support/everyWindow.ts';
import { shownNodes, shownTexts, spotOf } from '../../support/finder.ts';
import { closeAll } from '../Windows.ts';
import type { Opening } from './openings.ts';

/** Times are in ms. After this one, everything was answered, and pop-ups that close by themselves have closed. */
const LOOK = 15_000;
const LONG_FRAME = 200;
/** How soon a player taps in a window that he knows. If its buttons come later, he waits for them. */
const QUICK = 250;
const PATIENCE = 2000;

/** What comes of an open window in the end. */
export interface Sight {
  /** Texts, pictures and errors. */
  shown: string[];
  /** The buttons at the player's first glance, by their words. */
  buttons: string[];
  /** The commands that leave from then on, and the messages that rise. */
  follows: (number | 'toast')[];
  /** Parts of the server's state that change. */
  changed: string[];
  /** Things that the player has paid, as "id:type:num". */
  paid: string[];
  /** Commands to which the server says no. */
  refused: string[];
}

/** The pictures of all buttons but the red ones. */
const BUTTON = /btn_\w*(yellow|blue|green)/i;

/** The buttons on the screen, by their words without digits: of many rows with such a button, one is enough. */
export function buttonsOf(colour = BUTTON): Map<string, Point> {
  const found = new Map<string, Point>();
  const { mainPanel, smallPanel } = getInstance('ViewControl');
  for (const node of [...shownNodes(mainPanel), ...shownNodes(smallPanel)]) {
    const spot = node instanceof Image && colour.test(node.skin) && spotOf(node);
    const words = (shownTexts(node).join(' ') || node.name).replace(/[\s\d]/g, '');
    if (spot && !found.has(words)) found.set(words, spot);
  }
  return found;
}

/** The part of the server's state with the idle income, which grows by itself and is counted each minute. */
const GROWING = 'adventure';
const BY_ITSELF: readonly number[] = [PING, HEARTBEAT, 32001];

const stateOf = ({ parts: { [GROWING]: _, ...parts } }: Player): Map<string, string> =>
  new Map(Object.entries(parts).map(([name, part]) => [name, JSON.stringify(part)]));

const isRefusal = (bytes: Uint8Array): boolean =>
  [...new FrameReader().read(bytes)].some((it) => it.outcome === 'frame' && it.kind === 'error');

/** What the player has paid since the tap. */
let paid: string[] = [];
onPay((_, { id, type, num }) => paid.push(`${id}:${type}:${num}`));

/** After each call, the server draws the same rivals, prizes and the like. */
export const foretell = ({ player }: Game): unknown => Object.assign(player, { random: new Random('one') });

/** Opens a window, taps one of its buttons if one is named, and waits. */
export async function look(game: Game, { open }: Opening, button?: string, glance = QUICK): Promise<Sight> {
  foretell(game);
  const errors: string[] = [];
  const end = timer.now + LOOK;
  vi.mocked(console.error).mockImplementation((...words) => void errors.push(words.join(' ')));
  try {
    open();
  } catch (error) {
    errors.push(String(error));
  }
  await game.passTime(glance);
  let buttons = buttonsOf();
  for (let waited = 0; waited < PATIENCE && !buttons.size; waited += QUICK) {
    await game.passTime(QUICK);
    buttons = buttonsOf();
  }
  const before = stateOf(game.player);
  const { requests } = game.network;
  const asked = requests.length;
  paid = [];
  const replies = vi.spyOn(game.player.world.troubles, 'send').mockClear();
  const toasts = vi.spyOn(TipsControl.prototype, 'addSelf').mockClear();
  const spot = button && buttons.get(button);
  foretell(game);
  if (spot) await game.tapAt(spot.x, spot.y);
  await allComes(game);
  while (timer.now < end) await game.passFrame(LONG_FRAME);
  const after = stateOf(game.player);
  const { mainPanel, smallPanel } = getInstance('ViewControl');
  const commands = requests.slice(asked).map(({ command }) => command);
  const sight: Sight = {
    shown: [...signsOf(mainPanel), ...signsOf(smallPanel), ...errors.map((it) => it.split('\n')[0]!)],
    buttons: [...buttons.keys()],
    follows: [...commands.filter((it) => !BY_ITSELF.includes(it)), ...toasts.mock.calls.map(() => 'toast' as const)],
    changed: [...before].flatMap(([name, text]) => (after.get(name) !== text ? name : [])),
    paid,
    refused: replies.mock.calls.flatMap(([, command, bytes]) => (isRefusal(bytes) ? String(command) : [])),
  };
  closeAll();
  await game.settle();
  return sight;
}

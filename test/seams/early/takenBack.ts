/** What a window says first, and takes back once the server has answered. */
import { getInstance } from '../../../src/core/registry.ts';
import { allComes, type Game } from '../../support/enterGame.ts';
import { wordsOf } from '../../support/everyWindow.ts';
import { shownNodes } from '../../support/finder.ts';
import { closeAll } from '../Windows.ts';
import { foretell } from './look.ts';
import type { Opening } from './openings.ts';

/** In ms. What stands for as long as a reply takes can be read. */
const READ = 150;
const FRAME = 50;
const WATCH = 2500;

interface Sayings {
  /** How long each has stood, in ms. */
  stood: Map<string, number>;
  last: string[];
}

function sayings(): string[] {
  const { mainPanel, smallPanel } = getInstance('ViewControl');
  const words = [mainPanel, smallPanel].flatMap((it) => shownNodes(it)).map((it) => wordsOf(it).replace(/\s/g, ''));
  return [...new Set(words)].filter(Boolean);
}

async function listen(game: Game, { open }: Opening): Promise<Sayings> {
  const stood = new Map<string, number>();
  foretell(game);
  open();
  for (let ms = 0; ms < WATCH; ms += FRAME) {
    await game.passFrame(FRAME);
    for (const words of sayings()) stood.set(words, (stood.get(words) ?? 0) + FRAME);
  }
  await allComes(game);
  const last = sayings();
  closeAll();
  await game.settle();
  return { stood, last };
}

/** While a list waits for its next page. */
const WAITS = '加载中…';

/** A caption goes on with its value: "排名：" may become "排名：5", but "1" not "15". */
const goesOn = (words: string, later: readonly string[]): boolean =>
  words === WAITS || later.some((it) => it === words || (it.startsWith(words) && !/\d$/.test(words)));

/** `arrive` brings a player for whom all has come that a login brings. */
export async function takenBack(
  game: Game,
  opening: Opening,
  lag: number,
  arrive: () => Promise<void>,
): Promise<string[]> {
  await arrive();
  game.network.lag = lag;
  const { stood, last } = await listen(game, opening);
  const gone = [...stood].flatMap(([words, ms]) => (ms >= READ && !goesOn(words, last) ? words : []));
  if (!gone.length) return [];
  await arrive();
  // Some tell one thing after the other, however near the server is.
  const near = await listen(game, opening);
  return gone.filter((it) => !near.stood.has(it) && !goesOn(it, near.last));
}

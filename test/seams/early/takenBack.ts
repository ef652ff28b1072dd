/** Finds the words that a window shows at first, and takes back once the server has answered. */
import { getInstance } from '../../../src/core/registry.ts';
import { allComes, type Game } from '../../support/enterGame.ts';
import { wordsOf } from '../../support/everyWindow.ts';
import { shownNodes } from '../../support/finder.ts';
import { closeAll } from '../Windows.ts';
import { foretell } from './look.ts';
import type { Opening } from './openings.ts';

/** Ms for which words have to stand if a player is to read them. */
const READ = 150;
const FRAME = 50;
const WATCH = 2500;

interface Sayings {
  /** By words: how many ms they stood in at least one place, in at least two places, and so on. */
  stood: Map<string, number[]>;
  last: string[];
}

function sayings(): string[] {
  const { mainPanel, smallPanel } = getInstance('ViewControl');
  const nodes = [mainPanel, smallPanel].flatMap((it) => shownNodes(it));
  return nodes.map((it) => wordsOf(it).replace(/\s/g, '')).filter(Boolean);
}

async function listen(game: Game, { open }: Opening): Promise<Sayings> {
  const stood: Sayings['stood'] = new Map();
  foretell(game);
  open();
  for (let ms = 0; ms < WATCH; ms += FRAME) {
    await game.passFrame(FRAME);
    const places = new Map<string, number>();
    for (const words of sayings()) {
      const [before, times] = [places.get(words) ?? 0, stood.get(words) ?? []];
      places.set(words, before + 1);
      times[before] = (times[before] ?? 0) + FRAME;
      stood.set(words, times);
    }
  }
  await allComes(game);
  const last = sayings();
  closeAll();
  await game.settle();
  return { stood, last };
}

/** The words of a list that waits for its next page. */
const WAITS = '加载中…';

/** In how many places words still stand. A value may follow a caption: "排名：" may become "排名：5", but "1" not "15". */
const placesOf = (words: string, later: readonly string[]): number =>
  later.filter((it) => it === words || (it.startsWith(words) && !/\d$/.test(words))).length;

/** `arrive` logs a player in, and waits until all answers are there. */
export async function takenBack(
  game: Game,
  opening: Opening,
  lag: number,
  arrive: () => Promise<void>,
): Promise<string[]> {
  await arrive();
  game.network.lag = lag;
  const { stood, last } = await listen(game, opening);
  const places = new Map([...stood].map(([words, times]) => [words, times.filter((ms) => ms >= READ).length]));
  const gone = [...places].filter(([words, count]) => words !== WAITS && count > placesOf(words, last));
  if (!gone.length) return [];
  await arrive();
  // Some windows show one text after another even if the answers come at once. These texts don't count.
  const near = await listen(game, opening);
  const isSaid = (words: string) => Math.max(near.stood.get(words)?.length ?? 0, placesOf(words, near.last));
  return gone.flatMap(([words, count]) => (count > isSaid(words) ? words : []));
}

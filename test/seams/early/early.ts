/** Opens each window right after the login, when most of its data is still to come, and again when all is there. */
import { inject, type TestContext, test, vi } from 'vitest';
import { ATTACK_KEYS_FROM, HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { saveLineup } from '../../../standin/areas/lineup/lineups.ts';
import type { Player } from '../../../standin/server/players.ts';
import { setUp } from '../../../standin/server/setUp.ts';
import { allComes, comeIn, enterGame, type Game } from '../../support/enterGame.ts';
import { without } from '../../support/everyWindow.ts';
import { brief, inBoth } from '../freshPage.ts';
import { mayDiffer } from '../mayDiffer.ts';
import { useTheDay } from './busyDay.ts';
import { look, type Sight } from './look.ts';
import { type Opening, openings } from './openings.ts';
import { takenBack } from './takenBack.ts';

/** In ms. */
const LAG = 200;
/** Ms after which a window takes taps, which it may not do in its first moment. */
const SECOND_GLANCE = 500;

/** Saves a team for each mode that differs from the main one. */
function giveOwnTeams(player: Player): void {
  for (const key of Object.values(HeroDmblCMD))
    if (key > ATTACK_KEYS_FROM) saveLineup(player, key, { formationId: 1, formationMsg: '1:301#3:304#5:202' });
}

interface Beginning {
  parts: Player['parts'];
  time: number;
}
const beginningOf = ({ player }: Game): Beginning => ({ parts: structuredClone(player.parts), time: Date.now() });

/** How the next player begins. */
let beginning: Beginning;

/** Lets a new player log in as `beginning` says, so that no earlier tap has changed anything. */
async function arrive(game: Game, lag: number): Promise<void> {
  const { world } = game.player;
  world.players.forgetAll();
  vi.setSystemTime(beginning.time);
  const prepare = ({ parts }: Player) => void Object.assign(parts, structuredClone(beginning.parts));
  Object.assign(game, { player: setUp(world, { prepare }) });
  await comeIn(game, lag);
  if (!lag) await allComes(game);
}

/** Opens a window again, and tells what it showed earlier in place of what it shows now. */
async function compareSights(game: Game, opening: Opening, { shown: early }: Sight): Promise<string[]> {
  const { shown: late } = await look(game, opening);
  if (early.join() === late.join()) return [];
  // Some windows show other things the first time. So only what also differs from a first time with all data counts.
  await arrive(game, 0);
  const { shown: calm } = await look(game, opening);
  const wrong = inBoth(without(early, late), without(early, calm));
  const missing = inBoth(without(late, early), without(calm, early));
  return wrong.length || missing.length ? [`shows [${brief(wrong)}] in place of [${brief(missing)}]`] : [];
}

/** What follows from a tap: the commands sent, the messages, and what appears on the screen or is gone from it. */
function effectOf(tapped: Sight, untapped: Sight): string {
  const [more, less] = [without(tapped.shown, untapped.shown), without(untapped.shown, tapped.shown)];
  return brief([...without(tapped.follows, untapped.follows).map(String), ...more, ...less]);
}

const deeds = ['paid', 'refused', 'changed'] as const;

/** What the server has done or refused in one case, and in none of the others. */
const deedsBeyond = (sight: Sight, others: readonly Sight[], kinds: readonly (typeof deeds)[number][] = deeds) =>
  kinds.flatMap((kind) => {
    const more = without(
      sight[kind],
      others.flatMap((it) => it[kind]),
    );
    return more.length ? `${kind} ${more.join(', ')}` : [];
  });

/** What a button does otherwise right after the login than when all data is there. */
async function compareTaps(game: Game, opening: Opening, untapped: Sight, button: string): Promise<string[]> {
  const tapOnArrival = async (glance?: number): Promise<Sight> => {
    await arrive(game, LAG);
    return look(game, opening, button, glance);
  };
  let early = await tapOnArrival();
  if (!effectOf(early, untapped)) early = await tapOnArrival(SECOND_GLANCE);
  const doesNothing = !effectOf(early, untapped);
  if (!doesNothing && !deedsBeyond(early, [untapped]).length) return [];
  await arrive(game, 0);
  const late = await look(game, opening, button);
  // With all data, the button may have other words, such as "free".
  const isThere = late.buttons.includes(button);
  const wrong = deedsBeyond(early, [untapped, late], isThere ? deeds : ['paid', 'refused']);
  if (wrong.length > 0) return [`has ${wrong.join(' and ')} with "${button}", but not later`];
  if (!doesNothing || !isThere) return [];
  await arrive(game, 0);
  const effect = effectOf(late, await look(game, opening));
  return effect ? [`does nothing with "${button}", but later [${effect}]`] : [];
}

async function compareWords(game: Game, opening: Opening): Promise<string[]> {
  const back = await takenBack(game, opening, LAG, () => arrive(game, 0));
  return back.length ? [`says [${brief(back)}] and takes it back`] : [];
}

async function compare(game: Game, opening: Opening): Promise<string[]> {
  await arrive(game, LAG);
  const early = await look(game, opening);
  const found = await compareSights(game, opening, early);
  found.push(...(await compareWords(game, opening)));
  for (const button of early.buttons) found.push(...(await compareTaps(game, opening, early, button)));
  return found.map((it) => `${opening.name} ${it}`).filter((it) => !mayDiffer(it));
}

/** One player has done nothing today. The other has used what was free in these windows, and claimed his awards. */
async function makePlayers(game: Game, windows: readonly Opening[]): Promise<Record<string, Beginning>> {
  const fresh = beginningOf(game);
  await useTheDay(game, windows);
  const busy = beginningOf(game);
  // The busy player gets back what he has spent, so that he can go on paying.
  for (const [name, part] of Object.entries(fresh.parts)) if (name.startsWith('items ')) busy.parts[name] = part;
  return { fresh, busy };
}

const { names, parts, of } = inject('early');
const isWanted = ({ name }: Opening): boolean => !names.length || names.some((it) => name.includes(it));

async function play({ task }: TestContext, part: number): Promise<void> {
  const game = await enterGame({ prepare: giveOwnTeams });
  const all = openings().filter(isWanted);
  const chosen = all.filter((_, at) => Math.floor((at * of) / all.length) === part);
  const players = await makePlayers(game, chosen);
  for (const opening of chosen) {
    const findings: string[] = [];
    for (const [who, player] of Object.entries(players)) {
      beginning = player;
      const found = await compare(game, opening).catch(({ message }: Error) => [`${opening.name}: ${message}`]);
      findings.push(...found.map((it) => `${it} (${who} player)`));
    }
    task.meta.seams ??= [];
    task.meta.seams.push({ check: 'early', findings });
  }
  // At the end of the test, the books are compared.
  await arrive(game, 0);
}

for (const part of parts) test(`part ${part}`, (context) => play(context, part));

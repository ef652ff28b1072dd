/** Opens each window right after the login, when most of its data is still to come, and again when all is there. */
import { inject, type TestContext, test } from 'vitest';
import { ATTACK_KEYS_FROM, HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { saveLineup } from '../../../standin/areas/lineup/lineups.ts';
import type { Player } from '../../../standin/server/players.ts';
import { setUp } from '../../../standin/server/setUp.ts';
import { allComes, comeIn, enterGame, type Game } from '../../support/enterGame.ts';
import { without } from '../../support/everyWindow.ts';
import { brief, inBoth } from '../freshPage.ts';
import { mayDiffer } from '../mayDiffer.ts';
import { look, type Sight } from './look.ts';
import { type Opening, openings } from './openings.ts';

/** In ms. */
const LAG = 200;

/** For each mode a team that isn't the main one. */
function giveOwnTeams(player: Player): void {
  for (const key of Object.values(HeroDmblCMD))
    if (key > ATTACK_KEYS_FROM) saveLineup(player, key, { formationId: 1, formationMsg: '1:301#3:304#5:202' });
}

/** How each player begins. */
let beginning: Player['parts'] = {};

/** A new player comes in, for whom nothing has been tapped yet. */
async function arrive(game: Game, lag: number): Promise<void> {
  const { world } = game.player;
  world.players.forgetAll();
  const prepare = ({ parts }: Player) => void Object.assign(parts, structuredClone(beginning));
  Object.assign(game, { player: setUp(world, { prepare }) });
  await comeIn(game, lag);
  if (!lag) await allComes(game);
}

/** What it shows in place of what. */
async function compareSights(game: Game, opening: Opening, { shown: early }: Sight): Promise<string[]> {
  const { shown: late } = await look(game, opening);
  if (early.join() === late.join()) return [];
  // The first time, some show what they don't later: what differs here too came too early.
  await arrive(game, 0);
  const { shown: calm } = await look(game, opening);
  const wrong = inBoth(without(early, late), without(early, calm));
  const missing = inBoth(without(late, early), without(calm, early));
  return wrong.length || missing.length ? [`shows [${brief(wrong)}] in place of [${brief(missing)}]`] : [];
}

/** What follows from a tap: commands that are asked for, messages, and what the screen shows more or less. */
function effectOf(tapped: Sight, untapped: Sight): string {
  const [more, less] = [without(tapped.shown, untapped.shown), without(untapped.shown, tapped.shown)];
  return brief([...without(tapped.follows, untapped.follows).map(String), ...more, ...less]);
}

/** What a button does otherwise than later. */
async function compareTaps(game: Game, opening: Opening, untapped: Sight, button: string): Promise<string[]> {
  await arrive(game, LAG);
  const early = await look(game, opening, button);
  const doesNothing = !effectOf(early, untapped);
  if (!doesNothing && early.changed.length === 0) return [];
  await arrive(game, 0);
  const late = await look(game, opening, button);
  if (!late.buttons.includes(button)) return [];
  const changed = without(early.changed, [...late.changed, ...untapped.changed]);
  if (changed.length > 0) return [`changes ${changed.join(', ')} with "${button}", but not later`];
  if (!doesNothing) return [];
  await arrive(game, 0);
  const effect = effectOf(late, await look(game, opening));
  return effect ? [`does nothing with "${button}", but later [${effect}]`] : [];
}

async function compare(game: Game, opening: Opening): Promise<string[]> {
  await arrive(game, LAG);
  const early = await look(game, opening);
  const found = await compareSights(game, opening, early);
  for (const button of early.buttons) found.push(...(await compareTaps(game, opening, early, button)));
  return found.map((it) => `${opening.name} ${it}`).filter((it) => !mayDiffer(it));
}

async function play({ task }: TestContext, some: (opening: Opening, at: number) => boolean): Promise<void> {
  const game = await enterGame({ prepare: giveOwnTeams });
  beginning = structuredClone(game.player.parts);
  for (const opening of openings().filter(some)) {
    task.meta.seams ??= [];
    const findings = await compare(game, opening).catch(({ message }: Error) => [`${opening.name}: ${message}`]);
    task.meta.seams.push({ check: 'early', findings });
  }
  // At the end of the test, the books are compared.
  await arrive(game, 0);
}

const { names, parts, of } = inject('early');
const isWanted = ({ name }: Opening): boolean => !names.length || names.some((it) => name.includes(it));
for (const part of parts)
  test(`part ${part}`, (context) => play(context, (it, at) => isWanted(it) && at % of === part));

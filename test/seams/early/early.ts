/** Opens each window right after the login, when most of its data is still to come, and again when all is there. */
import { inject, type TestContext, test, vi } from 'vitest';
import { getInstance } from '../../../src/core/registry.ts';
import { timer } from '../../../src/engine/timer.ts';
import { ATTACK_KEYS_FROM, HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { saveLineup } from '../../../standin/areas/lineup/lineups.ts';
import type { Player } from '../../../standin/server/players.ts';
import { Random } from '../../../standin/server/random.ts';
import { allComes, comeIn, enterGame, type Game, reloadPage } from '../../support/enterGame.ts';
import { signsOf, without } from '../../support/everyWindow.ts';
import { brief, inBoth } from '../freshPage.ts';
import { mayDiffer } from '../mayDiffer.ts';
import { closeAll } from '../Windows.ts';
import { type Opening, openings } from './openings.ts';

/** In ms. */
const LAG = 200;
/** By then everything was answered, and what closes by itself has closed. */
const LOOK = 15_000;

/** For each mode a team that isn't the main one. */
function giveOwnTeams(player: Player): void {
  for (const key of Object.values(HeroDmblCMD))
    if (key > ATTACK_KEYS_FROM) saveLineup(player, key, { formationId: 1, formationMsg: '1:301#3:304#5:202' });
}

/** What the open window and its pop-ups show in the end, and which errors they have caused. */
async function look(game: Game, { open }: Opening): Promise<string[]> {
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
  await allComes(game);
  await game.passTime(end - timer.now);
  const { mainPanel, smallPanel } = getInstance('ViewControl');
  const shown = [...signsOf(mainPanel), ...signsOf(smallPanel), ...errors.map((it) => it.split('\n')[0]!)];
  closeAll();
  await game.settle();
  return shown;
}

/** What it shows in place of what. */
async function compare(game: Game, opening: Opening): Promise<string[]> {
  await comeIn(game, LAG);
  const early = await look(game, opening);
  const late = await look(game, opening);
  if (early.join() === late.join()) return [];
  // The first time, some show what they don't later: what differs here too came too early.
  await comeIn(game, 0);
  await allComes(game);
  const calm = await look(game, opening);
  const wrong = inBoth(without(early, late), without(early, calm));
  const missing = inBoth(without(late, early), without(calm, early));
  return wrong.length || missing.length ? [`shows [${brief(wrong)}] in place of [${brief(missing)}]`] : [];
}

async function play({ task }: TestContext, some: (opening: Opening, at: number) => boolean): Promise<void> {
  const game = await enterGame({ prepare: giveOwnTeams });
  for (const opening of openings().filter(some)) {
    const found = (await compare(game, opening)).map((it) => `${opening.name} ${it}`);
    task.meta.seams ??= [];
    task.meta.seams.push({ check: 'early', findings: found.filter((line) => !mayDiffer(line)) });
  }
  // At the end of the test, the books are compared.
  game.network.lag = 0;
  await reloadPage(game);
}

const { names, parts, of } = inject('early');
const isWanted = ({ name }: Opening): boolean => !names.length || names.some((it) => name.includes(it));
for (const part of parts)
  test(`part ${part}`, (context) => play(context, (it, at) => isWanted(it) && at % of === part));

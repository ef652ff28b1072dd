/** Compares an open game with a page that is loaded anew, which is right: it knows only what the server tells. */
import { getInstance } from '../../src/core/registry.ts';
import { CITY } from '../../src/ui/mainViews.ts';
import { Random } from '../../standin/server/random.ts';
import { allComes, type Game, reloadPage } from '../support/enterGame.ts';
import { lookAt, type Sights, without } from '../support/everyWindow.ts';
import { keepChoices } from './choices.ts';
import { mayDiffer } from './mayDiffer.ts';
import { type Fields, isUntold, serviceFields } from './serviceFields.ts';

/** Opens some windows, and tells what they show. */
export type Look = (game: Game) => Promise<Sights>;

interface PageState {
  sights: Sights;
  fields: Fields;
}

/** Ms of the game's time in which all requests of a login leave: some do so only after seconds. */
const LAST_REQUESTS = 10_000;
const LONG_FRAME = 500;

/** A line for each difference between the open game and a fresh page. Afterwards, the game is that fresh page. */
export async function staleness(game: Game, look: Look): Promise<string[]> {
  if (game.network.lag) {
    // With slow answers, much would still be on its way to either page.
    await allComes(game);
    game.network.lag = 0;
  }
  getInstance('ViewControl').setMainView(CITY);
  // Ends a fight in the background: it would win something after the open game has been looked at.
  getInstance('FightControl').playerLeft();
  await game.settle();
  const chooseAgain = keepChoices();
  const open = await stateOf(game, look, 'one');
  const loadAnew = async (chance: string): Promise<PageState> => {
    await reloadPage(game);
    chooseAgain();
    return stateOf(game, look, chance);
  };
  const fresh = await loadAnew('one');
  if (differingIn(open, fresh, fresh).length === 0) return [];
  // Things in which two fresh pages differ, such as rivals, don't count.
  return differingIn(open, fresh, await loadAnew('another'));
}

/** What the game shows and knows. With the same `chance`, it shows the same rivals and other things drawn by lot. */
async function stateOf(game: Game, look: Look, chance: string): Promise<PageState> {
  for (let waited = 0; waited < LAST_REQUESTS; waited += LONG_FRAME) await game.passFrame(LONG_FRAME);
  Object.assign(game.player, { random: new Random(chance) });
  const sights: Sights = new Map([...(await look(game)), ...lookAt({ views: [] })]);
  // A fight that leads on to the next one has brought the player back into a battle.
  if (getInstance('ViewControl').viewType !== CITY) sights.delete('the city');
  return { sights, fields: serviceFields() };
}

function differingIn(open: PageState, fresh: PageState, again: PageState): string[] {
  const seen = [...fresh.sights].flatMap(([name, signs]) => {
    const [shown, other] = [open.sights.get(name), again.sights.get(name)];
    if (!shown || !other) return [];
    const wrong = inBoth(without(shown, signs), without(shown, other));
    const missing = inBoth(without(signs, shown), without(other, shown));
    return wrong.length || missing.length ? [`${name} shows [${brief(wrong)}] in place of [${brief(missing)}]`] : [];
  });
  const known = [...fresh.fields].flatMap(([name, value]) => {
    const held = open.fields.get(name);
    const isStale = held !== undefined && held !== value && again.fields.get(name) === value && !isUntold(name, value);
    return isStale ? [`${name} is ${held} in place of ${value}`] : [];
  });
  return [...seen, ...known].filter((line) => !mayDiffer(line));
}

export const inBoth = (one: readonly string[], other: readonly string[]): string[] => without(one, without(one, other));
export const brief = (signs: readonly string[]): string => signs.join(' | ').replaceAll('\n', ' ').slice(0, 200);

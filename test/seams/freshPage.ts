/** An open game beside a page that is loaded anew: that one knows only what the server tells it, so it is right. */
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

/** Some requests leave only seconds after a login. Times are the game's, in ms. */
const LAST_REQUESTS = 10_000;
const LONG_FRAME = 500;

/** What the open game shows or knows otherwise, a line each. Afterwards, the page is a fresh one. */
export async function staleness(game: Game, look: Look): Promise<string[]> {
  if (game.network.lag) {
    // From a server that is far away, much would still be on its way to either page.
    await allComes(game);
    game.network.lag = 0;
  }
  getInstance('ViewControl').setMainView(CITY);
  // One that went on in the background would win something after the open game has been looked at.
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
  // What two fresh pages show differently, such as other rivals, says nothing.
  return differingIn(open, fresh, await loadAnew('another'));
}

/** With the same `chance`, windows that draw something when they open, such as rivals, draw the same. */
async function stateOf(game: Game, look: Look, chance: string): Promise<PageState> {
  for (let waited = 0; waited < LAST_REQUESTS; waited += LONG_FRAME) await game.passFrame(LONG_FRAME);
  Object.assign(game.player, { random: new Random(chance) });
  const sights: Sights = new Map([...(await look(game)), ...lookAt({ views: [] })]);
  // Where one fight leads to the next, the player is back in a battle.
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

/** An open game beside a page that is loaded anew: that one knows only what the server tells it, so it is right. */
import { getInstance } from '../../src/core/registry.ts';
import { hasRedDot } from '../../src/ui/BaseControl.ts';
import { CITY } from '../../src/ui/mainViews.ts';
import { allControls } from '../support/anyView.ts';
import { type Game, reloadPage } from '../support/enterGame.ts';
import type { Sights } from '../support/everyWindow.ts';
import { shownTexts } from '../support/finder.ts';
import { declared } from '../support/registered.ts';
import { mayDiffer } from './mayDiffer.ts';
import { type Fields, isUntold, serviceFields } from './serviceFields.ts';
import type { Windows } from './Windows.ts';

interface PageState {
  sights: Sights;
  fields: Fields;
}

/** Some requests leave only seconds after a login. Times are the game's, in ms. */
const LAST_REQUESTS = 10_000;
const LONG_FRAME = 500;

/** What the open game shows or knows otherwise, a line each. Afterwards, the page is a fresh one. */
export async function staleness(game: Game, windows: Windows): Promise<string[]> {
  // After a fight that is under way, the player comes back into the city.
  getInstance('ViewControl').setMainView(CITY);
  await game.settle();
  const open = await stateOf(game, windows);
  await reloadPage(game);
  const fresh = await stateOf(game, windows);
  if (differingIn(open, fresh, fresh).length === 0) return [];
  // What two fresh pages show differently, such as other rivals, says nothing.
  await reloadPage(game);
  return differingIn(open, fresh, await stateOf(game, windows));
}

async function stateOf(game: Game, windows: Windows): Promise<PageState> {
  for (let waited = 0; waited < LAST_REQUESTS; waited += LONG_FRAME) await game.passFrame(LONG_FRAME);
  const sights: Sights = new Map();
  await windows.addSights(sights, game);
  sights.set('the city', shownTexts(getInstance('ViewControl').mainNode));
  const red = allControls(declared).filter((it) => hasRedDot(it));
  sights.set(
    'the red dots',
    red.map((it) => it.constructor.name),
  );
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

const brief = (signs: readonly string[]): string => signs.join(' | ').slice(0, 200);

function without(signs: readonly string[], others: readonly string[]): string[] {
  const rest = [...signs];
  for (const other of others) if (rest.includes(other)) rest.splice(rest.indexOf(other), 1);
  return rest;
}
const inBoth = (one: readonly string[], other: readonly string[]): string[] => without(one, without(one, other));

/** Taps twice on every button, as players do, and looks what the second tap costs. */
import { vi } from 'vitest';
import { getInstance, isRegistered } from '../../src/core/registry.ts';
import { hitTest } from '../../src/engine/hitTest.ts';
import { getSDK } from '../../src/login/channel/getSDK.ts';
import { stage } from '../../src/ui/stage.ts';
import { allControls, closeAnyView, openAnyView } from './anyView.ts';
import type { Game } from './enterGame.ts';
import { buttonsOn, isTooSoonAt, shownTexts } from './finder.ts';
import { areasOf, declared } from './registered.ts';

const INGOTS = '1:1';
/** For `enterGame`: a player who can pay for everything. */
export const rich = { has: `${INGOTS}:9000000` };
/** In ms. */
const BETWEEN_TAPS = 150;
const OPENING = 300;

const views = declared.filter(({ kind, name }) => kind === 'view' && isRegistered(name));
const areas = areasOf(views);
/** The areas in two halves, for two workers. */
export const someAreas = areas.filter((_, i) => i % 2 === 0);
export const otherAreas = areas.filter((_, i) => i % 2 === 1);

async function paidInView(game: Game, name: string, frame: number): Promise<string[]> {
  const control = allControls(declared).find(({ uiView }) => uiView === name);
  const open = async () => {
    const view = openAnyView(name, control);
    await game.passFrame(OPENING);
    await game.passFrame(OPENING);
    return view;
  };
  const orders = vi.mocked(getSDK().pay).mock.calls;
  const spent = () => ({ ingots: -game.holds(INGOTS), orders: orders.length });
  const paid: string[] = [];
  let view = await open();
  for (const spot of buttonsOn(view)) {
    const isCovered = () => !view.contains(hitTest(stage, spot));
    // Mostly only a pop-up covers the button. Opening the window again takes longer, so that comes second.
    if (isCovered()) getInstance('ViewControl').removeSmallPanel();
    if (isCovered()) {
      closeAnyView(view);
      view = await open();
    }
    while (isTooSoonAt(spot)) await game.passFrame(100);
    const words = shownTexts(hitTest(stage, spot)).join(' ');
    const [before, after] = await game.tapTwiceAt(spot, BETWEEN_TAPS, frame, spent);
    const isPaid = after.ingots > before.ingots || after.orders > before.orders;
    if (isPaid) paid.push(`${name}: "${words}" at ${spot.x}, ${spot.y}`);
  }
  closeAnyView(view);
  return paid;
}

/** The buttons of an area where the second of two quick taps spends ingots or money. A frame takes so many ms. */
export async function paidBySecondTap(game: Game, area: string, frame: number): Promise<string[]> {
  vi.spyOn(getSDK(), 'pay').mockImplementation(() => {});
  const paid: string[] = [];
  for (const { name } of views.filter((it) => it.area === area)) paid.push(...(await paidInView(game, name, frame)));
  return paid;
}

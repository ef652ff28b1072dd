/** What a player does in most activities. */
import { getInstance } from '../../src/core/registry.ts';
import type { Game } from './Game.ts';

export async function openActivity(game: Game, activityId: number): Promise<void> {
  getInstance('ActivityControl').openByAcitvityId(activityId);
  await game.settle();
}

/** Covers the open window with another one for a while. `between` is called before the first one shows again. */
export async function coverWindow(game: Game, between = () => {}): Promise<void> {
  getInstance('ViewControl').addPanel('PackControl');
  await game.passTime(5000);
  getInstance('PackControl').cost();
  between();
  await game.settle();
}

/** Taps a button that brings an award, and closes the pop-up that shows it. */
export async function gain(game: Game, button: string): Promise<void> {
  await game.tap(button);
  await game.sees('恭喜获得');
  await game.closePopUp();
}

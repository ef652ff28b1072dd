/** How much of a tall screen the game fills: the player's wish, kept on the device. */
import { deploy } from '../core/deploy.ts';
import { readStored, store } from '../engine/storage.ts';
import { Main } from './Main.ts';

const KEY = 'screenFit';

/** Takes up what the player chose last time; what isn't a share of 0 to 1 counts as nothing. */
export function restoreFit(): void {
  const stored = readStored(KEY);
  const share = Number(stored);
  if (stored && share >= 0 && share <= 1) deploy.scale = share;
}

export function applyFit(): void {
  store(KEY, String(deploy.scale));
  Main.refreshSize();
}

/** How much of a tall screen the game fills, as the player has chosen it. The device stores it. */
import { deploy } from '../core/deploy.ts';
import { readStored, store } from '../engine/storage.ts';
import { Main } from './Main.ts';

const KEY = 'screenFit';

/** Restores the player's choice, unless what is stored isn't a share from 0 to 1. */
export function restoreFit(): void {
  const stored = readStored(KEY);
  const share = Number(stored);
  if (stored && share >= 0 && share <= 1) deploy.scale = share;
}

export function applyFit(): void {
  store(KEY, String(deploy.scale));
  Main.refreshSize();
}

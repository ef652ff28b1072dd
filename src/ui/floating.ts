/**
 * Where what floats over the screen has its place. Windows, pop-ups and the battlefield keep these places free, so that
 * nothing lies on what the player reads.
 */
import { getGameObj } from '../core/registry.ts';
import { BATTLE } from './mainViews.ts';
import { stage } from './stage.ts';
import type { ViewControl } from './ViewControl.ts';

/** In the top bar: the plate with a change of power lies on the power, the running notice on the experience. */
export const inTopBar = { power: { x: 342, y: 42 }, notice: { x: 104, y: 77 } } as const;

/**
 * How far above the lower edge the newest toast comes to rest: on the bottom bar, above the tabs that have taken its
 * place, and in a fight below the last row.
 */
const TOAST_UP = { usual: 52, withoutBar: 124, inFight: 340 } as const;

export function toastRest(): number {
  return stage.height - TOAST_UP[below()];
}
function below(): keyof typeof TOAST_UP {
  const views = getGameObj('ViewControl') as ViewControl | undefined;
  if (!views || views.smallPanel.numChildren) return 'usual';
  if (views.viewType === BATTLE) return 'inFight';
  return views.navat?.getBottomVis?.() === false ? 'withoutBar' : 'usual';
}

/**
 * The places of toasts, notices and changes of power, which float over the screen. Windows, pop-ups and the battlefield
 * keep these places free, so that nothing lies on what the player reads.
 */
import { getGameObj } from '../core/registry.ts';
import { BATTLE } from './mainViews.ts';
import { stage } from './stage.ts';
import type { ViewControl } from './ViewControl.ts';

/** In the top bar: the change of power lies on the power, and the running notice on the experience. */
export const inTopBar = { power: { x: 342, y: 42 }, notice: { x: 104, y: 77 } } as const;

/**
 * How far above the stage's lower edge the newest toast comes to rest: on the bottom bar, above the tabs that have
 * taken the bar's place, and in a fight below the last row of heroes.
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

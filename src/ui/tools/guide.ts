import { getGameObj } from '../../core/registry.ts';
import { viewEvents } from '../views/viewEvents.ts';

/** The tutorial's pointer, once the game's own package is there. */
interface Guide {
  setGuidStage(isOpen: boolean): void;
  refreshGuide(): void;
  setIsActiv(isCovered: boolean): void;
  setGuidInfoText(guideId: number, step: number, text: string): void;
  setIsFight(isFighting: boolean): void;
}
const guide = (): Guide | undefined => getGameObj('GuideController') as Guide | undefined;

/** False when a window begins to open, true when it has opened. */
export const setGuidShow = (visible: boolean): void => guide()?.setGuidStage(visible);

/** Hides the pointer while the player can do nothing about its target. Who pauses it also releases it. */
export const pauseGuide = (isPaused: boolean): void => guide()?.setIsActiv(isPaused);

/** The pointer rests while a battle is watched. */
export const setGuideFight = (isFighting: boolean): void => guide()?.setIsFight(isFighting);

/** Takes the pointer away at once, so that it catches no second tap. */
export const hideGuidePointer = (): void =>
  (getGameObj('GuideView') as { gotoPosition(target: null): void } | undefined)?.gotoPosition(null);

/** Gives a step of a guide other words. */
export const setGuidInfoText = (guideId: number, step: number, text: string): void =>
  guide()?.setGuidInfoText(guideId, step, text);

/** The screen has changed: what the pointer points at may be somewhere else. */
export const refreshGuide = (): void => guide()?.refreshGuide();

viewEvents.on('popupOpening', () => setGuidShow(false));
viewEvents.on('popupOpened', () => setGuidShow(true));
viewEvents.on('opened', () => setGuidShow(true));
viewEvents.on('closed', refreshGuide);

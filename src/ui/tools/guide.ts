import { getGameObj } from '../../core/registry.ts';
import { viewEvents } from '../views/viewEvents.ts';

/** The guide, which leads new players with a pointer, once the game's own package is there. */
interface Guide {
  setGuidStage(isOpen: boolean): void;
  refreshGuide(): void;
  setIsActiv(isCovered: boolean): void;
  setGuidInfoText(guideId: number, step: number, text: string): void;
  setIsFight(isFighting: boolean): void;
}
const guide = (): Guide | undefined => getGameObj('GuideController') as Guide | undefined;

/** Tells the guide that a window begins to open (false) or has opened (true). */
export const setGuidShow = (visible: boolean): void => guide()?.setGuidStage(visible);

/** Hides the pointer while its target can't be tapped. Whoever calls this with true has to call it with false later. */
export const pauseGuide = (isPaused: boolean): void => guide()?.setIsActiv(isPaused);

/** Hides the pointer while the player watches a battle. */
export const setGuideFight = (isFighting: boolean): void => guide()?.setIsFight(isFighting);

/** Takes the pointer away at once, so that it catches no second tap. */
export const hideGuidePointer = (): void =>
  (getGameObj('GuideView') as { gotoPosition(target: null): void } | undefined)?.gotoPosition(null);

/** Gives a step of a guide other words. */
export const setGuidInfoText = (guideId: number, step: number, text: string): void =>
  guide()?.setGuidInfoText(guideId, step, text);

/** Places the pointer anew, because its target may have moved. */
export const refreshGuide = (): void => guide()?.refreshGuide();

viewEvents.on('popupOpening', () => setGuidShow(false));
viewEvents.on('popupOpened', () => setGuidShow(true));
viewEvents.on('opened', () => setGuidShow(true));
viewEvents.on('closed', refreshGuide);

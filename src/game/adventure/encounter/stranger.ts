import { getInstance } from '../../../core/registry.ts';
import type { Image } from '../../../engine/Image.ts';

/** Ms for which the player sees what he has chosen. */
export const SEE_CHOICE = 500;

/** Shows who waits at the next checkpoint. If the tables name no picture, the scene's stays. */
export function showStranger(figure: Image): void {
  const picture = getInstance('AdService').getConfigByLv()?.incidentImage;
  if (picture && picture !== '0') figure.skin = picture;
}

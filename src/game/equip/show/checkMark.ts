/*
 * Shows a tick box's state by swapping the image's skin.
 */
import type { Image } from '../../../engine/Image.ts';

export function showCheck(mark: Image, isTicked: boolean): void {
  mark.skin = `Equip/EquipImg${isTicked ? 9 : 8}.png`;
}

/*
 * Fills an icon through `showAward`, which is given an amount of 1, and then hides the box for
 * that number.
 */
import type { PublicIconUi } from '../../game/bag/icon/PublicIconUi.ts';
import type { PropParsingTools } from '../../game/bag/items/PropParsingTools.ts';
import { showAward } from '../../game/common/AwardStrip.ts';

/** Shows a thing without an amount. */
export function showThing(icon: PublicIconUi, id: number, type: number): PropParsingTools {
  const record = showAward(icon, `${id}:${type}:1`);
  icon.x_numBox.visible = false;
  return record;
}

/** What both the screen of enlightenment and its pop-ups show. */
import { getInstance } from '../../../core/registry.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';
import { layerStars, type Step } from './ladder.ts';

export const figureImage = (): string => `WuDao/img_wd_5_${getInstance('UserDataModel').sexId}.png`;

/** Shows a row's grade and layer, and a star for each layer of that grade. */
export function showGrade({ icon, layer, stars }: { icon: Image; layer: Image; stars: Node }, row: Step | null): void {
  icon.skin = row?.icon ?? '';
  layer.skin = row ? `WuDao/img_icon_${row.classLv}.png` : '';
  const lit = row ? layerStars(row) : [];
  for (const [i, star] of stars.children.entries()) {
    Object.assign(star, { visible: i < lit.length, skin: `WuDao/img_wd_${lit[i] ? 15 : 14}.png` });
  }
}

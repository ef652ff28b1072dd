/*
 * Draws one line of the class list in `ArtifactTips`; both texts take the colour that comes with
 * the line.
 */
import { ArtifactTipsClassBaseItem } from '../../../ui/cells.ts';
import type { ClassLine } from '../../relic/talents.ts';

/** What a class of a relic brings. */
export class ArtifactTipClass extends ArtifactTipsClassBaseItem {
  override dataChange({ name, intro, introColor }: ClassLine): void {
    Object.assign(this.x_classLv, { text: name, color: introColor });
    Object.assign(this.x_intro, { text: intro, color: introColor });
  }
}

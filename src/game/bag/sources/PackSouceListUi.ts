/*
 * Fills one row of the source pop-up's list of places, with a picture and a button that goes
 * there. `dataChange` works out the lock once and uses it for the button and for the text beside
 * it.
 */
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { GainWay } from './PackSourceUI.ts';
import { isLocked, isOver, showWayOut } from './wayOut.ts';

/** A place where a thing comes from. */
export class PackSouceListUi extends sceneItem('Pack/PackSouceList')<GainWay> {
  override dataChange(way: GainWay): void {
    this.x_icon.skin = way.icon;
    this.x_recommend.visible = way.recommend === 1;
    this.x_name.text = way.text;
    const locked = isLocked(way);
    // A locked place shows its grey button and the reason even if `skipId` is 0; an open one with
    // `skipId` 0 shows neither.
    this.x_btn.visible = this.x_lockLab.visible = locked || way.skipId !== 0;
    this.x_lockLab.text = locked ? getInstance('OpenService').isCanOpenText(way.systemOpenId) : '';
    showWayOut(this.x_btn, !locked && !isOver(way));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) getInstance('PackService').jumpView(this.data.skipId, 0, true);
  }
}

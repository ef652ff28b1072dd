/*
 * Fills one row of the source pop-up's activity list with the awards as icons and a button that
 * leads to the activity. `dataChange` takes a `gainWayConfig` row and passes the verdict of
 * `wayOut.ts` on to the button; a tap then jumps to the same row's `skipId`.
 */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { PublicIconListUI } from '../icon/PublicIconListUI.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import type { GainWay } from './PackSourceUI.ts';
import { isLocked, isOver, showWayOut } from './wayOut.ts';

/** An activity from which a thing comes, with what else it gives. */
export class PackSouceActivityList extends sceneItem('Pack/PackSouceActivityList')<GainWay> {
  override dataChange(way: GainWay): void {
    this.x_fromLab.text = T.LAIZI;
    this.x_name.text = way.text;
    this.x_recommend.visible = way.recommend === 1;
    EuiUtil.setListData(this.x_list, PublicIconListUI, PropParsingTools.PropParsingNotGroup(way.showAward));
    this.x_btn.visible = way.skipId !== 0;
    // The tap handler doesn't ask again whether the way is open; it relies on the button having
    // `mouseEnabled` off.
    showWayOut(this.x_btn, !isLocked(way) && !isOver(way));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) getInstance('PackService').jumpView(this.data.skipId);
  }
}

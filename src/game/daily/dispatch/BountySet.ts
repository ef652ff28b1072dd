/*
 * Lets the player tick the mission qualities that quick accept may start. A tap on a row changes
 * the set in BountyService's `quick` at once, and the set is written to storage when the view is
 * removed.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';

const QUALITIES = [1, 2, 3, 4, 5, 6];

const quick = () => getInstance('BountyService').quick;

class BountySetList extends sceneItem('Bounty/BountySetList')<number> {
  override dataChange(quality: number): void {
    this.x_lab0.text = T.BOUNTYSET0;
    this.x_img.skin = `Bounty/b_quality${quality}.png`;
    this.x_quality.text = T.HERO_SHARD_QUALITIES[quality] ?? '';
    this.x_gou.visible = quick().bountySet.includes(quality);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_kuaiSu) return;
    // The call toggles: with 3 to 6 ticked, a tap on 3 leaves 4, 5, 6. The row then repaints
    // itself to show the new tick.
    quick().addBountySet(this.data);
    this.dataChange(this.data);
  }
}

/** Which missions quick accept starts by itself. */
export class BountySet extends smallPanel('Bounty/BountySet') {
  override initData(): void {
    this.x_lab2.text = T.BOUNTYSET1;
    EuiUtil.setListData(this.x_list, BountySetList, QUALITIES);
  }
  override removeViewHandler(): void {
    quick().saveBountySet();
  }
}
registerView('BountySet', BountySet);

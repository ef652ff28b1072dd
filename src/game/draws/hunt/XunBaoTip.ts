/*
 * Asks whether the hunt should deal a new board, and leaves the deed to TreasureHunt.refresh. The
 * timer keeps the choice between price and free label current while the pop-up is open.
 */
import { registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import type { TreasureHunt } from './TreasureHunt.ts';

/** Offers a new board, free or for a price. If the player can't pay, the pop-up stays open. */
export class XunBaoTip extends smallPanel('XunBao/XunBaoTip')<TreasureHunt> {
  override initData(hunt: TreasureHunt): void {
    this.x_lab0.text = spaced(T.TISHI);
    this.x_lab1.text = T.XUNBAOTIP;
    this.x_qxBtn.label = T.QUXIAO;
    this.x_okBtn.label = T.SHUAXIN;
    showCost(this.price, hunt.refreshCost);
    onTap(this.x_qxBtn, () => this.cost());
    onTap(this.x_okBtn, () => {
      // refresh returns false when nothing was sent, and only a sent request closes the pop-up.
      if (hunt.refresh()) this.cost();
    });
    this.upDate();
  }
  override addViewHandler(): void {
    TimeUtil.addTimer(this);
  }
  upDate(): void {
    // If the wait ends while the pop-up is open, the price gives way to the free label.
    this.x_costBox.visible = this.data.freeIn > 0;
    this.x_free.visible = !this.x_costBox.visible;
  }
}
registerView('XunBaoTip', XunBaoTip);

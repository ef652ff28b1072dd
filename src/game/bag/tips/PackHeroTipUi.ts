/*
 * Shows a stack of hero shards with a way to its sources and a second button whose meaning depends
 * on `callsNewHero`. The base class draws the stack, while this one keeps the label up to date and
 * carries out the tap.
 */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import type { HeroDebrisInfo } from '../../hero/shards/HeroDebrisInfo.ts';
import { itemType } from '../items/itemType.ts';
import { callsNewHero } from '../pack/order.ts';
import { ShardTip } from './ShardTip.ts';
import { closeForSources } from './showItem.ts';

/** Shards of a hero, with a button that makes him of them, or else shows who he is. */
export class PackHeroTipUi extends ShardTip<HeroDebrisInfo> {
  override initData(stack: HeroDebrisInfo): void {
    this.showShards(stack);
    // The number of shards can change while the tip is open, so the label is set again with the
    // holdings. The tap handler asks `callsNewHero` anew and doesn't go by the label.
    followHoldings(this, () => {
      this.x_btn2.label = callsNewHero(stack) ? T.HECHENG : T.CHAKAN;
    });
  }
  override touchTapHandler({ target }: Touch): void {
    const { data: stack } = this;
    // The shards' id is also the hero's id: it goes to the sources, to the making of the hero and
    // to `HeroTips`.
    const { hero_debris_id: id } = stack;
    if (target === this.x_btn1) closeForSources(this, id, itemType.heroShard);
    else if (target === this.x_btn2) {
      this.cost();
      if (callsNewHero(stack)) getInstance('HeroDebrisService').debrisCompound(id);
      else getInstance('ViewControl').addSmallPanel(makeView('HeroTips', { heroId: id, isConfig: true }));
    }
  }
}
registerView('PackHeroTipUi', PackHeroTipUi);

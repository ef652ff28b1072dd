import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import type { ItemReference } from '../sources/PackSourceUI.ts';
import { type FragmentStack, fragmentsOf } from './fragments.ts';
import { ShardTip } from './ShardTip.ts';
import { closeForSources } from './showItem.ts';

/** Fragments of a talisman, a relic, a mount, a child or a child's equipment. */
export class PackTalismanTipUi extends ShardTip<FragmentStack> {
  propt: FragmentStack | undefined;
  /** The fragments as an item, whose sources the tip leads to. */
  str: ItemReference = { id: 0, type: 0 };

  override initData(stack: FragmentStack): void {
    const { id, type } = fragmentsOf(stack);
    this.propt = stack;
    this.str = { id, type };
    this.showShards(stack);
    followHoldings(this, () => {
      this.x_btn2.label = fragmentsOf(stack).isOwned ? T.CHAKAN : T.HECHENG;
    });
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn1) closeForSources(this, this.str.id, this.str.type);
    else if (target === this.x_btn2 && this.propt) {
      this.cost();
      fragmentsOf(this.propt).act();
    }
  }
}
registerView('PackTalismanTipUi', PackTalismanTipUi);

/*
 * Fills a tip for a stack of shards; subclasses call showShards with their own stack. The head,
 * the kind and the description are set once, while the count is written in the callback given to
 * followHoldings.
 */
import { Tools } from '../../../ui/Tools.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { kindWord } from '../items/kindWord.ts';
import { type Holding, inBag } from '../pack/holding.ts';
import { describe, showItem } from './showItem.ts';

/** Shards in the bag: how many there are, and how many it takes. */
export abstract class ShardTip<Stack> extends smallPanel('Pack/PackPropTip')<Stack> {
  protected showShards(stack: Holding): void {
    const { id, type } = inBag(stack);
    const record = showItem(this, id, type);
    this.x_kind.text = kindWord(id, type);
    followHoldings(this, () => {
      // Reads the holding again, since values taken before the callback would keep the old count.
      const { count, needed } = inBag(stack);
      this.x_num.text = `${Tools.digitalConversion(count)}/${needed}`;
    });
    this.x_odds.visible = false;
    this.x_btn1.visible = record.getSource().length > 0;
    describe(this, record.info);
  }
}

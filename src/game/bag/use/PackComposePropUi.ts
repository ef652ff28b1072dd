/*
 * Asks for a count and sends it with the prop's id to PackService. The picker holds the chosen
 * number and its upper bound, which comes from mostUses. That bound and the count shown are
 * renewed in the followHoldings callback, so both keep up with the bag while the panel is open.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Tools } from '../../../ui/Tools.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { CountPicker } from '../../common/CountPicker.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import type { PropsModule } from '../../player/PropsModule.ts';
import { itemType } from '../items/itemType.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { propCategory } from '../items/propCategory.ts';
import { showItem } from '../tips/showItem.ts';
import { mostUses } from './mostUses.ts';

/** Asks how many of a prop are to be used, or made. */
export class PackComposePropUi extends smallPanel('Pack/PackComposeProp')<PropsModule> {
  readonly #picker = new CountPicker(this.picker);

  override initData(prop: PropsModule): void {
    showItem(this, prop.prop_id, itemType.prop);
    this.x_title.text = spaced(prop.type === propCategory.pieces ? T.HECHENG : T.SHIYONG);
    this.x_costLab.text = costOfOne(prop);
    const most = mostUses(prop);
    // If mostUses gives 8, the picker is reset with 8 and 1 when the config's useNum is 1, and
    // with 8 and 8 otherwise.
    this.#picker.reset(most, prop.getConfig()?.useNum === 1 ? 1 : most);
    followHoldings(this, () => {
      this.x_num.text = Tools.digitalConversion(prop.prop_num);
      // Only the limit is renewed here; another reset would pass a starting count again.
      this.#picker.limit(mostUses(prop));
    });
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn1) this.cost();
    else if (target === this.x_btn2) {
      this.cost();
      getInstance('PackService').useProp(this.data.prop_id, this.#picker.count);
    }
  }
}
registerView('PackComposePropUi', PackComposePropUi);

/** What using one takes besides the prop itself. */
function costOfOne({ cost }: PropsModule): string {
  const needs = PropParsingTools.PropParsing(cost);
  const words = needs.map(({ name, num }) => `${name} x${num}`).join('、');
  // Without further costs the words are empty and are returned as they are, so the prefix never
  // stands alone. Two needs read like "A x2、B x1" after it.
  return words && `${T.MEICIXIAOHAO}${words}`;
}

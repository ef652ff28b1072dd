import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Tools } from '../../../ui/Tools.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { PropsModule } from '../../player/PropsModule.ts';
import { propCategory } from '../../player/propCategory.ts';
import { itemType } from '../items/itemType.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { showItem } from '../tips/showItem.ts';
import { whileHeld } from './hold.ts';
import { mostUses } from './mostUses.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    PackComposePropUi: typeof PackComposePropUi;
  }
}

/** Asks how many of a prop are to be used, or made. */
export class PackComposePropUi extends smallPanel('Pack/PackComposeProp')<PropsModule> {
  #count = 1;
  #most = 1;

  constructor(prop: PropsModule) {
    super(prop);
    whileHeld(this.x_subBtn, () => this.#choose(this.#count - 1));
    whileHeld(this.x_addBtn, () => this.#choose(this.#count + 1));
    this.x_input.on('blur', () => this.#choose(Math.trunc(Number(this.x_input.text))), this);
  }

  override initData(prop: PropsModule): void {
    showItem(this, prop.prop_id, itemType.prop);
    this.x_title.text = spaced(prop.type === propCategory.pieces ? T.HECHENG : T.SHIYONG);
    this.x_num.text = Tools.digitalConversion(prop.prop_num);
    this.x_costLab.text = costOfOne(prop);
    this.#most = mostUses(prop);
    this.#choose(prop.getConfig()?.useNum === 1 ? 1 : this.#most);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_minBtn) this.#choose(1);
    else if (target === this.x_maxBtn) this.#choose(this.#most);
    else if (target === this.x_btn1) this.cost();
    else if (target === this.x_btn2) {
      this.cost();
      getInstance('PackService').useProp(this.data.prop_id, this.#count);
    }
  }

  #choose(count: number): void {
    this.#count = Math.max(1, Math.min(count || 1, this.#most));
    this.x_input.text = this.#count;
  }
}
registerView('PackComposePropUi', PackComposePropUi);

/** What using one takes besides the prop itself. */
function costOfOne({ cost }: PropsModule): string {
  const needs = PropParsingTools.PropParsing(cost);
  const words = needs.map(({ name, num }) => `${name} x${num}`).join('、');
  ObjectPool.pushArr(needs);
  return words && `${T.MEICIXIAOHAO}${words}`;
}

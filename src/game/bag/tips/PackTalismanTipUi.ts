import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Tools } from '../../../ui/Tools.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { kindWord } from '../items/kindWord.ts';
import type { ItemReference } from '../sources/PackSourceUI.ts';
import { type FragmentStack, fragmentsOf } from './fragments.ts';
import { closeForSources, describe, showItem } from './showItem.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    PackTalismanTipUi: typeof PackTalismanTipUi;
  }
}

/** Fragments of a talisman, a relic, a mount, a child or a child's equipment. */
export class PackTalismanTipUi extends smallPanel('Pack/PackPropTip') {
  propt: FragmentStack | undefined;
  /** What the sources are asked for. */
  str: ItemReference = { id: 0, type: 0 };

  initData(stack: FragmentStack): void {
    const { id, count, type } = fragmentsOf(stack);
    this.propt = stack;
    this.str = { id, type };
    const record = showItem(this, id, type);
    this.x_kind.text = kindWord(id, type);
    this.x_num.text = Tools.digitalConversion(count);
    describe(this, record.info);
    this.x_odds.visible = false;
    this.x_btn1.visible = record.getSource().length > 0;
    this.x_btn2.label = T.HECHENG;
  }
  touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn1) closeForSources(this, this.str.id, this.str.type);
    else if (target === this.x_btn2 && this.propt) {
      this.cost();
      fragmentsOf(this.propt).act();
    }
  }
}
registerView('PackTalismanTipUi', PackTalismanTipUi);

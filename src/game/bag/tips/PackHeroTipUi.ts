import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fragmentsNeeded } from '../../../schema/columns.ts';
import { Tools } from '../../../ui/Tools.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { HeroDebrisInfo } from '../../pending/HeroDebrisService.ts';
import { itemType } from '../items/itemType.ts';
import { kindWord } from '../items/kindWord.ts';
import { closeForSources, describe, showItem } from './showItem.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    PackHeroTipUi: typeof PackHeroTipUi;
  }
}

/** Shards of a hero: how many make him, and the way to call him. */
export class PackHeroTipUi extends smallPanel('Pack/PackPropTip') {
  declare data: HeroDebrisInfo;

  initData(stack: HeroDebrisInfo): void {
    const { hero_debris_id: id, hero_debris_num: count } = stack;
    const record = showItem(this, id, itemType.heroShard);
    const needed = fragmentsNeeded(Table.get('heroDebrisConfig', id)?.compound ?? '');
    this.x_kind.text = kindWord(id, itemType.heroShard);
    this.x_num.text = `${Tools.digitalConversion(count)}/${needed}`;
    describe(this, record.info);
    this.x_odds.visible = false;
    this.x_btn1.visible = record.getSource().length > 0;
    this.x_btn2.label = stack.getIsCompose() ? T.HECHENG : T.CHAKAN;
  }
  touchTapHandler({ target }: Touch): void {
    const { data: stack } = this;
    const { hero_debris_id: id } = stack;
    if (target === this.x_btn1) closeForSources(this, id, itemType.heroShard);
    else if (target === this.x_btn2) {
      this.cost();
      if (stack.getIsCompose()) getInstance('HeroDebrisService').debrisCompound(id);
      else getInstance('ViewControl').addSmallPanel(makeView('HeroTips', { heroId: id, isConfig: true }));
    }
  }
}
registerView('PackHeroTipUi', PackHeroTipUi);

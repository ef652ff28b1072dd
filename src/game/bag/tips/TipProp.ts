/*
 * Shows one thing by id and type, with its kind, its description and how many the player holds.
 * The constructor only stores the two numbers; initData builds the record from them and works out
 * which buttons and labels apply. What it keeps in the public fields decides later what a tap
 * opens: the sources, a hero's tip or the chances of a box.
 */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Tools } from '../../../ui/Tools.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { heldCount } from '../items/holdings.ts';
import { itemType } from '../items/itemType.ts';
import { kindWord } from '../items/kindWord.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';
import { hasOdds } from '../items/propCategory.ts';
import { closeForSources, describe, showItem } from './showItem.ts';

/** Any thing that has no tip of its own. */
export class TipProp extends smallPanel('Tip/TipProp') {
  propt: PropParsingTools | undefined;
  /** What a box gives by chance; empty for all other things. */
  awardStr = '';
  /**
   * Type from the row of propsConfig, not the item type; 0 for things that are not props. The odds
   * view gets it together with awardStr.
   */
  propType = 0;
  readonly #id: number;
  readonly #type: number;

  constructor({ id, type }: Pick<PropParsingTools, 'id' | 'type'>) {
    super();
    this.#id = id;
    this.#type = type;
  }

  override initData(): void {
    const record = showItem(this, this.#id, this.#type);
    this.propt = record;
    // Only props have a row in propsConfig, so an id of another type is not looked up there, where
    // it could match an unrelated prop.
    const prop = record.type === itemType.prop ? Table.get('propsConfig', record.id) : null;
    this.propType = prop?.type ?? 0;
    this.awardStr = prop && hasOdds(prop.type) ? prop.award : '';
    this.x_kind.text = kindWord(record.id, record.type);
    followHoldings(this, () => {
      this.x_num.text = Tools.digitalConversion(heldCount(this.#id, this.#type));
    });
    describe(this, record.info);
    this.x_seeLab.visible = this.awardStr !== '';
    this.x_btn1.visible = record.getSource().length > 0;
    this.x_btn2.label = record.type === itemType.heroShard ? T.CHAKAN : T.QUEDING;
  }

  override touchTapHandler({ target }: Touch): void {
    const { propt } = this;
    // Until initData has run there is no record, and a tap does nothing.
    if (!propt) return;
    const { id, type } = propt;
    if (target === this.x_btn1) closeForSources(this, id, type);
    else if (target === this.x_btn2) {
      // The second button closes the tip for every type. Only for hero shards does it go on to
      // open the hero's tip, which is why its label differs for them.
      this.cost();
      if (type !== itemType.heroShard) return;
      getInstance('ViewControl').addSmallPanel(makeView('HeroTips', { heroId: id, isConfig: true }));
    } else if (target === this.x_seeLab && this.awardStr) {
      getInstance('ViewControl').addSmallPanel(
        makeView('PackSeeOddsUi', { awardStr: this.awardStr, type: this.propType }),
      );
    }
  }
}
registerView('TipProp', TipProp);

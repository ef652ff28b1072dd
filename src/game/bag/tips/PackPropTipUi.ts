/*
 * Shows a prop with its number, description and contents, and a button that uses it or leads to
 * where it is needed. The table `uses` is the hub: a category with an entry there gets a use
 * button, any other one gets a jump to the `skip` of its row. `#showButton` paints the button by
 * that table and `mostUses`, and `#use` checks both again on a tap.
 */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import type { PropsModule, PropsRow } from '../../player/PropsModule.ts';
import { PublicIconListUI } from '../icon/PublicIconListUI.ts';
import { itemType } from '../items/itemType.ts';
import { kindWord } from '../items/kindWord.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { propCategory as category, hasOdds } from '../items/propCategory.ts';
import { lackOf, mostUses } from '../use/mostUses.ts';
import { closeForSources, describe, showItem } from './showItem.ts';

/** Where there is a choice of how many, the player is asked. */
function useSome(prop: PropsModule): void {
  // A count of 0 doesn't get here, since `#use` stops before; with exactly one possible use there
  // is nothing to ask.
  if (mostUses(prop) > 1) getInstance('ViewControl').addSmallPanel(makeView('PackComposePropUi', prop));
  else getInstance('PackService').useProp(prop.prop_id, 1);
}
const choose = (prop: PropsModule): void =>
  getInstance('ViewControl').addSmallPanel(makeView('PackChoosePropUi', prop));
/**
 * Works from the table row alone, but takes the prop too, to fit the signature of `uses`.
 */
const followMap = (_: PropsModule, map: PropsRow): void => getInstance('TreasureMapService').useAward(map);

/** What the use button does, by category. For all other props it leads to the place where they are needed. */
const uses: { readonly [Category in number]?: (prop: PropsModule, row: PropsRow) => void } = {
  [category.box]: useSome,
  [category.luckyBox]: useSome,
  [category.choiceBox]: choose,
  [category.lockedBox]: useSome,
  [category.pieces]: useSome,
  [category.treasureMap]: followMap,
};
/**
 * Categories whose award is listed in the tip. Treasure maps are used like these but are left out,
 * so their tip shows no contents.
 */
const boxes: ReadonlySet<number> = new Set([
  category.box,
  category.luckyBox,
  category.choiceBox,
  category.lockedBox,
  category.pieces,
]);

/** A prop in the bag: what it is, what it holds, and what can be done with it. */
export class PackPropTipUi extends smallPanel('Pack/PackPropTip')<PropsModule> {
  /**
   * Kept from `initData` for `#use`; null if the prop has no row, and then a tap on the button
   * merely closes the tip.
   */
  #row: PropsRow | null = null;

  override initData(prop: PropsModule): void {
    const row = prop.getConfig();
    this.#row = row;
    const record = showItem(this, prop.prop_id, itemType.prop);
    this.x_kind.text = kindWord(prop.prop_id, itemType.prop);
    describe(this, record.info);
    this.x_odds.visible = hasOdds(prop.type ?? 0);
    this.x_btn1.visible = record.getSource().length > 0;
    // Number and button depend on what the player holds, so they are redone together whenever that
    // changes.
    followHoldings(this, () => {
      this.x_num.text = Tools.digitalConversion(prop.prop_num);
      this.#showButton(prop, row);
    });
    if (row && boxes.has(row.type)) this.#showContents(row);
  }

  override touchTapHandler({ target }: Touch): void {
    const { prop_id, award = '', type = 0 } = this.data;
    if (target === this.x_btn1) closeForSources(this, prop_id, itemType.prop);
    else if (target === this.x_btn2) this.#use();
    else if (target === this.x_odds) {
      getInstance('ViewControl').addSmallPanel(makeView('PackSeeOddsUi', { awardStr: award, type }));
    }
  }
  #use(): void {
    const row = this.#row;
    // A prop that can't be used now keeps its tip open and says what is lacking. Categories
    // without an entry in `uses` skip this test, as they only jump.
    if (row && uses[row.type] && mostUses(this.data) === 0) {
      TipsControl.show(lackOf(this.data));
      return;
    }
    // Closes the tip first, so that the panel or screen opened next doesn't end up with it still
    // there.
    this.cost();
    if (!row) return;
    const use = uses[row.type];
    if (use) use(this.data, row);
    else getInstance('PackService').jumpView(row.skip);
  }

  #showButton(prop: PropsModule, row: PropsRow | null): void {
    // A treasure map with `mostUses` 0 still shows its use button, but grey, and a tap explains
    // why. A prop without an entry in `uses` gets a yellow button if its row has a `skip`, and
    // none if that is 0.
    const isUsed = row !== null && uses[row.type] !== undefined;
    const isPossible = !isUsed || mostUses(prop) > 0;
    this.x_btn2.visible = isUsed || Boolean(row?.skip);
    this.x_btn2.label = !isUsed ? T.QIANWANG : row.type === category.pieces ? T.HECHENG : T.SHIYONG;
    paintButton(this.x_btn2, isPossible ? 'yellow' : 'grey');
  }
  #showContents({ award }: PropsRow): void {
    const contents = PropParsingTools.PropParsingNotGroup(award);
    this.x_listBox.visible = contents.length > 0;
    EuiUtil.setListData(this.x_list, PublicIconListUI, contents);
  }
}
registerView('PackPropTipUi', PackPropTipUi);

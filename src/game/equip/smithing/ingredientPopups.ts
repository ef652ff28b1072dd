/*
 * Fills two popups in which the player picks the ingredient for a smithing slot: one for the slot
 * number it is opened with, one for the auxiliary slot. Both build their rows with
 * `showIngredients`, and a tap on a row hands the choice to `EquipForgingService`, which holds the
 * chosen ingredients in `costArr`. The tap handlers don't dismiss the popup; that is left to the
 * EQUIP_FORGING_SELECT_MATER message for which both popups register.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import type { List } from '../../../engine/List.ts';
import type { Node } from '../../../engine/Node.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { fitToRows } from '../show/fitToRows.ts';
import { showIngredient } from './cells.ts';
import { AUXILIARY_SLOT } from './EquipForgingService.ts';
import { fineOdds, type IngredientRow } from './rules.ts';

class EquipFgCostListUI extends sceneItem('EquipForging/EquipFgCostList')<IngredientRow> {
  override dataChange(ingredient: IngredientRow): void {
    const { id, type, cost, guaranteed } = ingredient;
    // Looks through every chosen ingredient whatever its slot, so the match rests on the id alone.
    const isChosen = getInstance('EquipForgingService').costArr.some(({ costId }) => costId === id);
    this.x_name.text = showIngredient(this, cost);
    // Counts only this ingredient's own weights, not the mix with the others. Each grade is
    // rounded down before the sum: "0:1:4#0:2:5" gives 33 + 66, so 99% although all its weight is
    // on fine grades.
    this.x_rate.text = `${fineOdds(ingredient)}%`;
    this.x_pity.text = `+${guaranteed}%`;
    this.x_chosen.visible = isChosen;
    this.x_btn.visible = !isChosen;
    onTap(this.x_btn, () => getInstance('EquipForgingService').changeCostByIdAndTypeAndProp(id, type, cost));
  }
}

const ROW_HEIGHT = 116;

function showIngredients(view: BaseSmallPanel & { x_list: List; x_ground: Node }, slot: number): void {
  const ingredients = getInstance('EquipForgingService').getCostProp(slot);
  // A change in holdings refills the list from the same `ingredients`, so the number of rows
  // passed to `fitToRows` still fits.
  followHoldings(view, () => EuiUtil.setListData(view.x_list, EquipFgCostListUI, ingredients));
  fitToRows(view, ingredients.length, ROW_HEIGHT);
}

/** The ingredients for one of the required slots. */
export class EquipFgCostUI extends smallPanel('EquipForging/EquipFgCost')<number> {
  override initData(slot: number): void {
    showIngredients(this, slot);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_FORGING_SELECT_MATER);
  }
  /**
   * Doesn't look at which message came, so a second message added in `addViewHandler` would have
   * to be told apart here.
   */
  override recvMsg(): void {
    this.cost();
  }
}
registerView('EquipFgCostUI', EquipFgCostUI);

/** The ingredients for the auxiliary slot, which may stay empty. */
export class EquipFgCostOtherUI extends smallPanel('EquipForging/EquipFgCostOther') {
  override initData(): void {
    showIngredients(this, AUXILIARY_SLOT);
    // Id 0 without a cost stands for no ingredient.
    onTap(this.x_noneBtn, () => getInstance('EquipForgingService').changeCostByIdAndTypeAndProp(0, AUXILIARY_SLOT));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_FORGING_SELECT_MATER);
  }
  override recvMsg(): void {
    this.cost();
  }
}
registerView('EquipFgCostOtherUI', EquipFgCostOtherUI);

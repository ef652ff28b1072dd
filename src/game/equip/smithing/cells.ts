/** The cells of the smithing screen. It fills them anew whenever something has changed. */

import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Label } from '../../../engine/Label.ts';
import { EquipFgBtnItemBaseItem } from '../../../ui/cells.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { PublicIconUi } from '../../bag/icon/PublicIconUi.ts';
import { costItems, heldOfNeeded } from '../../common/cost.ts';
import { showKindIcon } from '../show/piece.ts';
import type { EquipForgingInfo, RecipeRow } from './EquipForgingInfo.ts';
import { AUXILIARY_SLOT, classNews, type IngredientSlot } from './EquipForgingService.ts';

/** The tab of a class. */
export class EquipFgBtnItem extends EquipFgBtnItemBaseItem<RecipeRow> {
  override dataChange({ classLv, icon }: RecipeRow): void {
    const service = getInstance('EquipForgingService');
    // One value for the whole class, so the tab shows one mark at most. A finished job outranks a
    // recipe that could be begun.
    const news = service.getRed1(classLv);
    this.x_icon.skin = icon;
    this.x_lab.text = fillIn(T.EQUIP_CLASS, [classLv]);
    this.x_select.visible = service.btnSelect === classLv;
    this.x_red.visible = news === classNews.ready;
    this.x_forge.visible = news === classNews.canSmith;
  }
  override touchHandler(): void {
    if (!this.data) return;
    // Set before the event goes out, since the smithy reads it to find the matching recipe in the
    // new class.
    getInstance('EquipForgingService').btnSelect = this.data.classLv;
    Message.send(MsgCMD.EQFG_BTN_SELECT);
  }
}

export class EquipFgListUI extends sceneItem('EquipForging/EquipFgList')<EquipForgingInfo> {
  override dataChange(recipe: EquipForgingInfo): void {
    const service = getInstance('EquipForgingService');
    const { icon, name, smithingId } = recipe.smConfig;
    this.x_icon.skin = icon;
    this.x_icon.gray = this.x_lock.visible = !recipe.isHaveDrawing();
    this.x_name.text = name;
    this.x_select.visible = service.select === smithingId;
    this.x_red.visible = recipe.state === 'ready';
    // Stands for a free anvil, drawing and required ingredients. The realm isn't part of it, so
    // the mark can show on a recipe that `begin` still refuses.
    this.x_forge.visible = service.canSmith(recipe);
    // Without a job the count is 0, and the empty string takes its place so that no "0" is drawn.
    this.x_fntRunTime.rushFntHBox(this.x_numBox, recipe.smithNum || '', FntCMD.PROP_WHITE);
  }
  override touchTapHandler(): void {
    // The smithy answers the event by filling the slots for `select`, so the new recipe must be in
    // place first.
    getInstance('EquipForgingService').select = this.data.smConfig.smithingId;
    Message.send(MsgCMD.EQUIP_FORGING_SELECT, this.data);
  }
}

/** Shows an ingredient's icon, and how much the player has of what it takes. Returns its name. */
export function showIngredient({ x_propRT, x_num }: { x_propRT: PublicIconUi; x_num: Label }, cost: string): string {
  // Only the first item of the cost is shown. An empty slot has none, which hides icon and count
  // and returns an empty name.
  const [item] = costItems(cost);
  x_propRT.visible = x_num.visible = !!item;
  if (!item) return '';
  showKindIcon(x_propRT, item);
  x_num.text = heldOfNeeded(item);
  paintEnough(x_num, item.isCanAdd());
  return item.name;
}

export class EquipFgPropList extends sceneItem('EquipForging/EquipFgProp')<IngredientSlot> {
  override dataChange({ type, prop }: IngredientSlot): void {
    // An empty slot shows its own label instead. Slots count from 1 and the texts from 0, so slot
    // 3 takes the text at index 2.
    this.x_name.text = showIngredient(this, prop) || T.FORGING_SLOTS[type - 1];
    // Has to follow `showIngredient`, which makes the count visible again. Beside a job the
    // ingredients are already paid, so what the player holds no longer matters.
    if (getInstance('EquipForgingService').isSettled) this.x_num.visible = false;
  }
  override touchTapHandler(): void {
    const { type } = this.data;
    // Ingredients can't be changed until the job is collected or stopped. Otherwise slots 1 and 2
    // share a panel that is told the slot, and the auxiliary one has its own.
    if (getInstance('EquipForgingService').isSettled) TipsControl.show(T.FORGING_SETTLED);
    else
      getInstance('ViewControl').addSmallPanel(
        type === AUXILIARY_SLOT ? makeView('EquipFgCostOtherUI') : makeView('EquipFgCostUI', type),
      );
  }
}

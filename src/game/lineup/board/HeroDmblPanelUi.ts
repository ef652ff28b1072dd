/*
 * Lets the player pick a formation in a pop-up and writes it to the draft only when the save
 * button is tapped. `#select` is the centre: opening, a tap on a formation and a new level all
 * pass through it. Each time it builds the whole list anew and binds the save button to the
 * current choice.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { LineupEditor } from '../draft/LineupEditor.ts';
import { type FormationInfo, getFormationData, openSlots } from '../formations.ts';

interface FormationChoice {
  model: FormationInfo;
  /** The edited team has this formation. */
  isEnabled: boolean;
  /** The player has tapped it in the pop-up. */
  isSelected: boolean;
  /**
   * Selects this formation in the pop-up only; the draft stays as it is.
   */
  select(): void;
}

class FormationIteamUi extends sceneItem('HeroDmbl/FormationIteam')<FormationChoice> {
  override dataChange({ model, isEnabled, isSelected, select }: FormationChoice): void {
    // A player exactly at the required level already has the formation.
    const isLocked = getInstance('UserDataModel').userLv < model.playerLv;
    const open = openSlots(model.id);
    this.x_name.text = model.name;
    this.x_icon.skin = model.icon;
    for (const [i, mark] of family(this, 'x_open').entries()) mark.visible = open.includes(i + 1);
    this.x_enable.visible = isEnabled;
    this.x_select.visible = isSelected;
    this.x_mask.visible = isLocked;
    this.x_unlockLab.text = fillIn(TxtContents.FORMATION_UNLOCK, [model.playerLv]);
    // Neither a locked formation nor the one already chosen answers a tap.
    onTap(this.x_bg, isLocked || isSelected ? undefined : select);
  }
}

/** The choice of the edited team's formation. Closed without its button, it changes nothing. */
export class HeroDmblPanelUi extends smallPanel('HeroDmbl/HeroDmblPanel')<LineupEditor> {
  /**
   * Remembered so that a new level can rebuild the list without losing the choice.
   */
  #selected = 0;

  override initData(editor: LineupEditor): void {
    this.#select(editor, editor.team.formationId);
  }
  /** A new level may unlock a formation. */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LEVEL_RISEN);
  }
  override recvMsg(): void {
    this.#select(this.data, this.#selected);
  }

  #select(editor: LineupEditor, selectId: number): void {
    this.#selected = selectId;
    // Every entry is built again, because a new choice changes two of them: the old one loses its
    // mark and the new one gets it.
    const choices = getFormationData().map((model) => ({
      model,
      isEnabled: model.id === editor.team.formationId,
      isSelected: model.id === selectId,
      select: () => this.#select(editor, model.id),
    }));
    EuiUtil.setListData(this.x_list, FormationIteamUi, choices);
    // Bound again on each call, since the handler holds the `selectId` of that call.
    onTap(this.x_saveBtn, () => {
      editor.saveFormation(selectId);
      this.cost();
    });
  }
}
registerView('HeroDmblPanelUi', HeroDmblPanelUi);

/** The pop-ups about single parts. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { showChanges } from '../../../game/common/attributeChange.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { attributeLines } from '../../../game/growth/attributes.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { ApplianceBootItemBaseItem, ApplianceNuWearItemBaseItem } from '../../cells.ts';
import { type ApplianceEquipInfo, bestFirst, machinePower, POSITIONS } from '../parts.ts';

const NO_PART = 'PublicImage/img_prop_default.png';

/**
 * Looked up at the moment of use, so loading this module asks the registry for nothing.
 */
const machines = () => getInstance2('ApplianceService');
const views = () => getInstance('ViewControl');

/** A spare part that fits the chosen position. */
class ApplianceNuChangeItem extends ApplianceBootItemBaseItem<ApplianceEquipInfo> {
  /**
   * Sets up the button before looking at the config row, so a part without a row can still be put
   * on, while its icon, name and power are left as they are.
   */
  override dataChange(part: ApplianceEquipInfo): void {
    for (const lock of [this.x_lockCostIcon, this.x_lockIcon, this.x_lockMask, this.x_lockNum, this.x_red]) {
      lock.visible = false;
    }
    this.x_btnLab.text = spaced(T.APPLIANCE_3);
    paintButton(this.x_receive, 'yellow', this.x_btnLab);
    // The part's own type decides where it goes. The cell needs no word from the panel about the
    // chosen position.
    onTap(this.x_receive, () => machines().wearApplianceEquip(part.id, part.getEquipType()));
    const row = part.getConfig();
    if (!row) return;
    this.x_award.initProp(undefined, {
      icon: row.icon,
      quality: row.quality,
      tap: () => views().addSmallPanel(makeView('ApplianceNuTips', { partId: part.id })),
    });
    this.x_name.text = row.name;
    this.x_name.color = Contents.nameColour(row.quality);
    this.x_powerLab.text = `${T.ZHANLI}:`;
    this.x_power.text = Tools.digitalConversion(machinePower(row));
  }
}

/**
 * Data for one cell of the row. `choose` comes from the panel, so the cell can switch the position
 * without knowing the panel.
 */
interface Place {
  position: number;
  isChosen: boolean;
  choose(): void;
}
/** A position of the machine, in the row above the list of parts. */
class ApplianceNuWearItem extends ApplianceNuWearItemBaseItem<Place> {
  override dataChange({ position, isChosen, choose }: Place): void {
    // `row` is undefined in three cases: there is no machine, the position is empty, or the part
    // has no config. The cell treats them alike, with the default picture and the add sign.
    const row = machines().getAppInfo()?.getPart(position)?.getConfig();
    this.x_icon.skin = row?.icon ?? NO_PART;
    this.x_add.visible = !row;
    this.x_selectImg.visible = isChosen;
    // The chosen position gets no handler, since choosing it again would just draw the same list.
    onTap(this.x_icon, isChosen ? undefined : choose);
  }
}

/** The spare parts for a position of the machine on the screen. */
export class ApplianceNuChangePanel extends smallPanel('Game2/Appliance/ApplianceNuChangePanel')<number> {
  /**
   * Kept so that a message, which brings no position with it, can redraw the same list.
   */
  #position = 0;

  /**
   * Runs when the panel opens and again from a place's `choose`, so changing the position reuses
   * this panel instead of opening another.
   */
  override initData(position: number): void {
    this.#position = position;
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.APPLIANCEEQUIP_WEAR);
  }
  override recvMsg(): void {
    this.#show();
  }
  #show(): void {
    // The machine sets the quality that is asked for at this position; without a machine it is 0.
    const needed = machines().getAppInfo()?.getEquipQuailty(this.#position) ?? 0;
    // The row is built anew on each call, so the mark moves with `#position`. After a tap on
    // position 2, `initData(2)` runs and the place with position 2 is the one with `isChosen`.
    const places = POSITIONS.map((position) => ({
      position,
      isChosen: position === this.#position,
      choose: () => this.initData(position),
    }));
    this.x_places.setData(places, ApplianceNuWearItem);
    this.x_list.setData(machines().getEquipByQandT(needed, this.#position).sort(bestFirst), ApplianceNuChangeItem);
  }
}
registerView('ApplianceNuChangePanel', ApplianceNuChangePanel);

/** `machineId` is given if the part is on the machine on the screen. */
interface ShownPart {
  partId: number;
  machineId?: number;
}
export class ApplianceNuTips extends smallPanel('Game2/Appliance/ApplianceNuTips')<ShownPart> {
  /**
   * A part opened from the list of spares comes without `machineId`, which then counts as 0. If no
   * machine is found for it, the wearer's line stays empty and the three buttons are hidden.
   */
  override initData({ partId, machineId = 0 }: ShownPart): void {
    const part = machines().getEquipInfo(partId);
    const machine = machines().getAppInfo(machineId);
    const row = Table.get('applianceEquipConfig', partId);
    this.x_wearer.text = machine ? fillIn(T.APPLIANCE_WORN_BY, [machine.config.name]) : '';
    // Both counts fall back to 0, so a part that the player does not hold can still be shown from
    // its table row.
    this.x_held.text = fillIn(T.APPLIANCE_HELD, [part?.myNum ?? 0, part?.getMyNum() ?? 0]);
    this.x_removeBtn.visible = this.x_changeBtn.visible = machine !== undefined;
    // `#upgrade` reads `this.data`, so the data must be set by the time `initData` runs. It is
    // asked for last, and not at all for a part that is on no machine.
    this.x_upBtn.visible = machine !== undefined && this.#upgrade > 0;
    if (!row) return;
    this.x_prop.initProp(undefined, { icon: row.icon, quality: row.quality, tap: 'none' });
    this.x_name.text = row.name;
    this.x_name.color = Contents.nameColour(row.quality);
    this.x_power.text = powerWords(machinePower(row));
    this.x_text.text = row.text;
    showChanges(this.x_list, attributeLines(row));
  }
  /** The part that this one can be turned into; 0 for none. */
  get #upgrade(): number {
    // A missing part, a missing row and a missing `nextId` end up as 0 alike.
    const next = machines().getEquipInfo(this.data.partId)?.getConfig()?.nextId ?? 0;
    // A next part alone is not enough, it also needs a recipe. With `nextId` 12 and no recipe for
    // 12 the result is 0, and the button stays hidden.
    return getInstance2('ApplianceNuHCService').recipeOf(next) ? next : 0;
  }

  /**
   * One handler serves the three buttons by comparing the target. A tap elsewhere returns before
   * `cost()`.
   */
  override touchTapHandler({ target }: Touch): void {
    const { partId, machineId = 0 } = this.data;
    const position = machines().getEquipInfo(partId)?.getEquipType() ?? 0;
    // Part id 0 stands for no part, so wearing it empties the position. The position is read from
    // the part itself, because the data holds just the ids.
    if (target === this.x_removeBtn) machines().wearApplianceEquip(0, position);
    else if (target === this.x_changeBtn) views().addSmallPanel(makeView('ApplianceNuChangePanel', position));
    else if (target === this.x_upBtn)
      views().addSmallPanel(makeView('ApplianceNuComPanel', { target: this.#upgrade, worn: { partId, machineId } }));
    else return;
    this.cost();
  }
}
registerView('ApplianceNuTips', ApplianceNuTips);

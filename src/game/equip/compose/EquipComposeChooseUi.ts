/*
 * Lists the pieces for one of two roles, the piece to raise or its material, and lets the player
 * tick them. The ticks live in EquipService, not in the panel: each toggle passes both the main id
 * and the material ids to chooseToRaise, changing one and handing on the other as it was.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { EquipComposeChooseList, type Tickable, toggled } from '../choose/EquipComposeChooseList.ts';
import { classStepTo, materialOf } from '../tables.ts';

/**
 * The class matters for materials only; main pieces are looked up by the service's sel_art.
 */
interface Wanted {
  role: 'main' | 'material';
  /** The class that is to be reached. */
  classLv: number;
}

/** Picks the piece that the compose screen raises, or its material. */
export class EquipComposeChooseUi extends smallPanel('Equip/EquipComposeChoose')<Wanted> {
  override initData({ role }: Wanted): void {
    this.x_title.text = role === 'main' ? T.EQUIP_PICK_MAIN : T.EQUIP_PICK_MATERIAL;
    onTap(this.x_okBtn, () => this.cost());
    this.#showList();
    this.#showCount();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_CLASS_SEL);
    this.addMessage(MsgCMD.EQUIP_MSG);
  }
  override recvMsg(...[cmd]: Received): void {
    // A change of ticks needs only the count, because a tapped cell redraws its own check mark.
    if (cmd === MsgCMD.EQUIP_MSG) this.#showList();
    this.#showCount();
  }

  #showList(): void {
    const pieces = this.data.role === 'main' ? this.#mainPieces() : this.#materials();
    EuiUtil.setListData(this.x_list, EquipComposeChooseList, pieces);
  }
  #showCount(): void {
    const { selClassId, selClassIdCostArr } = getInstance('EquipService');
    // A selClassId of 0 means none is picked, giving 0 and 1; two materials ticked out of three
    // give 2 and 3.
    const counts = this.data.role === 'main' ? [selClassId ? 1 : 0, 1] : [selClassIdCostArr.length, this.#needed];
    this.x_count.text = fillIn(T.EQUIP_CHOSEN, counts);
  }

  get #needed(): number {
    // Without a step or a material cost this is 0, and then toggled accepts no new tick.
    return materialOf(classStepTo(getInstance('EquipService').sel_art)?.cost)?.count ?? 0;
  }
  #mainPieces(): Tickable[] {
    const service = getInstance('EquipService');
    return service.getClassNeedEquipArr(service.sel_art).map((equip) => ({
      equip,
      isTicked: () => service.selClassId === equip.id,
      toggle: () => {
        // Tapping the ticked piece passes 0, which clears the choice.
        service.chooseToRaise(service.selClassId === equip.id ? 0 : equip.id, service.selClassIdCostArr);
        this.cost();
      },
    }));
  }
  #materials(): Tickable[] {
    const service = getInstance('EquipService');
    // Material is asked for one class below the goal: 4 when class 5 is to be reached.
    return service.getClassCostEquipArr(this.data.classLv - 1).map((equip) => ({
      equip,
      // Reads the array from the service at each call, since toggled builds a new one.
      isTicked: () => service.selClassIdCostArr.includes(equip.id),
      toggle: () =>
        service.chooseToRaise(service.selClassId, toggled(service.selClassIdCostArr, equip.id, this.#needed)),
    }));
  }
}
registerView('EquipComposeChooseUi', EquipComposeChooseUi);

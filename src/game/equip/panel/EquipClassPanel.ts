/*
 * Lists the pieces that may be used up for the selected piece's class-up, to be ticked one by one
 * or filled in with one tap. The picks live in the service's `classIdArr`, not in the panel: a
 * toggle hands the new picks to chooseMaterial, and rows and count read them back from the
 * service.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { EquipComposeChooseList, toggled } from '../choose/EquipComposeChooseList.ts';
import { materialOf } from '../tables.ts';

/** Picks the material for the selected piece's class-up. Takes the cost: "class:count". */
export class EquipClassPanel extends smallPanel('Equip/EquipClassPanel')<string> {
  override initData(cost: string): void {
    onTap(this.x_okBtn, () => this.cost());
    onTap(this.x_autoBtn, () => {
      const service = getInstance('EquipService');
      service.classOneKey(cost, service.sel_id);
      // Built anew so that the rows show the picks just made.
      this.#showList();
    });
    this.#showList();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_UPDATA);
    this.addMessage(MsgCMD.EQUIP_MSG);
  }
  override recvMsg(...[cmd]: Received): void {
    // Changed pieces need new rows; changed picks need just a new count here.
    if (cmd === MsgCMD.EQUIP_MSG) this.#showList();
    else this.#showCount();
  }
  #showCount(): void {
    this.x_count.text = fillIn(T.EQUIP_CHOSEN, [
      getInstance('EquipService').classIdArr.length,
      materialOf(this.data)?.count ?? 0,
    ]);
  }

  #showList(): void {
    const service = getInstance('EquipService');
    const { classLv = 0, count = 0 } = materialOf(this.data) ?? {};
    const rows = service.getClassEquip(classLv, service.sel_id).map((equip) => ({
      equip,
      // A function, so that a row asks for the current picks instead of keeping those from when
      // the list was built.
      isTicked: () => service.classIdArr.includes(equip.id),
      toggle: () => service.chooseMaterial(toggled(service.classIdArr, equip.id, count)),
    }));
    EuiUtil.setListData(this.x_list, EquipComposeChooseList, rows);
    this.#showCount();
  }
}
registerView('EquipClassPanel', EquipClassPanel);

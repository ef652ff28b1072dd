/*
 * Shows the launch slots in a pop-up and turns a tap on one into unlocking it, replacing its
 * machine or launching into it. Each cell asks ApplianceService about its slot at every draw. The
 * tap itself changes nothing in view: APPLIANCE_SLIT_OPEN and GOOD_NUM_REFRESH set the count and
 * the list anew, while APPLIANCE_OPEN leads to cost instead.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { costItems } from '../../../game/common/cost.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { ApplianceBootItemBaseItem } from '../../cells.ts';
import type { SlotRow } from '../LaunchSlots.ts';

const machines = () => getInstance2('ApplianceService');

/** A launch slot, which is free, has a machine, or is locked and shows its price. */
class ApplianceBootItem extends ApplianceBootItemBaseItem<SlotRow> {
  override dataChange(slot: SlotRow): void {
    const isOpen = machines().isOpenSlot(slot.id);
    // The id picks the machine in this slot; a call without one is for the open machine.
    const machine = machines().getAppInfo(machines().getApplianceIdBySlot(slot.id));
    const { icon = '', quality = 0, name } = machine?.config ?? {};
    this.x_award.initProp(undefined, { icon: icon || Contents.getQualityBg(0), quality, tap: 'none' });
    this.x_lockMask.visible = this.x_lockIcon.visible = !isOpen;
    // A machine's name comes first. A free slot says that it is free, and a locked one has no
    // name.
    this.x_name.text = name ?? (isOpen ? T.APPLIANCE_FREE_SLOT : '');
    this.x_name.color = Contents.nameColour(quality);
    this.x_powerLab.text = machine ? `${T.ZHANLI}:` : '';
    this.x_power.text = machine ? Tools.digitalConversion(machine.getAllAttShow().power) : '';
    this.#showPrice(isOpen ? '' : slot.cost);
    this.x_btnLab.text = spaced(isOpen ? (machine ? T.APPLIANCE_REPLACE : T.APPLIANCE_LAUNCH) : T.UNLOCK);
    paintButton(this.x_receive, machine ? 'blue' : 'yellow', this.x_btnLab);
    this.x_red.visible = isOpen && !machine;
    onTap(this.x_receive, () => {
      // Read at the tap, so it is the machine open at that moment and not at the draw.
      const chosen = machines().getOpenAppId();
      // The lock is checked first, so a tap on a locked slot can only ask to unlock it, never to
      // fill it.
      if (!isOpen) machines().unlockSlot(slot);
      else if (machine) machines().applianceSwitch(chosen, slot.id);
      else machines().openAppliance(chosen, slot.id);
    });
  }
  /**
   * An empty cost hides the price, which is how open slots are drawn. Of a longer cost, only the
   * first item is shown.
   */
  #showPrice(cost: string): void {
    this.x_lockCostIcon.visible = this.x_lockNum.visible = cost !== '';
    const [item] = costItems(cost);
    if (!item) return;
    this.x_lockCostIcon.skin = item.smallIcon;
    this.x_lockNum.text = String(item.num);
    paintEnough(this.x_lockNum, item.isCanAdd());
  }
}

/** The player launches the machine on the screen. */
export class ApplianceBootPanel extends smallPanel('Game2/Appliance/ApplianceBootPanel') {
  override initData(): void {
    const { num, totle } = machines().getCanUseSlotNum();
    this.x_vacancyLab.text = T.APPLIANCELAB3;
    this.x_vacancyNum.text = `${num}/${totle}`;
    // With no usable slot, as in 0/3, the count is painted as not enough.
    paintEnough(this.x_vacancyNum, num > 0);
    this.x_list.setData(machines().getSlotArr(), ApplianceBootItem);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.APPLIANCE_OPEN);
    this.addMessage(MsgCMD.APPLIANCE_SLIT_OPEN);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[event]: Received): void {
    // Calling initData again serves as a redraw, since it only sets texts and the list.
    if (event === MsgCMD.APPLIANCE_OPEN) this.cost();
    else this.initData();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_introBtn) return;
    getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.APPLIANCELAB33));
  }
}
registerView('ApplianceBootPanel', ApplianceBootPanel);

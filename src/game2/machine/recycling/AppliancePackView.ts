/*
 * Shows the bag of spare parts as a grid of cells and opens the pop-up for recycling. The list
 * comes from the stock of `ApplianceService`, which also adds the empty cells at its end. It is
 * drawn anew as a whole whenever the player's parts change or the recycling pop-up closes after
 * parts were recycled.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { showQualityFrame } from '../../../ui/tools/nodes.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { AppliancePackItemBaseItem } from '../../cells.ts';
import { MACHINES } from '../ApplianceService.ts';
import type { PackCell } from '../PartStock.ts';

const NO_PART = 'PublicImage/img_prop_default.png';

const machines = () => getInstance2('ApplianceService');

class AppliancePackItem extends AppliancePackItemBaseItem<PackCell> {
  /**
   * Sets the frame, icon, count and tap for empty cells too, so that a cell which gets other data
   * keeps nothing of the old.
   */
  override dataChange({ equipId, quality, noProp }: PackCell): void {
    showQualityFrame(this.x_mcBox, noProp ? 0 : quality);
    this.x_icon.skin = Table.get('applianceEquipConfig', equipId)?.icon ?? NO_PART;
    const count = noProp ? '' : Tools.digitalConversion(machines().getAPEquipNumById(equipId), true);
    this.x_fntRunTime.rushFntHBox(this.x_numBox, count, FntCMD.PROP_WHITE);
    // An empty cell has no part to describe, so it gets no action.
    onTap(this.x_icon, noProp ? undefined : () => machines().addApplianceTips(equipId));
  }
}

/** The bag with spare parts, and the button that recycles them. */
export class AppliancePackView extends sceneView('Game2/AppliancePack/AppliancePackView') {
  override init(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.APPLIANCEEQUIPBACKRUSH);
    this.addMessage(MsgCMD.APPLIANCE_YCRED);
  }
  override recvMsg(): void {
    this.x_list.setData(machines().stock.getPackList(), AppliancePackItem);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) getInstance('ViewControl').addSmallPanel(makeView('ApplianceNucleusRecPanel'));
  }
}
registerView('AppliancePackView', AppliancePackView);

export class AppliancePackControl extends BaseControl<AppliancePackView> {
  constructor() {
    // The name has to be the one under which the view is registered above.
    super('AppliancePackView', MACHINES);
  }
}
register('AppliancePackControl', AppliancePackControl);

/*
 * Draws one weapon kind as a row of the compose screen's list and selects it on a tap. The choice
 * itself lives in the service's `sel_art`; the row reads its highlight from there when it gets
 * data or a message.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { showKindIcon } from '../show/piece.ts';
import type { EquipRow } from '../tables.ts';

const UNCHOSEN_ALPHA = 0.7;

/** A kind of divine weapon that can be made. */
export class EquipComposeList extends sceneItem('Equip/EquipComposeList')<EquipRow> {
  override dataChange(kind: EquipRow): void {
    showKindIcon(this.x_propRT, kind);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_ARTSEL);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    const service = getInstance('EquipService');
    this.x_select.visible = service.sel_art === this.data.id;
    this.x_propRT.alpha = this.x_select.visible ? 1 : UNCHOSEN_ALPHA;
    this.x_red.visible = service.getConRed(this.data);
  }
  override touchTapHandler(): void {
    const service = getInstance('EquipService');
    // A tap on the kind that is already chosen leaves the service alone.
    if (service.sel_art !== this.data.id) service.selectKind(this.data.id);
  }
}

import type { EventId } from '../../core/Message.ts';
import { Tools } from '../../ui/Tools.ts';
import { showQualityFrame } from '../../ui/tools/nodes.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { FntCMD } from '../../ui/widgets/FntCMD.ts';
import { ApplianceNuComSelItemBaseItem } from '../cells.ts';
import type { PartChoice } from './PartChoice.ts';
import type { ApplianceEquipInfo } from './parts.ts';

const ADD = 'PublicImage/img_big_add.png';

/** A kind of spare parts, of which the player chooses how many he uses up. */
export interface OfferedPart {
  part: ApplianceEquipInfo;
  choice: PartChoice;
  /** Chooses one more or one less. */
  change(by: 1 | -1): void;
  /** The event after which the cell shows its number anew. */
  changed: EventId;
}
/** The last cell, a tap on which leads to where more parts are to be had. */
export interface MoreParts {
  open(): void;
}

/** A cell with spare parts. A tap chooses one more, and the minus sign one less. */
export class ChoiceCell extends ApplianceNuComSelItemBaseItem<OfferedPart | MoreParts> {
  override dataChange(data: OfferedPart | MoreParts): void {
    const row = 'open' in data ? undefined : data.part.getConfig();
    showQualityFrame(this.x_mcBox, row?.quality ?? 0);
    if ('open' in data) {
      this.x_icon.skin = ADD;
      this.x_fntBox.visible = this.x_sub.visible = false;
      onTap(this.x_icon, data.open);
      return;
    }
    this.x_icon.skin = row?.icon ?? '';
    this.x_fntBox.visible = true;
    onTap(this.x_icon, () => data.change(1));
    onTap(this.x_sub, () => data.change(-1));
    this.addMessage(data.changed);
    this.recvMsg();
  }
  override recvMsg(): void {
    if (!this.data || 'open' in this.data) return;
    const { part, choice } = this.data;
    const [chosen, spare] = [choice.countOf(part), Tools.digitalConversion(part.getMyNum(), true)];
    this.x_sub.visible = chosen > 0;
    this.x_fntRunTime.rushFntHBox(this.x_fntBox, chosen ? `${chosen}/${spare}` : spare, FntCMD.PROP_WHITE);
  }
}

/*
 * Draws one slot of a talisman set into nodes that the caller supplies. The slot's level is
 * compared with the player's first, and then the talisman is looked up, which leaves three states:
 * locked, open but empty, or filled. The icon, the label and the visibility of the parts are set
 * on each call, so the same nodes can show another slot later.
 */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { HBox } from '../../../engine/Box.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import type { BitmapFontUi } from '../../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { isUnlocked } from './ownSet.ts';
import type { Slot } from './talismanSet.ts';

interface SlotNodes {
  x_icon: Image;
  x_add: Image;
  x_lock: Image;
  x_lab: Label;
  x_fntBox: HBox;
  x_fntRunTime: BitmapFontUi;
}

const EMPTY = 'Lead/img_lead4.png';

/** A talisman that the player owns no longer shows as an empty slot. */
export function showSlot(nodes: SlotNodes, { talisId, unlock }: Slot): void {
  const isOpen = isUnlocked(unlock);
  // A `talisId` of 0 marks an empty slot and needs no lookup. A locked slot shows no talisman even
  // if the set names one there.
  const talisman = isOpen && talisId ? getInstance('TalismanService').getById(talisId) : undefined;
  nodes.x_lock.visible = !isOpen;
  nodes.x_add.visible = isOpen && !talisman;
  nodes.x_fntBox.visible = talisman !== undefined;
  nodes.x_icon.skin = talisman ? (talisman.config?.circleIcon ?? '') : EMPTY;
  nodes.x_lab.text = talisman ? (talisman.config?.name ?? '') : isOpen ? T.NOT_DRESS : fillIn(T.SLOT_OPENS, [unlock]);
  if (!talisman) return;
  // A skill without a row or a cost shows as "h0".
  const mana = Table.get('skillConfig', talisman.talisman_skill)?.cost ?? 0;
  nodes.x_fntRunTime.rushFntHBox(nodes.x_fntBox, `h${mana}`, FntCMD.PROP_WHITE, FntCMD.BOTTOM, FntCMD.CENTER);
}

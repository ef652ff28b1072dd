/** The six slots around a child's figure. */
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import type { DressedChild } from '../../../login/second/facade/growth.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneNode } from '../../../ui/views/scenes.ts';
import { SLOTS } from './records.ts';

const equipment = () => getInstance2('ZiNvEquipService');

/**
 * One slot as a cell: the worn piece's icon and star, or a plus image and the slot's name when
 * nothing is worn.
 */
class ZiNvEquipOne extends sceneItem('Game2/ZiNvEquip/ZiNvEquipOne')<{ child: DressedChild; slot: number }> {
  override dataChange({ child, slot }: this['data']): void {
    const piece = equipment().getWorn(child, slot);
    this.x_icon.skin = piece?.config?.icon ?? 'PublicImage/img_big_add.png';
    // Slots count from 1 and the names from 0, so slot 1 reads `ZINVEQUIP_SLOTS[0]`, 长命锁.
    this.x_name.text = piece ? '' : (T.ZINVEQUIP_SLOTS[slot - 1] ?? '');
    this.x_star.text = piece ? `+${piece.starLv}` : '';
    this.x_red.visible = Boolean(equipment().getBetter(child, slot) || (piece && equipment().canUpStar(piece)));
    // The pop-up is made at the tap, not while the list fills. A worn piece opens its own panel,
    // an empty slot the choice for that type.
    const popUp = () =>
      piece
        ? makeView('ZiNvEquipIntro', piece)
        : makeView('ZiNvEquipDress', { childId: child.children_id, type: slot });
    onTap(this.x_icon, () => getInstance('ViewControl').addSmallPanel(popUp()));
  }
}

class ZiNvEquipSlots extends sceneNode('Game2/ZiNvEquip/ZiNvEquipSlots') {
  constructor() {
    super();
    this.mouseThrough = true;
  }

  show(child: DressedChild): void {
    const slots = SLOTS.map((slot) => ({ child, slot }));
    EuiUtil.setListData(this.x_left, ZiNvEquipOne, slots.slice(0, 3));
    EuiUtil.setListData(this.x_right, ZiNvEquipOne, slots.slice(3));
    const hasBetter = SLOTS.some((slot) => equipment().getBetter(child, slot));
    // Taking off is offered only if no slot has a better piece and something is worn; ids of 0
    // don't count as worn. With nothing better and nothing worn, the button still says dress.
    const takesOff = !hasBetter && child.equipIds.some(Boolean);
    this.x_btn.label = takesOff ? T.ZINVEQUIP_UNDRESS_ALL : T.ZINVEQUIP_DRESS_ALL;
    this.x_btnRed.visible = hasBetter;
    // Label and action both follow the `takesOff` of this call, so `show` has to run again once
    // the child's pieces change.
    onTap(this.x_btn, () =>
      takesOff ? equipment().oneKeyUndressZiNvEquip(child) : equipment().oneKeyDressZiNvEquip(child),
    );
  }
}

/** Shows the slots in a box. They are made once for each box, and end with it. */
export function showSlots(box: Node, child: DressedChild): void {
  const slots = box.children.find((it) => it instanceof ZiNvEquipSlots) ?? box.addChild(new ZiNvEquipSlots());
  slots.show(child);
}

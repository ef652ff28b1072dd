import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { feature } from '../tables.ts';
import { showIcon } from './piece.ts';

/** What a tap on a worn piece does: open its tip, or make it the piece that the equipment panel works on. */
export const slotMode = { wear: 1, improve: 2 } as const;
type SlotMode = (typeof slotMode)[keyof typeof slotMode];

/** One of the selected hero's six slots. A tap on an empty one offers the pieces that fit. */
export class EquipOneUI extends sceneNode('Equip/EquipOne') {
  readonly #slot: number;
  #mode: SlotMode = slotMode.wear;
  #piece: EquipInfoModel | undefined;

  /** The slot puts itself into `parent`. `pieceId` is 0 for an empty slot. */
  constructor(mode: SlotMode, pieceId: number, slot: number, parent: Node, x: number, y: number) {
    super();
    this.#slot = slot;
    this.x_slotName.text = T.EQUIP_SLOTS[slot - 1];
    this.on('tap', this.#tapped, this);
    parent.addChild(this).pos(x, y);
    this.showInit(mode, pieceId);
  }

  showInit(mode: SlotMode, pieceId: number): void {
    const service = getInstance('EquipService');
    const piece = service.getById(pieceId);
    const isImproving = mode === slotMode.improve;
    this.#mode = mode;
    this.#piece = piece;
    this.x_empty.visible = !piece;
    this.x_propRT.visible = this.x_suitImg.visible = !!piece;
    this.x_select.visible = isImproving && piece?.id === service.sel_id;
    this.x_red.visible = piece ? isImproving && service.equipLvRed(piece) : service.slotRed(this.#slot);
    if (piece) showIcon(this, piece);
  }

  #tapped(): void {
    const views = getInstance('ViewControl');
    if (this.#piece && this.#mode === slotMode.improve) getInstance('EquipService').select(this.#piece.id);
    else if (this.#piece) views.addSmallPanel(makeView('EquipDressUI', this.#piece));
    else if (getInstance('OpenService').isCanOpen(feature.equipment, true))
      views.addSmallPanel(makeView('EquipChooseUI', this.#slot));
  }
}

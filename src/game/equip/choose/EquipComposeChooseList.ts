import { TxtContents as T } from '../../../core/texts.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { showCheck } from '../show/checkMark.ts';
import { showPieceRow, showWearer } from '../show/piece.ts';

export interface Tickable {
  equip: EquipInfoModel;
  isTicked(): boolean;
  toggle(): void;
}

/** A piece that can be ticked for a class-up. */
export class EquipComposeChooseList extends sceneItem('Equip/EquipComposeChooseList')<Tickable> {
  override dataChange({ equip, isTicked }: Tickable): void {
    showPieceRow(this, equip);
    showWearer(this.x_wearer, equip);
    showCheck(this.x_check, isTicked());
  }
  override touchTapHandler(): void {
    this.data.toggle();
    if (!this.destroyed) showCheck(this.x_check, this.data.isTicked());
  }
}

/** The ticked ids after a tap on one; with as many as are needed, the player is told so. */
export function toggled(ids: readonly number[], id: number, needed: number): number[] {
  if (ids.includes(id)) return ids.filter((it) => it !== id);
  if (ids.length < needed) return [...ids, id];
  TipsControl.show(T.EQUIP_MATERIAL_FULL);
  return [...ids];
}

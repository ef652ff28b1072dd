import { register } from '../../core/registry.ts';
import type { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    EquipService: EquipService;
  }
  interface Views {
    /** Asks before a piece is locked. Only the player's own pieces can be, and he has none yet. */
    EquipLockTip: new (
      piece: EquipInfoModel,
    ) => BaseSmallPanel;
  }
}

export interface EquipInfoModel {
  /** Of this piece. */
  id: number;
  /** Of its kind. */
  equipId: number;
  is_lock: number;
  /** Of a piece that the server knows; a kind of equipment has none of them. */
  lv?: number;
  power?: number;
  getAttImg?(): string;
  getMainAttArr?(): AttributeLine;
  getMinorArrArr?(color: string): AttributeLine[];
}
export interface AttributeLine {
  text: string;
  num: number;
  /** "%" or nothing. */
  bfh: string;
}

/** The equipment that the player owns. */
export class EquipService {
  equipArr: EquipInfoModel[] = [];
  /** The piece that the equipment screens work on; 0: none. */
  sel_id = 0;
  /** Locking needs no question any more. */
  isTip = false;

  getById(_id: number): EquipInfoModel | undefined {
    return undefined;
  }
  lock(_piece: EquipInfoModel): void {}
  /** What the bag lists. */
  getPackShow(): EquipInfoModel[] {
    return [];
  }
  /** What the pieces of the ticked qualities give when they are recycled, and their ids joined by ":". */
  canRecovery(_ticked: readonly boolean[]): { award: string; idStr: string } {
    return { award: '', idStr: '' };
  }
  recovery(_idStr: string): void {}
}
register('EquipService', EquipService);

import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    EquipService: EquipService;
  }
}

export interface EquipInfoModel {
  /** Of this piece. */
  id: number;
  /** Of its kind. */
  equipId: number;
  is_lock: number;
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
}
register('EquipService', EquipService);

import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    MountService: MountService;
  }
}

export interface MountDebrisInfoModel {
  mount_debris_id: number;
  mount_debris_num: number;
  isCanCompound(isTip?: boolean): boolean;
}

/** Mounts and their shards. */
export class MountService {
  mountDeArr: MountDebrisInfoModel[] = [];

  getMsg(): void {}
  /** The mount that the player rides. */
  getMountRideId(): { mountId: number; mountHxStage: number } | undefined {
    return undefined;
  }
  getById(_id: number): object | undefined {
    return undefined;
  }
  getDebrisById(_id: number): MountDebrisInfoModel | undefined {
    return undefined;
  }
  addMount(_id: number): void {}
  setDebrisByIdAndNum(_id: number, _by: number): void {}
  /** One kind by its id, or all that can be made. */
  compound(_id: string, _isAll?: boolean): void {}
  getComRed(): boolean {
    return false;
  }
}
register('MountService', MountService);

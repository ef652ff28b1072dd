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
  getById(_id: number): object | undefined {
    return undefined;
  }
  getDebrisById(_id: number): MountDebrisInfoModel | undefined {
    return undefined;
  }
  addMount(_id: number): void {}
  setDebrisByIdAndNum(_id: number, _by: number): void {}
  compound(_id: string): void {}
}
register('MountService', MountService);

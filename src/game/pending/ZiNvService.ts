import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ZiNvService: ZiNvService;
  }
}

export interface ZiNvDebrisInfoModule {
  debris_id: number;
  debris_num: number;
  isCanCompound(): boolean;
}

/** Children and their shards. */
export class ZiNvService {
  getZiNvById(_id: number): object | undefined {
    return undefined;
  }
  getDebrisById(_id: number): ZiNvDebrisInfoModule | undefined {
    return undefined;
  }
  /** The children follow the formation of the main line-up. */
  refreshBattle(_formationId: number): void {}
  addZiNv(_id: number): void {}
  setDebrisByIdAndNum(_id: number, _by: number): void {}
  compose(_id: number, _count: number): void {}
  /** Shards, those first that make a child. */
  packDebrisArr(): ZiNvDebrisInfoModule[] {
    return [];
  }
  debrisRedPoint(): boolean {
    return false;
  }
  oneKeyCompose(): void {}
}
register('ZiNvService', ZiNvService);

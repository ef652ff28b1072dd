import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    HeroDebrisService: HeroDebrisService;
  }
}

export interface HeroDebrisInfo {
  /** The hero whom the shards make. */
  hero_debris_id: number;
  hero_debris_num: number;
  getIsCompose(): boolean;
}

/** Shards of heroes. */
export class HeroDebrisService {
  debrisArr: HeroDebrisInfo[] = [];

  getByDebrisId(_heroId: number): HeroDebrisInfo | undefined {
    return undefined;
  }
  setDebrisNumById(_heroId: number, _by: number): void {}
  /** False when it was refused. */
  debrisCompound(_heroId: number): boolean {
    return false;
  }
}
register('HeroDebrisService', HeroDebrisService);

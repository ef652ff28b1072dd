import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    HeroDebrisService: HeroDebrisService;
  }
}

/** Shards of heroes. */
export class HeroDebrisService {
  getByDebrisId(_heroId: number): { hero_debris_num: number } | undefined {
    return undefined;
  }
  setDebrisNumById(_heroId: number, _by: number): void {}
}
register('HeroDebrisService', HeroDebrisService);

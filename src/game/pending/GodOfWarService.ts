import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    GodOfWarService: GodOfWarService;
  }
}

/** The god-of-war hall, which lends its level to the heroes in its slots. */
export class GodOfWarService {
  /** The hero sits in a slot. */
  getIsCao(_heroId: number): boolean {
    return false;
  }
  /** He is one of the top heroes, who set the hall's level. */
  getIsHeroMsg(_heroId: number): boolean {
    return false;
  }
  getLv(): number {
    return 0;
  }
  /** The hall's breakthrough. */
  getTpLv(): number {
    return 0;
  }
  setHeroLv(_heroId: number, _lv: number): void {}
  getMsg(): void {}
}
register('GodOfWarService', GodOfWarService);

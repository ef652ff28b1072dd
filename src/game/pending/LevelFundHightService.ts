import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LevelFundHightService: LevelFundHightService;
  }
}

/** The fund that follows the first. */
export class LevelFundHightService {
  isOpen(): boolean {
    return false;
  }
  /** The checkpoint that was just cleared has an award in it. */
  getIsHaveFund(): boolean {
    return false;
  }
  addFundPanel(): void {}
}
register('LevelFundHightService', LevelFundHightService);

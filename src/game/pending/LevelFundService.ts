import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LevelFundService: LevelFundService;
  }
}

/** The fund that pays for checkpoints. */
export class LevelFundService {
  isOpen(): boolean {
    return false;
  }
  /** The checkpoint that was just cleared has an award in it. */
  getIsHaveFund(): boolean {
    return false;
  }
  addFundPanel(): void {}
}
register('LevelFundService', LevelFundService);

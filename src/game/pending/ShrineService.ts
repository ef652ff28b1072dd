import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ShrineService: ShrineService;
  }
}

/** Where heroes are reborn and converted. */
export class ShrineService {
  /** Up to this level a rebirth is free, while free ones are left. */
  rebirthLv = 0;
  rebirthNum = 0;

  setBeRebornId(_heroId: number): void {}
  /** Asks how many free rebirths are left. */
  rebirthNumMsg(): void {}
}
register('ShrineService', ShrineService);

import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TowerService: TowerService;
  }
}

/** The tower. */
export class TowerService {
  getRed(): boolean {
    return false;
  }
  /** Once a second, driven by the adventure. */
  upDate(): void {}
}
register('TowerService', TowerService);

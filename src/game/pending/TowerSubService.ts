import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TowerSubService: TowerSubService;
  }
}

/** The camp towers. */
export class TowerSubService {
  /** An award for being first on the server waits in that tower. */
  campTower1 = false;
  campTower2 = false;
  campTower3 = false;
  campTower4 = false;
}
register('TowerSubService', TowerSubService);

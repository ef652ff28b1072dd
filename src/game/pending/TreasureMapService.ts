import { register } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';
import { sayClosed } from '../city/places.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TreasureMapService: TreasureMapService;
  }
}

/** Treasure maps. */
export class TreasureMapService {
  /** The result of a map is being shown. */
  isTreasureMap = false;
  /** Follows one map. */
  useAward(_map: Readonly<Row<'propsConfig'>>, _isAgain: boolean): void {
    sayClosed();
  }
}
register('TreasureMapService', TreasureMapService);

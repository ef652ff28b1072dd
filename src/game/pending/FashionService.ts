import { register } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    FashionService: FashionService;
  }
}

/** What the player's figure wears. */
export class FashionService {
  setRed(): boolean {
    return false;
  }
  isHave(_fashionId: number): boolean {
    return false;
  }
  /** Whether so many of a prop, which gives what the player has already, can be taken apart. */
  isResolveProp(_prop: Readonly<Row<'propsConfig'>>, _count: number): boolean {
    return false;
  }
  resolveProp(_propId: number, _count: number, _prop: Readonly<Row<'propsConfig'>>): void {}
}
register('FashionService', FashionService);

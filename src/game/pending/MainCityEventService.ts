import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    MainCityEventService: MainCityEventService;
  }
}

/** Small adventures that turn up in the city. */
export class MainCityEventService {
  /** Where they stand, by slot. */
  readonly newPosArr: readonly (readonly [x: number, y: number])[] = [];
  setRemoveArr(): void {}
  getRanDomData(): readonly { position: number; data: readonly object[] }[] {
    return [];
  }
  removePushList(): void {}
  /** Asks for the events, once they are open. */
  isInitOpenInfo(): void {}
}
register('MainCityEventService', MainCityEventService);

import { getInstance, register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ZhengBaService: ZhengBaService;
  }
}

/** Arena, championship, ranked league and cross-server arena. */
const CONTESTS = [2, 35, 28, 54];

/** The championship. */
export class ZhengBaService {
  allRed(): boolean {
    return false;
  }
  /** Whether any contest is open; with `isTip`, the first locked one says what is missing. */
  getYjOpen(isTip = false): boolean {
    const features = getInstance('OpenService');
    return CONTESTS.some((id) => features.isCanOpen(id, false)) || (isTip && features.isCanOpen(CONTESTS[0]!));
  }
}
register('ZhengBaService', ZhengBaService);

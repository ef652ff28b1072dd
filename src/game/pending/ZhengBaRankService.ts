import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ZhengBaRankService: ZhengBaRankService;
  }
}

/** The championship's ranking. */
export class ZhengBaRankService {
  /** The players who were liked today, here or in the arena. */
  setTodayPlayerArr(_userIds: readonly number[], _count: number): void {}
}
register('ZhengBaRankService', ZhengBaRankService);

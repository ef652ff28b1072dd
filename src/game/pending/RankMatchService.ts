import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    RankMatchService: RankMatchService;
  }
}

/** The ranked league. */
export class RankMatchService {
  /** The player's division; 0: not known yet. */
  userRankingDw = 0;

  getMsg(): void {}
  getRankName(_division: number): string {
    return '';
  }
}
register('RankMatchService', RankMatchService);

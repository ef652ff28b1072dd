import { register } from '../../core/registry.ts';
import type { EquipInfo, HeroInfo } from '../../schema/types.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LianYuTrialService: LianYuTrialService;
  }
}

/** A hero of another player that is to be shown once his owner's record is there. */
export interface HeroArg {
  hero: HeroInfo;
  equip: readonly EquipInfo[];
}

/** The purgatory trial. */
export class LianYuTrialService {
  setLianYuArg(_arg: HeroArg | undefined): void {}
  /** Shows the waiting hero with the attributes in his owner's `ArenaEmenyInfo1`. */
  addArenaOneHeroUi(_owner: object): void {}
  redHandler(): boolean {
    return false;
  }
}
register('LianYuTrialService', LianYuTrialService);

import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    FightControl: FightControl;
  }
}

/** The entry into every battle. */
export class FightControl {
  /** 1, 2 or 4. */
  speed = 1;
}
register('FightControl', FightControl);

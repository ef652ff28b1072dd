/*
 * Registers a battle stage that meets the `FightStage` contract with steps that do nothing, so a
 * fight can call them in any order without effect.
 */
import { register } from '../../core/registry.ts';
import type { FightStage } from '../battle/FightStage.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    FightControl: FightControl;
  }
}

/** The entry into every battle. */
export class FightControl implements FightStage {
  /** 1, 2 or 4. */
  speed = 1;

  begin(): void {}
  startAni(): void {}
  showBoss(): void {}
  heroShowSkill(): boolean {
    return false;
  }
  refreshSkillUi(): void {}
  setSelectVis(): void {}
  summonHero(): void {}
  refreshRound(): void {}
  refreshField(): void {}
  showOutcome(): void {}
  leave(): void {}
  /**
   * A constant: with `speed` at 4 the answer is still 1.
   */
  getSpeedVal(): number {
    return 1;
  }
}
register('FightControl', FightControl);

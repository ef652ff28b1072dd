import type { FieldState } from './core/Fight.ts';
import type { Actor } from './core/FightActor.ts';
import type { FightHeroInfo } from './core/FightHeroInfo.ts';
import type { FightHitInfo1 } from './core/FightHitInfo1.ts';
import type { FightNpcInfo } from './core/FightNpcInfo.ts';
import type { FightService } from './FightService.ts';

/**
 * What a `FightService` asks of the screen. Of a fight in the background, the screen hears only by `begin`, `openWin`
 * and `leave`. Wherever the fight waits for the stage, the method says which call of the service lets it go on; that
 * call may come at once.
 */
export interface FightStage {
  /** A fight starts without the screen. */
  begin(fightType: number): void;
  /** The entrances are over: the head-up display may show. */
  startAni(fightType: number): void;
  /** Introduces the boss. Afterwards: `startAni()` and `testUpDate()`. */
  showBoss(boss: Readonly<FightNpcInfo>, service: FightService): void;

  /**
   * Plays a record; `isOver` is false when the next one is the same actor's. Afterwards: `showHits(record)`. With
   * false as the result the fight goes on without that call.
   */
  heroShowSkill(record: FightHitInfo1, isOver: boolean, fightType: number): boolean;
  /** Offers the actor's skills. Afterwards: `notAutoHeroAction(skill)`, or without a skill for the automatic choice. */
  refreshSkillUi(actor: Actor, fightType: number): void;
  setSelectVis(isVisible: boolean, fightType: number): void;
  /**
   * Brings on the tutorial's helper; other summons come in the entries of records, support heroes with the record.
   * Every entrance calls `addHeroAniNum()` when it starts and `heroAniOver()` when it ends.
   */
  summonHero(units: readonly FightHeroInfo[], fightType: number): void;

  refreshRound(round: number, fightType: number): void;
  /** Mana, action bar, speed order or illusions may have changed, or who has acted. */
  refreshField(field: FieldState, fightType: number): void;
  /** The rest of the fight was skipped: the sprites stop, and show how the roster stands. */
  showOutcome(fightType: number): void;
  /** Shows the result of a fight that reports to nobody. */
  openWin(fightType: number): void;
  /** The player leaves the battle screen: the fight goes on in the background, or was given up. */
  leave(fightType: number): void;
  /** How many times as fast as normal everything runs. */
  getSpeedVal(): number;
}

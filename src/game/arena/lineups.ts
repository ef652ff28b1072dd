/*
 * Describes the arena's two line-ups to the line-up screen: saving the attack leads on to
 * `fightAgain`, while the defence is stored in the arena's service.
 */
import { getInstance } from '../../core/registry.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { lineupKind } from '../lead/actor/saves.ts';
import { attackLineup, defenceLineup } from '../lineup/modes/owned.ts';
import { targetType } from '../task/sevenDays/targets.ts';

const arena = () => getInstance('ArenaService');

export const arenaAttack = attackLineup(HeroDmblCMD.JJCATTACK, { afterSave: () => arena().fightAgain() });

export const arenaDefence = defenceLineup(HeroDmblCMD.ARENA, {
  guardKey: HeroDmblCMD.HEROFJJJC,
  talismanKind: lineupKind.arenaDefence,
  record: () => arena().deployModel,
  store(record) {
    arena().setDefenseMsg(record);
    // Only this `store` counts towards the seven days' target; the one under `machine` doesn't.
    getInstance('TargetSevenDayService').setTaskMsg(targetType.arenaDefence, 1);
  },
  machine: { store: (record) => arena().setDefenseMsg(record) },
});

/** A fight as JSON, for a developer to run again. */
import type { Fight } from './core/Fight.ts';
import { readFightMap, writeFightMap } from './core/own/fightMap.ts';
import type { FightSetup } from './core/setup.ts';
import { SUPPORT_POSITION } from './core/vocabulary.ts';
import type { Sides } from './sides.ts';

export interface FightDump {
  heros: FightSetup['units'];
  leads: FightSetup['leads'];
  /** In the form of `fightMap`. */
  selectInfo: string;
  randomSeed: number;
  fightType: number;
  userId: number;
}

export function dumpOf({ setup, selectInfo }: Fight, fightType: number, userId: number): FightDump {
  // A fight that is run again gets no support skills, so they go with the hero.
  const heros = setup.units.map((unit) =>
    unit.camp === 0 && unit.position === SUPPORT_POSITION
      ? { ...unit, data: { ...unit.data, skills: [...unit.data.skills, ...(setup.supportSkills ?? [])] } }
      : unit,
  );
  return {
    heros,
    leads: setup.leads,
    selectInfo: writeFightMap(selectInfo),
    randomSeed: setup.seed,
    fightType,
    userId,
  };
}

export const sidesOfDump = ({ heros, leads, selectInfo, randomSeed }: FightDump): Sides => ({
  units: heros,
  leads,
  seed: randomSeed,
  choices: readFightMap(selectInfo),
});

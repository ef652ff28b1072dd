/** Makes up fights between the stand-in's heroes from a number. The stand-in's areas have to be loaded. */
import { FightRandom } from '../../src/game/battle/core/own/FightRandom.ts';
import type { FightSetup } from '../../src/game/battle/core/setup.ts';
import { type Camp, GRID, SUPPORT_POSITION } from '../../src/game/battle/core/vocabulary.ts';
import { type Fighter, leadFighter, setupOf } from '../../standin/areas/battle/fights.ts';
import { npcFighters, npcRow } from '../../standin/areas/battle/foes.ts';
import { heroes } from '../../standin/areas/hero/heroes.ts';

const TALISMAN_SKILLS = [90011, 90021, 90031];

function drawn<T>(from: readonly T[], count: number, random: FightRandom): T[] {
  const left = [...from];
  return Array.from({ length: count }, () => left.splice(random.getRandom(left.length), 1)[0]!);
}

function side(camp: Camp, positions: readonly number[], lv: number, hasLead: boolean, random: FightRandom): Fighter[] {
  const rows = drawn(heroes, positions.length, random).map(({ id }) => npcRow(id, id, { lv }));
  const team = rows.map(({ id }, index) => `${id}:${positions[index]}`).join('#');
  const fighters = npcFighters(team, (id) => rows.find((row) => row.id === id));
  return hasLead ? [...fighters, leadFighter(camp, Math.round(rows[0]!.atk / 2), 110, TALISMAN_SKILLS)] : fighters;
}

/** Five against five of one level, with leads. */
export function evenFight(seed: number, lv = 60): FightSetup {
  const random = new FightRandom(~seed);
  const team = (camp: Camp) => side(camp, drawn(GRID, 5, random), lv, true, random);
  return setupOf(team(0), team(1), seed);
}

/** One to nine on each side, of any level, with or without lead and support hero. */
export function oddFight(seed: number): FightSetup {
  const random = new FightRandom(~seed);
  const lv = 20 + random.getRandom(160);
  const team = (camp: Camp) => {
    const positions = drawn(GRID, 1 + random.getRandom(9), random);
    if (random.getRandom(2)) positions.push(SUPPORT_POSITION);
    return side(camp, positions, lv + random.getRandom(20), random.getRandom(2) === 0, random);
  };
  const setup = setupOf(team(0), team(1), seed);
  return { ...setup, supportSkills: setup.book.skillsIn('90111#90121#90131') };
}

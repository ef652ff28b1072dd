/** Makes up fights with random skills and buffs, whether they make sense or not: any design table has to work. */
import { attributeRecord } from '../../src/game/battle/core/FightNpcInfo.ts';
import { FightRandom } from '../../src/game/battle/core/own/FightRandom.ts';
import type { FightSetup, LeadSetup, UnitSetup } from '../../src/game/battle/core/setup.ts';
import {
  BuffType,
  type Camp,
  CastType,
  CERTAIN,
  GRID,
  type Logic,
  SUPPORT_POSITION,
} from '../../src/game/battle/core/vocabulary.ts';
import { Rows } from './duel.ts';

/**
 * One generator makes all choices, so a seed gives the same fight only while the order of the
 * draws stays: adding or moving one changes everything after it. Rows are built from the bottom
 * up, because each kind names the ids of those before it: punch, summon, buffs, skills, and then
 * the fighters.
 */
export function wildFight(seed: number): FightSetup {
  const random = new FightRandom(~seed);
  const below = (bound: number) => random.getRandom(bound);
  const oneOf = <T>(...from: T[]): T => from[below(from.length)]!;
  // One to `most` items, never none: for 3, a draw of 0 to 2 is raised by 1.
  const some = <T>(most: number, make: () => T): T[] => Array.from({ length: 1 + below(most) }, make);
  // An entry that is listed twice is drawn twice as often, here and in the lists below.
  const chance = () => oneOf(CERTAIN, CERTAIN, 9999, 5000, 0);
  const rows = new Rows();

  const punch = rows.skill({}, { skillType: 1 });
  const summon = rows.summon({
    count: below(4),
    summonNum: oneOf(-1, 1, 2),
    summonActionCd: below(2),
    skillId: String(punch.id),
  });
  const buffs = Array.from({ length: 14 }, () => {
    const type = oneOf(...Object.values(BuffType));
    // The whole table is built for each buff, though at most one entry is used, so a buff takes
    // the same number of draws whatever its type.
    const special: Record<number, object> = {
      [BuffType.summon]: { changeAction: String(summon.id) },
      [BuffType.castSkill]: { changeAction: String(punch.skillId) },
      [BuffType.transformation]: { disperseNum: String(punch.id) },
      [BuffType.dispelByType]: { disperseNum: `${oneOf(43, 11, 2, 32)}:2:${chance()}` },
      [BuffType.illusion]: { changeAction: oneOf('night.jpg', 'rain.sk'), scope: below(3) },
    };
    // The special fields are spread last, so they win over the random `disperseNum`; a type
    // without an entry adds nothing.
    return rows.buff(
      {
        type,
        target: below(5),
        probability: chance(),
        buffPro: chance(),
        isSeal: below(2),
        timeType: below(4),
        survivalType: below(4),
        time: below(4),
        disperseNum: oneOf('', '0.3', '1', '2'),
        occasion: oneOf(1, 1, 1, 2, 3, 4, 5, 15),
        occasionSkill: oneOf(punch.skillId, punch.id - 1),
        hp: oneOf(0, -80, 45),
        atk: oneOf(0, -150, 33),
        sp: oneOf(0, -20, 20),
        dodge: oneOf(0, 0, 30),
        damage: oneOf(0, 25),
        power: oneOf(0, 0, -2, 5),
        progressBar: oneOf(0, 0, -3, 12),
        ...special[type],
      },
      { bigType: below(6), isDisperse: below(2) },
    );
  });
  // Buffs within a group are joined by colons, and `logic` joins one or two groups by `#`: ids 5
  // and 7, then 9, give `5:7#9`. An id may occur twice.
  const someBuffs = () => some(3, () => oneOf(...buffs).id).join(':');
  const logic = (): Partial<Logic> => ({
    type: oneOf(1, 1, 1, 2, 2, 3, 4),
    castType: oneOf(1, 1, 1, ...Object.values(CastType)),
    skillType: below(5),
    scope: below(8),
    anchor: below(7),
    scopeNum: below(4),
    probability: chance(),
    harm: oneOf('', '150', '60#60#60'),
    buffId: some(2, someBuffs).join('#'),
    castPar: oneOf(...buffs).record.id,
    castAddType: below(9),
    addHarm: 50,
    addHarmBuff: oneOf('11', '50'),
    costBuff: oneOf('', `${oneOf(...buffs).record.id}:2`),
    costBuffType: below(3),
    scopeCondition: oneOf('', '', '', '4:50', '5:1', '1:11'),
  });
  const skills = Array.from({ length: 10 }, () => rows.skill({ cost: below(4), cd: below(3) }, ...some(3, logic)));
  // The set drops skills drawn twice. The punch comes on top, but isn't listed in `autofight`.
  const fighter = () => {
    const own = [...new Set(some(3, () => oneOf(...skills)))];
    const attributes = { hp: 300 + below(900), atk: 100 + below(200), def: below(90), sp: 100 + below(4), crit: 20 };
    return attributeRecord(attributes, { skills: [punch, ...own], autofight: own.map(({ id }) => id) });
  };
  // Position 2 passes without a draw, which keeps a side from being empty; the others are filled
  // when the draw from 0 to 2 is 0.
  const side = (camp: Camp): UnitSetup[] =>
    [...GRID, SUPPORT_POSITION]
      .filter((position) => position === 2 || below(3) === 0)
      .map((position) => ({ camp, position, data: fighter() }));
  const lead = (): LeadSetup => (below(2) ? { data: fighter() } : {});
  return {
    book: rows.book,
    seed,
    maxRound: 5,
    units: [...side(0), ...side(1)],
    leads: [lead(), lead()],
    guideSummon: below(4) ? undefined : { round: below(3), npcId: summon.id },
  };
}

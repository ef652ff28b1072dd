/** Makes fights of a few units, with skills and buffs of the test's own, for tests of single rules. */
import { course, type FightStep } from '../../src/game/battle/core/course.ts';
import { Fight } from '../../src/game/battle/core/Fight.ts';
import type { Actor } from '../../src/game/battle/core/FightActor.ts';
import type { FightBuffInfo } from '../../src/game/battle/core/FightBuffInfo.ts';
import type { FightHitInfo1 } from '../../src/game/battle/core/FightHitInfo1.ts';
import { attributeRecord, type FightNpcInfo } from '../../src/game/battle/core/FightNpcInfo.ts';
import { type FightTable, Rulebook } from '../../src/game/battle/core/Rulebook.ts';
import type { FightSetup, LeadSetup, UnitSetup } from '../../src/game/battle/core/setup.ts';
import {
  type BuffRecord,
  type Camp,
  CastType,
  CERTAIN,
  type Logic,
  LogicType,
  type MainBuff,
  Occasion,
  type Skill,
  SkillType,
  type SummonRow,
} from '../../src/game/battle/core/vocabulary.ts';
import type { Archive, Row } from '../../src/schema/types.ts';
import { readRecord, writeTables } from '../../tools/schema/server.ts';

const blanks = readRecord<Archive>(
  'allConfig',
  writeTables({
    skillConfig: [{}],
    skillLogicConfig: [{}],
    buffConfig: [{}],
    skillBuffConfig: [{}],
    skillSummonConfig: [{}],
  }),
);

/** Design tables to which a test adds rows. Columns that it leaves out hold 0 or "", as in tables from a server. */
export class Rows {
  readonly #rows = new Map<number, object>();
  readonly book = new Rulebook({
    get: <Name extends FightTable>(_name: Name, id: number) => (this.#rows.get(id) as Row<Name> | undefined) ?? null,
    skillAt: () => null,
  });

  #add<Name extends FightTable>(name: Name, columns: Partial<Row<Name>>): Row<Name> {
    const row = { ...blanks[name][0]!, ...columns, id: this.#rows.size + 1 } as Row<Name>;
    this.#rows.set(row.id, row);
    return row;
  }

  /** Adds a buff with one effect, which lands for certain and lasts for good. */
  buff(columns: Partial<BuffRecord>, main: Partial<MainBuff> = {}): MainBuff & { record: BuffRecord } {
    const record = this.#add('skillBuffConfig', { probability: CERTAIN, occasion: Occasion.added, ...columns });
    return Object.assign(this.#add('buffConfig', { isDisperse: 1, buffId: String(record.id), ...main }), { record });
  }
  /** Adds a skill. Each of its logics is, unless said otherwise, a certain hit of 100% on the nearest enemy. */
  skill(columns: Partial<Skill>, ...logics: Partial<Logic>[]): Skill {
    const plain = { castType: CastType.action, type: LogicType.damage, probability: CERTAIN, harm: '100' };
    const ids = logics.map((logic) => this.#add('skillLogicConfig', { ...plain, ...logic }).id);
    return this.#add('skillConfig', {
      castType: 1,
      skillId: 9000 + this.#rows.size,
      skillLogic: ids.join('#'),
      ...columns,
    });
  }
  summon(columns: Partial<SummonRow>): SummonRow {
    return this.#add('skillSummonConfig', { hpPercent: 10, atkPercent: 10, spPercent: 10, summonNum: -1, ...columns });
  }
}

export const rows = new Rows();
export const PUNCH = rows.skill({}, { skillType: SkillType.normalAttack });

export type Sketch = Partial<FightNpcInfo> & { at?: number };

interface Scene extends Partial<Omit<FightSetup, 'leads'>> {
  heroes?: Sketch[];
  foes?: Sketch[];
  lead?: LeadSetup;
}

/** Unless said otherwise, a unit has 1000 hp, punches for 100 and is never hit critically. Heroes act before foes. */
function unitOf(camp: Camp, { at, skills = [], ...given }: Sketch, index: number): UnitSetup {
  const plain = { hp: 1000, atk: 100, sp: 100 - camp * 50, icrit: 10 };
  const data = attributeRecord(plain, {
    skills: [PUNCH, ...skills],
    autofight: skills.map(({ id }) => id),
    heroId: index + 1,
    ...given,
  });
  return { camp, position: at ?? index + 1, data };
}

export function duel({ heroes = [{}], foes = [{}], lead = {}, ...setup }: Scene = {}) {
  const units = [...heroes.map((it, i) => unitOf(0, it, i)), ...foes.map((it, i) => unitOf(1, it, i))];
  const fight = new Fight({ book: rows.book, seed: 1, maxRound: 15, units, leads: [lead, {}], ...setup });
  const steps = course(fight);
  const roster = fight.heroManager;
  const [ours, theirs] = [roster.arr.filter(({ camp }) => camp === 0), roster.arr.filter(({ camp }) => camp === 1)];

  /** Plays until `isEnd` or the end, and returns the records with something in them. */
  function playUntil(isEnd: (step: FightStep) => boolean, pick?: (actor: Actor) => Skill | undefined): FightHitInfo1[] {
    const records: FightHitInfo1[] = [];
    for (let next = steps.next(); !next.done && !isEnd(next.value); ) {
      const step: FightStep = next.value;
      if (step.kind === 'play') records.push(...step.records.filter((record) => !record.isNotInfo()));
      next = steps.next(step.kind === 'choose' ? pick?.(step.actor) : undefined);
    }
    return records;
  }
  let rounds = 0;
  return {
    fight,
    roster,
    heroes: ours,
    foes: theirs,
    hero: ours[0]!,
    foe: theirs[0]!,
    lead: roster.userInfo[0],
    /** Plays a round, up to the count-down that starts the next one. */
    playRound(pick?: (actor: Actor) => Skill | undefined): FightHitInfo1[] {
      rounds += 1;
      return playUntil((step) => step.kind === 'round' && step.round > rounds, pick);
    },
    playAll: (): FightHitInfo1[] => playUntil(() => false),
  };
}

/** Puts a new buff on a unit. */
export function give(
  bearer: Actor,
  columns: Partial<BuffRecord>,
  main: Partial<MainBuff> = {},
  caster = bearer,
): FightBuffInfo {
  const buff = rows.buff(columns, main);
  return bearer.addBuff(buff.record, caster, buff, rows.book.getArrBySkillLogic(PUNCH.skillLogic)[0]);
}

export const hitsIn = (records: readonly FightHitInfo1[]) =>
  records.flatMap((record) => record.getInfos().flatMap(({ hitInfo }) => hitInfo));
export const buffsIn = (records: readonly FightHitInfo1[]) =>
  records.flatMap((record) => record.getInfos().flatMap(({ addBuffInfo }) => addBuffInfo));
/** The ids of those who cast something, in order. */
export const castersIn = (records: readonly FightHitInfo1[]): number[] =>
  records.filter(({ skillLogic }) => skillLogic).map(({ self }) => self.id);

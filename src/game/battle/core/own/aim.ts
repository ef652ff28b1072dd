/** The shapes of targets: `scope` says where a logic looks, `anchor` whom it takes there, `scopeNum` how many. */
import { getRandomArr } from '../chance.ts';
import type { Actor } from '../FightActor.ts';
import type { FightHeroInfo } from '../FightHeroInfo.ts';
import {
  Anchor,
  type BuffRecord,
  BuffTarget,
  BuffType,
  type Camp,
  type Logic,
  otherCamp,
  Scope,
} from '../vocabulary.ts';

type Units = readonly FightHeroInfo[];

const [FRONT, MIDDLE, BACK] = [0, 1, 2];
const rowOf = ({ position }: Actor): number => Math.floor((position - 1) / 3);
/** A lead faces the middle lane. */
const laneOf = ({ position, isLead }: Actor): number => (isLead ? 1 : (position - 1) % 3);

/** The rows that a scope tries in turn, until it finds somebody. */
const rowsByScope: Record<number, readonly (readonly number[])[]> = {
  [Scope.front]: [[FRONT], [MIDDLE], [BACK]],
  [Scope.middle]: [[MIDDLE], [BACK], [FRONT]],
  [Scope.back]: [[BACK], [MIDDLE], [FRONT]],
  [Scope.frontAndMiddle]: [[FRONT, MIDDLE], [BACK]],
  [Scope.middleAndBack]: [[MIDDLE, BACK], [FRONT]],
};

/** A fallen hero can rise unless a buff forbids it or somebody stands in its place. */
export const canRise = (unit: FightHeroInfo): boolean =>
  !unit.data.isSummon &&
  !unit.getBuffByType(BuffType.noRevival) &&
  !unit.fight.heroManager.isTaken(unit.camp, unit.position);

/** With a `scopeNum` of 0 a logic takes a whole row or column, or one unit if its scope is `any`. */
export function getTargetByCamp(logic: Logic, caster: Actor, camp: Camp, wantDead: boolean): Units {
  const { fight } = caster;
  const all = fight.heroManager.getHerosByCampAndIsDead(camp, wantDead);
  const candidates = wantDead ? all.filter(canRise) : all;
  if (logic.anchor === Anchor.self) return candidates.filter((unit) => unit === caster);

  const units = inScope(logic.scope, nearestFirst(candidates, caster));
  const count = logic.scopeNum || (logic.scope > Scope.any ? units.length : 1);
  switch (logic.anchor) {
    case Anchor.all:
      return units;
    case Anchor.random:
      return getRandomArr(units, count, fight);
    case Anchor.weakest:
      return units.toSorted((a, b) => a.hpPercent - b.hpPercent).slice(0, count);
    case Anchor.strongest:
      return units.toSorted(byAttack).slice(0, count);
    default:
      return units.slice(0, count);
  }
}

/** The foremost row first; within a row the caster's own lane, then the lowest position. */
function nearestFirst(units: FightHeroInfo[], caster: Actor): Units {
  const lane = laneOf(caster);
  const distance = (unit: FightHeroInfo) => rowOf(unit) * 100 + (laneOf(unit) === lane ? 0 : unit.position);
  return units.sort((a, b) => distance(a) - distance(b));
}

function inScope(scope: number, units: Units): Units {
  if (scope === Scope.column) return units.filter((unit) => laneOf(unit) === laneOf(units[0]!));
  for (const rows of rowsByScope[scope] ?? []) {
    const found = units.filter((unit) => rows.includes(rowOf(unit)));
    if (found.length) return found;
  }
  return units;
}

const byAttack = (a: Actor, b: Actor): number => b.data.atk - a.data.atk;

export function getTargetByBuff1(record: BuffRecord, logicTargets: Units, caster: Actor): readonly Actor[] {
  const living = (camp: Camp) => caster.fight.heroManager.getHerosByCampAndIsDead(camp);
  switch (record.target) {
    case BuffTarget.caster:
      return [caster];
    case BuffTarget.ownCamp:
      return living(caster.camp);
    case BuffTarget.otherCamp:
      return living(otherCamp(caster.camp));
    case BuffTarget.strongestAlly:
      return living(caster.camp)
        .filter((unit) => unit !== caster)
        .sort(byAttack)
        .slice(0, 1);
    default:
      return logicTargets;
  }
}

/** A short way to write skills. `rows.ts` turns it into the rows of four tables. */
import {
  Anchor,
  BigType,
  BuffTarget,
  CastType,
  LogicType,
  Occasion,
  Scope,
  SkillType,
  Survival,
  TimeType,
  Walk,
} from '../../../../src/game/battle/core/vocabulary.ts';
import type { Row } from '../../../../src/schema/types.ts';

export type Effect = Partial<Row<'skillBuffConfig'>>;

export interface Buff {
  /** Only for a buff that other skills name; its first effect has the id `recordId(buff)`. */
  id?: number;
  name: string;
  bigType: number;
  /** The words and the icon that the player sees of the buff. One that is over at once has neither. */
  text?: string;
  sign?: string;
  isDisperse?: 0 | 1;
  effects: Effect[];
}

export type Step = Partial<Row<'skillLogicConfig'>> & { buffs?: Buff[] };

export interface SkillLevel {
  text: string;
  steps: Step[];
}

export interface SkillSketch {
  name: string;
  sign: string;
  /** 1 active, 2 passive, 3 normal attack. */
  kind: 1 | 2 | 3;
  cost?: number;
  cd?: number;
  /** "id:type" of the relic that shows itself when the skill is cast. */
  releaser?: string;
  /** `n` raises a number of the first level to that of the level at hand. */
  level(n: (first: number) => number): SkillLevel;
}

export const recordId = ({ id }: { id: number }): number => id * 10;

// Whom a step reaches

const aim = (scope: number, anchor: number, scopeNum = 0): Step => ({ scope, anchor, scopeNum });
export const nearest = aim(Scope.any, Anchor.nearest, 1);
export const all = aim(Scope.any, Anchor.all);
export const self = aim(Scope.any, Anchor.self, 1);
export const strongest = aim(Scope.any, Anchor.strongest, 1);
export const weakest = (count = 1): Step => aim(Scope.any, Anchor.weakest, count);
export const random = (count = 1): Step => aim(Scope.any, Anchor.random, count);
export const column = aim(Scope.column, Anchor.nearest);
export const frontRow = aim(Scope.front, Anchor.nearest);
export const middleRow = aim(Scope.middle, Anchor.nearest);
export const backRow = aim(Scope.back, Anchor.nearest);
export const frontAndMiddle = aim(Scope.frontAndMiddle, Anchor.nearest);
export const middleAndBack = aim(Scope.middleAndBack, Anchor.nearest);

// Steps. A figure's actions have one blow (`atk`), two (`atk2`) or three (`skill`, `skill2`).

const SHARES = { atk: [1], atk2: [0.5, 0.5], skill: [0.3, 0.3, 0.4], skill2: [0.3, 0.3, 0.4], 0: [1] };
type Action = keyof typeof SHARES;

/** Damage of `percent` in all, with a figure's action and an effect on the target. */
export function strike(targets: Step, percent: number, action: Action, hitEffcet: number, more: Step = {}): Step {
  const harm = SHARES[action].map((share) => Math.round(percent * share * 10) / 10).join('#');
  return { ...targets, type: LogicType.damage, harm, action: String(action), hitEffcet, hitSound: 'hit1', ...more };
}
export const heal = (targets: Step, percent: number, hitEffcet: number, more: Step = {}): Step => ({
  ...targets,
  type: LogicType.heal,
  harm: String(percent),
  action: 'skill',
  hitEffcet,
  ...more,
});
export const revive = (targets: Step, percent: number, hitEffcet: number, more: Step = {}): Step =>
  heal(targets, percent, hitEffcet, { type: LogicType.revive, ...more });
export const bless = (targets: Step, buffs: Buff[], more: Step = {}): Step => ({
  ...targets,
  type: LogicType.buff,
  buffs,
  ...more,
});

export const upClose: Step = { walk: Walk.toTarget };
export const fromTheMiddle: Step = { walk: Walk.toMiddle };
/** A step that follows another without a new action. */
export const after: Step = { action: '0' };
/** The step happens at this moment of the fight instead of as an action, with a chance in percent. */
export const when = (castType: number, percent = 100): Step => ({ castType, probability: percent * 100, action: '0' });
export const atOpening = when(CastType.opening);

// Buffs

/** How long a buff lasts: until its bearer has acted `time` times, for `time` rounds, for good, or for one effect. */
export const turns = (time: number): Effect => ({
  survivalType: Survival.rounds,
  timeType: TimeType.bearersAction,
  time,
});
export const rounds = (time: number): Effect => ({ survivalType: Survival.rounds, timeType: TimeType.round, time });
export const forGood: Effect = { timeType: 0 };
export const once: Effect = { survivalType: Survival.untilTriggered, timeType: 0 };
export const everyTime: Effect = { occasion: Occasion.countDown };
export const chance = (percent: number): Effect => ({ probability: percent * 100, effectHitAffect: 1 });
export const onCaster: Effect = { target: BuffTarget.caster };

const family =
  (bigType: number, isDisperse: 0 | 1) =>
  (name: string, sign: string, text: string, ...effects: Effect[]): Buff => ({
    name,
    sign,
    text,
    bigType,
    isDisperse,
    effects,
  });
export const control = family(BigType.control, 1);
export const helpful = family(BigType.helpful, 1);
export const harmful = family(BigType.harmful, 1);
export const innate = family(BigType.helpful, 0);
export const bonus = family(BigType.damageBonus, 0);
/** An effect that is over at once. */
export const instant = (name: string, effect: Effect): Buff => ({
  name,
  bigType: 0,
  effects: [{ ...once, ...effect }],
});

// Skills

/** A hero's normal attack: `percent` on the nearest enemy. */
export const attack = (
  name: string,
  sign: string,
  percent: number,
  action: Action,
  effect: number,
  more: Step = {},
): SkillSketch => ({
  name,
  sign,
  kind: 3,
  level: (n) => ({
    text: `对最近的敌人造成${n(percent)}%攻击的伤害。`,
    steps: [strike(nearest, n(percent), action, effect, { skillType: SkillType.normalAttack, ...more })],
  }),
});

export const active = (name: string, sign: string, cost: number, level: SkillSketch['level'], cd = 1): SkillSketch => ({
  name,
  sign,
  kind: 1,
  cost,
  cd,
  level,
});
export const passive = (name: string, sign: string, level: SkillSketch['level']): SkillSketch => ({
  name,
  sign,
  kind: 2,
  level,
});

/** A passive skill that is one buff on its owner for the whole fight. It can be sealed. */
export const trait = (
  name: string,
  sign: string,
  level: (n: (first: number) => number) => [text: string, effect: Effect],
  kind = innate,
): SkillSketch =>
  passive(name, sign, (n) => {
    const [text, effect] = level(n);
    const buff = kind(name, sign, text, { ...forGood, isSeal: 1, ...effect });
    return { text, steps: [bless(self, [buff], when(CastType.afterOpening))] };
  });

/** A hero's normal attack, big skill and passive skill. */
export type Repertoires = Record<number, readonly [SkillSketch, SkillSketch, SkillSketch]>;

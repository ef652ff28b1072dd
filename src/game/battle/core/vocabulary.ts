/** The numbers of the design tables by name, and the rows that a fight reads. */
import type { Row } from '../../../schema/types.ts';

/** One level of a skill. `id` names the row, `skillId` the family of all its levels. */
export type Skill = Readonly<Row<'skillConfig'>>;
/** One step of a skill: a blow, a healing, a revival or only buffs. */
export type Logic = Readonly<Row<'skillLogicConfig'>>;
/** A buff as the player sees it; it is made of buff records. */
export type MainBuff = Readonly<Row<'buffConfig'>>;
/** One thing that a buff does. On a bearer it becomes a layer, `FightBuffInfo`. */
export type BuffRecord = Readonly<Row<'skillBuffConfig'>>;
export type SummonRow = Readonly<Row<'skillSummonConfig'>>;

/** 0 is the player's side. Camp 1 wins if both have fallen, or if the rounds run out. */
export type Camp = 0 | 1;
export const otherCamp = (camp: Camp): Camp => (camp === 0 ? 1 : 0);

/** 1 to 3 are the front row, 4 to 6 the middle, 7 to 9 the back. */
export const GRID: readonly number[] = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/** Where the support hero waits, off the field. */
export const SUPPORT_POSITION = 10;
/** The ids of the two leads, by camp. */
export const LEAD_IDS = [9999, -9998] as const;
/** Chances run from 0 to this. */
export const CERTAIN = 10_000;

/** When a logic is cast. */
export const CastType = {
  action: 1,
  opening: 2,
  beforeOwnAction: 3,
  afterLeadAttack: 5,
  beforeOtherActs: 9,
  beforeAllyActs: 15,
  death: 16,
  afterOpening: 27,
} as const;

export const LogicType = { damage: 1, buff: 2, heal: 3, revive: 4 } as const;

/** How often a logic strikes; any other value strikes once. */
export const SkillType = { normalAttack: 1, repeating: 3, oncePerLayer: 4 } as const;

/** The `castType` of a whole skill. */
export const SkillKind = { active: 1, passive: 2 } as const;

export const Scope = { any: 1, column: 2, front: 3, middle: 4, back: 5, frontAndMiddle: 6, middleAndBack: 7 } as const;
export const Anchor = { nearest: 1, all: 2, self: 3, random: 4, weakest: 5, strongest: 6 } as const;

export const BuffType = {
  none: 0,
  stun: 1,
  attributes: 2,
  silence: 3,
  shelter: 4,
  extraAttack: 5,
  controlImmunity: 6,
  lifeSteal: 7,
  dispelHelpful: 8,
  mark: 9,
  reflectControl: 10,
  shield: 11,
  freeze: 12,
  summon: 13,
  confusion: 14,
  poison: 15,
  taunt: 16,
  dispelHarmful: 17,
  attributesOnCast: 18,
  rerolledAttributes: 19,
  stealAttributes: 20,
  freeCasting: 21,
  polymorph: 22,
  noRevival: 23,
  extraTurn: 24,
  invitation: 25,
  dispelControls: 26,
  seal: 27,
  imprison: 28,
  curse: 29,
  sleep: 30,
  thorns: 31,
  devoured: 32,
  stealBuff: 33,
  assist: 34,
  damageImmunity: 35,
  counter: 36,
  bonusOnControlled: 37,
  bonusOnWounded: 38,
  bonusOnHealthy: 39,
  specialAttributes: 40,
  dispelByType: 41,
  attributesOnCrit: 42,
  illusion: 43,
  castSkill: 44,
  cheaperSkills: 45,
  transformation: 46,
  percentShield: 49,
} as const;

/** The family of a main buff. Ours: `helpful` and `harmful`. */
export const BigType = { control: 1, devour: 2, helpful: 3, harmful: 4, damageBonus: 5 } as const;

/** When a layer counts down; with any other value it never does. */
export const TimeType = { round: 1, bearersAction: 2, castersAction: 3 } as const;

/** When a layer takes effect. */
export const Occasion = {
  added: 1,
  countDown: 2,
  skillCast: 3,
  logicCast: 4,
  castersTurn: 5,
  castersAction: 15,
} as const;

/** How long a layer lasts. */
export const Survival = { rounds: 1, untilTriggered: 2, roundsByLayers: 3 } as const;

/** Ours: who gets a buff record. */
export const BuffTarget = { logicTargets: 0, caster: 1, ownCamp: 2, otherCamp: 3, strongestAlly: 4 } as const;

/** Ours: where the caster goes to act. The stage reads it. */
export const Walk = { stay: 0, toTarget: 1, toMiddle: 2 } as const;

/** What the beasts of guilds can do. */
import { BuffType } from '../../../../src/game/battle/core/vocabulary.ts';
import { Blow } from '../effects.ts';
import {
  active,
  all,
  attack,
  backRow,
  bless,
  frontRow,
  heal,
  type Repertoires,
  random,
  type SkillSketch,
  strike,
  trait,
  upClose,
  weakest,
} from './notation.ts';
import { boost, freeze, shield, stun, weaken } from './states.ts';

/** By the id of the beast. */
const repertoires: Repertoires = {
  1: [
    attack('踏云', 'horseshoe:gold', 150, 'atk', Blow.palm, upClose),
    active('麟趾呈祥', 'sun-radiations:gold', 2, (n) => ({
      text: `为最虚弱的三名队友恢复${n(160)}%攻击的生命，全队攻击提升${n(15)}%，持续两回合。`,
      steps: [heal(weakest(3), n(160), Blow.goldBlessing), bless(all, [boost('祥瑞', '攻击提升。', { atk: n(15) })])],
    })),
    trait('仁兽', 'lotus:gold', (n) => [`防御提升${n(30)}%。`, { type: BuffType.attributes, def: n(30) }]),
  ],
  2: [
    attack('裂风爪', 'claw-slashes:steel', 160, 'atk', Blow.cut, upClose),
    active('白虎啸', 'tiger-head:steel', 2, (n) => ({
      text: `对敌方前排造成${n(230)}%攻击的伤害，有40%的机会眩晕一回合。`,
      steps: [strike(frontRow, n(230), 'atk', Blow.frostCut, { buffs: [stun(40)] })],
    })),
    trait('杀伐', 'crossed-slashes:red', (n) => [`暴击提升${n(20)}%。`, { type: BuffType.attributes, crit: n(20) }]),
  ],
  3: [
    attack('龙息', 'dragon-breath:jade', 150, 'atk', Blow.ice),
    active('翻江倒海', 'big-wave:blue', 3, (n) => ({
      text: `对敌方全体造成${n(130)}%攻击的伤害，有25%的机会冰冻一回合。`,
      steps: [strike(all, n(130), 'atk', Blow.ice, { buffs: [freeze(25)] })],
    })),
    trait('龙鳞', 'dragon-shield:jade', (n) => [
      `减伤提升${n(15)}。`,
      { type: BuffType.attributes, mitigation: n(15) },
    ]),
  ],
  4: [
    attack('流火', 'flame:fire', 150, 'atk', Blow.fire),
    active('朱羽焚天', 'burning-meteor:fire', 3, (n) => ({
      text: `烈焰席卷敌方后排，造成${n(250)}%攻击的伤害，并使其防御降低15%。`,
      steps: [strike(backRow, n(250), 'atk', Blow.fire, { buffs: [weaken('灼甲', '防御降低。', { def: -15 })] })],
    })),
    trait('涅槃', 'fire-ring:fire', (n) => [`闪避提升${n(18)}%。`, { type: BuffType.attributes, dodge: n(18) }]),
  ],
  5: [
    attack('玄爪', 'claw-slashes:violet', 160, 'atk', Blow.darkCut, upClose),
    active('太阴庇佑', 'moon:violet', 3, (n) => ({
      text: `对随机三名敌人造成${n(190)}%攻击的伤害，并为全队套上${n(110)}%攻击的护盾。`,
      steps: [strike(random(3), n(190), 'atk', Blow.darkCut), bless(all, [shield(n(110))])],
    })),
    trait('夜行', 'polar-star:violet', (n) => [`速度提升${n(15)}%。`, { type: BuffType.attributes, sp: n(15) }]),
  ],
};

/**
 * Base of the beasts' number range. With the present ids the families run from 9511 to 9553, apart
 * from those of talismans (9001 on), support skills (9011 on) and machines (9051 on). Check those
 * ranges before moving it.
 */
const FIRST_FAMILY = 9500;
/**
 * Slots count from 1 and take the last digit, so beast 3's second skill is 9500 + 30 + 2 = 9532. A
 * beast may have at most nine slots before its numbers run into those of the next beast. Both
 * exports below go through this function, which keeps the table's keys and the lists of ids in
 * step.
 */
const familyOf = (beastId: number, slot: number): number => FIRST_FAMILY + beastId * 10 + slot;

/** The skills by family, which is the `skillId` of all their levels. */
export const beastSkills: Record<number, SkillSketch> = Object.fromEntries(
  Object.entries(repertoires).flatMap(([id, skills]) =>
    skills.map((skill, slot) => [familyOf(Number(id), slot + 1), skill] as const),
  ),
);
/**
 * Lists a beast's families in the order of its repertoire: normal attack, active skill, trait.
 * Beast 3 gives [9531, 9532, 9533]. An unknown id gives an empty list rather than an error, so a
 * caller can't tell a missing beast by an exception. The results are keys of `beastSkills`,
 * without a level digit.
 */
export const familiesOf = (beastId: number): number[] =>
  (repertoires[beastId] ?? []).map((_, slot) => familyOf(beastId, slot + 1));

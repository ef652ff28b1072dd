/** Skills that no hero has of his own. */
import { BuffType, CastType, SkillType } from '../../../../src/game/battle/core/vocabulary.ts';
import { Blow } from '../effects.ts';
import {
  active,
  all,
  bless,
  heal,
  instant,
  passive,
  random,
  type SkillSketch,
  self,
  strike,
  weakest,
  when,
} from './notation.ts';
import { boost, shield, silence, stun } from './states.ts';

/** The skills that a lead casts with talismans, by `skillId`. They cost no mana. */
export const talismanSkills: Record<number, SkillSketch> = {
  9001: active('青锋剑匣', 'sword-array:jade', 0, (n) => ({
    text: `飞剑斩向随机两名敌人，造成${n(130)}%攻击的伤害；之后有一半的机会再斩最虚弱的敌人。`,
    steps: [
      strike(random(2), n(130), 'atk', Blow.frostCut, { skillType: SkillType.normalAttack }),
      strike(weakest(), n(80), 'atk', Blow.cut, { castType: CastType.afterLeadAttack, probability: 5000 }),
    ],
  })),
  9002: active(
    '玲珑宝塔',
    'pagoda:gold',
    0,
    (n) => ({
      text: `镇压敌方全体，造成${n(70)}%攻击的伤害，有12%的机会眩晕一回合。`,
      steps: [strike(all, n(70), 'skill', Blow.goldBolt, { buffs: [stun(12)] })],
    }),
    2,
  ),
  9003: active(
    '甘露玉瓶',
    'potion-ball:jade',
    0,
    (n) => ({
      text: `为最虚弱的三名队友恢复${n(80)}%攻击的生命，并获得1点法力。`,
      steps: [
        heal(weakest(3), n(80), Blow.blessing),
        bless(weakest(), [instant('回法', { type: BuffType.none, power: 1 })]),
      ],
    }),
    2,
  ),
  9004: active(
    '诛仙古剑',
    'winged-sword:steel',
    0,
    (n) => ({
      text: `古剑出鞘，对最虚弱的敌人造成${n(320)}%攻击的伤害。`,
      steps: [strike(weakest(), n(320), 'skill', Blow.cut)],
    }),
    2,
  ),
  9005: active(
    '东皇钟',
    'ringing-bell:gold',
    0,
    (n) => ({
      text: `钟声震荡敌方全体，造成${n(85)}%攻击的伤害，有25%的机会沉默一回合。`,
      steps: [strike(all, n(85), 'skill', Blow.goldBolt, { buffs: [silence(25)] })],
    }),
    2,
  ),
  9006: active(
    '九品莲台',
    'lotus:pink',
    0,
    (n) => ({
      text: `为全体队友套上${n(70)}%攻击的护盾。`,
      steps: [bless(all, [shield(n(70))])],
    }),
    2,
  ),
};

/** The skills that a support hero brings when he enters, by `skillId`. */
export const supportSkills: Record<number, SkillSketch> = {
  9011: passive('援军·锐', 'upgrade:red', (n) => ({
    text: `助战英雄行动前，攻击提升${n(15)}%。`,
    steps: [bless(self, [boost('援军', '攻击提升。', { atk: n(15), time: 1 })], when(CastType.beforeOwnAction))],
  })),
  9012: passive('援军·守', 'shield:gold', (n) => ({
    text: `助战英雄行动前，为最虚弱的队友套上${n(60)}%攻击的护盾。`,
    steps: [bless(weakest(), [shield(n(60))], when(CastType.beforeOwnAction))],
  })),
  9013: passive('援军·愈', 'healing:leaf', (n) => ({
    text: `助战英雄行动前，为最虚弱的队友恢复${n(60)}%攻击的生命。`,
    steps: [heal(weakest(), n(60), Blow.blessing, when(CastType.beforeOwnAction))],
  })),
};

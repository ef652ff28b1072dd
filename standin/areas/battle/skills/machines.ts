/** The skills that the lead casts with the machine of his line-up. They cost no mana. */
import { itemType } from '../../../area.ts';
import { Blow } from '../effects.ts';
import { active, all, backRow, bless, frontRow, random, type SkillSketch, strike } from './notation.ts';
import { burning, shield, stun } from './states.ts';

const WAIT = 3;

/** By the id of the machine. */
const sketches: Record<number, SkillSketch> = {
  1: active(
    '木甲护阵',
    'checked-shield:wood',
    0,
    (n) => ({
      text: `木牛结阵，为全体队友套上${n(110)}%攻击的护盾。`,
      steps: [bless(all, [shield(n(110))], { action: 'skill' })],
    }),
    WAIT,
  ),
  2: active(
    '连弩齐射',
    'arrow-cluster:steel',
    0,
    (n) => ({
      text: `万箭齐发，对随机四名敌人造成${n(150)}%攻击的伤害。`,
      steps: [strike(random(4), n(150), 'skill', Blow.cut)],
    }),
    WAIT,
  ),
  3: active(
    '飞石落阵',
    'rock:wood',
    0,
    (n) => ({
      text: `飞石砸向敌方后排，造成${n(180)}%攻击的伤害，有20%的机会眩晕一回合。`,
      steps: [strike(backRow, n(180), 'skill', Blow.goldBolt, { buffs: [stun(20)] })],
    }),
    WAIT,
  ),
  5: active(
    '朱鸢焚空',
    'dragon-breath:fire',
    0,
    (n) => ({
      text: `朱鸢俯冲，对敌方前排造成${n(260)}%攻击的伤害，并使其灼烧。`,
      steps: [strike(frontRow, n(260), 'skill', Blow.fire, { buffs: [burning] })],
    }),
    WAIT,
  ),
};

const familyOf = (machineId: number): number => 9050 + machineId;
/** The row that a machine's `skillId` names; 0: it has no skill. */
export const machineSkillOf = (machineId: number): number => (machineId in sketches ? familyOf(machineId) * 10 + 1 : 0);

/** The skills by family, which is the `skillId` of all their levels. */
export const machineSkills: Record<number, SkillSketch> = Object.fromEntries(
  Object.entries(sketches).map(([id, it]) => [familyOf(Number(id)), { ...it, releaser: `${id}:${itemType.machine}` }]),
);

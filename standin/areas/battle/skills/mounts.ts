/** What the ridden mount does as a fight begins. The lead casts it, so his attack decides its strength. */
import { BuffTarget, CastType } from '../../../../src/game/battle/core/vocabulary.ts';
import { Blow } from '../effects.ts';
import { all, bless, frontRow, passive, type SkillSketch, strike, when } from './notation.ts';
import { boost, regrowth, shield, weaken } from './states.ts';

const atStart = when(CastType.afterOpening);

/** By the id of the mount. */
const sketches: Record<number, SkillSketch> = {
  1: passive('踏雪无痕', 'snowflake-1:blue', (n) => ({
    text: `开战时踏雪而行，全队速度提升${n(15)}%，持续两回合。`,
    steps: [bless(all, [boost('踏雪', '速度提升。', { sp: n(15) })], atStart)],
  })),
  2: passive('虎啸山林', 'sonic-boom:violet', (n) => ({
    text: `开战时一声长啸，敌方全体攻击降低${n(15)}%，持续两回合。`,
    steps: [bless(all, [weaken('虎啸', '攻击降低。', { atk: -n(15), target: BuffTarget.otherCamp })], atStart)],
  })),
  3: passive('鹤唳九皋', 'heron:jade', (n) => ({
    text: `开战时鹤鸣清越，全队每回合恢复${n(40)}%攻击的生命，持续两回合。`,
    steps: [bless(all, [regrowth(n(40))], atStart)],
  })),
  4: passive('踏浪而行', 'big-wave:blue', (n) => ({
    text: `开战时卷起碧波，为全队套上${n(100)}%攻击的护盾，持续两回合。`,
    steps: [bless(all, [shield(n(100))], atStart)],
  })),
  5: passive('烈焰奔袭', 'fire-wave:fire', (n) => ({
    text: `开战时挟烈焰冲入敌阵，对前排造成${n(150)}%攻击的伤害。`,
    steps: [strike(frontRow, n(150), 0, Blow.fire, atStart)],
  })),
};

const familyOf = (mountId: number): number => 27_000 + mountId;
export const mountSkillOf = (mountId: number, lv: number): number => familyOf(mountId) * 10 + lv;

/** The skills by family, which is the `skillId` of all their levels. */
export const mountSkills: Record<number, SkillSketch> = Object.fromEntries(
  Object.entries(sketches).map(([id, it]) => [familyOf(Number(id)), it]),
);

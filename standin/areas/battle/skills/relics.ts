/** What relics give their wearers. */
import { BuffType, CastType } from '../../../../src/game/battle/core/vocabulary.ts';
import { itemType } from '../../../area.ts';
import { Blow } from '../effects.ts';
import {
  atOpening,
  bless,
  forGood,
  heal,
  innate,
  passive,
  random,
  type SkillSketch,
  self,
  strike,
  when,
} from './notation.ts';
import { boost, shield } from './states.ts';

/**
 * Makes a passive that raises one attribute for the whole battle. The number in the text and the
 * one in the buff both come from `n(first)`, so they agree at each level: 15 stays 15 at level 1
 * and becomes 19 (15 × 1.28 = 19.2) at level 5.
 */
const lasting = (name: string, sign: string, key: 'def' | 'crit', words: string, first: number): SkillSketch =>
  passive(name, sign, (n) => {
    // The computed key writes the number into `def` or `crit`, which lets one builder serve both
    // relics that use it.
    const buff = innate(name, sign, `${words}提升。`, { type: BuffType.attributes, [key]: n(first), ...forGood });
    return {
      text: `整场战斗中，佩戴者的${words}提升${n(first)}%。`,
      steps: [bless(self, [buff], when(CastType.afterOpening))],
    };
  });

/** By the id of the relic. */
const sketches: Record<number, SkillSketch> = {
  1: passive('雷动九天', 'drum:gold', (n) => ({
    text: `佩戴者行动前有25%的机会召来天雷，对随机敌人造成${n(60)}%攻击的伤害。`,
    steps: [strike(random(), n(60), 0, Blow.goldBolt, when(CastType.beforeOwnAction, 25))],
  })),
  2: passive('乾坤一掷', 'big-diamond-ring:gold', (n) => ({
    text: `开战时，佩戴者的攻击提升${n(20)}%，持续两回合。`,
    steps: [bless(self, [boost('乾坤', '攻击提升。', { atk: n(20) })], atOpening)],
  })),
  3: passive('混元护体', 'shield:gold', (n) => ({
    text: `开战时，为佩戴者套上${n(100)}%攻击的护盾。`,
    steps: [bless(self, [shield(n(100))], atOpening)],
  })),
  4: passive('琼浆玉露', 'jeweled-chalice:gold', (n) => ({
    text: `佩戴者行动前有40%的机会，恢复${n(40)}%攻击的生命。`,
    steps: [heal(self, n(40), Blow.blessing, when(CastType.beforeOwnAction, 40))],
  })),
  5: lasting('菩提心', 'prayer-beads:gold', 'def', '防御', 15),
  6: lasting('明烛', 'asian-lantern:red', 'crit', '暴击率', 15),
};

/**
 * Relic 3 gets family 9023, which rows.ts turns into the rows 90231 to 90235. A family must not
 * occur in another skill table, because rows.ts merges them by this number and the later table
 * would silently replace the earlier.
 */
export const skillFamilyOf = (relicId: number): number => 9020 + relicId;

/** The skills by family, which is the `skillId` of all their levels. */
export const relicSkills: Record<number, SkillSketch> = Object.fromEntries(
  Object.entries(sketches).map(([id, it]) => [
    skillFamilyOf(Number(id)),
    { ...it, releaser: `${id}:${itemType.relic}` },
  ]),
);

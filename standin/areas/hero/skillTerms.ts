/** The words that descriptions of skills use, explained. */
import type { Rows } from '../../area.ts';

const terms = [
  ['护盾', '先于生命承受伤害，耗尽或到期后消失。'],
  ['眩晕', '持续期间无法行动。'],
  ['冰冻', '持续期间无法行动。'],
  ['沉默', '持续期间无法施放主动技能。'],
  ['混乱', '持续期间可能攻击自己的同伴。'],
  ['灼烧', '每回合受到一次伤害。'],
  ['中毒', '每回合受到一次伤害。'],
  ['前排', '最靠近对手的一排，无人时依次后移。'],
].map(([name = '', text = ''], i) => ({ id: i + 1, name, text }));

/** The `ruleText` of a skill with this description. */
export const termsIn = (description: string): string =>
  terms.flatMap(({ id, name }) => (description.includes(name) ? id : [])).join('#') || '0';

export const rows: Rows = { skillRuleConfig: terms };

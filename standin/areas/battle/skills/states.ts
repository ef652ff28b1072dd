/** The buffs that several skills use. */
import { BuffType } from '../../../../src/game/battle/core/vocabulary.ts';
import { State } from '../effects.ts';
import { type Buff, chance, control, type Effect, everyTime, harmful, helpful, rounds, turns } from './notation.ts';

/**
 * The first call fixes the kind of control, the second gives the chance and any changes for one
 * skill. `more` is spread last, so it can replace the single turn or add a field, as the polymorph
 * of supports.ts does with `changeAction`.
 */
const controlOf =
  (type: number, name: string, sign: string, text: string, effect = 0) =>
  (percent: number, more: Effect = {}): Buff =>
    control(name, sign, text, { type, effect, textShow: name, ...turns(1), ...chance(percent), ...more });

export const stun = controlOf(BuffType.stun, '眩晕', 'knocked-out-stars:gold', '无法行动。', State.stun);
export const freeze = controlOf(BuffType.freeze, '冰冻', 'frozen-block:blue', '被冻住，无法行动。', State.freeze);
export const sleep = controlOf(BuffType.sleep, '沉睡', 'night-sleep:violet', '陷入沉睡，无法行动。', State.sleep);
/**
 * Has no state to show, so `effect` stays 0.
 */
export const polymorph = controlOf(BuffType.polymorph, '变形', 'sheep:paper', '变成了山精，无法行动。');
export const silence = controlOf(BuffType.silence, '沉默', 'silenced:dusk', '只能使用普通攻击。', State.silence);
export const taunt = controlOf(BuffType.taunt, '嘲讽', 'angry-eyes:red', '只能用普通攻击攻击嘲讽者。', State.taunt);
export const confusion = controlOf(
  BuffType.confusion,
  '混乱',
  'spiral-bloom:pink',
  '不分敌我，随机攻击一人。',
  State.confusion,
);

/**
 * Takes a positive share and negates it for `hp`: `poison(30)` writes -30, while the text says
 * 30%.
 */
export const poison = (percent: number): Buff =>
  harmful('中毒', 'poison-gas:leaf', `每次行动后受到${percent}%攻击的伤害。`, {
    type: BuffType.poison,
    hp: -percent,
    effect: State.poison,
    textShow: '中毒',
    ...turns(2),
    ...everyTime,
  });

/**
 * The fixed id makes all skills share one row, so the 30% is written out in both text and effect
 * and doesn't grow with the level. The fixed ids here must differ from each other, or `addBuff`
 * would take the second buff for the first and drop it.
 */
export const burning = {
  ...harmful('灼烧', 'flame:fire', '每回合受到30%攻击的伤害，可以叠加。', {
    type: BuffType.poison,
    hp: -30,
    effect: State.burn,
    textShow: '灼烧',
    ...rounds(3),
    ...everyTime,
  }),
  id: 1,
};

export const marked = {
  ...harmful('猎物', 'crosshair:red', '被猎户盯上了。', { type: BuffType.mark, textShow: '猎物', ...rounds(3) }),
  id: 2,
};

export const rage = {
  ...helpful('战意', 'enrage:red', '每层使「干戚之舞」多斩一次。', {
    type: BuffType.none,
    effect: State.rage,
    textShow: '战意',
    ...rounds(4),
  }),
  id: 3,
};

/**
 * Here `hp` is the size of the shield, as a share of attack.
 */
export const shield = (percent: number): Buff =>
  helpful('护盾', 'shield:blue', '先于生命承受伤害。', {
    type: BuffType.shield,
    hp: percent,
    effect: State.shield,
    textShow: '护盾',
    ...rounds(2),
  });

/**
 * Shares its type with `boost`; the positive `hp` together with `everyTime` makes it heal each
 * round.
 */
export const regrowth = (percent: number): Buff =>
  helpful('回春', 'health-normal:leaf', `每回合恢复${percent}%攻击的生命。`, {
    type: BuffType.attributes,
    hp: percent,
    effect: State.regrowth,
    textShow: '回春',
    ...rounds(2),
    ...everyTime,
  });

/** Raises or lowers attributes for two rounds. */
export const boost = (name: string, text: string, effect: Effect): Buff =>
  helpful(name, 'upgrade:gold', text, { type: BuffType.attributes, textShow: name, ...rounds(2), ...effect });
/**
 * Doesn't negate anything, so the caller passes a negative number, such as `atk: -15`. As in
 * `boost`, `effect` comes last and may replace the type or the duration.
 */
export const weaken = (name: string, text: string, effect: Effect): Buff =>
  harmful(name, 'broken-shield:dusk', text, { type: BuffType.attributes, textShow: name, ...rounds(2), ...effect });

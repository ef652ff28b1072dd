/*
 * Describes the skills of the tank heroes in the same form as those of the other roles: an attack,
 * an active skill, then a trait or a passive skill. Active and passive skills return a text with
 * steps, while a trait returns just a text and one effect. Both are built with `n`, which scales a
 * first value to the level, so the numbers in the words and in the effects move together. The
 * states that several skills need come from states.ts; those of a single skill are built on the
 * spot.
 */
import { BigType, BuffType, CastType } from '../../../../src/game/battle/core/vocabulary.ts';
import { Blow, State } from '../effects.ts';
import {
  active,
  after,
  all,
  attack,
  bless,
  chance,
  column,
  fromTheMiddle,
  frontRow,
  helpful,
  nearest,
  onCaster,
  passive,
  type Repertoires,
  revive,
  rounds,
  self,
  strike,
  trait,
  turns,
  upClose,
  weakest,
  when,
} from './notation.ts';
import { boost, shield, stun, taunt, weaken } from './states.ts';

/**
 * By hero id, with the place in the list as the skill's slot. `buffPro` counts in ten-thousandths,
 * hence the factor 100 on a percentage: the counter of 301 has 30%, or 3000, at level 1 and 38%,
 * or 3800, at level 5. `disperseNum` is text, so 402 converts his count of reflected controls,
 * which is 2 up to level 4 and 3 at level 5. In the active skill of 101, `onCaster` turns the
 * defence boost to himself, though the strike that carries it hits enemies.
 */
export const tanks: Repertoires = {
  101: [
    attack('傩刀', 'curvy-knife:steel', 150, 'atk', Blow.cut, upClose),
    active('傩面喝令', 'tribal-mask:red', 2, (n) => ({
      text: `对敌方前排造成${n(260)}%攻击的伤害，有70%的机会嘲讽一回合；自身防御提升${n(40)}%，持续两回合。`,
      steps: [
        strike(frontRow, n(260), 'skill', Blow.redPalm, {
          ...upClose,
          buffs: [taunt(70), boost('坚守', '防御提升。', { def: n(40), ...onCaster })],
        }),
      ],
    })),
    trait('荆棘之甲', 'spiked-armor:steel', (n) => [
      `把所受伤害的${n(20)}%还给攻击者。`,
      { type: BuffType.thorns, hp: n(20), buffPro: 10_000 },
    ]),
  ],
  204: [
    attack('钢叉', 'spear-hook:steel', 150, 'atk', Blow.cut, upClose),
    active('蛮牛冲撞', 'bull-horns:wood', 2, (n) => ({
      text: `冲撞一列敌人，造成${n(240)}%攻击的伤害，有35%的机会眩晕一回合。`,
      steps: [strike(column, n(240), 'skill', Blow.palm, { ...upClose, buffs: [stun(35)] })],
    })),
    trait('皮糙肉厚', 'breastplate:wood', (n) => [`防御提升${n(40)}%。`, { type: BuffType.attributes, def: n(40) }]),
  ],
  206: [
    attack('撑篙', 'punch-blast:wood', 150, 'atk', Blow.palm, upClose),
    active('同舟共渡', 'paper-boat:blue', 3, (n) => ({
      text: `对敌方前排造成${n(180)}%攻击的伤害，并为全队套上${n(130)}%攻击的护盾，持续两回合。`,
      steps: [strike(frontRow, n(180), 'skill', Blow.ice), bless(all, [shield(n(130))])],
    })),
    passive('永不上岸', 'ankh:jade', (n) => ({
      text: `阵亡时有40%的机会复活，恢复${n(400)}%攻击的生命。`,
      steps: [revive(self, n(400), Blow.goldBlessing, when(CastType.death, 40))],
    })),
  ],
  301: [
    attack('虎爪', 'sword-wound:gold', 150, 'atk2', Blow.cut, upClose),
    active('虎啸山林', 'tiger-head:gold', 3, (n) => ({
      text: `对敌方全体造成${n(120)}%攻击的伤害，攻击降低15%，并有35%的机会嘲讽一回合。`,
      steps: [
        strike(all, n(120), 'skill2', Blow.palm, {
          ...fromTheMiddle,
          buffs: [weaken('胆寒', '攻击降低。', { atk: -15 }), taunt(35)],
        }),
      ],
    })),
    trait('虎须莫捋', 'crossed-swords:gold', (n) => [
      `受到攻击后有${n(30)}%的机会反击。`,
      { type: BuffType.counter, buffPro: n(30) * 100 },
    ]),
  ],
  402: [
    attack('禅杖', 'punch-blast:gold', 150, 'atk', Blow.palm, upClose),
    active('金钟罩', 'ringing-bell:gold', 2, (n) => {
      // Both effects last two rounds and should be changed together, or the immunity would run out
      // before or after the bell. The bell's strength grows from 300 to 384.
      const bell = helpful(
        '金钟',
        'ringing-bell:gold',
        '金钟替他承受一切伤害，直到被击破；不受控制。',
        { type: BuffType.imprison, hp: n(300), effect: State.bell, textShow: '金钟', ...rounds(2) },
        { type: BuffType.controlImmunity, ...rounds(2) },
      );
      // The blessing has its own target, the weakest ally, and is marked `after` so as to follow
      // the strike.
      return {
        text: `对最近的敌人造成${n(240)}%攻击的伤害，再用${n(300)}%攻击的金钟罩住最虚弱的队友，使其两回合不受控制。`,
        steps: [strike(nearest, n(240), 'skill', Blow.palm, upClose), bless(weakest(), [bell], after)],
      };
    }),
    trait('心如明镜', 'mirror-mirror:blue', (n) => [
      `把最先受到的${n(2)}次控制还给施放者。`,
      { type: BuffType.reflectControl, disperseNum: String(n(2)) },
    ]),
  ],
  503: [
    attack('虎魄刀', 'battle-axe:red', 150, 'atk', Blow.darkCut, upClose),
    active('吞天', 'gluttony:red', 4, (n) => {
      // Written out as a plain object in order to carry its own `bigType`. It sets no
      // `isDisperse`, so `addBuff` fills in 0. The chance of 70 is fixed and repeated in the
      // skill's text.
      const devoured = {
        name: '吞噬',
        sign: 'gluttony:red',
        text: '被吞入腹中，无法行动，也不会被选为目标。',
        bigType: BigType.devour,
        effects: [{ type: BuffType.devoured, textShow: '吞噬', ...turns(1), ...chance(70) }],
      };
      return {
        text: `对最近的敌人造成${n(480)}%攻击的伤害，有70%的机会将其吞噬一回合；蚩尤受到攻击时可能将其吐出。`,
        steps: [strike(nearest, n(480), 'skill', Blow.ghostFire, { ...upClose, buffs: [devoured] })],
      };
    }),
    passive('铜头铁额', 'magic-shield:fire', (n) => {
      // The units differ: `hp` is a percentage of attack and grows from 400 to 512, `disperseNum`
      // is a fraction written as text, 0.3 for three tenths, and `buffPro` 5000 is one half. The
      // last two don't grow, which is why the texts spell them out in words.
      const armour = helpful(
        '铜甲',
        'magic-shield:fire',
        '每次受击吸收三成伤害；有一半的机会防御提升。',
        { type: BuffType.percentShield, hp: n(400), disperseNum: '0.3', textShow: '铜甲' },
        { type: BuffType.rerolledAttributes, def: n(50), buffPro: 5000 },
      );
      return {
        text: `开战时获得${n(400)}%攻击的铜甲，每次吸收三成伤害；每次受击后有一半的机会防御提升${n(50)}%。`,
        steps: [bless(self, [armour], when(CastType.afterOpening))],
      };
    }),
  ],
};

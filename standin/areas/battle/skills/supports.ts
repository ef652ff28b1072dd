/*
 * Describes the skills of the support heroes as sketches, which rows.ts turns into table rows for
 * each level. A hero has an attack, an active skill and a passive one, in that order. The
 * functions given to active and passive skills receive `n`, which scales a first value to the
 * level, and build the text and the steps from it together. A number that should grow must go
 * through `n` in both places; one written out stays fixed and has to be changed in both by hand.
 */
import { BuffTarget, BuffType, CastType, Occasion } from '../../../../src/game/battle/core/vocabulary.ts';
import { Blow, State } from '../effects.ts';
import {
  active,
  after,
  all,
  atOpening,
  attack,
  type Buff,
  bless,
  chance,
  forGood,
  harmful,
  helpful,
  innate,
  instant,
  middleAndBack,
  middleRow,
  nearest,
  passive,
  type Repertoires,
  random,
  rounds,
  self,
  strike,
  strongest,
  turns,
  weakest,
  when,
} from './notation.ts';
import { boost, confusion, polymorph, sleep } from './states.ts';

/** The row of `skillSummonConfig` for the imp that a skill summons. */
export const LITTLE_IMP = 1;

/** An illusion works on a fixed camp, whoever casts it. The moon shines on both, so as to reach the caster's. */
const fullMoon = (crit: number): Buff => {
  // The two effects differ only in `scope`, so a change made here reaches both camps alike.
  const light = { type: BuffType.illusion, crit, changeAction: 'map7.jpg', ...rounds(2) };
  return innate(
    '满月',
    'moon-orbit:paper',
    '月光之下，所有人的暴击率提升。',
    { ...light, scope: 1 },
    { ...light, scope: 2 },
  );
};

/**
 * By hero id. The place in a hero's list becomes the slot in the skill's id, so moving a skill
 * renumbers it. The summoning skill of 502 passes `LITTLE_IMP` as text in `changeAction`, and
 * `skillSummonConfig` in rows.ts needs a row with that id.
 */
export const supports: Repertoires = {
  103: [
    attack('降龙掌', 'punch-blast:jade', 150, 'atk', Blow.palm),
    active('讲经', 'prayer-beads:gold', 3, (n) => ({
      text: `对敌方中排造成${n(240)}%攻击的伤害，驱散两个增益，并有45%的机会使其沉睡一回合。`,
      steps: [
        strike(middleRow, n(240), 'skill', Blow.darkCircle, {
          buffs: [instant('驱散', { type: BuffType.dispelHelpful, disperseNum: '2', textShow: '驱散' }), sleep(45)],
        }),
      ],
    })),
    passive('佛光庇护', 'lotus:gold', (n) => {
      const shelter = helpful('庇护', 'lotus:gold', '不受敌人的任何减益。', {
        type: BuffType.shelter,
        textShow: '庇护',
        ...rounds(2),
      });
      // The number of allies grows only once: `n(2)` is 2 up to level 4 (2.42 rounded) and 3 at
      // level 5 (2.56 rounded). The same call picks the targets and fills the text.
      return {
        text: `开战时庇护${n(2)}名队友两回合，使其不受敌人的任何减益。`,
        steps: [bless(random(n(2)), [shelter], atOpening)],
      };
    }),
  ],
  201: [
    attack('钓竿', 'fishing-hook:steel', 150, 'atk', Blow.ghostFire),
    active('忘川水', 'ghost:violet', 3, (n) => {
      // The chance belongs to this effect and not to the strike, so the damage and the curse don't
      // depend on it. It is fixed at 50, as in the text.
      const seal = harmful('封印', 'padlock:violet', '被动技能失效。', {
        type: BuffType.seal,
        textShow: '封印',
        ...rounds(2),
        ...chance(50),
      });
      // The minus stands outside `n`, so a positive value is scaled and then negated: -50 at level
      // 1, -64 at level 5.
      const curse = harmful('诅咒', 'cursed-star:violet', '施放消耗法力的技能时受到伤害。', {
        type: BuffType.curse,
        atk: -n(50),
        effect: State.curse,
        textShow: '诅咒',
        ...rounds(3),
      });
      // Both buffs hang on the one strike, so they go to the same two rows that it hits.
      return {
        text: `对敌方中排和后排造成${n(160)}%攻击的伤害并下咒，施放技能时受伤；有50%的机会封印被动技能两回合，其间诅咒不发作。`,
        steps: [strike(middleAndBack, n(160), 'skill', Blow.ghostFire, { buffs: [curse, seal] })],
      };
    }),
    passive('愿者上钩', 'fishing-hook:jade', (n) => {
      // Two effects under one buff, so that the wearer shows a single icon. The saving is a fixed
      // '1', while the effect hit grows from 15 to 19.
      const thrift = innate(
        '省力',
        'fishing-hook:jade',
        '技能少消耗1点法力。',
        { type: BuffType.cheaperSkills, disperseNum: '1', ...forGood },
        { type: BuffType.attributes, effectHit: n(15), ...forGood },
      );
      return {
        text: `技能少消耗1点法力，效果命中提升${n(15)}%。`,
        steps: [bless(self, [thrift], when(CastType.afterOpening))],
      };
    }),
  ],
  304: [
    attack('月华', 'fairy-wand:paper', 150, 'atk', Blow.frostCut),
    active('月满中天', 'moon-orbit:paper', 3, (n) => {
      // Its own `target` sends this to an ally, although the strike that carries it is aimed at
      // the enemies.
      const again = instant('再动', {
        type: BuffType.extraTurn,
        target: BuffTarget.strongestAlly,
        textShow: '再次行动',
      });
      // The 20 handed to `fullMoon` is written out in the text as well; neither grows with the
      // level.
      return {
        text: `对敌方全体造成${n(100)}%攻击的伤害，召来满月，使所有人的暴击率提升20%；攻击最高的队友立即再行动一次。`,
        steps: [strike(all, n(100), 'skill', Blow.frostCut, { buffs: [fullMoon(20), again] })],
      };
    }),
    passive('清辉', 'wingfoot:blue', (n) => ({
      text: `开战时全队速度提升${n(6)}%，持续两回合。`,
      steps: [bless(all, [boost('清辉', '速度提升。', { type: BuffType.specialAttributes, sp: n(6) })], atOpening)],
    })),
  ],
  406: [
    attack('轩辕剑', 'sword-slice:gold', 150, 'atk', Blow.cut),
    active('号令百族', 'flying-flag:gold', 3, (n) => ({
      text: `全队攻击提升${n(15)}%，持续两回合；对最虚弱的敌人造成${n(240)}%攻击的伤害，攻击最高的队友随即跟上一击。`,
      steps: [
        bless(all, [boost('士气', '攻击提升。', { atk: n(15) })], after),
        strike(weakest(), n(240), 'skill', Blow.goldBolt, {
          buffs: [instant('邀战', { type: BuffType.invitation, target: BuffTarget.strongestAlly, textShow: '邀战' })],
        }),
      ],
    })),
    passive('天下共主', 'crown:gold', (n) => {
      // The first effect names its own occasion, which replaces the default `Occasion.added` of
      // `addBuff`. That makes the bar advance on each of his turns and not just once, when the
      // buff arrives. The defence grows from 20 to 26.
      const mandate = innate(
        '共主',
        'crown:gold',
        '每次轮到他，行动条前进一格。',
        { type: BuffType.none, progressBar: 1, occasion: Occasion.castersAction, ...forGood },
        { type: BuffType.attributes, def: n(20), ...forGood },
      );
      return {
        text: `防御提升${n(20)}%；每次轮到他，行动条多前进一格。`,
        steps: [bless(self, [mandate], when(CastType.afterOpening))],
      };
    }),
  ],
  502: [
    attack('掷石', 'punch-blast:leaf', 150, 'atk', Blow.palm),
    active(
      '呼朋引伴',
      'drum:red',
      2,
      (n) => ({
        text: `对最近的敌人造成${n(200)}%攻击的伤害，并唤来两只小山精助战两回合。`,
        steps: [
          strike(nearest, n(200), 'skill', Blow.palm),
          bless(self, [instant('召唤', { type: BuffType.summon, changeAction: String(LITTLE_IMP) })], after),
        ],
      }),
      2,
    ),
    passive('学舌', 'screaming:pink', (n) => ({
      text: `行动前有${n(20)}%的机会怪叫一声，对随机敌人造成40%攻击的伤害，并使其混乱一回合。`,
      steps: [
        strike(random(), 40, 0, Blow.wisp, { ...when(CastType.beforeOwnAction, n(20)), buffs: [confusion(100)] }),
      ],
    })),
  ],
  505: [
    attack('桃木杖', 'punch-blast:peach', 150, 'atk', Blow.palm),
    active('弃杖成林', 'peach:peach', 3, (n) => ({
      text: `对攻击最高的敌人造成${n(400)}%攻击的伤害，有70%的机会把他变成山精一回合。`,
      steps: [strike(strongest, n(400), 'skill', Blow.venom, { buffs: [polymorph(70, { changeAction: 'hero502' })] })],
    })),
    passive('逐日', 'running-ninja:fire', (n) => {
      // Lasts a single turn, and the step below gives it before the hero acts, so it covers the
      // skill that follows.
      const free = helpful('逐日', 'running-ninja:fire', '技能不消耗法力。', {
        type: BuffType.freeCasting,
        textShow: '逐日',
        ...turns(1),
      });
      // Here the chance is on the step, not on the buff: the whole blessing happens or doesn't. It
      // grows from 25 to 32.
      return {
        text: `行动前有${n(25)}%的机会，使这一次技能不消耗法力。`,
        steps: [bless(self, [free], when(CastType.beforeOwnAction, n(25)))],
      };
    }),
  ],
};

/*
 * Defines the skills of six heroes as data, plus one skill used only while a hero is transformed.
 * The builders from `notation.ts` run at load, but each `level` function waits until it is given
 * `n`, which scales first-level numbers. Text and steps call `n` with the same figure, so the two
 * must be changed together. Chances such as `silence(50)` and `freeze(30)` bypass `n` and stay the
 * same at each level.
 */
import { FollowUp } from '../../../../src/game/battle/core/FightHitInfo2.ts';
import { BuffType, Occasion } from '../../../../src/game/battle/core/vocabulary.ts';
import { Blow } from '../effects.ts';
import {
  active,
  after,
  all,
  attack,
  backRow,
  bless,
  bonus,
  harmful,
  innate,
  instant,
  nearest,
  type Repertoires,
  random,
  rounds,
  type SkillSketch,
  self,
  strike,
  strongest,
  trait,
  turns,
  upClose,
  weakest,
} from './notation.ts';
import { freeze, silence } from './states.ts';

/** The `skillId` of the skill that 灵珠童子 has while he has six arms. */
export const SIX_ARMS = 3034;
/**
 * Written out by hand because `attack` aims at the nearest enemy, while this one picks two at
 * random.
 */
export const sixArms: SkillSketch = {
  name: '六臂齐攻',
  sign: 'sword-array:fire',
  kind: 3,
  // Takes no `n`, so 170% holds at whatever level is asked for. `atk2` has two equal blows, which
  // makes `harm` "85#85".
  level: () => ({ text: '对随机两名敌人造成170%攻击的伤害。', steps: [strike(random(2), 170, 'atk2', Blow.fire)] }),
};

/**
 * Keyed by hero, in the fixed order normal attack, big skill, passive. Skill ids follow that
 * order: the passive of 403 waits for 4032, her second skill, and casts 4031, her first.
 * Reordering a hero's entries would break such references.
 */
export const assassins: Repertoires = {
  104: [
    attack('袖中剑', 'curvy-knife:pink', 150, 'atk2', Blow.cut, upClose),
    active('霓裳羽衣', 'butterfly:pink', 2, (n) => ({
      text: `突袭敌方后排，造成${n(220)}%攻击的伤害，有50%的机会沉默一回合。`,
      steps: [strike(backRow, n(220), 'skill', Blow.darkCut, { ...upClose, buffs: [silence(50)] })],
    })),
    trait('翩若惊鸿', 'wingfoot:pink', (n) => [`闪避提升${n(20)}%。`, { type: BuffType.attributes, dodge: n(20) }]),
  ],
  205: [
    attack('狐爪', 'sword-wound:violet', 150, 'atk2', Blow.darkCut, upClose),
    active('断尾', 'decapitation:violet', 3, (n) => {
      // `harmful` marks a buff as dispellable, so `isDisperse: 0` has to come after the spread to
      // win. `as const` keeps the literal type that `Buff` demands.
      const doom = {
        ...harmful('断魂', 'decapitation:violet', '无法复活。', {
          type: BuffType.noRevival,
          textShow: '断魂',
          ...rounds(2),
        }),
        isDisperse: 0 as const,
      };
      // Extra damage tied to the target's health: below 40%, 60% more. These are fields of the
      // step, not a buff, so they are spread into the strike itself.
      const execution = { castAddType: FollowUp.targetBelow, addHarmBuff: '40', addHarm: 60 };
      return {
        text: `斩向最虚弱的敌人，造成${n(400)}%攻击的伤害，使其无法复活；生命低于四成时追加六成伤害。`,
        steps: [strike(weakest(), n(400), 'skill', Blow.darkCut, { ...upClose, ...execution, buffs: [doom] })],
      };
    }),
    trait(
      '嗅血',
      'bleeding-heart:violet',
      (n) => [
        `敌人每损失一成生命，每一击多造成${n(15)}点伤害。`,
        { type: BuffType.bonusOnWounded, disperseNum: '0.001', damage: n(15) },
      ],
      bonus,
    ),
  ],
  303: [
    attack('火尖枪', 'spear-hook:fire', 150, 'atk', Blow.fire, upClose),
    active(
      '三头六臂',
      'body-swapping:fire',
      3,
      (n) => {
        // The new form attacks with `sixArms`: `disperseNum` becomes "30341", the skill id
        // followed by level 1. `turns` counts his own actions, not rounds of the fight.
        const form = innate('三头六臂', 'body-swapping:fire', '攻击提升，每次攻击随机两名敌人。', {
          type: BuffType.transformation,
          disperseNum: `${SIX_ARMS}1`,
          atk: n(20),
          changeAction: 'hero333',
          textShow: '变身',
          ...turns(3),
        });
        // The blow comes first and the transformation follows, as the text says; `after` gives the
        // second step no action of its own. At 260% the three blows are "78#78#104".
        return {
          text: `对最近的敌人造成${n(260)}%攻击的伤害，随后变身两回合，攻击提升${n(20)}%，每次攻击随机两名敌人。`,
          steps: [strike(nearest, n(260), 'skill', Blow.fire, upClose), bless(self, [form], after)],
        };
      },
      3,
    ),
    trait(
      '初生牛犊',
      'eye-target:fire',
      (n) => [
        `对生命不低于七成的敌人，每一击多造成${n(80)}点伤害。`,
        { type: BuffType.bonusOnHealthy, disperseNum: '70', damage: n(80) },
      ],
      bonus,
    ),
  ],
  403: [
    attack('剑器', 'sword-slice:red', 150, 'atk2', Blow.cut, upClose),
    active('剑舞动四方', 'sword-array:red', 3, (n) => {
      // `atk` is negative because the buff sits on the enemy who loses the attack; the text shows
      // the same figure as a positive share.
      const theft = harmful('夺势', 'broken-shield:red', '攻击被公孙娘夺走。', {
        type: BuffType.stealAttributes,
        atk: -n(20),
        textShow: '夺势',
        ...rounds(2),
      });
      // The theft travels with the strike, so it lands on the very enemy that `strongest` picked.
      // A separate step would have to choose its target again.
      return {
        text: `对攻击最高的敌人造成${n(360)}%攻击的伤害，并夺取其${n(20)}%的攻击，持续两回合。`,
        steps: [strike(strongest, n(360), 'skill', Blow.cut, { ...upClose, buffs: [theft] })],
      };
    }),
    trait('余韵', 'sword-spin:red', () => [
      '施放「剑舞动四方」后，紧接着再普通攻击一次。',
      { type: BuffType.castSkill, occasion: Occasion.skillCast, occasionSkill: 4032, changeAction: '4031' },
    ]),
  ],
  405: [
    attack('龙牙', 'ice-spear:blue', 150, 'atk2', Blow.frostCut, upClose),
    active('寒江雪', 'snowflake-2:blue', 3, (n) => ({
      text: `对随机三名敌人造成${n(160)}%攻击的伤害，有30%的机会冰冻一回合；被冰冻的敌人再受${n(60)}%攻击的伤害。`,
      steps: [
        strike(random(3), n(160), 'skill2', Blow.ice, { buffs: [freeze(30)] }),
        strike(all, n(60), 0, Blow.frostCut, { scopeCondition: `1:${BuffType.freeze}` }),
      ],
    })),
    trait('白龙过隙', 'wingfoot:steel', (n) => [
      `速度提升${n(8)}%，暴击伤害提升${n(20)}%。`,
      { type: BuffType.attributes, sp: n(8), critiDamage: n(20) },
    ]),
  ],
  501: [
    attack('影刺', 'curvy-knife:dusk', 150, 'atk', Blow.darkCut, upClose),
    active('偷天换日', 'shadow-follower:violet', 2, (n) => ({
      text: `对最虚弱的敌人造成${n(340)}%攻击的伤害，并偷走他的一个增益。`,
      steps: [
        strike(weakest(), n(340), 'skill', Blow.ghostFire, {
          ...upClose,
          buffs: [instant('窃取', { type: BuffType.stealBuff, textShow: '增益' })],
        }),
      ],
    })),
    trait('噬影', 'ghost:dusk', (n) => [`吸取所造成伤害的${n(20)}%。`, { type: BuffType.lifeSteal, hp: n(20) }]),
  ],
};

/*
 * Describes seven heroes whose skills mostly build on an earlier hit or on stacked buffs. A big
 * skill often has two strikes: the first deals damage or leaves a state, the second uses
 * `scopeCondition` to reach only the enemies that qualify. The order of the steps therefore
 * matters. Buffs named in such conditions need a fixed `id`, since `recordId` derives the record
 * from it.
 */
import { FollowUp } from '../../../../src/game/battle/core/FightHitInfo2.ts';
import { BigType, BuffType, CastType, SkillType } from '../../../../src/game/battle/core/vocabulary.ts';
import { Blow } from '../effects.ts';
import {
  active,
  after,
  all,
  attack,
  backRow,
  bless,
  bonus,
  column,
  forGood,
  fromTheMiddle,
  frontAndMiddle,
  frontRow,
  helpful,
  innate,
  nearest,
  passive,
  type Repertoires,
  random,
  recordId,
  revive,
  self,
  strike,
  trait,
  turns,
  upClose,
  when,
} from './notation.ts';
import { burning, marked, poison, rage, stun } from './states.ts';

/**
 * The number before the colon in `scopeCondition` picks the test. Here 5 takes a group of buffs, 4
 * a share of health ("4:50" is above half), 3 a buff's record, and 2 a record with a number of
 * layers. Follow-up strikes with action 0 have a single blow, so their `harm` is the whole
 * percentage. Raw `probability` and `buffPro` count in hundredths of a percent: 4500 is 45%, and
 * `n(12) * 100` starts at 1200, or 12%.
 */
export const fighters: Repertoires = {
  105: [
    attack('落羽箭', 'arrow-flights:gold', 150, 'atk', Blow.goldBolt),
    active('九日连珠', 'sun:fire', 3, (n) => ({
      text: `向随机两名敌人各射一箭，造成${n(170)}%攻击的伤害；之后每次有45%的机会再射一轮。`,
      steps: [strike(random(2), n(170), 'atk2', Blow.fire, { skillType: SkillType.repeating, probability: 4500 })],
    })),
    trait('百发百中', 'striking-arrows:gold', (n) => [
      `每次暴击后攻击提升${n(5)}%，最多五层。`,
      { type: BuffType.attributesOnCrit, atk: n(5), disperseNum: '5' },
    ]),
  ],
  106: [
    attack('掌心雷', 'thunder-struck:violet', 150, 'atk', Blow.thunder),
    active('雷动九天', 'lightning-storm:violet', 4, (n) => ({
      text: `对敌方全体造成${n(140)}%攻击的伤害，有20%的机会眩晕一回合；被控制的敌人再受${n(50)}%攻击的伤害。`,
      steps: [
        strike(all, n(140), 'skill', Blow.thunder, { buffs: [stun(20)] }),
        strike(all, n(50), 0, Blow.goldBolt, { scopeCondition: `5:${BigType.control}` }),
      ],
    })),
    trait(
      '乘势',
      'lightning-helix:blue',
      (n) => [`对被控制的敌人，每一击多造成${n(120)}点伤害。`, { type: BuffType.bonusOnControlled, damage: n(120) }],
      bonus,
    ),
  ],
  202: [
    attack('夜叉戟', 'spear-hook:dusk', 150, 'atk', Blow.darkCut, upClose),
    active('夜巡', 'moon:violet', 2, (n) => ({
      text: `贯穿一列敌人，造成${n(220)}%攻击的伤害；其中生命仍高于一半的，再受${n(60)}%攻击的伤害。`,
      steps: [
        strike(column, n(220), 'skill', Blow.darkCut, upClose),
        strike(column, n(60), 0, Blow.ghostFire, { scopeCondition: '4:50' }),
      ],
    })),
    passive('如影随形', 'shadow-follower:dusk', (n) => {
      // `turns(1)` ends the buff once he has acted, so an extra attack he gained doesn't carry
      // over to later turns.
      const again = helpful('连击', 'shadow-follower:dusk', '普通攻击多打一次。', {
        type: BuffType.extraAttack,
        textShow: '连击',
        ...turns(1),
      });
      // The chance belongs to the step, not to the buff: 35 becomes a `probability` of 3500,
      // rolled before his own action. It passes through `n`, so here the level raises the chance
      // itself.
      return {
        text: `行动前有${n(35)}%的机会，使这一次普通攻击多打一下。`,
        steps: [bless(self, [again], when(CastType.beforeOwnAction, n(35)))],
      };
    }),
  ],
  302: [
    {
      ...attack('凤羽', 'flame:fire', 130, 'atk', Blow.fire),
      // Replaces the `level` that `attack` made, because its stock text doesn't mention the
      // burning. The spread must stay first for this one to win. `skillType` has to be repeated,
      // since the step that carried it is replaced too; without it the strike would no longer be
      // marked as a normal attack.
      level: (n) => ({
        text: `对最近的敌人造成${n(130)}%攻击的伤害，并使其灼烧。`,
        steps: [strike(nearest, n(130), 'atk', Blow.fire, { skillType: SkillType.normalAttack, buffs: [burning] })],
      }),
    },
    active('燎原', 'fire-wave:fire', 3, (n) => ({
      text: `对敌方前排和中排造成${n(140)}%攻击的伤害并使其灼烧；身负两层灼烧的敌人再受${n(80)}%攻击的伤害。`,
      steps: [
        strike(frontAndMiddle, n(140), 'skill', Blow.fire, { buffs: [burning] }),
        strike(all, n(80), 0, Blow.redPalm, { scopeCondition: `2:${recordId(burning)}:2` }),
      ],
    })),
    passive('浴火重生', 'fire-ring:gold', (n) => ({
      text: `阵亡时有35%的机会复活，恢复${n(200)}%攻击的生命。`,
      steps: [revive(self, n(200), Blow.redCircle, when(CastType.death, 35))],
    })),
  ],
  306: [
    attack('青莲剑', 'sword-slice:jade', 150, 'atk2', Blow.frostCut, upClose),
    active('剑歌', 'sword-spin:jade', 2, (n) => ({
      text: `对敌方前排造成${n(280)}%攻击的伤害；暴击时追加三成伤害。`,
      steps: [
        strike(frontRow, n(280), 'skill', Blow.frostCut, { ...upClose, castAddType: FollowUp.onCrit, addHarm: 30 }),
      ],
    })),
    trait('斗酒诗百篇', 'wine-bottle:jade', (n) => [
      `每次出手时暴击率提升${n(6)}%，最多五层。`,
      { type: BuffType.attributesOnCast, crit: n(6), disperseNum: '5' },
    ]),
  ],
  404: [
    attack('猎弓', 'arrow-flights:wood', 150, 'atk', Blow.cut),
    active('淬毒箭', 'poison-bottle:leaf', 2, (n) => ({
      text: `对敌方后排造成${n(130)}%攻击的伤害，使其中毒两回合并成为猎物；所有猎物再受${n(40)}%攻击的伤害。`,
      steps: [
        strike(backRow, n(130), 'skill', Blow.venom, { buffs: [poison(n(40)), marked] }),
        strike(all, n(40), 0, Blow.cut, { scopeCondition: `3:${recordId(marked)}` }),
      ],
    })),
    trait('围猎', 'wolf-head:wood', (n) => [
      `队友攻击后有${n(12)}%的机会跟着射上一箭。`,
      { type: BuffType.assist, buffPro: n(12) * 100 },
    ]),
  ],
  506: [
    attack('干戚', 'battle-axe:steel', 150, 'atk', Blow.cut, upClose),
    active('干戚之舞', 'swords-power:red', 3, (n) => ({
      text: `对敌方前排和中排造成${n(180)}%攻击的伤害；每有一层战意，再对随机敌人斩出${n(110)}%攻击的一斧。`,
      steps: [
        strike(frontAndMiddle, n(180), 'skill', Blow.redPalm, fromTheMiddle),
        strike(random(), n(110), 'atk', Blow.cut, {
          ...fromTheMiddle,
          skillType: SkillType.oncePerLayer,
          castPar: recordId(rage),
        }),
        bless(self, [], { ...after, costBuff: `${recordId(rage)}:99` }),
      ],
    })),
    passive('猛志常在', 'enrage:red', (n) => {
      // Has the same shape as a buff made by `trait`: permanent, not dispellable, and open to
      // sealing through `isSeal`. It is built by hand because `trait` yields a single step, and
      // this skill needs two.
      const thirst = innate('嗜战', 'bleeding-heart:red', `吸取所造成伤害的${n(12)}%。`, {
        type: BuffType.lifeSteal,
        hp: n(12),
        isSeal: 1,
        ...forGood,
      });
      // Each step has its own moment: the life steal is set once after the opening, while rage has
      // a 10% chance whenever someone else acts. The big skill uses these layers through
      // `recordId(rage)`, striking once per layer. Its `costBuff` step comes last, so the layers
      // are still there when the strikes count them.
      return {
        text: `吸取所造成伤害的${n(12)}%；每当别人行动，有10%的机会获得一层战意。`,
        steps: [
          bless(self, [thirst], when(CastType.afterOpening)),
          bless(self, [rage], when(CastType.beforeOtherActs, 10)),
        ],
      };
    }),
  ],
};

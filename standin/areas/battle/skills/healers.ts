/*
 * Defines five heroes who heal, revive and protect their side. Cures and shields mostly ride on a
 * heal as `buffs`, so they reach the same allies, while revivals are steps of their own. Passives
 * name the moment they fire with `when` or `castType`. Healing amounts scale with `n`, while
 * several chances are fixed.
 */
import { BuffType, CastType, Occasion } from '../../../../src/game/battle/core/vocabulary.ts';
import { Blow } from '../effects.ts';
import {
  active,
  after,
  all,
  atOpening,
  attack,
  bless,
  forGood,
  frontRow,
  heal,
  helpful,
  innate,
  instant,
  passive,
  type Repertoires,
  revive,
  rounds,
  strike,
  strongest,
  trait,
  weakest,
  when,
} from './notation.ts';
import { confusion, regrowth, shield } from './states.ts';

/**
 * Unlike `strike`, `heal` doesn't split its percentage among blows: 130 stays "130" even with the
 * `skill` action. Options are spread last, so `when` and `after` replace that action with "0". The
 * passive of 504 sets `castType` directly instead of using `when`, which keeps its `atk` action;
 * its chance lies in the confusion buff, not in the strike.
 */
export const healers: Repertoires = {
  102: [
    attack('凌波', 'water-drop:blue', 140, 'atk', Blow.ice),
    active(
      '莲开洛水',
      'lotus:pink',
      4,
      (n) => ({
        text: `为全队恢复${n(130)}%攻击的生命，并有50%的机会复活一名队友，恢复${n(220)}%攻击的生命。`,
        steps: [
          heal(all, n(130), Blow.blessing),
          revive(weakest(), n(220), Blow.goldBlessing, { ...after, probability: 5000 }),
        ],
      }),
      2,
    ),
    passive('步步生莲', 'sparkles:pink', (n) => {
      // `occasion` ties the healing to the caster's turn, although the buff sits on her allies.
      // `forGood` keeps it from running out, so it needn't be cast again.
      const dew = innate('甘露', 'sparkles:pink', '每次轮到洛水仙，恢复少许生命。', {
        type: BuffType.attributes,
        hp: n(25),
        occasion: Occasion.castersTurn,
        ...forGood,
      });
      // Cast a single time after the opening, at full chance (100 becomes 10000). The repeated
      // healing comes from the buff, not from this step.
      return {
        text: `每次轮到她，我方前排恢复${n(25)}%攻击的生命。`,
        steps: [bless(frontRow, [dew], when(CastType.afterOpening))],
      };
    }),
  ],
  203: [
    attack('灯火', 'lantern-flame:fire', 140, 'atk', Blow.ghostFire),
    active('引路灯', 'lantern-flame:gold', 2, (n) => ({
      text: `为最虚弱的两名队友恢复${n(190)}%攻击的生命，并驱散两个减益。`,
      steps: [
        heal(weakest(2), n(190), Blow.blessing, {
          buffs: [instant('净化', { type: BuffType.dispelHarmful, disperseNum: '2', textShow: '净化' })],
        }),
      ],
    })),
    passive('长明', 'healing:gold', (n) => ({
      text: `队友行动前，有15%的机会为最虚弱的队友恢复${n(60)}%攻击的生命。`,
      steps: [heal(weakest(), n(60), Blow.blessing, when(CastType.beforeAllyActs, 15))],
    })),
  ],
  305: [
    attack('药锄', 'herbs-bundle:wood', 140, 'atk', Blow.venom),
    active('百草回春', 'herbs-bundle:leaf', 2, (n) => {
      // `disperseNum` starts with a buff type here, not with a record id as in `scopeCondition`
      // tests on `recordId`. Being `instant`, the cure leaves no icon or text on the ally.
      const antidote = instant('解毒', { type: BuffType.dispelByType, disperseNum: `${BuffType.poison}:3:10000` });
      // Two separate figures scale here: 80% is healed at once, and 35% is handed to `regrowth`
      // for the later rounds.
      return {
        text: `为最虚弱的三名队友恢复${n(80)}%攻击的生命，解去中毒与灼烧，之后两回合各恢复${n(35)}%。`,
        steps: [heal(weakest(3), n(80), Blow.blessing, { buffs: [antidote, regrowth(n(35))] })],
      };
    }),
    trait('百毒不侵', 'potion-ball:leaf', (n) => [
      `效果抵抗提升${n(50)}%。`,
      { type: BuffType.attributes, effectDodge: n(50) },
    ]),
  ],
  401: [
    attack('飞梭', 'sewing-needle:steel', 140, 'atk2', Blow.frostCut),
    active('天衣无缝', 'wool:pink', 3, (n) => {
      // Limited in two ways: by the single hit the text promises, and by `rounds(2)` if no hit
      // comes. Made with `helpful`, it can be dispelled.
      const robe = helpful('天衣', 'wool:pink', '抵挡接下来的一击。', {
        type: BuffType.damageImmunity,
        disperseNum: '1',
        textShow: '天衣',
        ...rounds(2),
      });
      // Heal, release and robe share one step so that all three reach the same allies. A later
      // step with its own `weakest(3)` could pick others, since the heal changes who is weakest.
      return {
        text: `为最虚弱的三名队友恢复${n(150)}%攻击的生命，解除控制，并替他们抵挡接下来的一击。`,
        steps: [
          heal(weakest(3), n(150), Blow.goldBlessing, {
            buffs: [instant('解控', { type: BuffType.dispelControls, disperseNum: '3' }), robe],
          }),
        ],
      };
    }),
    passive('云锦', 'shield:pink', (n) => ({
      text: `开战时为全队披上${n(60)}%攻击的护盾，持续两回合。`,
      steps: [bless(all, [shield(n(60))], atOpening)],
    })),
  ],
  504: [
    attack('狐火', 'fox-head:violet', 140, 'atk', Blow.ghostFire),
    active(
      '还魂香',
      'heart-plus:pink',
      3,
      (n) => ({
        text: `为最虚弱的队友恢复${n(260)}%攻击的生命，并复活一名队友，恢复${n(200)}%攻击的生命。`,
        steps: [heal(weakest(), n(260), Blow.blessing), revive(weakest(), n(200), Blow.goldBlessing, after)],
      }),
      3,
    ),
    passive('回眸', 'fox-tail:pink', (n) => ({
      text: `开战时对攻击最高的敌人造成50%攻击的伤害，有${n(35)}%的机会使其混乱一回合。`,
      steps: [strike(strongest, 50, 'atk', Blow.wisp, { castType: CastType.opening, buffs: [confusion(n(35))] })],
    })),
  ],
};

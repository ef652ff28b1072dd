/*
 * Checks how buff layers change a fight, on small fights built by `duel`. Most cases put layers on
 * a unit with `give` or equip a hero with a skill that carries a buff, play one round, then read
 * the recorded hits and buff entries or the state the units are left in. Others skip the round and
 * call the unit or the layer directly. Layers must be in place before `playRound`, and the order
 * of giving them matters where newest or oldest decides. The expected numbers rest on the defaults
 * of 1000 hit points and 100 attack, so a plain blow is -100.
 */
import { describe, expect, test } from 'vitest';
import { buffsIn, castersIn, duel, give, hitsIn, PUNCH, rows } from '../../../../test/support/duel.ts';
import { FollowUp } from './FightHitInfo2.ts';
import {
  BigType,
  type BuffRecord,
  BuffTarget,
  BuffType,
  type MainBuff,
  Occasion,
  Survival,
  TimeType,
} from './vocabulary.ts';

/**
 * Such a layer counts no rounds; it goes when a rule triggers it.
 */
const once = { survivalType: Survival.untilTriggered };
/**
 * `timeType` picks the countdown that lowers `time`: the bearer's own action or the end of a
 * round.
 */
const lasting = (time: number, timeType: number) => ({ survivalType: Survival.rounds, time, timeType });
/** A hero whose blow carries a buff. */
const bringing = (buff: Partial<BuffRecord>, main: Partial<MainBuff> = {}) => ({
  skills: [rows.skill({}, { buffId: String(rows.buff(buff, main).id) })],
});

describe('shields', () => {
  // Healing of 15 passes through untouched. Of the blow of 60 the newer shield takes 50 and ends,
  // and the older takes 10, which leaves it 20. Array elements are evaluated in order, so `hd` and
  // `isRemove` are read after both calls.
  test('the newest takes damage first, and a spent one ends', () => {
    const { hero } = duel();
    const [older, newer] = [30, 50].map((hp) => give(hero, { type: BuffType.shield, hp }));
    expect([hero.addHdBuffHandler(15), hero.addHdBuffHandler(-60), older!.hd, newer!.isRemove]).toEqual([
      15,
      0,
      20,
      true,
    ]);
    // The older shield still has 20, so 80 of the 100 come back as the part that nobody absorbed.
    expect([hero.addHdBuffHandler(-100), hero.buffArr]).toEqual([-80, []]);
  });

  // The share is taken from the full blow: 30 of 100 leave the percentage shield at 70. The plain
  // shield then gives its 20, so 50 are absorbed and 50 reach the hit points. Letting the plain
  // shield go first would make the share 24.
  test('a percentage shield takes its share of each blow, and the entry tells the bars', () => {
    const { foe, playRound } = duel();
    give(foe, { type: BuffType.percentShield, hp: 100, disperseNum: '0.3' });
    give(foe, { type: BuffType.shield, hp: 20 });
    expect(hitsIn(playRound())[0]).toMatchObject({
      hitNum: -100,
      absorbed: 50,
      bars: { hp: 950, hd: 0, hdPercent: 70 },
    });
  });

  // The pools hold 150 together and the blow of 100 leaves 50, whichever pool is drained first.
  // The bearer's hit points stay at 1000 and `hitNum` is 0, because the loss is told in
  // `addJinGuHd` instead.
  test('a pool of imprisonment takes blows in place of its bearer, and hands its overflow to the next', () => {
    const { foe, playRound } = duel();
    for (const hp of [60, 90]) give(foe, { type: BuffType.imprison, hp });
    expect(hitsIn(playRound())[0]).toMatchObject({ hitNum: 0, addJinGuHd: -100, bars: { hp: 1000, jinGuHd: 50 } });
  });

  // Two heroes strike against a count of 1: the first blow is stopped, the second costs the usual
  // 100. The slice leaves out later hits of the round.
  test('immunity stops as many blows as it counts', () => {
    const { foe, playRound } = duel({ heroes: [{}, {}] });
    give(foe, { type: BuffType.damageImmunity, disperseNum: '1' });
    expect(
      hitsIn(playRound())
        .slice(0, 2)
        .map(({ isBuff35 }) => isBuff35),
    ).toEqual([true, false]);
    expect(foe.hp).toBe(900);
  });
});

describe('counting down', () => {
  // The second layer falls from 1 to 0 and ends, the third right behind it stays at 2, and the
  // fourth counts down again. Counting every layer would give 1, 0, 1, 1, and so change how long
  // buffs last.
  test('after an action, the layer behind one that ends is passed over', () => {
    const { hero } = duel();
    const layers = [2, 1, 2, 2].map((time) => give(hero, lasting(time, TimeType.bearersAction)));
    hero.buffNextRoundByHero(hero);
    expect(layers.map(({ lastRound }) => lastRound)).toEqual([1, 0, 2, 1]);
  });

  // The second call must not reach a removal by index: `indexOf` gives -1 for a layer that is
  // gone, and `splice(-1, 1)` would take the last element, here `second`.
  test('ending a layer twice takes no other with it', () => {
    const { hero } = duel();
    const [first, second] = [give(hero, {}), give(hero, {})];
    first.costBuff();
    first.costBuff();
    expect(hero.buffArr).toEqual([second]);
  });

  // The last tick and the end are two entries, in this order. The removal carries no damage of its
  // own, so the 40 are not counted twice.
  test('poison is shown before it is seen to go', () => {
    const { hero, foe, playRound } = duel();
    give(
      hero,
      { type: BuffType.poison, hp: -40, occasion: Occasion.countDown, ...lasting(1, TimeType.bearersAction) },
      {},
      foe,
    );
    expect(buffsIn(playRound()).map(({ addHp, isRemove }) => [addHp, isRemove])).toEqual([
      [-40, false],
      [0, true],
    ]);
  });
});

// The stun is marked as sealable, the extra attack is not, and the plural query and the one by
// `bigType` hide even the latter. The singular `getBuffByType` still finds it, and `true` as
// second argument makes the plural query look past the seal.
test('a seal hides sealable layers from some queries, and all layers from others', () => {
  const { hero } = duel();
  give(hero, { type: BuffType.stun, isSeal: 1 });
  give(hero, { type: BuffType.extraAttack }, { bigType: BigType.control });
  give(hero, { type: BuffType.seal });
  expect(hero.isCanAction()).toBe(true);
  expect([hero.getBuffsByType(BuffType.extraAttack), hero.getBuffByBigType(BigType.control)]).toEqual([[], undefined]);
  expect(hero.getBuffByType(BuffType.extraAttack)).toBeDefined();
  expect(hero.getBuffsByType(BuffType.extraAttack, true)).toHaveLength(1);
});

// For the wounded, the missing share of hit points is divided by a hundred times the parameter and
// cut to whole steps of 10 percent: 0.75 / 0.25 gives 3 steps, so 30. The healthy rows show that
// exactly 50 percent still counts. The last foe bears no control, so it adds nothing.
test.each([
  [BuffType.bonusOnWounded, '0.0025', 250, 30],
  // 0.6 / 0.1 is a little less than 6.
  [BuffType.bonusOnWounded, '0.001', 400, 50],
  [BuffType.bonusOnHealthy, '50', 500, 10],
  [BuffType.bonusOnHealthy, '50', 499, 0],
  [BuffType.bonusOnControlled, '0', 1000, 0],
])('bonus %d with %s against %d hp is %d', (type, disperseNum, nowHp, bonus) => {
  const { hero, playRound } = duel({ foes: [{ nowHp }] });
  give(hero, { type, disperseNum, damage: 10 }, { bigType: BigType.damageBonus });
  expect(hitsIn(playRound())[0]!.hitNum).toBe(-100 - bonus);
});

// 300 of 1000 is exactly 30 percent, and neither comparison accepts equality; 299 must not be
// rounded up to 30. Nobody bears a buff 77777: `casterBears` fails for want of a layer, while
// `alwaysAndUsesUp` ignores what its search found.
test.each([
  [FollowUp.targetBelow, '30', 300, 0],
  [FollowUp.targetBelow, '30', 299, -50],
  [FollowUp.targetAbove, '30', 300, 0],
  [FollowUp.alwaysAndUsesUp, '77777', 300, -50],
  [FollowUp.casterBears, '77777', 300, 0],
  [FollowUp.alwaysToo, '0', 300, -50],
])('follow-up %d with %s against %d hp adds %d', (castAddType, addHarmBuff, nowHp, harm) => {
  const skills = [rows.skill({}, { castAddType, addHarmBuff, addHarm: 50 })];
  expect(hitsIn(duel({ heroes: [{ skills }], foes: [{ nowHp }] }).playRound())[0]!.harm).toBe(harm);
});

// Both marks are found by type, but only the one made with `once` ends. The extra 50 come once,
// not for each mark: 1000 - 100 - 50 = 850.
test('a follow-up uses up the marks that last until they are triggered', () => {
  const skills = [
    rows.skill({}, { castAddType: FollowUp.targetBearsType, addHarmBuff: String(BuffType.mark), addHarm: 50 }),
  ];
  const { foe, playRound } = duel({ heroes: [{ skills }] });
  const [, kept] = [once, {}].map((life) => give(foe, { type: BuffType.mark, ...life }));
  playRound();
  expect([foe.hp, foe.buffArr]).toEqual([850, [kept]]);
});

// Half of -101 is -50.5, and `Math.ceil` makes it -50. That takes the attacker's last hit point,
// so `showBuff31` returns before the second layer adds an entry.
test('thorns round towards 0, and stop once the attacker is dead', () => {
  const { foe, playRound } = duel({ heroes: [{ atk: 101, hp: 50 }, { at: 9 }] });
  for (let layers = 0; layers < 2; layers++) give(foe, { type: BuffType.thorns, hp: 50, buffPro: 10_000 });
  expect(hitsIn(playRound().slice(0, 1)).map(({ hitNum, isDead }) => [hitNum, isDead])).toEqual([
    [-101, false],
    [-50, true],
  ]);
});

// `toMatchObject` also compares the length of the array, so each case leaves exactly one entry: a
// reflected stun replaces the original instead of joining it. In the last two table rows
// `fanTanBuff` finds a guard on the hero, records why the stun failed and returns nothing to
// apply.
describe('a stun', () => {
  const stun = () => bringing({ type: BuffType.stun }, { bigType: BigType.control });

  test.each([
    ['lands', [], [], { isAddToHero: true, target: { camp: 1 } }],
    ['meets immunity', [BuffType.controlImmunity], [], { isMianYi: true, isAddToHero: false }],
    ['is resisted under a shelter', [BuffType.shelter], [], { isDiKang: true, isAddToHero: false }],
    ['is reflected', [BuffType.reflectControl], [], { isFanTan: true, isAddToHero: true, target: { camp: 0 } }],
    [
      'is reflected onto immunity',
      [BuffType.reflectControl],
      [BuffType.controlImmunity],
      { isMianYi: true, target: { camp: 0 } },
    ],
    ['is reflected onto a shelter', [BuffType.reflectControl], [BuffType.shelter], { isDiKang: true, isRemove: true }],
  ])('%s', (_, ofFoe, ofHero, entry) => {
    const { hero, foe, playRound } = duel({ heroes: [stun()] });
    for (const type of ofFoe) give(foe, { type });
    for (const type of ofHero) give(hero, { type });
    expect(buffsIn(playRound())).toMatchObject([entry]);
  });

  test('is dodged with its blow', () => {
    expect(buffsIn(duel({ heroes: [stun()], foes: [{ dodge: 100 }] }).playRound())).toMatchObject([{ isShanBi: true }]);
  });
});

// The logic asks for 3 layers and takes the 2 there are. With a chance of 0 no entry of its own
// has landed, so `costBuff` returns before touching any layer.
test.each([
  [10_000, 0],
  [0, 2],
])('a logic whose own buff lands with a chance of %d leaves %d of the layers that it uses up', (probability, left) => {
  const charge = rows.buff({});
  const logic = { buffId: String(rows.buff({ probability }).id), costBuffType: 2, costBuff: `${charge.record.id}:3` };
  const { hero, playRound } = duel({ heroes: [{ skills: [rows.skill({}, logic)] }] });
  for (let layers = 0; layers < 2; layers++) hero.addBuff(charge.record, hero, charge, undefined);
  const removals = buffsIn(playRound()).filter(({ buff }) => buff === charge.record);
  expect([hero.buffArr.length, removals.length]).toEqual([left, 2 - left]);
});

describe('taking from others', () => {
  // The last two layers are newer but don't qualify: one can't be dispelled, the other is harmful.
  // The second is thus the newest candidate, and a count of 1 spares the first.
  test('a dispel takes the newest of its kind that can be dispelled', () => {
    const { foe, playRound } = duel({
      heroes: [bringing({ type: BuffType.dispelHelpful, disperseNum: '1', ...once })],
    });
    const kinds = [
      { bigType: BigType.helpful },
      { bigType: BigType.helpful },
      { bigType: BigType.helpful, isDisperse: 0 },
      { bigType: BigType.harmful },
    ];
    const layers = kinds.map((main) => give(foe, {}, main));
    playRound();
    expect(layers.map(({ isRemove }) => isRemove)).toEqual([false, true, false, false]);
  });

  // The bearer loses what the caster gains, so ending the one layer on the foe has to restore both
  // units.
  test('stolen attributes go back when the theft ends', () => {
    const { hero, foe } = duel();
    const theft = give(foe, { type: BuffType.stealAttributes, atk: -15 }, {}, hero);
    expect([hero.data.atk, foe.data.atk]).toEqual([115, 85]);
    theft.costBuff();
    expect([hero.data.atk, foe.data.atk]).toEqual([100, 100]);
  });

  // The remaining 3 rounds move along, and the end of the round makes them 2. Starting anew from
  // the record's 9 would leave 8.
  test('a stolen buff keeps its rounds', () => {
    const { hero, foe, playRound } = duel({ heroes: [bringing({ type: BuffType.stealBuff, ...once })] });
    give(
      foe,
      { type: BuffType.attributes, atk: 50, ...lasting(9, TimeType.round) },
      { bigType: BigType.helpful },
    ).lastRound = 3;
    playRound();
    expect([hero.data.atk, foe.data.atk, hero.buffArr[0]!.lastRound]).toEqual([150, 100, 2]);
  });

  // The first hero is the devourer, and its blow has to pass over foe -1 and land on -2. With 1
  // hit point it falls in the same round, which must clear both layers from the foe. The slow
  // second hero survives.
  test('the devoured can’t be hit, and come free when their devourer falls', () => {
    const { hero, heroes, foes, playRound } = duel({ heroes: [{ hp: 1 }, { at: 9, sp: 1 }], foes: [{}, {}] });
    give(foes[0]!, { type: BuffType.devoured }, {}, hero);
    give(foes[0]!, { type: BuffType.attributes }, { bigType: BigType.devour }, hero);
    const [first] = hitsIn(playRound());
    expect([first!.target.id, hero.isDead(), foes[0]!.buffArr, heroes[1]!.isDead()]).toEqual([-2, true, [], false]);
  });
});

// The damage uses the attack of the curse's caster: 50 percent of 200, times 3 rounds left, is
// 300. The foe's low speed lets the hero pay before a round is counted off. Removal and damage
// share one entry.
test('a curse hurts by its rounds left when its bearer pays for a skill, and changes no attribute', () => {
  const { hero, foe, playRound } = duel({
    heroes: [{ skills: [rows.skill({ cost: 1 }, {})] }],
    foes: [{ atk: 200, sp: 1 }],
  });
  give(hero, { type: BuffType.curse, atk: -50, ...lasting(3, TimeType.round) }, {}, foe);
  expect(hero.data.atk).toBe(100);
  expect(buffsIn(playRound())).toMatchObject([{ isRemove: true, addHp: -300 }]);
});

// The first curse costs 50 percent of 100 for 3 rounds, so 10 - 150 = -140. The second ends
// without hurting the dead, or the hero would stand at -320.
test('all curses end with the skill, also when the first of them kills', () => {
  const { hero, foe, playRound } = duel({ heroes: [{ hp: 10, skills: [rows.skill({ cost: 1 }, {})] }, {}] });
  for (const atk of [-50, -60]) give(hero, { type: BuffType.curse, atk, ...lasting(3, TimeType.round) }, {}, foe);
  playRound();
  expect([hero.hp, hero.buffArr]).toEqual([-140, []]);
});

// The newest transformation decides, and ending it uncovers the one below. The id 77777 yields no
// skill and is left out of both lists.
test('a transformation replaces the skills until the last one ends', () => {
  const [claw, bite] = [rows.skill({}, {}), rows.skill({}, {})];
  const { hero } = duel();
  const [first, second] = [claw, bite].map(({ id }) =>
    give(hero, { type: BuffType.transformation, disperseNum: `${id}#77777` }),
  );
  expect([hero.data.skills, hero.data.autofight]).toEqual([[bite], [bite.id]]);
  second!.costBuff();
  expect(hero.data.skills).toEqual([claw]);
  first!.costBuff();
  expect(hero.data.skills).toEqual([PUNCH]);
});

describe('reactions', () => {
  // Three segments are still one action, so the foe answers once. Its own action follows and gets
  // one answer from the hero; neither answer sets off another.
  test('a counterattack answers an action once, and is not answered', () => {
    const { hero, foe, playRound } = duel({ heroes: [{ skills: [rows.skill({}, { harm: '10#10#10' })] }] });
    for (const unit of [hero, foe]) give(unit, { type: BuffType.counter, buffPro: 10_000 });
    expect(castersIn(playRound())).toEqual([1, -1, -1, 1]);
  });

  // With 101 attack the second hero is the strongest ally. The low speed of both helpers keeps
  // their own turns out of the first three hits.
  test('an invited ally and an assistant strike the same target', () => {
    const invitation = bringing({ type: BuffType.invitation, target: BuffTarget.strongestAlly, ...once });
    const { heroes, playRound } = duel({ heroes: [invitation, { atk: 101, sp: 1 }, { sp: 1 }], foes: [{}, {}, {}] });
    give(heroes[2]!, { type: BuffType.assist, buffPro: 10_000 });
    expect(
      hitsIn(playRound())
        .slice(0, 3)
        .map(({ self, target }) => [self.id, target.id]),
    ).toEqual([
      [1, -1],
      [2, -1],
      [3, -1],
    ]);
  });
});

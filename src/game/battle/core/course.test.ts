/*
 * Stages small duels and plays them by the round or to the end, then checks what is left: winner,
 * round, order of casters, hit points and tallies. Camp 0 shows up with positive caster ids, camp
 * 1 with negative ones and the lead as 9999. A plain blow takes 100, and most of the expected
 * numbers follow from that. Each test builds its own fight, but inside a test the calls build on
 * each other, because every `playRound` goes on from where the last one stopped.
 */
import { describe, expect, test } from 'vitest';
import { buffsIn, castersIn, duel, give, hitsIn, PUNCH, rows } from '../../../../test/support/duel.ts';
import { effectEntry } from './entries.ts';
import { attributeRecord } from './FightNpcInfo.ts';
import { writeFightMap } from './own/fightMap.ts';
import { Anchor, BuffTarget, BuffType, CastType, LogicType, Occasion, Survival, TimeType } from './vocabulary.ts';

/**
 * Spread into a skill's logic; the test adds the buff's id and the moment at which it is cast.
 */
const onSelf = { type: LogicType.buff, anchor: Anchor.self };
/**
 * Fires when its bearer falls. The tests pass 10,000 for a try that succeeds and 0 for one that
 * fails.
 */
const revival = (probability: number) =>
  rows.skill(
    { castType: 2 },
    { type: LogicType.revive, anchor: Anchor.self, castType: CastType.death, probability, harm: '50' },
  );

describe('the end', () => {
  test('the enemy wins at the limit, however it stands', () => {
    const { fight, playAll } = duel({ heroes: [{ hp: 1e6 }], foes: [{ hp: 1501 }] });
    playAll();
    // Fifteen blows of 100 leave the foe 1 of its 1501 hit points. The round counter goes up
    // before it is compared with the limit, so a limit of 15 ends the fight at 16.
    expect([fight.winner, fight.round]).toEqual([1, 16]);
  });

  test('the enemy wins when both camps fall to one blow', () => {
    const { fight, hero, foe, playAll } = duel({ heroes: [{ hp: 50 }], foes: [{ hp: 100 }] });
    // The hero's blow of 100 fells the foe exactly, and 50 thorns take the hero's last 50, so
    // neither camp has a unit standing.
    give(foe, { type: BuffType.thorns, hp: 50, buffPro: 10_000 });
    playAll();
    expect([hero.hp, foe.hp, fight.winner]).toEqual([0, 0, 1]);
  });

  test("the last blow comes before the attacker's poison", () => {
    const { fight, hero, foe, playAll } = duel({ heroes: [{ hp: 10 }], foes: [{ hp: 100 }] });
    give(
      hero,
      { type: BuffType.poison, hp: -100, timeType: TimeType.bearersAction, occasion: Occasion.countDown },
      {},
      foe,
    );
    // `turn` leaves as soon as the blow has decided the fight, before `endAction` counts buffs
    // down. Were the order reversed, the poison would take the hero to -90 and both camps would
    // have fallen.
    playAll();
    expect([fight.winner, hero.hp]).toEqual([0, 10]);
  });

  // `course` asks whether the fight is over before the opening pass, so the round is still 0.
  test('a camp without units has lost at once', () => {
    const { fight, playAll } = duel({ heroes: [{ nowHp: 0 }] });
    playAll();
    expect([fight.winner, fight.round]).toEqual([1, 0]);
  });

  test('modes read hit points and tallies; summons count for their summoner', () => {
    const imp = rows.summon({ atkPercent: 50, spPercent: 90, skillId: String(PUNCH.id) });
    const call = rows.buff({
      type: BuffType.summon,
      changeAction: String(imp.id),
      survivalType: Survival.untilTriggered,
    });
    const skills = [rows.skill({ castType: 2 }, { ...onSelf, castType: CastType.opening, buffId: String(call.id) })];
    const { roster, hero, playAll } = duel({ heroes: [{ at: 2, skills }], foes: [{ at: 3, hp: 120 }] });
    playAll();
    // The hero's 100 and the summon's 50 take the foe from 120 to -30. These summaries are
    // refreshed only after the fight has a winner, hence `playAll`. `hpInfo` leaves the summon out
    // and keeps the negative value.
    expect(roster.hpInfo).toEqual({ 0: '1:2:1000', 1: '1:3:-30' });
    expect(roster.hpInfo1[1]).toBe('1:-30');
    // Here the summon is listed on place 1, and hit points stop at 0.
    expect(roster.getHpMsg()).toEqual({ 0: '2:1000#1:100', 1: '-3:0' });
    // The summon's 50 is in the hero's 150, and damage beyond the foe's last hit point counts too.
    // A tally with nothing in it reads 1.
    expect(roster.allHitInfo).toEqual({ 0: { atk: 150, addHp: 1, hit: 1 }, 1: { atk: 1, addHp: 1, hit: 150 } });
    expect(hero.allAtkNum).toBe(150);
  });
});

describe('turns', () => {
  // Hero 1, foe -1 and the lead all have speed 70, so only the tie rules separate them.
  test('go by speed; of equals the first made acts first, and a lead last', () => {
    const data = attributeRecord({ atk: 1, sp: 70 }, { skills: [PUNCH], autofight: [PUNCH.id] });
    const { playRound } = duel({ heroes: [{ sp: 70 }, { sp: 90 }], foes: [{ sp: 70 }, { sp: 95 }], lead: { data } });
    expect(castersIn(playRound())).toEqual([-2, 2, 1, -1, 9999]);
  });

  // `round` asks for the next actor after each turn. The haste that hero 1 casts therefore moves
  // hero 2 ahead of the foe in the same round.
  test('a change of speed counts within the round', () => {
    const haste = rows.buff({ type: BuffType.attributes, sp: 900, target: BuffTarget.strongestAlly });
    const { playRound } = duel({ heroes: [{ skills: [rows.skill({}, { buffId: String(haste.id) })] }, { sp: 10 }] });
    expect(castersIn(playRound())).toEqual([1, 2, -1]);
  });

  test('an extra turn comes at once, and has a cast key of its own', () => {
    const again = rows.buff({ type: BuffType.extraTurn, target: BuffTarget.caster });
    const skill = rows.skill({ cd: 5 }, { buffId: String(again.id) });
    const { fight, playRound } = duel({ heroes: [{ at: 3, skills: [skill] }] });
    expect(castersIn(playRound((actor) => (actor.showSkillNum ? PUNCH : skill)))).toEqual([3, 3, -1]);
    // The extra turn is written as 10003 instead of 3, which keeps the two casts of round 1 apart.
    expect(writeFightMap(fight.selectInfo)).toBe(`1:3:${skill.id}#1:10003:${PUNCH.id}`);
  });

  test('triggered skills fire in their order: opening, after it, own turn, any turn, an ally’s turn', () => {
    const order = [
      CastType.opening,
      CastType.afterOpening,
      CastType.beforeOwnAction,
      CastType.beforeOtherActs,
      CastType.beforeAllyActs,
    ];
    const passive = (...types: number[]) => [
      rows.skill({ castType: 2 }, ...types.map((castType) => ({ castType, harm: '1' }))),
    ];
    // The second hero holds the triggers for other units' turns, since both sweeps pass over the
    // actor itself. His speed of 1 makes the first hero's turn come first.
    const { playRound } = duel({ heroes: [{ skills: passive(3, 27, 2) }, { sp: 1, skills: passive(15, 9) }] });
    expect(
      playRound()
        .slice(0, 6)
        .map(({ skillLogic }) => skillLogic?.castType),
    ).toEqual([...order, CastType.action]);
  });

  // `turn` checks for death again after the triggers. The second hero outlives the ambush and
  // keeps the fight going; his single blow explains the foe's 900.
  test('a unit that is killed just before its action does not attack', () => {
    const ambush = rows.skill({ castType: 2 }, { castType: CastType.beforeOtherActs, harm: '1000' });
    const { foe, playRound } = duel({ heroes: [{}, { at: 9, sp: 1, hp: 1e5 }], foes: [{ skills: [ambush] }] });
    expect(castersIn(playRound())).not.toContain(1);
    expect(foe.hp).toBe(900);
  });

  // An idle turn still reaches `endAction`, so the lost turn itself uses up the buff.
  test.each([BuffType.stun, BuffType.freeze, BuffType.polymorph, BuffType.sleep])('buff %d costs one turn', (type) => {
    const { hero, playRound } = duel();
    give(hero, { type, survivalType: Survival.rounds, time: 1, timeType: TimeType.bearersAction });
    expect([castersIn(playRound()), castersIn(playRound())]).toEqual([[-1], [1, -1]]);
  });

  // The dead caster's turn falls between hero 1 and the foe. It skips the action but not
  // `endAction`, which frees the foe in time to act.
  test("a dead unit's turn still counts down the buffs that it cast", () => {
    const { heroes, foe, playRound } = duel({ heroes: [{}, {}] });
    give(
      foe,
      { type: BuffType.stun, survivalType: Survival.rounds, time: 1, timeType: TimeType.castersAction },
      {},
      heroes[1],
    );
    heroes[1]!.hp = 0;
    expect(castersIn(playRound())).toEqual([1, -1]);
  });

  // Two rounds of three heroes make six turns: five pay out the mana, and the sixth stays in
  // `actionNum`.
  test('five turns of a camp give three mana', () => {
    const { lead, playRound } = duel({ heroes: [{}, {}, {}], foes: [{ hp: 1e5 }] });
    playRound();
    playRound();
    expect([lead.power, lead.actionNum, lead.txbwGetAddPowerNum()]).toEqual([6, 1, 1]);
  });
});

describe('death', () => {
  test('a unit that rises fights on, from 0 hit points; a failed try is the last', () => {
    const { heroes, playRound } = duel({
      heroes: [
        { nowHp: 10, skills: [revival(10_000)] },
        { nowHp: 10, skills: [revival(0)] },
      ],
      foes: [{}, {}],
    });
    playRound();
    // The first hero rises to 50 because the 50 is added to 0, not to -90. His trigger stays for
    // another death, while the failed one is dropped.
    expect(heroes.map(({ hp }) => hp)).toEqual([50, -90]);
    expect(heroes.map(({ castTypeInfo }) => castTypeInfo.has(CastType.death))).toEqual([true, false]);
  });

  test('a corpse that is stunned can’t rise, and doesn’t keep its camp in the fight', () => {
    const { fight, hero, playAll } = duel({ heroes: [{ hp: 10, skills: [revival(10_000)] }] });
    // The revival is the one that succeeds in the test above, so the stun alone prevents it.
    give(hero, { type: BuffType.stun });
    playAll();
    expect([fight.winner, fight.round]).toEqual([1, 1]);
  });

  test('the support hero enters on the lowest free place, keeps his id, and brings the support skills', () => {
    const support = rows.skill({ castType: 2 }, { castType: CastType.beforeOwnAction, harm: '1' });
    const { heroes, playRound } = duel({ heroes: [{ hp: 10 }, { at: 10 }], supportSkills: [support] });
    const records = playRound();
    expect(records.find(({ zhuZhanHero }) => zhuZhanHero)?.zhuZhanHero).toBe(heroes[1]);
    // A fallen hero still blocks place 1 for the support hero, so he gets place 2. His id stays
    // 10: position and id may differ from here on.
    expect([heroes[1]!.position, heroes[1]!.id]).toEqual([2, 10]);
    expect(records.some(({ config }) => config === support)).toBe(true);
  });

  test('behind eight heroes the support hero never finds a place', () => {
    const { roster, hero } = duel({ heroes: [...Array.from({ length: 8 }, () => ({})), { at: 10 }] });
    // Somebody has fallen, so what is lacking is a place; the dead hero's own doesn't count as
    // free.
    hero.hp = 0;
    expect(roster.showZhuZhanHero(0)).toBeUndefined();
  });

  test('a healer keeps her revival until a fallen hero has a free place', () => {
    const raise = rows.skill({}, { type: LogicType.revive });
    const { roster, hero, heroes, playRound } = duel({ heroes: [{}, { at: 9, skills: [raise] }], foes: [{ atk: 1 }] });
    hero.hp = 0;
    // The summon occupies the fallen hero's place during the first round, so the healer has nobody
    // to raise until it has gone.
    roster.summonHero(rows.summon({ summonNum: 1 }).id, heroes[1]!);
    playRound();
    expect(hero.isDead()).toBe(true);
    expect(hitsIn(playRound())[0]).toMatchObject({ target: hero, isRevive: true, hitNum: 100 });
  });
});

test('a summon waits, acts, and leaves when its time is up; its unit is used again', () => {
  const { roster, hero, playRound } = duel();
  const row = rows.summon({ summonActionCd: 1, summonNum: 2, skillId: String(PUNCH.id), hpPercent: 100 });
  const [summon] = roster.summonHero(row.id, hero);
  expect([castersIn(playRound()), castersIn(playRound())]).toEqual([
    [1, -1],
    [1, -1, 2],
  ]);
  // `startRound` removes the summon, and its records are the first to be played in the new round.
  expect(playRound()[0]!.expired).toBe(summon);
  // The same object comes back alive, so a reference kept from an earlier summoning may describe a
  // later one.
  expect(roster.summonHero(row.id, hero)[0]).toBe(summon);
  expect(summon!.isDead()).toBe(false);
});

test('a summon that is made twice before the stage has seen it comes each time with its own hit points', () => {
  const imp = rows.summon({});
  const call = rows.buff({ type: BuffType.summon, changeAction: String(imp.id) });
  const { heroes } = duel({ heroes: [{ hp: 1000 }, { hp: 3000 }] });
  const entries = heroes.map((hero) => {
    const entry = effectEntry(hero.addBuff(call.record, hero, call, undefined));
    entry.summonArr[0]!.addHp(-1000, hero);
    return entry;
  });
  // Both entries share one unit, remade with 10% of the second hero's hit points. Only `summonHp`,
  // copied when each entry was made, still tells 100 from 300.
  expect(entries[0]!.summonArr[0]).toBe(entries[1]!.summonArr[0]);
  expect(entries.map(({ summonHp }) => summonHp)).toEqual([100, 300]);
});

test("the tutorial's helper comes in its round, and keeps its own tallies", () => {
  const row = rows.summon({ atkPercent: 1000, spPercent: 200, skillId: String(PUNCH.id) });
  const { fight, roster, hero, playAll } = duel({ guideSummon: { round: 2, npcId: row.id } });
  playAll();
  // The helper is twice as fast and ends the fight with 1000 before the hero's second turn, so the
  // hero keeps the 100 of round 1. An ordinary summon's damage would have been added to his.
  expect([fight.round, hero.allAtkNum, roster.arr.at(-1)!.allAtkNum]).toEqual([2, 100, 1000]);
});

test('an illusion works on the camp of its scope whoever casts it, also on late comers, and goes without a trace', () => {
  const night = rows.buff({ type: BuffType.illusion, scope: 1, atk: -150, time: 1, changeAction: 'night.jpg' });
  const skills = [rows.skill({ cd: 9 }, { ...onSelf, castType: CastType.opening, buffId: String(night.id) })];
  const { fight, roster, hero, foe, playRound } = duel({ foes: [{ skills }] });
  fight.illusions.add(night.record, foe, night, rows.book.getArrBySkillLogic(PUNCH.skillLogic)[0]!);
  const [summon] = roster.summonHero(rows.summon({ atkPercent: 30 }).id, hero);
  // 100 - 150 stops at 0. The summon arrives after the illusion and is weakened as well, while the
  // caster's own camp keeps its 100.
  expect([hero.data.atk, summon!.data.atk, foe.data.atk]).toEqual([0, 0, 100]);
  expect(playRound()[0]!.field.hjRes).toEqual({ bg: ['night.jpg'], sk: [] });
  // The full values return, 30 being 30% of the hero's unweakened 100, so neither the floor at 0
  // nor the late arrival leaves a loss behind.
  expect([hero.data.atk, summon!.data.atk, fight.illusions.hjRes.bg]).toEqual([100, 30, []]);
  // `startRound` ends the illusion before the `round` step, but its records are played after that
  // step and so belong to the next round.
  expect(buffsIn(playRound()).filter(({ isRemove }) => isRemove)).toHaveLength(2);
});

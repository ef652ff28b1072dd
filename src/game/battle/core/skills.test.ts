/*
 * Plays small fights built by `duel` and compares damage, targets, casts, mana and log text with
 * fixed values. Skills, logics and buffs are made as rows of one shared book, from which the
 * fights and `logicOf` read them back. The numbers rest on the defaults of `duel`, where a plain
 * blow takes 100 of 1000 hit points. Many expectations are arrays whose elements change the fight
 * as they are evaluated, so their order from left to right is part of the test.
 */
import { describe, expect, test } from 'vitest';
import { duel, give, hitsIn, PUNCH, rows } from '../../../../test/support/duel.ts';
import { getAutoFight, handleSkill } from './builders.ts';
import { getRandomArr, isCrit } from './chance.ts';
import { castKey, type Fight } from './Fight.ts';
import { attributeRecord } from './FightNpcInfo.ts';
import { action } from './leadCasting.ts';
import { getTip } from './narrative.ts';
import { priceOf } from './own/choice.ts';
import { getTargetHero, isCanShowFuhuo } from './targets.ts';
import { Anchor, BuffType, type Logic, LogicType, Scope, SkillType } from './vocabulary.ts';

const logicOf = (columns: Partial<Logic>): Logic =>
  rows.book.getArrBySkillLogic(rows.skill({}, columns).skillLogic)[0]!;

/**
 * Whether `run` used up a random number, seen by the changed state of the generator. This matters
 * because one draw more or less changes everything random that follows under the same seed.
 */
function draws(fight: Fight, run: () => unknown): boolean {
  const before = fight.random.getSead();
  run();
  return fight.random.getSead() !== before;
}

// Bonuses and reductions are points on the plain 100: 100 + 10 - 30 = 80, where percentages
// applied in turn would give 77. A mitigation of 999 still lets 1 through, to which 7 true damage
// is added.
test.each([
  ['defence', { def: 100 }, {}, 50],
  ['a critical hit', { icrit: 0 }, { crit: 100, critiDamage: 50 }, 200],
  ['more damage and less', { mitigation: 30 }, { damage: 10 }, 80],
  ['more damage and less between players', { pvpMitigation: 30 }, { pvpDamage: 10 }, 80],
  ['more damage to players, but none is there', { npcId: 1 }, { pvpDamage: 10 }, 100],
  ['true damage, which nothing lessens', { mitigation: 999 }, { trueDamage: 7 }, 8],
])('damage with %s', (_, foe, hero, damage) => {
  expect(hitsIn(duel({ heroes: [hero], foes: [foe] }).playRound())[0]!.hitNum).toBe(-damage);
});

test('a draw is taken for a critical hit unless it is certain, and for a pick unless all are taken', () => {
  const { fight } = duel();
  // Against a resistance of 30, a `crit` of 130 leaves 100, which is certain and needs no draw. A
  // `crit` of 10 leaves less than nothing and draws all the same.
  const roll = (crit: number) => () => isCrit(attributeRecord({ crit }), attributeRecord({ icrit: 30 }), fight);
  const pick = (count: number) => () => getRandomArr([1, 2, 3], count, fight);
  expect([roll(130), roll(10), pick(3), pick(1)].map((run) => draws(fight, run))).toEqual([false, true, false, true]);
});

describe('targets', () => {
  // Places run in rows of three from the front, so 3, 6 and 9 are one column, the lane of the
  // caster at 6. The foe at 8 has exactly half its hit points, which the condition `4:50` leaves
  // out because it asks for more than half.
  const foes = [{ at: 2 }, { at: 3, nowHp: 400 }, { at: 6, atk: 500 }, { at: 8, nowHp: 500 }, { at: 9 }];

  test.each<[string, Partial<Logic>, number[]]>([
    ['the caster’s lane of the foremost row', {}, [3]],
    ['the nearest three', { scopeNum: 3 }, [3, 2, 6]],
    ['a column', { scope: Scope.column }, [3, 6, 9]],
    ['the back row', { scope: Scope.back }, [9, 8]],
    ['two rows', { scope: Scope.frontAndMiddle }, [3, 2, 6]],
    ['the weakest two', { anchor: Anchor.weakest, scopeNum: 2 }, [3, 8]],
    ['the strongest', { anchor: Anchor.strongest }, [6]],
    ['all above half', { anchor: Anchor.all, scopeCondition: '4:50' }, [2, 6, 9]],
    ['all, where a count is missing', { anchor: Anchor.all, scopeCondition: '2:5' }, [3, 2, 6, 9, 8]],
  ])('%s', (_, logic, positions) => {
    const { hero } = duel({ heroes: [{ at: 6 }], foes });
    expect(getTargetHero(logicOf(logic), hero).map(({ position }) => position)).toEqual(positions);
  });

  test('an empty row passes to the next', () => {
    // The foe stands in the back row, so the search has to pass two empty rows.
    const { hero, foe } = duel({ foes: [{ at: 7 }] });
    expect(getTargetHero(logicOf({ scope: Scope.front }), hero)).toEqual([foe]);
  });

  test('a taunt draws every attack, and wastes one when the taunter is dead', () => {
    const { hero, foes: all } = duel({ foes });
    // The condition of `sweep` asks for more than 100 percent, which no unit here has. That the
    // taunter is hit anyway shows that a taunt goes before conditions as well as shapes.
    const [taunter, sweep] = [all[4]!, logicOf({ anchor: Anchor.all, scopeCondition: '4:100' })];
    give(hero, { type: BuffType.taunt }, {}, taunter);
    expect(getTargetHero(sweep, hero)).toEqual([taunter]);
    taunter.hp = 0;
    // `getTargetHero` has to come first: it is the call that ends the dead taunter's layer, and
    // `buffArr` is read after it.
    expect([getTargetHero(logicOf({}), hero), hero.buffArr]).toEqual([[], []]);
  });

  test('the confused hit anybody but themselves', () => {
    const { hero } = duel({ heroes: [{}, {}] });
    give(hero, { type: BuffType.confusion });
    // The ally is 2 and the foe -1. Thirty draws between two candidates let both turn up, and
    // would show the caster's own id if it could be drawn.
    const hit = Array.from({ length: 30 }, () => getTargetHero(logicOf({}), hero)[0]!.id);
    expect(new Set(hit)).toEqual(new Set([2, -1]));
  });

  test("the server's look-ahead allows a revival only onto a place that is taken", () => {
    const raise = rows.skill({}, { type: LogicType.revive });
    const { roster, hero, heroes } = duel({ heroes: [{}, {}] });
    hero.hp = 0;
    expect([isCanShowFuhuo(PUNCH, hero), isCanShowFuhuo(raise, hero)]).toEqual([true, false]);
    // The summon takes the lowest place without a living unit, which is the one where the fallen
    // hero lies.
    roster.summonHero(rows.summon({}).id, heroes[1]!);
    expect(isCanShowFuhuo(raise, hero)).toBe(true);
  });
});

describe('a unit', () => {
  test.each([
    ['two extra attacks', SkillType.normalAttack, 10_000, 3],
    ['one strike for each of two layers', SkillType.oncePerLayer, 10_000, 2],
    ['a repeating strike that is certain', SkillType.repeating, 10_000, 1],
    ['a repeating strike without a chance', SkillType.repeating, 0, 1],
    ['a repeating strike that hardly fails', SkillType.repeating, 9999, 10],
  ])('with %s', (_, skillType, probability, strikes) => {
    const extra = rows.buff({ type: BuffType.extraAttack });
    // Each strike takes a single hit point, so the foe's loss counts the strikes. `castPar` names
    // the buff whose layers `oncePerLayer` counts, while `normalAttack` goes by the buff's type. A
    // repeating strike's first blow needs no luck, a certain one doesn't repeat, and at 9999 the
    // limit of 10 ends the series.
    const skills = [rows.skill({}, { skillType, probability, castPar: extra.record.id, harm: '1' })];
    const { hero, foe, playRound } = duel({ heroes: [{ skills }] });
    for (let layers = 0; layers < 2; layers++) hero.addBuff(extra.record, hero, extra, undefined);
    playRound();
    expect(1000 - foe.hp).toBe(strikes);
  });

  test('uses its big skill when mana and cooldown allow, and never while silenced', () => {
    const big = rows.skill({ cost: 1, cd: 1 }, {});
    const { hero, lead, playRound } = duel({ heroes: [{ skills: [big] }] });
    const next = () => playRound().find(({ opensSkill }) => opensSkill)!.config;
    // The cooldown bars the big skill in every second round. Two casts at 1 mana bring the first 3
    // down to 1, since four turns don't fill the action bar. The fifth round would allow the skill
    // again, so only silence can hold it back there.
    expect([next(), next(), next(), next(), lead.power]).toEqual([big, PUNCH, big, PUNCH, 1]);
    give(hero, { type: BuffType.silence });
    expect(next()).toBe(PUNCH);
  });

  test('ignores a pick that it can’t pay, and leaves it out of the report', () => {
    const dear = rows.skill({ cost: 8 }, {});
    const { fight, playRound } = duel({ heroes: [{ skills: [dear] }] });
    expect([playRound(() => dear)[0]!.config, fight.selectInfo.size]).toEqual([PUNCH, 0]);
  });

  test('pays less with buffs, but never below 0; a lead pays in full', () => {
    const { hero, lead } = duel();
    const skill = rows.skill({ cost: 3 }, {});
    const cheapen = (actor: typeof hero | typeof lead) => {
      give(actor, { type: BuffType.cheaperSkills, disperseNum: '2' });
      return priceOf(actor, skill);
    };
    // The layers add up on the hero: 3 - 2 = 1, then 3 - 4, which is held at 0.
    expect([cheapen(hero), cheapen(hero), cheapen(lead)]).toEqual([1, 0, 3]);
  });
});

describe('a lead', () => {
  const [a, b, c] = [rows.skill({}, {}), rows.skill({}, {}), rows.skill({ cost: 5 }, {})];
  const leadWith = (power: number) => {
    const data = attributeRecord({ atk: 1 }, { skills: [a, b, c], autofight: [a.id, b.id, c.id] });
    const { fight, lead } = duel({ lead: { data, mana: { power, progressBar: 0, addPowerNum: 0 } } });
    // Gives the skill of the turn's first record, or `undefined` if the lead acted without
    // casting. `takeInfos` hands over the records, so the next turn starts with none.
    const turn = (pick?: typeof a) => action(lead, pick) && fight.takeInfos()[0]?.config;
    return { fight, lead, turn: () => turn(), pick: turn };
  };

  test('has its damage in percent, where a unit has points', () => {
    // The high speed puts the lead before the units, so that the first hit of the round is its
    // own: 100 and 20 percent make 120.
    const data = attributeRecord({ atk: 100, sp: 999, damage: 20 }, { skills: [a], autofight: [a.id] });
    expect(hitsIn(duel({ lead: { data } }).playRound())[0]!.hitNum).toBe(-120);
  });

  test('goes round its skills, and loses a turn where no later one can be paid', () => {
    // The 5 mana pay for `c` once. In the second round of skills `c` is out of reach and nothing
    // follows it, so the turn is lost and the next one starts again at `a`.
    expect(Array.from({ length: 7 }, leadWith(5).turn)).toEqual([a, b, c, a, b, undefined, a]);
  });

  test('under silence gets no further than its first skill', () => {
    // With 8 mana every skill could be paid, so the lost turn is due to silence alone.
    const { lead, turn } = leadWith(8);
    give(lead, { type: BuffType.silence });
    expect([turn(), turn(), turn()]).toEqual([a, undefined, a]);
  });

  test('casts a pick that it can’t pay', () => {
    const { lead, pick } = leadWith(2);
    // With 2 mana against a price of 5, the rest is forgiven: mana stops at 0 and doesn't become a
    // debt of 3.
    expect([pick(c), lead.power]).toEqual([c, 0]);
  });

  test('holds at most 8 mana, and turns several full bars into it', () => {
    const { lead } = leadWith(3);
    lead.addAction(12);
    // Twelve points are two bars of 5 with 2 left over. Each bar is worth 3 mana, and 3 + 6 = 9 is
    // cut to 8.
    expect([lead.power, lead.actionNum, lead.addPowerNum]).toEqual([8, 2, 2]);
  });
});

test('cast keys', () => {
  // The second argument moves the id 10,000 further from zero, on its own side. Keys stay distinct
  // as long as ids have at most four digits.
  expect([castKey(-5, 1), castKey(9999, 0), castKey(3, 1)]).toEqual([-10_005, 9999, 10_003]);
});

test("a hero's skills keep the order of its row, with the levels and replacements that the server sent", () => {
  // 1001 takes the level that was sent, 1002 keeps the row's, and 1004 gives way to 2002, which
  // its last part names, at the sent level 3. 1003 isn't in the row and drops out.
  expect(handleSkill('1003:2#1001:5#2002:3', '1001:1#1002:1#1004:30:0:2002')).toBe('1001:5#1002:1#2002:3');
  expect(getAutoFight('1002#1009#1001', '1001:5#1002:1')).toEqual([1002, 1001]);
});

test('the log and the narrative tell a fight', () => {
  // With 100 hit points the foe falls to the first blow, so the whole fight is one record.
  const { fight, playAll } = duel({ heroes: [{ name: '甲' }], foes: [{ name: '乙', hp: 100 }] });
  expect(playAll().map(getTip)).toEqual(['0_1_甲开始：/n攻击1_1_乙,造成伤害-100,阵亡\n']);
  expect(fight.log.text).toMatch(/^战斗开始,sead：1#第1回合#0_1_甲:1000#1_1_乙:100#/);
});

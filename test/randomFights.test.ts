/** Rules that every fight has to keep, tried on thousands: with the sample heroes, and with skills made at random. */
import { describe, expect, test } from 'vitest';
import { type Course, course, type FightStep, fightOut } from '../src/game/battle/core/course.ts';
import { Fight } from '../src/game/battle/core/Fight.ts';
import type { Actor } from '../src/game/battle/core/FightActor.ts';
import type { FightHeroInfo } from '../src/game/battle/core/FightHeroInfo.ts';
import type { FightHitInfo1 } from '../src/game/battle/core/FightHitInfo1.ts';
import { allA } from '../src/game/battle/core/FightNpcInfo.ts';
import { activeSkillsOf, isUsable } from '../src/game/battle/core/own/choice.ts';
import { readFightMap, writeFightMap } from '../src/game/battle/core/own/fightMap.ts';
import { MAX_EXTRA_TURNS } from '../src/game/battle/core/own/turns.ts';
import type { FightSetup } from '../src/game/battle/core/setup.ts';
import { Anchor, BuffType, CastType, Scope, type Skill } from '../src/game/battle/core/vocabulary.ts';
import { rowsOf } from '../standin/area.ts';
import { loadAreas } from '../standin/server/load.ts';
import { plainRecord } from './support/plainRecord.ts';
import { evenFight, oddFight } from './support/sampleFights.ts';
import { wildFight } from './support/wildFights.ts';

// Awaited at the top level, so the areas are loaded before any test below builds a fight or reads
// rows.
await loadAreas();

/**
 * Gives 0 to `count - 1`, so a run tries the same fights each time and a failing seed can be
 * played again.
 */
const seeds = (count: number): number[] => Array.from({ length: count }, (_, seed) => seed);

/** Follows one fight step by step, and throws at the first rule that is broken. */
class Referee {
  readonly #fight: Fight;
  /** Hit points as the records have told them. */
  readonly #told = new Map<Actor, number>();
  /**
   * Turns opened by each unit in the current round; a `round` step empties it.
   */
  readonly #turns = new Map<Actor, number>();
  /** The units that couldn't act when the last step ended. */
  #stopped: Actor[] = [];

  constructor(fight: Fight) {
    this.#fight = fight;
    this.#enter(fight.heroManager.arr);
  }

  /**
   * Throws instead of collecting failures, as later sums build on earlier ones. The message holds
   * the seed and round needed to find the spot again.
   */
  must(holds: boolean, what: string): void {
    if (!holds) throw new Error(`seed ${this.#fight.setup.seed}, round ${this.#fight.round}: ${what}`);
  }

  /**
   * The order matters: units enter before records about them are read, and `#stopped` is renewed
   * last. While records are read it therefore still holds the state before this step, which is
   * what decides whether a unit was allowed to act.
   */
  see(step: FightStep): void {
    if (step.kind === 'round') this.#turns.clear();
    if (step.kind === 'enter') this.#enter(step.units);
    if (step.kind === 'play') for (const record of step.records) this.#read(record);
    if (step.kind !== 'round') this.#checkHitPoints();
    this.#checkField();
    this.#stopped = this.#fight.heroManager.arr.filter((unit) => unit.isDead() || !unit.isCanAction());
  }

  /**
   * Units without a `summonHp` begin at `starHp`. A `summonHp` of 0 counts as given.
   */
  #enter(units: readonly FightHeroInfo[], summonHp?: number): void {
    for (const unit of units) this.#told.set(unit, summonHp ?? unit.starHp);
  }

  #read(record: FightHitInfo1): void {
    if (record.opensSkill) {
      const turns = (this.#turns.get(record.self) ?? 0) + 1;
      this.#turns.set(record.self, turns);
      this.must(!this.#stopped.includes(record.self), 'the dead and the controlled take no action');
      // With a `showSkillNum` of 0 the limit is one turn; larger numbers raise it, up to
      // `MAX_EXTRA_TURNS` more.
      this.must(
        turns <= 1 + Math.min(record.self.showSkillNum, MAX_EXTRA_TURNS),
        'one turn a round, and those granted',
      );
    }
    for (const { hitInfo, addBuffInfo } of record.getInfos()) {
      for (const hit of hitInfo) {
        // A revived unit counts up from zero, so the sum in the next line has to start there and
        // not at an older total.
        if (hit.isRevive) this.#told.set(hit.target, 0);
        // The three parts are signed and count together: from 500, parts that add up to -100 must
        // come with a `bars.hp` of 400.
        this.#add(hit.target, hit.hitNum + hit.harm + hit.absorbed, hit.bars.hp);
        if (hit.xiXue) this.#add(hit.self, hit.xiXue, hit.selfHp);
      }
      for (const buff of addBuffInfo) {
        if (!buff.target.isLead) this.#add(buff.target, buff.addHp, buff.bars.hp);
        // Registers summoned units at once, because later entries may already hit them.
        this.#enter(buff.summonArr, buff.summonHp);
      }
    }
  }
  /**
   * The unit must have been entered before. Otherwise the sum is NaN, which equals nothing, and
   * the rule fails.
   */
  #add(unit: Actor, change: number, told: number): void {
    const hp = this.#told.get(unit)! + change;
    this.must(hp === told, `an entry leaves ${unit.logName} at ${hp}, and says ${told}`);
    this.#told.set(unit, hp);
  }

  /**
   * Compares the running totals from the records with the live units, so a change of hit points
   * that no record tells is caught as well.
   */
  #checkHitPoints(): void {
    for (const unit of this.#fight.heroManager.arr) {
      this.must(this.#told.get(unit) === unit.hp, `the entries add up to the hit points of ${unit.logName}`);
      this.must(Number.isInteger(unit.hp) && unit.hp <= unit.maxHp, 'hit points are whole, and at most full');
    }
  }

  #checkField(): void {
    const { arr, userInfo } = this.#fight.heroManager;
    for (const { power, actionNum } of userInfo)
      this.must(power >= 0 && power <= 8 && actionNum >= 0 && actionNum <= 4, 'mana is 0 to 8, the bar 0 to 4');
    // Folds camp and place into one number, such as 103 for camp 1, position 3. The dead are left
    // out, so a living unit may stand where one fell.
    const places = arr.filter((unit) => !unit.isDead()).map(({ camp, position }) => camp * 100 + position);
    this.must(new Set(places).size === places.length, 'no two living units share a place');
  }

  /** Takes every buff off, after which all attributes have to be those of the beginning. */
  checkAttributes(): void {
    // This changes the fight, so it has to be the last check. The layers are gathered into a new
    // array first, so lists that shrink during `costBuff` can't make the loop skip any.
    const { heroManager, illusions } = this.#fight;
    const actors = [...heroManager.arr, ...heroManager.userInfo];
    for (const layer of [...actors.flatMap(({ buffArr }) => buffArr), ...illusions.huanjingBuff]) layer.costBuff();
    for (const { data, notChangeData, logName } of actors)
      for (const key of allA) this.must(data[key] === notChangeData[key], `${key} of ${logName} is restored`);
  }
}

/** Plays a fight one step at a time. With `picks`, the player chooses a skill now and then. */
class Run {
  readonly fight: Fight;
  readonly records: object[] = [];
  readonly #steps: Course;
  readonly #picks: boolean;
  /**
   * Chosen after one step and handed to the course with the next.
   */
  #pick: Skill | undefined;

  constructor(setup: FightSetup, picks = false) {
    this.fight = new Fight(setup);
    this.#steps = course(this.fight);
    this.#picks = picks;
  }
  /** Plays the next step. False once the fight is over. */
  step(): boolean {
    // The value passed in becomes the answer to the `choose` step at which the course is paused.
    // The first call has nothing to answer.
    const { done, value: step } = this.#steps.next(this.#pick);
    if (done) return false;
    if (step.kind === 'play') this.records.push(...step.records.map(plainRecord));
    const usable =
      step.kind === 'choose' && this.#picks ? activeSkillsOf(step.actor).filter((it) => isUsable(step.actor, it)) : [];
    // The index depends only on the number of records, so the picks are repeatable. The extra slot
    // means no pick: with two usable skills, 7 records give index 1, the second skill, and 8 give
    // index 2, which is undefined. An empty list also gives undefined.
    this.#pick = usable[this.records.length % (usable.length + 1)];
    return true;
  }
  /**
   * Includes the state of the random generator, so two runs that drew differently don't match even
   * if their records do.
   */
  get outcome(): string {
    const { winner, round, random, selectInfo } = this.fight;
    return JSON.stringify([winner, round, random.getSead(), writeFightMap(selectInfo), this.records]);
  }
}

/**
 * Everything in a setup except `book`, for comparing it before and after.
 */
const textOf = ({ book, ...setup }: FightSetup): string => JSON.stringify(setup);

describe.each([
  ['even', evenFight, 600],
  ['uneven', oddFight, 900],
  ['wild', wildFight, 1500],
])('%s fights', (_, setupOf, count) => {
  test('end, and keep every rule on the way', () => {
    for (const seed of seeds(count)) {
      const fight = new Fight(setupOf(seed));
      const referee = new Referee(fight);
      for (const step of course(fight)) referee.see(step);
      referee.must(fight.winner !== undefined && fight.infos.length === 0, 'it is decided, and all is told');
      // Comes last, since it strips the buffs from the finished fight.
      referee.checkAttributes();
    }
  });

  test('with picks, replay the same beside another fight, and leave their setup alone', () => {
    for (const seed of seeds(count / 10)) {
      const setup = setupOf(seed);
      const before = textOf(setup);
      const live = new Run(setup, true);
      while (live.step());
      // Runs without picks, so the choices come only from the map, which has gone through writing
      // and reading on the way.
      const replay = new Run({ ...setup, choices: readFightMap(writeFightMap(live.fight.selectInfo)) });
      const other = new Run({ ...setup, seed: seed + 1 });
      // The two fights take turns step by step, so state shared between them would show up as a
      // different replay. Stepping `other` after its end does nothing.
      while (replay.step()) other.step();
      expect(replay.outcome === live.outcome && textOf(setup) === before, `seed ${seed}`).toBe(true);
    }
  });
});

describe('the sample heroes', () => {
  test('leave the design tables as they are', () => {
    const tables = () =>
      JSON.stringify(
        (['skillConfig', 'skillLogicConfig', 'buffConfig', 'skillBuffConfig', 'skillSummonConfig'] as const).map(
          rowsOf,
        ),
      );
    const before = tables();
    for (const seed of seeds(100)) fightOut(oddFight(seed));
    expect(tables() === before).toBe(true);
  });

  test.each([5, 60, 180])('of level %d mostly fight for 4 to 8 rounds, and neither camp is favoured', (lv) => {
    const fights = seeds(300).map((seed) => fightOut(evenFight(seed, lv)));
    const share = (counts: (fight: Fight) => boolean) => fights.filter(counts).length / fights.length;
    // More than 180 of the 300 fights must last 4 to 8 rounds, and camp 0 must win roughly 40 to
    // 60 percent.
    expect(share(({ round }) => round >= 4 && round <= 8)).toBeGreaterThan(0.6);
    expect(Math.abs(share(({ winner }) => winner === 0) - 0.5)).toBeLessThan(0.1);
  });

  test('show every buff type, scope, anchor, condition and cast type in their fights', () => {
    const seen = new Set<string>();
    for (const step of seeds(300).flatMap((seed) => [...course(new Fight(evenFight(seed)))])) {
      for (const record of step.kind === 'play' ? step.records.filter((it) => !it.isNotInfo()) : []) {
        // A record without `skillLogic` adds names ending in `undefined`, which match nothing
        // wanted.
        const { scope, anchor, castType, scopeCondition } = record.skillLogic ?? {};
        seen
          .add(`scope ${scope}`)
          .add(`anchor ${anchor}`)
          .add(`cast ${castType}`)
          .add(`condition ${scopeCondition?.[0]}`);
        for (const { addBuffInfo, isAddHuanJing } of record.getInfos()) {
          // Illusions are flagged on the record itself, so their type is added here and not
          // through the entries for heroes.
          if (isAddHuanJing) seen.add(`buff ${BuffType.illusion}`);
          for (const { buff, isAddToHero } of addBuffInfo) if (isAddToHero) seen.add(`buff ${buff.type}`);
        }
      }
    }
    const all = { buff: BuffType, scope: Scope, anchor: Anchor, cast: CastType, condition: [1, 2, 3, 4, 5] };
    const wanted = Object.entries(all).flatMap(([kind, values]) =>
      Object.values(values).map((value) => `${kind} ${value}`),
    );
    // Lists what never occurred, such as `condition 3`, so a failure names the gaps.
    expect(wanted.filter((it) => !seen.has(it))).toEqual([]);
  });
});

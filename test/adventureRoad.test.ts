/**
 * The beginner's road through the adventure, fought by the real rules. He has nothing but his first heroes and what
 * the adventure gives, wears no equipment, and comes twice a day.
 */
import { expect, test } from 'vitest';
import { elementsOf, itemType, rowOf, rowsOf, setting, times } from '../standin/area.ts';
import { FIGHT } from '../standin/areas/adventure/checkpoints.ts';
import { LAST } from '../standin/areas/adventure/curve.ts';
import { playFight } from '../standin/areas/battle/fights.ts';
import { npcFighters } from '../standin/areas/battle/foes.ts';
import { fighterOf } from '../standin/areas/hero/others.ts';
import { newHero, type OwnedHero } from '../standin/areas/hero/roster.ts';
import { skillLevels } from '../standin/areas/hero/rows.ts';
import { breakRowOf, levelRowOf } from '../standin/areas/hero/steps.ts';
import { levelAt } from '../standin/areas/player/levels.ts';
import { loadAreas } from '../standin/server/load.ts';

await loadAreas();

/**
 * A hero stands at the position that has his index in the team, so the length of this list also
 * caps the team at five.
 */
const POSITIONS = [2, 4, 9, 6, 7];
const SEEDS = [1, 2, 3, 4, 5];
const COPPER = `2:${itemType.currency}`;
const checkpoint = (id: number) => rowOf('checkpointConfig', id)!;

/**
 * Returns how many of the five seeded fights the team wins. The checkpoint's id shifts the seeds:
 * at checkpoint 10 they run from 7929 to 39605, the same in each run.
 */
function wins(team: readonly OwnedHero[], id: number): number {
  const foes = npcFighters(checkpoint(id).npc, (npcId) => rowOf('npcConfig', npcId));
  const fighters = team.map((hero, i) => fighterOf(hero, POSITIONS[i]!));
  return SEEDS.filter((seed) => playFight(fighters, foes, seed * 7919 + id).winner === 0).length;
}

class Beginner {
  next = 1;
  readonly team = [101, 202, 203].map((id) => newHero(id));
  readonly held = new Map<string, number>();

  get level(): number {
    return levelAt(this.held.get(`1:${itemType.exp}`) ?? 0);
  }

  /**
   * Books each element under the key `id:type`; a sign of -1 pays a cost. While the team has fewer
   * than five, a hero element also adds one new hero, whatever its number.
   */
  gain(award: string, sign = 1): void {
    for (const { id, type, num } of elementsOf(award)) {
      if (type === itemType.hero && this.team.length < POSITIONS.length) this.team.push(newHero(id));
      this.held.set(`${id}:${type}`, (this.held.get(`${id}:${type}`) ?? 0) + sign * num);
    }
  }

  /** Raises his weakest hero for as long as he can pay. */
  train(): void {
    for (;;) {
      // On a tie the earlier hero stays, so levels 1, 1, 1 become 2, 1, 1 and then 2, 2, 1.
      const hero = this.team.reduce((low, it) => (it.heroLv < low.heroLv ? it : low));
      // A hero whose breaks lag behind what his level's row asks for has to break through before
      // he can gain another level.
      const isCapped = hero.heroBreak < levelRowOf(hero)!.progressLv;
      const cost = isCapped ? breakRowOf(hero)!.cost : levelRowOf(hero)!.heroCost;
      // The whole cost is checked before any of it is paid. Training ends here even if another
      // hero's next step were affordable.
      if (elementsOf(cost).some(({ id, type, num }) => (this.held.get(`${id}:${type}`) ?? 0) < num)) return;
      this.gain(cost, -1);
      if (isCapped) hero.heroSkill = skillLevels(++hero.heroBreak, 0).join('#');
      else hero.heroLv++;
    }
  }

  /** Goes on until a fight is mostly lost. */
  advance(): void {
    for (; this.next <= LAST; this.next++) {
      const { type, lv, award } = checkpoint(this.next);
      this.train();
      expect(this.level, `level for checkpoint ${this.next}`).toBeGreaterThanOrEqual(lv);
      // Fewer than three wins out of five stop him without an award, and `next` stays, so the
      // following call tries this checkpoint again. Checkpoints of other types are passed without
      // a fight.
      if (type === FIGHT && wins(this.team, this.next) < 3) return;
      this.gain(award);
      this.gain(rowsOf('checkpointAwardConfig').find(({ barrier }) => barrier === this.next)?.award ?? '');
    }
  }

  idle(minutes: number): void {
    // After the last checkpoint `next` is LAST + 1, which is no checkpoint of the road, so the
    // last one goes on paying.
    this.gain(times(checkpoint(Math.min(this.next, LAST)).idleAward, minutes));
  }
}

test('the first heroes win the guided fights as they are, the first of them alone', () => {
  const { team } = new Beginner();
  expect([1, 2].map((id) => wins(team.slice(0, 1), id))).toEqual([5, 5]);
  expect([1, 2, 3, 4, 5].map((id) => wins(team, id))).toEqual([5, 5, 5, 5, 5]);
});

test('the first boss needs the awards so far', () => {
  expect(wins(new Beginner().team, 10)).toBe(0);
});

test.each([
  [3, 3],
  [10, 10],
])('checkpoint %d brings level %d by itself', (cleared, level) => {
  const beginner = new Beginner();
  // Counts the checkpoints' own awards alone, without idling or the additional awards that
  // `advance` collects.
  for (let id = 1; id <= cleared; id++) beginner.gain(checkpoint(id).award);
  expect(beginner.level).toBeGreaterThanOrEqual(level);
});

test('he gets further every day, and is through at level 30 within a week, with nothing to spare', () => {
  const beginner = new Beginner();
  const reached: number[] = [];
  beginner.advance();
  expect(beginner.next).toBeGreaterThan(12);
  // The limit of eight days ends the loop for a beginner who is stuck. A count of seven or less
  // therefore proves that he got past the last checkpoint.
  while (beginner.next <= LAST && reached.length < 8) {
    for (const minutes of [Number(setting('rapid_combat_time')) + 120, Number(setting('rapid_combat_time'))]) {
      beginner.idle(minutes);
      beginner.advance();
    }
    reached.push(beginner.next);
  }
  // `next` never falls, so a day without progress shows up as a repeated number, which the set
  // drops.
  expect(reached).toEqual([...new Set(reached)]);
  expect(reached.length).toBeGreaterThanOrEqual(3);
  expect(reached.length).toBeLessThanOrEqual(7);
  expect(beginner.level).toBeGreaterThanOrEqual(30);
  expect(beginner.held.get(COPPER)).toBeLessThan(150_000);
});

/** The one-key deploy: first the strongest heroes are chosen, then they are seated by class. */
import { rowOf, SUPPORT_SLOT } from '../record.ts';
import { type LineupHero, nextSlot, TEAM_SIZE, type Team } from './team.ts';

export interface Candidates<H extends LineupHero> {
  /** For the grid. Within a class, the earlier one is seated first. */
  heroArr: readonly H[];
  /** For the support slot. */
  hero?: H | undefined;
}

const [TANK, DAMAGE, AUXILIARY, HEALER, ASSASSIN] = [1, 2, 3, 4, 5];
/** The classes for each row of the grid, from the front to the back; in each, the most wanted first. */
const WANTED = [
  [TANK, DAMAGE, HEALER, AUXILIARY, ASSASSIN],
  [DAMAGE, TANK, HEALER, AUXILIARY, ASSASSIN],
  [ASSASSIN, HEALER, AUXILIARY, DAMAGE, TANK],
];

export const fightNumSort = (a: LineupHero, b: LineupHero): number => b.getPower() - a.getPower();
export const heroLvSort = (a: LineupHero, b: LineupHero): number => b.getLv() - a.getLv();
export const qualitySort = (a: LineupHero, b: LineupHero): number =>
  b.getQuality() - a.getQuality() || fightNumSort(a, b);

export const byPower = <H extends LineupHero>(heroes: readonly H[]): H[] => [...heroes].sort(fightNumSort);

/** The first heroes of a ranking, and the next one as support. Of two copies of a hero only the first counts. */
export function firstOf<H extends LineupHero>(
  ranked: readonly H[],
  isSupport: boolean,
  size = TEAM_SIZE,
): Candidates<H> {
  const unique = ranked.filter((hero, i) => ranked.findIndex((it) => it.heroId === hero.heroId) === i);
  return { heroArr: byPower(unique.slice(0, size)), hero: isSupport ? unique[size] : undefined };
}

/** Every required hero, then the strongest others while there is room. */
export function requiredFirst<H extends LineupHero>(
  heroes: readonly H[],
  required: readonly number[],
  size = TEAM_SIZE,
): Candidates<H> {
  const ranked = byPower(heroes);
  const first = ranked.filter((hero) => required.includes(hero.heroId));
  const others = ranked.filter((hero) => !first.includes(hero));
  return { heroArr: [...first, ...others.slice(0, Math.max(0, size - first.length))] };
}

/** Takes the first hero of the most wanted class out of the candidates. */
export function addHeroBattle<H extends LineupHero>(classes: readonly number[], candidates: H[]): H | undefined {
  for (const wanted of classes) {
    const index = candidates.findIndex((hero) => hero.getClasses() === wanted);
    if (index >= 0) return candidates.splice(index, 1)[0];
  }
  return undefined;
}

/** Empties a team and fills it with the candidates. */
export function deploy<H extends LineupHero>(team: Team<H>, { heroArr, hero: support }: Candidates<H>): void {
  team.slots.clear();
  team.isFromFront = false;
  const left = [...heroArr];
  for (let slot = nextSlot(team, false); slot; slot = nextSlot(team, false)) {
    const hero = addHeroBattle(WANTED[rowOf(slot)] ?? [], left);
    if (!hero) break;
    team.slots.set(slot, hero);
  }
  if (support) team.slots.set(SUPPORT_SLOT, support);
}

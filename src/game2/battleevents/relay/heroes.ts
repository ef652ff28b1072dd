/** The heroes of the draft relay. They go by the ids of their rows, because several rows may have the same hero. */
import { Table } from '../../../core/Table.ts';
import type { NpcTeam } from '../../../game/battle/fightTypes.ts';
import type { ShownHero } from '../../../game/common/TeamGrid.ts';
import { HeroMemoryInfo } from '../../../game/herochallenge/memory/HeroMemoryInfo.ts';
import { readSeats, type Seat } from '../../../game/lineup/record.ts';

/** A hero whose `heroId` is the id of his row in `pastHeroesConfig`. */
export class DraftedHero extends HeroMemoryInfo {
  static of(id: number): DraftedHero | undefined {
    const row = Table.get('pastHeroesConfig', id);
    if (!row) return undefined;
    const hero = new DraftedHero(row);
    hero.heroId = id;
    return hero;
  }
}

export const draftedHeroes = (ids: readonly (number | string)[]): DraftedHero[] =>
  ids.flatMap((id) => DraftedHero.of(Number(id)) ?? []);

const seated = (team: string): [place: number, hero: DraftedHero][] =>
  readSeats(team).flatMap(([place, id]) => draftedHeroes([id]).map((hero): [number, DraftedHero] => [place, hero]));

/** A team's heroes with their places, icons and levels. */
export const headsIn = (team: string): ShownHero[] =>
  seated(team).map(([place, hero]) => ({ place, icon: hero.getIcon(false), lv: hero.getLv() }));

export const powerOfTeam = (team: string): number => seated(team).reduce((sum, [, hero]) => sum + hero.getPower(), 0);

/** A team's heroes in the form that a fight takes. */
export const fighters = (seats: readonly Seat[]): NpcTeam =>
  Object.fromEntries(
    seats.flatMap(([place, id]) => {
      const row = Table.get('pastHeroesConfig', id);
      return row ? [[place, { ...row, isBoss: 0, ratio: 1 }]] : [];
    }),
  );

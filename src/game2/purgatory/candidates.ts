import { byPower, type Candidates } from '../../game/lineup/draft/oneKey.ts';
import { type LineupHero, TEAM_SIZE } from '../../game/lineup/draft/team.ts';
import { getRaceHeroData, type Loan } from '../../game/lineup/modes/trials.ts';

interface Wanted<H extends LineupHero> {
  camp: number;
  /** How many heroes of the camp are chosen first. */
  limit: number;
  loan: Loan<H> | undefined;
  isSupport: boolean;
  /** The hero who stays in the support slot if that can't be changed. */
  kept: H | undefined;
}

/** The one-key choice of the camp trial: as many heroes of the camp as it asks for, then the strongest. */
export function getFiveHero<H extends LineupHero>(heroes: readonly H[], wanted: Wanted<H>): Candidates<H> {
  const { camp, limit, loan, isSupport, kept } = wanted;
  const free = heroes.filter(({ heroId }) => heroId !== kept?.heroId);
  const ofCamp = getRaceHeroData(free, camp, loan);
  if (!ofCamp.length) return { heroArr: [] };
  const heroArr: H[] = [];
  const take = (ranked: readonly H[], most: number) => {
    for (const hero of ranked)
      if (heroArr.length < most && !heroArr.some(({ heroId }) => heroId === hero.heroId)) heroArr.push(hero);
  };
  const most = isSupport ? TEAM_SIZE + 1 : TEAM_SIZE;
  // If all heroes on the grid have to be of the camp, the support hero is one of them as well.
  take(ofCamp, limit < TEAM_SIZE ? limit : most);
  take(byPower(free), most);
  return { heroArr: heroArr.slice(0, TEAM_SIZE), hero: isSupport ? heroArr[TEAM_SIZE] : kept };
}

/** What the trials add to a line-up of owned heroes: other one-key choices, and a friend's hero. */
import { ParseData1 } from '../../../core/parse.ts';
import { TxtContents } from '../../../core/texts.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { byPower, type Candidates, firstOf, heroLvSort } from '../draft/oneKey.ts';
import { allHeroes, gridHeroes, isSameHero, type LineupHero, type Team } from '../draft/team.ts';
import { SUPPORT_SLOT } from '../record.ts';
import { TIP } from '../tips.ts';
import { type OwnedMode, ownedHero, ownedPool, powerWithLead } from './owned.ts';

/** The staged trial: everybody who may enter it, by level, and no support hero. */
export function stagedCandidates<H extends LineupHero>(heroes: readonly H[]): Candidates<H> {
  if (!heroes.length) TipsControl.showById(TIP.noCandidates);
  return { heroArr: [...heroes].sort(heroLvSort) };
}

/** The hero that a friend lends. */
export interface Loan<H extends LineupHero = HeroInfo> {
  hero: H;
  /** As the friend's support record tells it. */
  power: number;
}

/** Races 4 and 5 share a camp. */
export const campOf = (race: number): number => Math.min(race, 4);

/** Heroes by power. The borrowed one stands a place higher than his power says, and first if nobody is weaker. */
function rankWithLoan<H extends LineupHero>(heroes: readonly H[], loan: Loan<H> | undefined): H[] {
  const ranked = byPower(heroes.filter((hero) => !loan || !isSameHero(hero, loan.hero)));
  if (!loan || ranked.length === heroes.length) return ranked;
  const weaker = ranked.findIndex((hero) => hero.getPower() < loan.power);
  ranked.splice(Math.max(0, weaker - 1), 0, loan.hero);
  return ranked;
}

/** The heroes of one camp, in the order in which the camp trial's one-key deploy takes them. */
export const getRaceHeroData = <H extends LineupHero>(heroes: readonly H[], camp: number, loan?: Loan<H>): H[] =>
  rankWithLoan(
    heroes.filter((hero) => campOf(hero.getRace()) === camp),
    loan,
  );

/** The one-key choice of the purgatory trial. */
export function getlianYuHeroData(heroes: readonly HeroInfo[], isSupport: boolean, loan?: Loan): Candidates<HeroInfo> {
  const kept = isSupport ? undefined : heroes.find((hero) => hero.isMy && hero.getPosition() === SUPPORT_SLOT);
  const free = heroes.filter((hero) => hero !== kept);
  if (!free.some((hero) => hero.isMy)) return { heroArr: [] };
  const { heroArr, hero } = firstOf(rankWithLoan(free, loan), isSupport);
  const isCopy = heroArr.some((it) => it.heroId === kept?.heroId);
  return { heroArr, hero: hero ?? (isCopy ? undefined : kept) };
}

/** The slot of the borrowed hero in a trial's borrow string; 0: nothing is borrowed. */
export const borrowedSlot = (text: string | undefined): number => ParseData1(text, ':')[0] || 0;

/** Whether two copies of a hero stand in the team, which no trial allows. */
export const isNeedUnlockNoParms = (team: Team): boolean =>
  new Set(allHeroes(team).map((hero) => hero.heroId)).size < team.slots.size;

/** Spread into a mode: a friend's hero heads the list and may stand beside the player's own. */
export function withLoan(loanOf: () => Loan | undefined, borrowString: () => string | undefined): Partial<OwnedMode> {
  return {
    pool: () => [loanOf()?.hero ?? [], ownedPool()].flat(),
    heroAt: (heroId, slot) => (slot === borrowedSlot(borrowString()) ? loanOf()?.hero : ownedHero(heroId)),
    candidates: (heroes, isSupport) => getlianYuHeroData(heroes, isSupport, loanOf()),
    power: (team) => getLianYuTempPower(team, loanOf()),
    maySave(teams) {
      const hasCopies = teams.some(isNeedUnlockNoParms);
      if (hasCopies) TipsControl.show(TxtContents.LIANYUTRIAL28);
      return !hasCopies;
    },
  };
}

/** The friend's hero counts as his support record says, and only beside a hero of the player's. */
function getLianYuTempPower(team: Team<HeroInfo>, loan: Loan | undefined): number {
  const own = gridHeroes(team).filter((hero) => hero.isMy);
  const counts = loan && own.length > 0 && gridHeroes(team).includes(loan.hero);
  return powerWithLead(team, own) + (counts ? loan.power : 0);
}

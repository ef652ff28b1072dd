/** A hero on the lists of those whom friends lend to each other, in the trials and in the imperial city. */
import { getInstance } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import type { BackFightHeroInfo } from '../../../schema/types.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';

export interface SupportHero {
  heroInfo: HeroInfo;
  power: number;
  /** The friend who lends him; 0 for an own hero. */
  friendId: number;
  /** The player is too weak to borrow him. */
  isOverPower: boolean;
}

const ownHeroes = (): HeroInfo[] => getInstance('HeroService').getInfoByQuailty(1);

/** The most power that a borrowed hero may have. Ours: the setting, in percent of the player's own strongest. */
function borrowingLimit(): number {
  const strongest = Math.max(0, ...ownHeroes().map((hero) => hero.getPower()));
  return (strongest * numberSetting('support_hero_power')) / 100;
}

export function friendsHero(friendId: number, fighter: BackFightHeroInfo): SupportHero {
  const heroInfo = HeroInfo.ofFighter(fighter);
  const power = heroInfo.getPower();
  return { heroInfo, power, friendId, isOverPower: power > borrowingLimit() };
}

/** Everybody whom the player can lend, as he is now. */
export const ownSupport = (): SupportHero[] =>
  ownHeroes().map((heroInfo) => ({ heroInfo, power: heroInfo.getPower(), friendId: 0, isOverPower: false }));

const byPower = (a: SupportHero, b: SupportHero): number => b.power - a.power;

/** First who is borrowed, then who can be, then who is too strong; each group by power. */
export function inShowOrder(heroes: readonly SupportHero[], isSelected: (hero: SupportHero) => boolean): SupportHero[] {
  const others = heroes.filter((hero) => !isSelected(hero)).sort(byPower);
  return [
    ...heroes.filter(isSelected),
    ...others.filter((hero) => !hero.isOverPower),
    ...others.filter((hero) => hero.isOverPower),
  ];
}

/** What the pop-up needs of a mode in which friends lend heroes to each other. */
export interface SupportDesk {
  /** What it says below the friends' heroes, and below the own ones. */
  readonly hints: readonly [friends: string, own: string];
  /** Asks the server for the lists. */
  load(): void;

  /** In the order in which they show. */
  friendsHeroes(): readonly SupportHero[];
  isBorrowed(hero: SupportHero): boolean;
  borrow(hero: SupportHero): void;
  /** Somebody better can be borrowed. */
  getFriendSupportRed(): boolean;

  lentHero(): SupportHero | undefined;
  /** The other own heroes. */
  lendable(): readonly SupportHero[];
  lend(hero: SupportHero): void;
  /** Left out where a hero can only be replaced. */
  takeBack?(hero: SupportHero): void;
  getMySupportRed(): boolean;
}

/** The heroes that friends lend to each other, in the trials and in the imperial city. */
import { getInstance } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import type { BackFightHeroInfo } from '../../../schema/types.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';

export interface SupportHero {
  heroInfo: HeroInfo;
  power: number;
  /** The friend who lends him; 0 for one of the player's heroes. */
  friendId: number;
  /** Whether the hero is too strong for the player to borrow. */
  isOverPower: boolean;
}

const ownHeroes = (): HeroInfo[] => getInstance('HeroService').getInfoByQuailty(1);

/** The most power that a borrowed hero may have. Ours: the setting, in percent of the player's own strongest hero. */
function borrowingLimit(): number {
  const strongest = Math.max(0, ...ownHeroes().map((hero) => hero.getPower()));
  return (strongest * numberSetting('support_hero_power')) / 100;
}

export function friendsHero(friendId: number, fighter: BackFightHeroInfo): SupportHero {
  const heroInfo = HeroInfo.ofFighter(fighter);
  const power = heroInfo.getPower();
  return { heroInfo, power, friendId, isOverPower: power > borrowingLimit() };
}

/** All heroes that the player can lend, with their present power. */
export const ownSupport = (): SupportHero[] =>
  ownHeroes().map((heroInfo) => ({ heroInfo, power: heroInfo.getPower(), friendId: 0, isOverPower: false }));

const byPower = (a: SupportHero, b: SupportHero): number => b.power - a.power;

/** The selected hero first, then those who can be borrowed, then those who are too strong; each group by power. */
export function inShowOrder(heroes: readonly SupportHero[], isSelected: (hero: SupportHero) => boolean): SupportHero[] {
  const others = heroes.filter((hero) => !isSelected(hero)).sort(byPower);
  return [
    ...heroes.filter(isSelected),
    ...others.filter((hero) => !hero.isOverPower),
    ...others.filter((hero) => hero.isOverPower),
  ];
}

/** What `LianYuSupport` needs from a mode in which friends lend heroes to each other. */
export interface SupportDesk {
  /** The words below the friends' heroes, and below the player's own. */
  readonly hints: readonly [friends: string, own: string];
  /** Asks the server for the lists. */
  load(): void;

  /** The friends' heroes, in their order on the screen. */
  friendsHeroes(): readonly SupportHero[];
  isBorrowed(hero: SupportHero): boolean;
  borrow(hero: SupportHero): void;
  /** Whether a better hero can be borrowed. */
  getFriendSupportRed(): boolean;

  lentHero(): SupportHero | undefined;
  /** The player's own heroes without the one who is lent. */
  lendable(): readonly SupportHero[];
  lend(hero: SupportHero): void;
  /** Left out in modes in which a lent hero can only be replaced. */
  takeBack?(hero: SupportHero): void;
  getMySupportRed(): boolean;
}

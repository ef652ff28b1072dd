/** The player's own heroes, for every fight whose sides the server sends. */
import { equipSlots } from '../../../src/game/hero/record/HeroState.ts';
import { type LineupRecord, seatsOf } from '../../../src/game/lineup/record.ts';
import type { Player } from '../../area.ts';
import { withHall } from '../growth/hall.ts';
import { attributesOf, fighterOf, powerOfAttributes } from './others.ts';
import { findHero, type OwnedHero } from './roster.ts';

/** Only the client counts all that adds to a hero, and it reports none of it. These shares of a bare hero come near. */
const SHARE = { veteran: 1.5, piece: 0.15 };

function strengthOf({ isVeteran }: Player, hero: OwnedHero): number {
  const pieces = equipSlots.filter((slot) => hero[slot]).length;
  return (isVeteran ? SHARE.veteran : 1) + SHARE.piece * pieces;
}

export const powerOfHero = (player: Player, hero: OwnedHero): number =>
  Math.round(powerOfAttributes(attributesOf(hero)) * strengthOf(player, hero));

/** The heroes of a line-up that he still owns, with the support hero. */
export const heroesIn = (player: Player, lineup: LineupRecord = {}) =>
  seatsOf(lineup).flatMap(([position, heroId]) => {
    const hero = findHero(player, heroId);
    return hero ? [{ ...hero, position }] : [];
  });

export const ownFighters = (player: Player, team: ReturnType<typeof heroesIn>) =>
  team.map((hero) => fighterOf(withHall(player, hero), hero.position, strengthOf(player, hero)));

/** The player's own heroes, for every fight whose sides the server sends. */
import { equipSlots } from '../../../src/game/hero/record/HeroState.ts';
import { type LineupRecord, seatsOf, writeSeats } from '../../../src/game/lineup/record.ts';
import type { Player } from '../../area.ts';
import type { OwnFighter } from '../../twin/client.ts';
import { clientOf } from '../../twin/index.ts';
import { attributesOf, powerOfAttributes } from './others.ts';
import { findHero, type OwnedHero } from './roster.ts';

/** Factors by which equipment and the like raise a hero's power. A guess is enough for rankings, and is fast. */
const SHARE = { veteran: 1.5, piece: 0.15 };

function strengthOf({ isVeteran }: Player, hero: OwnedHero): number {
  const pieces = equipSlots.filter((slot) => hero[slot]).length;
  return (isVeteran ? SHARE.veteran : 1) + SHARE.piece * pieces;
}

export const powerOfHero = (player: Player, hero: OwnedHero): number =>
  Math.round(powerOfAttributes(attributesOf(hero)) * strengthOf(player, hero));

/** The heroes of a line-up whom the player still owns, with the support hero. */
export const heroesIn = (player: Player, lineup: Partial<LineupRecord> = {}) =>
  seatsOf(lineup).flatMap(([position, heroId]) => {
    const hero = findHero(player, heroId);
    return hero ? [{ ...hero, position, formationId: lineup.formationId }] : [];
  });

interface Seat {
  position: number;
  heroId: number;
  /** Decides which child stands by him. */
  formationId?: number | undefined;
}

/** The player's heroes with all that strengthens them, as his client would send them into a fight. */
export function ownFighters(player: Player, team: readonly Seat[]): OwnFighter[] {
  if (!team.length) return [];
  const seats = team.map(({ position, heroId }) => [position, heroId] as const);
  return clientOf(player).fightersOf(writeSeats(seats), team[0]?.formationId);
}

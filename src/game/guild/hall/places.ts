/** The buildings of the guild's grounds. Each feature enters its own in its `start.ts`; one without an entry is closed. */
import type { EventId } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { sayClosed } from '../../city/places.ts';
import { isMember } from './membership.ts';

export type GuildPlaceName = 'hall' | 'battle' | 'shop' | 'ranking' | 'dojo' | 'beasts' | 'affairs' | 'boss';

export interface GuildPlace {
  open(): void;
  hasRed?(): boolean;
  /** The events at which the place's red dot may change. */
  events?: readonly EventId[];
}

const entered = new Map<GuildPlaceName, GuildPlace>();

/**
 * Enters a building of the guild's grounds, in the `start.ts` of its feature.
 *
 *     enterGuildPlace('boss', { open, hasRed, events });
 */
export function enterGuildPlace(name: GuildPlaceName, place: GuildPlace): void {
  if (entered.has(name)) throw new Error(`The guild's place ${name} is taken`);
  entered.set(name, place);
}

export const guildPlaceEvents = (): EventId[] => [...new Set([...entered.values()].flatMap((it) => it.events ?? []))];

export function openGuildPlace(name: GuildPlaceName): void {
  if (!isMember(true)) return;
  const place = entered.get(name);
  if (place) place.open();
  else sayClosed();
}

/** Leads back from a fight to the building's feature, with the guild's grounds behind it. */
export function backToGuildPlace(name: GuildPlaceName): void {
  if (!isMember()) return;
  getInstance('ViewControl').addPanel('GuildkControl');
  openGuildPlace(name);
}

export const isWaitingInGuild = (name: GuildPlaceName): boolean =>
  isMember() && (entered.get(name)?.hasRed?.() ?? false);
export const isAnyWaitingInGuild = (): boolean => [...entered.keys()].some(isWaitingInGuild);

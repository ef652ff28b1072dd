/*
 * Holds the name of the player's guild, an empty string at the start.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    GuildHallService: GuildHallService;
  }
}

/** The player's guild. */
export class GuildHallService {
  name = '';
}
register('GuildHallService', GuildHallService);

import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    GuildBattleService: GuildBattleService;
  }
}

/** The battle of the guilds. */
export class GuildBattleService {
  /** What it adds to attributes, as a fraction. */
  getBuffAdd(): number {
    return 0;
  }
  /** Picture of its entrance in the city; none while it is closed. */
  getBtnSkin(): string {
    return '';
  }
}
register('GuildBattleService', GuildBattleService);

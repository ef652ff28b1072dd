import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    GuildYanWuService: GuildYanWuService;
  }
}

/** The tournament of the guilds. */
export class GuildYanWuService {
  /** Picture of its entrance in the city; none while it is closed. */
  getGZBSBtnSkin(): string {
    return '';
  }
}
register('GuildYanWuService', GuildYanWuService);

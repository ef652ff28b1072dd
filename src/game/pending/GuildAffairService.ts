import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    GuildAffairService: GuildAffairService;
  }
}

/** The affairs of the guild. */
export class GuildAffairService {
  affair_exp = 0;
  affair_lv = 0;
}
register('GuildAffairService', GuildAffairService);

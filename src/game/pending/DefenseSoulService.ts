import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    DefenseSoulService: DefenseSoulService;
  }
}

/** The soul that defends the guild's cities. */
export class DefenseSoulService {
  initData(_level: number): void {}
}
register('DefenseSoulService', DefenseSoulService);

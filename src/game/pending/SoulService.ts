import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    SoulService: SoulService;
  }
}

/** War souls. */
export class SoulService {
  getSoulNumById(_id: number): number {
    return 0;
  }
}
register('SoulService', SoulService);

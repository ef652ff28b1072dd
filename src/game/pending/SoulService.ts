import { register } from '../../core/registry.ts';
import type { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    SoulService: SoulService;
  }
  interface Views {
    /** Recycles war souls. Without any, nobody can ask for it. */
    SoulRecover: new () => BaseSmallPanel;
  }
}

export interface SoulInfo {
  getSoulId(): number;
  getConfigId(): number;
  getSoulLv(): number;
  /** The hero who wears it; 0: none. */
  getDressNum(): number;
}

/** War souls. */
export class SoulService {
  soulInfo: SoulInfo[] = [];

  getSoulNumById(_id: number): number {
    return 0;
  }
  /** There is no room for another one. */
  isMaxPackage(): boolean {
    return false;
  }
}
register('SoulService', SoulService);

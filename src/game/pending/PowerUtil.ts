import { getInstance, register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    PowerUtil: PowerUtil;
  }
}

/** Combat power. */
export class PowerUtil {
  /** What attributes are worth. */
  getPower(_attributes: Readonly<Record<string, number>>): number {
    return 0;
  }
  /** About what players of that level have, as long as nobody can count the heroes. */
  getPlayerPower(): number {
    return getInstance('UserDataModel').userLv ** 2 * 2950;
  }
  /** Counts the power anew a little later; the number names who asks. */
  initPower(_source: number): void {}
  refreshPower(): void {}
}
register('PowerUtil', PowerUtil);

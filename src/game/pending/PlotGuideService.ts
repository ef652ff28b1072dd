import { register } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    PlotGuideService: PlotGuideService;
  }
}

/** Steps of the forced guide. */
export const GuideCMD = {
  GUID1007: 7,
  GUID1004: 1004,
  GUID1006: 1006,
  GUID1031: 1031,
  GUID10370: 10370,
  GUID1010: 10,
  GUID1038: 1038,
  GUID10090: 10090,
  GUID10141: 10141,
  GUID10150: 10150,
  GUID10210: 10210,
  GUID10360: 10360,
} as const;

/** The story that leads through the first hours. */
export class PlotGuideService {
  /** In its first steps, lists of heroes offer only those whom the guide brings. */
  restrictsHeroes(): boolean {
    return false;
  }
  /** The step that runs now; 0: none. */
  getGuidIndex(): number {
    return 0;
  }
  /** Moves a guide that is split into steps. */
  changeSpeed(_step: number): void {}
  /** The current checkpoint's fight opens with a story. */
  getSevenType(): boolean {
    return false;
  }
  /** The step that brings a helper into the current checkpoint's fight. */
  getEightType(): Readonly<Row<'triggerEventConfig'>> | undefined {
    return undefined;
  }
  /** An event of a kind has happened; -1 ends the current one. */
  changeTrigger(_type: number, _isRush = false, _isAfterAward = false): void {}
  /** The same, only while this step runs. */
  changeTriggerByCMD(_step: number, _type: number): void {}
  /** True while a story plays: it keeps the checkpoint's result, and calls `FightControl.openWinCall` at its end. */
  setWinData(_award: string, _data: unknown): boolean {
    return false;
  }
  /** The adventure's data have arrived. */
  handlingSpecial(): void {}
  /** A guide runs that the player cannot leave. */
  getGuidForce(): boolean {
    return false;
  }
  /** That guide lets awards be shown. */
  getShowObtain(): boolean {
    return false;
  }
}
register('PlotGuideService', PlotGuideService);

import { TimeUtil } from '../../core/TimeUtil.ts';
import type { ActivityInfo } from '../../schema/types.ts';

/** One activity that the server has announced. */
export class ActivityMsg implements ActivityInfo {
  declare activityId: number;
  declare signId: number;
  /** The run's version: in the design tables, only rows with this version belong to it. */
  declare version: number;
  declare isPublic: number;
  declare startTime: number;
  /** The activity is open from this time on. */
  declare realStartTime: number;
  declare overTime: number;
  declare isServer: number;
  /** The activity's own state, which its service adds. */
  msg?: unknown;

  constructor(info: ActivityInfo) {
    Object.assign(this, info);
  }

  isOpen(): boolean {
    const now = TimeUtil.now();
    return this.realStartTime <= now && now <= this.overTime;
  }
  /** Milliseconds until it ends. */
  getCountdown(): number {
    return Math.max(0, this.overTime - TimeUtil.now());
  }
}

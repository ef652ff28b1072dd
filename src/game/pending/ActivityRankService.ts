import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ActivityRankService: ActivityRankService;
  }
}

export interface FirstPlace {
  activityId: number;
  rankName: string;
  name: string;
  /** Ms that are left. */
  overTime: number;
  headImg: string;
  /** Lies behind the head, or stands for it while nobody is first. */
  headImg1: string;
  frameId: number;
}

/** The ranking race. */
export class ActivityRankService {
  /** The banner of the first place is folded away. */
  isClose = false;
  setRankOpen(): void {}
  getFirstData(): FirstPlace | undefined {
    return undefined;
  }
}
register('ActivityRankService', ActivityRankService);

import { register } from '../../core/registry.ts';
import { followers, type Step, stepOf } from './feed.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TaskDataManger: TaskDataManger;
  }
}

/** The task feed: features report what has just happened, and the tasks move before the server says so. */
export class TaskDataManger {
  /** `condition` is one of `TaskDataMsg`; `conditions.ts` says what `num` is for each. */
  isSucceed(condition: number, num: number): void {
    for (const follower of followers) follower(condition, num);
  }

  getSpeedByType(condition: number, parameter: number, target: number, num: number): Step | undefined {
    return stepOf(condition, parameter, target, num);
  }
}
register('TaskDataManger', TaskDataManger);

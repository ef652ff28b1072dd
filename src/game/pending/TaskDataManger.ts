import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TaskDataManger: TaskDataManger;
  }
}

/** Conditions of tasks, as `taskCondition` of `taskConfig` names them. */
export const TaskDataMsg = {
  EQUIP_DRESS: 1,
  SHENBING_NUM: 2,
  MAKEEQUIP_COUNT: 3,
  MAKEEQUIPQUALITY_NUM: 4,
  HERO_NUMUP: 40,
} as const;

/** The feed of everything that tasks count. */
export class TaskDataManger {
  isSucceed(_condition: number, _num: number): void {}
}
register('TaskDataManger', TaskDataManger);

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
  POWER_USER: 101,
  HERO_LV: 102,
  HERO_TUPO: 103,
  HERO_STAR: 104,
} as const;

/** The feed of everything that tasks count, among them `ActivityTaskService.setTsakSpeed`. */
export class TaskDataManger {
  isSucceed(_condition: number, _num: number): void {}
}
register('TaskDataManger', TaskDataManger);

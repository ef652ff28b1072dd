import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    AllActivityService: AllActivityService;
  }
}

/** An entrance to activities beside the city. */
export type EntranceRow = readonly [
  /** 1: in the rows at the top, 2: in the column on the right. */
  column: 1 | 2,
  entrance: number,
  checkpointId: number,
  firstActivity: number,
  icon: string,
  unused: 0,
  condition: string,
];

/** The activities that the server announced. */
export class AllActivityService {
  /** The first one of a type that runs. */
  getMsgByAcitvityType(_type: number): object | undefined {
    return undefined;
  }
  /** The entrances that a main view shows. */
  getInfos(_mainView: number): EntranceRow[] {
    return [];
  }
  red(_entrance: number): boolean {
    return false;
  }
  activityIdIsInHome(_activityId: number, _entrance: number): boolean {
    return false;
  }
}
register('AllActivityService', AllActivityService);

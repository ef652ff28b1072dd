import { ParseData } from '../../core/parse.ts';
import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { serverDay } from '../city/OpenService.ts';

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

const MAP = 2;
/** The kind of condition that counts the days since the server opened. */
const DAY = 1;

/** The activities that the server announced. */
export class AllActivityService {
  /** The first one of a type that runs. */
  getMsgByAcitvityType(_type: number): object | undefined {
    return undefined;
  }
  /** The entrances that a main view shows. */
  getInfos(mainView: number): EntranceRow[] {
    return Table.getAll('activityShowConfig')
      .filter((row) => mainView !== MAP || row.checkpointId > 0)
      .filter((row) => ParseData(row.conditionNum).every(([kind, value = 0]) => kind !== DAY || value <= serverDay()))
      .map((row) => [
        row.type === 2 ? 2 : 1,
        row.id,
        row.checkpointId,
        Number(row.entranceId),
        row.image,
        0,
        row.conditionNum,
      ]);
  }
  red(_entrance: number): boolean {
    return false;
  }
  activityIdIsInHome(_activityId: number, _entrance: number): boolean {
    return false;
  }
}
register('AllActivityService', AllActivityService);

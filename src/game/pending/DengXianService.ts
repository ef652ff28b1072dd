import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    DengXianService: DengXianService;
  }
}

/** The ascension of heroes. */
export class DengXianService {
  /** The page that the star-up screen opens on. */
  setSelectId(_page: number): void {}
  /** The path is open to a hero with these stars. */
  getLockByStarLv(_starLv: number, _kind: 1, _apothType: number): boolean {
    return false;
  }
  getTaskDataById(_taskId: number, _heroId: number): { speedNum: number; needNum: number } | null {
    return null;
  }
  getExcluTask(_artifactLv: number): boolean {
    return false;
  }
  getPlayerLvTask(): boolean {
    return false;
  }
  getSoarLvTask(_soarLv: number): boolean {
    return false;
  }
}
register('DengXianService', DengXianService);

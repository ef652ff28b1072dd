import { register } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TalismanService: TalismanService;
  }
}

export interface TalismanInfoModel {
  talisman_id: number;
  /** The skill of its stars: a row of `skillConfig`. */
  talisman_skill: number;
  config: Readonly<Row<'talismanConfig'>> | null;
}

export interface TalismanDebrisInfoModel {
  talisman_id: number;
  talisman_num: number;
  isCanCompound(isTip?: boolean): boolean;
}

/** Talismans and their shards. */
export class TalismanService {
  talismanArr: TalismanInfoModel[] = [];

  getById(_id: number): TalismanInfoModel | undefined {
    return undefined;
  }
  getDebrisById(_id: number): TalismanDebrisInfoModel | undefined {
    return undefined;
  }
  addTalisman(_id: number): void {}
  setDebrisByIdAndNum(_id: number, _by: number): void {}
  /** One kind by its id, or all that can be made. */
  compound(_id: string, _isAll?: boolean): void {}
  getComRed(): boolean {
    return false;
  }
  /** Shards that the bag lists. */
  getPackShow(): TalismanDebrisInfoModel[] {
    return [];
  }
}
register('TalismanService', TalismanService);

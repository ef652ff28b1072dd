import { isGiven, ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { FragmentStack } from '../../../game/common/fragments.ts';
import type { ChildPiece } from '../../../login/second/facade/growth.ts';
import type { Row, UserChildrenEquipInfo } from '../../../schema/types.ts';

export type PieceRow = Readonly<Row<'childrenEquipConfig'>>;

export const SLOTS = [1, 2, 3, 4, 5, 6] as const;

/** Pieces of a kind in the form of awards and costs: "id:type:num". */
export const pieceItem = (equipId: number, count = 1): string => `${equipId}:${itemType.childEquip}:${count}`;

export const bestFirst = (a: ZiNvEquipInfoModel, b: ZiNvEquipInfoModel): number =>
  b.quality - a.quality || b.starLv - a.starLv;

/** One piece of children's equipment. */
export class ZiNvEquipInfoModel implements ChildPiece {
  readonly biaoshi = 'ZiNvEquipInfoModel';
  readonly id: number;
  /** The id of the piece's row. Each star has a row of its own. */
  equipId: number;

  constructor({ id, equipId }: Pick<UserChildrenEquipInfo, 'id' | 'equipId'>) {
    this.id = id;
    this.equipId = equipId;
  }

  get config(): PieceRow | null {
    return Table.get('childrenEquipConfig', this.equipId);
  }
  get nextConfig(): PieceRow | null {
    return Table.get('childrenEquipConfig', this.config?.nextId ?? 0);
  }
  getLastConfig(): PieceRow | null {
    return Table.get('childrenEquipConfig', this.equipId - 1);
  }
  /** The slot that it fits. */
  get type(): number {
    return this.config?.type ?? 0;
  }
  get quality(): number {
    return this.config?.quality ?? 0;
  }
  get starLv(): number {
    return this.config?.starLv ?? 0;
  }
  get dressHero(): number {
    return getInstance('ZiNvService').getZiNvInfoByZiNvEquipId(this.id);
  }

  /** The other pieces that the next star uses up. */
  get copiesNeeded(): { equipId: number; count: number } {
    const [equipId = 0, count = 0] = ParseData1(this.config?.equipCost, ':');
    return { equipId, count };
  }
  /** The cost of the next star beside the other pieces; "" for none. */
  get starCost(): string {
    const cost = this.config?.starCost ?? '';
    return isGiven(cost) ? cost : '';
  }
}

/** The fragments of one kind of piece. */
export class ZiNvEquipDsModel extends FragmentStack<Row<'childrenEquipDebrisConfig'>> {
  get config(): Readonly<Row<'childrenEquipDebrisConfig'>> | null {
    return Table.get('childrenEquipDebrisConfig', this.id);
  }
}

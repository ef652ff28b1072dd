import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import type { MapLongLongInfo, Row } from '../../../schema/types.ts';

export type PieceRow = Readonly<Row<'zwsdEquipConfig'>>;

/** The star maps open with the star temple. */
export const STAR_MAP_FEATURE = 79;

export const MAPS = [1, 2, 3] as const;
/** The first map has one site less. */
export const sitesOf = (map: number): number => (map === 1 ? 6 : 7);

/** A piece of a kind, as an element of an award or a cost. */
export const pieceItem = (equipId: number): string => `${equipId}:${itemType.starEquip}:1`;

/** One piece that the player owns. If the tables don't know its kind, it fits no map and no site. */
export class XingChenEquipInfo {
  /** The server's number of this piece. It stays when the piece is advanced. */
  readonly id: number;
  readonly equipId: number;
  readonly config: PieceRow | null;
  readonly power: number;

  constructor({ key, value }: MapLongLongInfo) {
    this.id = key;
    this.equipId = value;
    this.config = Table.get('zwsdEquipConfig', value);
    this.power = this.config ? getInstance('PowerUtil').getPower(this.config) : 0;
  }

  get name(): string {
    return this.config?.name ?? '';
  }
  /** The map that the piece fits. */
  get type(): number {
    return this.config?.type ?? 0;
  }
  get siteId(): number {
    return this.config?.siteId ?? 0;
  }
  get quality(): number {
    return this.config?.quality ?? 0;
  }
  /** The piece's tier. */
  get classLv(): number {
    return this.config?.classLv ?? 0;
  }
  /** The cost of the next tier; "0" at the last one. */
  get cost(): string {
    return this.config?.cost ?? '0';
  }
  /** The experience that the piece gives when it strengthens its map. */
  get exp(): number {
    return this.config?.exp ?? 0;
  }
}

/** Sorts the best pieces first. */
export const sortVoid = (a: XingChenEquipInfo, b: XingChenEquipInfo): number =>
  b.quality - a.quality || b.classLv - a.classLv || a.siteId - b.siteId || a.equipId - b.equipId;
/** Sorts the worst pieces first, for giving them away to strengthen a map. */
export const sortVoid1 = (a: XingChenEquipInfo, b: XingChenEquipInfo): number =>
  a.quality - b.quality || a.classLv - b.classLv || a.siteId - b.siteId || a.equipId - b.equipId;

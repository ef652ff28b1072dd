import { getInstance, getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { IdNumInfo, Row } from '../../schema/types.ts';

export type PartRow = Readonly<Row<'applianceEquipConfig'>>;

/** The skip id of the place where parts come from. */
export const TO_RESEARCH = 126;

/** The positions of parts on a machine, and of heroes in its garrison. */
export const POSITIONS = [1, 2, 3, 4, 5, 6] as const;

/** The attributes of machines and parts. */
export type Strength = Readonly<Record<'hp' | 'atk' | 'def', number>>;
export const NO_STRENGTH: Strength = { hp: 0, atk: 0, def: 0 };

const POWER_FACTOR = 5;
/** The power of a machine or a part. */
export const machinePower = ({ hp, atk, def }: Strength): number =>
  getInstance('PowerUtil').getPower({ hp, atk, def }) * POWER_FACTOR;

/** All parts of one kind that the player has. */
export class ApplianceEquipInfo {
  readonly id: number;
  /** How many the player has, with those on machines. */
  myNum: number;

  constructor({ id, num }: Pick<IdNumInfo, 'id' | 'num'>) {
    this.id = id;
    this.myNum = num;
  }

  /** How many are spare, without those on machines. */
  getMyNum(): number {
    return Math.max(0, this.myNum - getInstance2('ApplianceService').getWearNumById(this.id));
  }
  getConfig(): PartRow | null {
    return Table.get('applianceEquipConfig', this.id);
  }
  /** The position that it fits. */
  getEquipType(): number {
    return this.getConfig()?.equipType ?? 0;
  }
  getQuailty(): number {
    return this.getConfig()?.quality ?? 0;
  }
}

export const bestFirst = (a: ApplianceEquipInfo, b: ApplianceEquipInfo): number =>
  b.getQuailty() - a.getQuailty() || a.getEquipType() - b.getEquipType() || a.id - b.id;

import { getInstance, getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { IdNumInfo, Row } from '../../schema/types.ts';

export type PartRow = Readonly<Row<'applianceEquipConfig'>>;

/** Skip id of where parts come from. */
export const TO_RESEARCH = 126;

/** Of the parts on a machine, and of the heroes in its garrison. */
export const POSITIONS = [1, 2, 3, 4, 5, 6] as const;

/** What machines and parts give. */
export type Strength = Readonly<Record<'hp' | 'atk' | 'def', number>>;
export const NO_STRENGTH: Strength = { hp: 0, atk: 0, def: 0 };

const POWER_FACTOR = 5;
/** Of a machine or a part. */
export const machinePower = ({ hp, atk, def }: Strength): number =>
  getInstance('PowerUtil').getPower({ hp, atk, def }) * POWER_FACTOR;

/** All parts of one kind that the player has. */
export class ApplianceEquipInfo {
  readonly id: number;
  /** With those that machines wear. */
  myNum: number;

  constructor({ id, num }: Pick<IdNumInfo, 'id' | 'num'>) {
    this.id = id;
    this.myNum = num;
  }

  /** Without those that machines wear. */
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

import { ParseData } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type SlotRow = Readonly<Row<'applianceSlotConfig'>>;

const isFree = ({ cost }: SlotRow): boolean => cost === '0';

/** The launch slots that the player has unlocked, with the machine in each. */
export class LaunchSlots {
  /** The machine in each slot; 0 for none. Slots that are open from the start may be missing. */
  readonly #machines: ReadonlyMap<number, number>;

  /** Takes the server's text: "slot:machine" entries joined by "#". */
  constructor(text = '') {
    this.#machines = new Map(ParseData(text).map(([slotId = 0, machineId = 0]) => [slotId, machineId]));
  }

  machineIn(slotId: number): number {
    return this.#machines.get(slotId) ?? 0;
  }
  slotOf(machineId: number): number {
    return [...this.#machines].find(([, id]) => machineId && id === machineId)?.[0] ?? 0;
  }
  isUnlocked(row: SlotRow): boolean {
    return isFree(row) || this.#machines.has(row.id);
  }
  /** The same slots without a machine. */
  without(machineId: number): LaunchSlots {
    const left = [...this.#machines].map(([slotId, id]) => `${slotId}:${id === machineId ? 0 : id}`);
    return new LaunchSlots(left.join('#'));
  }

  count(): { free: number; unlocked: number } {
    const unlocked = Table.getAll('applianceSlotConfig').filter((row) => this.isUnlocked(row));
    return { free: unlocked.filter(({ id }) => !this.machineIn(id)).length, unlocked: unlocked.length };
  }
  /** The slots from which the player chooses: one free slot, then the occupied and the locked ones. */
  offered(): SlotRow[] {
    const rows = Table.getAll('applianceSlotConfig');
    return [
      ...rows.filter((row) => this.isUnlocked(row) && !this.machineIn(row.id)).slice(0, 1),
      ...rows.filter((row) => this.machineIn(row.id)),
      ...rows.filter((row) => !this.isUnlocked(row)),
    ];
  }
}

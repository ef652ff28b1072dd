import { clamp } from '../../core/clamp.ts';
import { getInstance2 } from '../../core/registry.ts';
import type { ApplianceEquipInfo } from './parts.ts';

/** The spare parts that the player has chosen to use up: how many of each kind, in the order of his choice. */
export class PartChoice {
  /** How many are chosen, by part id. */
  readonly #counts = new Map<number, number>();

  /** How many are chosen of a part. Never more than are spare, since the player may have put some on a machine. */
  countOf(part: ApplianceEquipInfo): number {
    return Math.min(this.#counts.get(part.id) ?? 0, part.getMyNum());
  }
  get parts(): [part: ApplianceEquipInfo, count: number][] {
    return [...this.#counts.keys()].flatMap((id): [ApplianceEquipInfo, number][] => {
      const part = getInstance2('ApplianceService').getEquipInfo(id);
      const count = part ? this.countOf(part) : 0;
      return part && count ? [[part, count]] : [];
    });
  }
  get total(): number {
    return this.parts.reduce((sum, [, count]) => sum + count, 0);
  }

  change(part: ApplianceEquipInfo, by: number): void {
    this.#counts.set(part.id, clamp(this.countOf(part) + by, 0, part.getMyNum()));
  }
  /** Chooses up to `room` more of these parts, in their order. Returns how many there were. */
  fill(parts: readonly ApplianceEquipInfo[], room: number): number {
    let left = room;
    for (const part of parts) {
      const taken = Math.min(part.getMyNum() - this.countOf(part), left);
      if (taken > 0) this.change(part, taken);
      left -= taken;
    }
    return room - left;
  }
  clear(): void {
    this.#counts.clear();
  }
}

/** Parts in the form that requests have: "id:count" entries joined by "#". */
export const partsText = (parts: readonly (readonly [ApplianceEquipInfo, number])[]): string =>
  parts.map(([{ id }, count]) => `${id}:${count}`).join('#');

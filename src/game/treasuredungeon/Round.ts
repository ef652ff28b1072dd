import { idsIn } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { MapStringInfo } from '../../schema/types.ts';

/** What the player has done and gathered in the current round. The next one begins with a new record. */
export class Round {
  /** When the round ends, in ms; 0 until the server has told its state. */
  resetTime = 0;
  /** The present layer, from 1 on; 0 until the server has told it. */
  currLayer = 0;
  startLayer = 0;
  /** Elixirs (`yao`) and runes (`fu`): how many the player holds, and below, how many he has used. */
  yaoNum = 0;
  fuNum = 0;
  yaoUseNum = 0;
  fuUseNum = 0;
  /** How many merchants can be summoned. */
  merchantNum = 0;
  /** Whether the sweep at the start of the round is done. */
  isSaoDang = false;
  /** The ids of the buffs' talents, joined by ":". */
  addUpBuff = '';
  /** Ids of the awards that were claimed for defeated guards. */
  readonly guardAward = new Set<number>();
  /** The plots that are done with, by layer. */
  readonly locationMap = new Map<number, readonly number[]>();

  get location(): readonly number[] {
    return this.locationMap.get(this.currLayer) ?? [];
  }
  /** How many plots are done with, in all layers. */
  get doneCount(): number {
    return [...this.locationMap.values()].flat().length;
  }
  /** Takes the server's list of plots that are done with. An empty list tells nothing, and changes nothing. */
  setLocationMap(entries: readonly MapStringInfo[]): void {
    if (!entries.length) return;
    this.locationMap.clear();
    for (const { key, value } of entries) this.locationMap.set(Number(key), idsIn(value));
  }
  markDone(layer: number, plots: readonly number[]): void {
    this.locationMap.set(layer, [...new Set([...(this.locationMap.get(layer) ?? []), ...plots])]);
  }

  /** What the buffs add to everybody's defence, attack and health, in percent. */
  get buffInfo(): { defence: number; attack: number; health: number } {
    const talents = idsIn(this.addUpBuff).filter(Boolean);
    const sum = { defence: 0, attack: 0, health: 0 };
    for (const id of talents) {
      const talent = Table.get('talentConfig', id);
      sum.defence += talent?.defPercent ?? 0;
      sum.attack += talent?.atkPercent ?? 0;
      sum.health += talent?.hpPercent ?? 0;
    }
    return sum;
  }
}

import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import type { IdNumInfo } from '../../schema/types.ts';
import { ApplianceEquipInfo, bestFirst } from './parts.ts';

/** A cell of the bag. */
export interface PackCell {
  equipId: number;
  quality: number;
  /** An empty cell that only fills the bag. */
  noProp: boolean;
}

const BAG = { least: 48, row: 6 } as const;

/** The parts that the player has, in the order in which the server has named them. */
export class PartStock {
  readonly #state = playerData(() => ({ parts: [] as ApplianceEquipInfo[] }));

  replace(counts: readonly IdNumInfo[]): void {
    this.#state.parts = counts.map((it) => new ApplianceEquipInfo(it));
  }
  add(id: number, by: number): void {
    const part = this.get(id);
    if (part) part.myNum += by;
    else if (by > 0) this.#state.parts.push(new ApplianceEquipInfo({ id, num: by }));
    else return;
    Message.send(MsgCMD.APPLIANCE_YCRED);
  }

  get all(): readonly ApplianceEquipInfo[] {
    return this.#state.parts;
  }
  get(id: number): ApplianceEquipInfo | undefined {
    return this.all.find((part) => part.id === id);
  }
  /** The kinds of parts of which at least one isn't on a machine. */
  get spare(): ApplianceEquipInfo[] {
    return this.all.filter((part) => part.getMyNum() > 0);
  }

  getPackList(): PackCell[] {
    if (!this.all.length) return [];
    const cells = this.spare
      .sort(bestFirst)
      .map((part) => ({ equipId: part.id, quality: part.getQuailty(), noProp: false }));
    const blanks = cells.length < BAG.least ? BAG.least - cells.length : BAG.row - (cells.length % BAG.row);
    return [...cells, ...Array.from({ length: blanks }, () => ({ equipId: 0, quality: 0, noProp: true }))];
  }
}

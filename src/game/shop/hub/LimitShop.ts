import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import type { Replies } from '../../../schema/types.ts';
import { CountedShop } from './CountedShop.ts';
import { type Commodity, shopGroup } from './shops.ts';

export interface LimitedCommodity extends Commodity {
  /** The progress that unlocks the goods. */
  conditionNum: number;
}

/** Base of the shops whose goods unlock with the player's progress in a mode. */
export abstract class LimitShop extends CountedShop {
  #progress = 0;
  /** The words around the progress in a condition, such as "通天塔通关" and "层". */
  protected abstract readonly words: { prefix: string; unit: string };

  constructor(id: number) {
    super(shopGroup.limited, id);
  }

  protected get progress(): number {
    return this.#progress;
  }
  /** Makes the shop redraw, because the progress may unlock goods. */
  protected set progress(progress: number) {
    this.#progress = progress;
    Message.send(MsgCMD.SHOP_GET_MSG);
  }

  protected abstract rows(): readonly LimitedCommodity[];

  goods(): Commodity[] {
    const { prefix, unit } = this.words;
    const lockOf = (need: number) => ({ words: prefix + need + unit, progress: `(${this.progress}/${need}${unit})` });
    return this.rows().map((row) =>
      this.progress < row.conditionNum ? { ...row, lock: lockOf(row.conditionNum) } : row,
    );
  }

  override takeState(state: Replies[31312]): void {
    super.takeState(state);
    this.progress = state.progress;
  }
  getSpeedNum(): number {
    return this.progress;
  }
  /** Adds to the progress. A mode that reports its total overrides it. */
  setSpeedNum(gained: number): void {
    this.progress += gained;
  }
}

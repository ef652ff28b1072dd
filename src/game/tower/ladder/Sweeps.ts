import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, silentForAssistant } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../common/cost.ts';
import type { Floor } from '../tables.ts';
import type { Ladder } from './Ladder.ts';

interface SweepRules {
  /** Names of the settings: free and bought sweeps in a day, and the prices of the bought ones, joined by ",". */
  free: string;
  paid: string;
  prices: string;
  send(): void;
}

export interface Swept {
  award: string;
  cost: string;
  mopUpCount: number;
}

const settings = () => getInstance('GameConfigControl');

/** A tower's daily sweeps, each of which brings the sweep award of the highest cleared floor. */
export class Sweeps {
  readonly ladder: Ladder;
  /** The sweeps made today, free and bought ones together. */
  mopUpCount = 0;

  readonly #rules: SweepRules;

  constructor(ladder: Ladder, rules: SweepRules) {
    this.ladder = ladder;
    this.#rules = rules;
  }

  get freeMax(): number {
    return settings().getValToNum(this.#rules.free);
  }
  get freeLeft(): number {
    return Math.max(this.freeMax - this.mopUpCount, 0);
  }
  get paidLeft(): number {
    return Math.max(settings().getValToNum(this.#rules.paid) - this.#bought, 0);
  }
  get isUsedUp(): boolean {
    return this.freeLeft + this.paidLeft === 0;
  }
  get #bought(): number {
    return Math.max(this.mopUpCount - this.freeMax, 0);
  }
  /** The cost of the next sweep; "" while it is free. */
  get cost(): string {
    return this.freeLeft ? '' : this.#priceOf(this.#bought);
  }
  /** The prices of the sweeps that can still be bought today. */
  get prices(): string[] {
    return Array.from({ length: this.paidLeft }, (_, i) => this.#priceOf(this.#bought + i));
  }
  #priceOf(index: number): string {
    const prices = settings().getVal(this.#rules.prices).split(',');
    return prices[index] ?? prices.at(-1) ?? '';
  }
  get floor(): Floor | null {
    return this.ladder.floor(this.ladder.cleared);
  }
  get award(): string {
    return this.floor?.awardMopUp ?? '';
  }

  /** Type 1: the free sweeps that are left, as in "1/2". Any other type: those that can still be bought. */
  getMopUpLab(type = 1): { txt: string; color: string } {
    const txt = type === 1 ? `${this.freeLeft}/${this.freeMax}` : String(this.paidLeft);
    return { txt, color: this.paidLeft > 0 ? '#00ff00' : '#ff0000' };
  }

  /** Whether the player can make a sweep. If not, he is told why. */
  check(): boolean {
    if (!this.floor) TipsControl.show(T.NIGHTMARE4);
    else if (this.isUsedUp) TipsControl.show(T.TOWER14);
    else return checkCost(this.cost);
    return false;
  }
  saoDang(): void {
    if (this.check()) this.#rules.send();
  }
  /** The cost is the one that the reply names, and not the client's own `cost`. */
  mopUpCall({ award, cost, mopUpCount }: Swept): void {
    this.mopUpCount = mopUpCount;
    MaterilDataManager.add(award, USEIngotMsg.TOWER_MOPUP, silentForAssistant());
    MaterilDataManager.sub(cost, USEIngotMsg.TOWER_MOPUP);
    Message.send(MsgCMD.TOWER_MOPUP);
  }

  newDay(): void {
    this.mopUpCount = 0;
    Message.send(MsgCMD.TOWER_MSG);
  }
}

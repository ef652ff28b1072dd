import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';

/** How many tries of a dungeon one sweep of several dungeons uses. */
export interface Share {
  readonly type: number;
  readonly free: number;
  /** How many tries are bought for the sweep. */
  readonly cost: number;
}

interface Tries {
  /** The free tries that a sweep can use, and those that can be bought for it. */
  spareTries(type: number): Pick<Share, 'free' | 'cost'>;
}

/** What the player has chosen for one sweep of several dungeons. */
export class OnceSweep {
  readonly #state = playerData(() => ({ shares: [] as readonly Share[] }));
  readonly #tries: Tries;

  constructor(tries: Tries) {
    this.#tries = tries;
  }

  get onceArr(): readonly Share[] {
    return this.#state.shares;
  }
  /** Begins anew with these dungeons, for none of which a sweep is chosen yet. */
  onceInit(types: readonly number[]): void {
    this.#state.shares = types.map((type) => ({ type, free: 0, cost: 0 }));
  }
  mostOf(type: number): number {
    const { free, cost } = this.#tries.spareTries(type);
    return free + cost;
  }
  /** Chooses how often to sweep a dungeon. Free tries are used first, and then bought ones. */
  choose(type: number, count: number, mostBought = count): void {
    const spare = this.#tries.spareTries(type);
    const free = Math.min(count, spare.free);
    this.changeOnce(type, free, Math.min(count - free, spare.cost, mostBought));
  }
  /** Fits the choice to tries that have changed. It never buys more tries than the player has chosen to buy. */
  renew(): void {
    for (const { type, free, cost } of this.onceArr) this.choose(type, free + cost, cost);
  }
  changeOnce(type: number, free: number, cost: number): void {
    this.#state.shares = this.onceArr.map((it) => (it.type === type ? { type, free, cost } : it));
    Message.send(MsgCMD.DAYCOPY_CHANGE_ONCE);
  }

  get bought(): number {
    return this.onceArr.reduce((sum, { cost }) => sum + cost, 0);
  }
  /** The fields of the sweep's request; `passMsg` is "" if nothing is chosen. */
  get request(): { passMsg: string; num: number } {
    const counts = this.onceArr
      .map(({ type, free, cost }) => ({ type, num: free + cost }))
      .filter(({ num }) => num > 0);
    return {
      passMsg: counts.map(({ type, num }) => `${type}:${num}`).join('#'),
      num: counts.reduce((sum, { num }) => sum + num, 0),
    };
  }
}

import { playerData } from '../../../core/playerData.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Claim } from '../../../game/common/claimRow.ts';
import { type ClaimState, claimState } from '../../../game/common/claimState.ts';
import { fillIn } from '../../../ui/TipsControl.ts';

/** A row of a contest's table of bet levels: the award that waits at a level. */
interface BetLevel {
  id: number;
  lv: number;
  /** The experience that the level needs, counted from 0. */
  exp: number;
  award: string;
  title?: string;
}

interface Options<Level extends BetLevel> {
  rows(): readonly Level[];
  /** Sends the request for a level's award. */
  claim(row: Level): void;
}

/** The level that bets raise, and its awards. */
export class BetLevels<Level extends BetLevel = BetLevel> {
  readonly #options: Options<Level>;
  readonly #state = playerData(() => ({ exp: 0, claimed: [] as readonly number[], isKnown: false }));

  constructor(options: Options<Level>) {
    this.#options = options;
  }

  get exp(): number {
    return this.#state.exp;
  }
  set exp(exp: number) {
    this.#state.exp = exp;
  }
  /** The rows whose awards were claimed. */
  get claimed(): readonly number[] {
    return this.#state.claimed;
  }
  set claimed(ids: readonly number[]) {
    Object.assign(this.#state, { claimed: ids, isKnown: true });
  }

  /** The row of the level that the player has; none while he has no experience for the first. */
  getExpInfo(): Level | undefined {
    return this.#options.rows().findLast(({ exp }) => exp <= this.exp);
  }
  #stateOf({ id, lv }: Level): ClaimState {
    return claimState(this.#state.isKnown && lv <= (this.getExpInfo()?.lv ?? 0), this.claimed.includes(id));
  }
  getLvRed(): boolean {
    return this.#options.rows().some((row) => this.#stateOf(row) === 'claimable');
  }
  claim(row: Level): void {
    if (this.#stateOf(row) === 'claimable') this.#options.claim(row);
  }

  /** A page of `BetAwards`. */
  readonly page = {
    claims: (): Claim[] =>
      this.#options.rows().map((row) => ({
        title: row.title || fillIn(T.BET_LEVEL_AWARD, [row.lv]),
        award: row.award,
        state: this.#stateOf(row),
        claim: () => this.claim(row),
      })),
    status: (): string => {
      const lv = this.getExpInfo()?.lv ?? 0;
      const next = this.#options.rows().find(({ exp }) => exp > this.exp);
      return next ? fillIn(T.BET_LEVEL, [lv, next.exp - this.exp]) : fillIn(T.BET_LEVEL_TOP, [lv]);
    },
  };
}

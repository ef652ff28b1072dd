/** The holders of a contest's ranks. A player holds one rank at most. Ranks without a player belong to the computer. */
export class Holders {
  readonly #byRank = new Map<number, number>();
  readonly #byUser = new Map<number, number>();

  /** The player who holds a rank; 0: the computer. */
  holderOf(rank: number): number {
    return this.#byRank.get(rank) ?? 0;
  }
  /** The rank that a player holds; 0: none. */
  rankOf(userId: number): number {
    return this.#byUser.get(userId) ?? 0;
  }

  /** Gives a rank to a player, or with 0 to the computer. The last holder then has no rank, until he is given one. */
  give(rank: number, userId: number): void {
    this.#byUser.delete(this.holderOf(rank));
    this.#byRank.delete(this.rankOf(userId));
    this.#byRank.delete(rank);
    if (!userId) return;
    this.#byRank.set(rank, userId);
    this.#byUser.set(userId, rank);
  }
}

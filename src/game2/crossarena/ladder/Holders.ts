/** Who holds which rank of the ladder. A player holds one rank at most; a rank that nobody holds is the computer's. */
export class Holders {
  readonly #byRank = new Map<number, number>();
  readonly #byUser = new Map<number, number>();

  /** 0: the computer. */
  holderOf(rank: number): number {
    return this.#byRank.get(rank) ?? 0;
  }
  /** 0: he holds none. */
  rankOf(userId: number): number {
    return this.#byUser.get(userId) ?? 0;
  }

  /** Whoever held the rank holds none until he is given another. With 0 it is the computer's. */
  give(rank: number, userId: number): void {
    this.#byUser.delete(this.holderOf(rank));
    this.#byRank.delete(this.rankOf(userId));
    this.#byRank.delete(rank);
    if (!userId) return;
    this.#byRank.set(rank, userId);
    this.#byUser.set(userId, rank);
  }
}

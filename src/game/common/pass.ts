/** The rules of a pass: rows that progress reaches, each with an award for everybody and one for buyers. */

export interface PassRow {
  id: number;
  award: string;
  superAward: string;
}

/** Which awards of a row the player has claimed. */
export interface Claimed {
  common: boolean;
  advanced: boolean;
}

/** `needsPass`: the common award is claimed, and the advanced one waits for a purchase. */
export type PassRowState = 'unreached' | 'claimable' | 'needsPass' | 'finished';

export interface PassRules<Row> {
  /** In the order of their thresholds. */
  rows(): readonly Row[];
  threshold(row: Row): number;
  progress(): number;
  isBought(): boolean;
  /** Sends the claim. Its reply handler calls `replaceMarks`, `addMarks` or `markClaimed`. */
  request(rows: readonly Row[]): void;
  /** Whether the server has told what is claimed. Left out if it always does so by itself. */
  told?: { readonly isKnown: boolean };
  /** Whether a reached row still has something for a buyer. Left out: while either award is unclaimed. */
  isOpenToBuyer?(claimed: Claimed): boolean;
}

/** Rows that stay in sight above the first claimable one. */
const ROWS_ABOVE = 2;

/**
 * Holds the player's claim marks, so a control keeps it in its `playerData`.
 *
 *     new Pass({ rows, threshold, progress, isBought, told, request, isOpenToBuyer });
 */
export class Pass<Row extends PassRow> {
  readonly rules: PassRules<Row>;
  #common = new Set<number>();
  #advanced = new Set<number>();

  constructor(rules: PassRules<Row>) {
    this.rules = rules;
  }

  /** Whether the claims are known. Until then each reached row looks unclaimed. */
  get isKnown(): boolean {
    return this.rules.told?.isKnown ?? true;
  }

  // ---- claim marks

  /** For a server that lists all claimed rows. */
  replaceMarks(common: readonly number[], advanced: readonly number[]): void {
    this.#common = new Set(common);
    this.#advanced = new Set(advanced);
  }
  addMarks(common: readonly number[], advanced: readonly number[]): void {
    this.replaceMarks([...this.#common, ...common], [...this.#advanced, ...advanced]);
  }
  /** For a reply that lists nothing: a claim takes all that the player is entitled to. */
  markClaimed(ids: readonly number[]): void {
    this.addMarks(ids, this.rules.isBought() ? ids : []);
  }
  claimedOf({ id }: Row): Claimed {
    return { common: this.#common.has(id), advanced: this.#advanced.has(id) };
  }

  // ---- rows

  isReached(row: Row, bonus = 0): boolean {
    return this.rules.progress() + bonus >= this.rules.threshold(row);
  }
  stateOf(row: Row): PassRowState {
    const claimed = this.claimedOf(row);
    const isFinished = claimed.common && claimed.advanced;
    if (isFinished) return 'finished';
    if (!this.isReached(row)) return 'unreached';
    if (!this.rules.isBought()) return claimed.common ? 'needsPass' : 'claimable';
    return (this.rules.isOpenToBuyer?.(claimed) ?? true) ? 'claimable' : 'finished';
  }
  claimable(): Row[] {
    return this.rules.rows().filter((row) => this.stateOf(row) === 'claimable');
  }
  hasRed(): boolean {
    return this.isKnown && this.rules.rows().some((row) => this.stateOf(row) === 'claimable');
  }
  finishedLast(): Row[] {
    const rows = this.rules.rows();
    const isFinished = (row: Row) => this.stateOf(row) === 'finished';
    return [...rows.filter((row) => !isFinished(row)), ...rows.filter(isFinished)];
  }
  /** The index at which a list in the order of the table opens. */
  firstShown(): number {
    return Math.max(0, this.rules.rows().findIndex((row) => this.stateOf(row) === 'claimable') - ROWS_ABOVE);
  }

  claim(row: Row): void {
    if (this.stateOf(row) === 'claimable') this.rules.request([row]);
  }
  claimAll(): void {
    if (this.hasRed()) this.rules.request(this.claimable());
  }

  // ---- what a purchase brings

  /** The advanced awards of the reached rows, and both awards of those that the purchase's `bonus` reaches. */
  awardOnBuying(bonus = 0): string {
    const rows = this.rules.rows().filter((row) => this.isReached(row, bonus));
    return joinAwards(rows.flatMap((row) => (this.isReached(row) ? [row.superAward] : [row.award, row.superAward])));
  }
  advancedAwards(): string {
    return joinAwards(this.rules.rows().map((row) => row.superAward));
  }
}

/** Leaves out "" and "0". */
export const joinAwards = (awards: readonly string[]): string => awards.filter((it) => it.includes(':')).join('#');

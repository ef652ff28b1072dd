/** The amounts that must be paid on one day. */
export interface Amounts {
  /** To sign in. */
  sign: number;
  /** Beyond that, for each chance to make up a missed day. */
  step: number;
}

const chancesAt = (paid: number, { sign, step }: Amounts): number =>
  step > 0 ? Math.floor(Math.max(0, paid - sign) / step) : 0;

/** The make-up chances that a payment earns, on top of what was paid before on that day. */
export const chancesEarned = (before: number, price: number, amounts: Amounts): number =>
  chancesAt(before + price, amounts) - chancesAt(before, amounts);

/** What is left to pay for the day's next make-up chance. */
export const toNextChance = (paid: number, amounts: Amounts): number =>
  amounts.sign + (chancesAt(paid, amounts) + 1) * amounts.step - paid;

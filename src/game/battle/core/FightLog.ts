type Word = string | number;

/** What a fight has decided, for whoever has to find out why. It becomes text only when somebody asks. */
export class FightLog {
  /** Three words for each line. */
  readonly #words: Word[] = [];

  write(subject: Word, what: Word, value: Word = ''): void {
    this.#words.push(subject, what, value);
  }

  /** Every line ends in "#". */
  get text(): string {
    return this.#words.map((word, index) => (index % 3 === 2 ? `${word}#` : word)).join('');
  }
}

/**
 * The pages of a ranking that have come. The first page tells how many rows a full one has. Since the ranking changes
 * meanwhile, a rank can stand on two pages: then only its first row is kept. Rows without a rank all stay.
 */
export class RankPages<Row extends { rank: number }> {
  readonly #pages: readonly (readonly Row[])[];
  readonly rows: readonly Row[];
  /** The page to ask for next; undefined: the last one wasn't full or only repeats others, so there is none. */
  readonly next: number | undefined;

  constructor(...pages: (readonly Row[])[]) {
    this.#pages = pages;
    const taken = new Set<number>();
    const added = pages.map((page) => {
      const rows = page.filter(({ rank }) => !taken.has(rank));
      for (const { rank } of rows) if (rank > 0) taken.add(rank);
      return rows;
    });
    this.rows = added.flat();
    const isLastFull = pages.at(-1)?.length === pages[0]?.length;
    this.next = isLastFull && added.at(-1)?.length ? pages.length + 1 : undefined;
  }

  /**
   * The ranking with one more page. Page 1 begins it anew, a page that comes again replaces its rows, and one that
   * doesn't follow the last is left out.
   */
  with(page: number, rows: readonly Row[]): RankPages<Row> {
    return page > this.#pages.length + 1 ? this : new RankPages(...this.#pages.slice(0, page - 1), rows);
  }
  /** Whether any page has come. Before that, nobody knows who is ranked. */
  get isTold(): boolean {
    return this.#pages.length > 0;
  }
}

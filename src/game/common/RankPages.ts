/**
 * What has come of a ranking, page by page. The first page tells how many rows a full one has. While it changes, a place
 * can come on two pages: the first holds.
 */
export class RankPages<Row extends { rank: number }> {
  readonly #pages: readonly (readonly Row[])[];
  readonly rows: readonly Row[];

  constructor(...pages: (readonly Row[])[]) {
    this.#pages = pages;
    const places = new Map<number, readonly Row[]>();
    for (const page of pages) for (const { rank } of page) if (!places.has(rank)) places.set(rank, page);
    this.rows = pages.flatMap((page) => page.filter(({ rank }) => places.get(rank) === page));
  }

  /**
   * With one more page. Page 1 begins the ranking anew, a page that comes again replaces its rows, and one that doesn't
   * follow the last is left out.
   */
  with(page: number, rows: readonly Row[]): RankPages<Row> {
    return page > this.#pages.length + 1 ? this : new RankPages(...this.#pages.slice(0, page - 1), rows);
  }
  /** The page to ask for next; undefined: the last one wasn't full, so there is none. */
  get next(): number | undefined {
    const [first, last] = [this.#pages[0], this.#pages.at(-1)];
    return first?.length && last?.length === first.length ? this.#pages.length + 1 : undefined;
  }
}

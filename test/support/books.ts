/** The client's side of the comparison with the stand-in. Runs in a test and in a page alike. */
import { heldCount } from '../../src/game/bag/items/holdings.ts';
import type { Books } from '../../standin/server/books.ts';

/**
 * What a file in `test/books/` exports as `books`: for each `book` of the stand-in, how the client reads the same. Things
 * are counted without one, unless it has a line such as "item 1:19".
 * Nothing where it is only asked for by a window that hasn't opened.
 */
export type ClientBooks = Record<string, () => unknown>;

const files = Promise.all(
  Object.values(import.meta.glob<ClientBooks>('../books/*.ts', { import: 'books' })).map((load) => load()),
);

const sortKeys = (_key: string, value: unknown): unknown =>
  value && typeof value === 'object' && !Array.isArray(value)
    ? Object.fromEntries(Object.entries(value).sort(([one], [other]) => one.localeCompare(other)))
    : value;

function written(read: () => unknown): string | undefined {
  try {
    return JSON.stringify(read(), sortKeys);
  } catch (error) {
    return `${error}`;
  }
}

export interface Difference {
  /** The thing or the book. */
  subject: string;
  text: string;
}

/** Where the client holds something else than the stand-in. */
export async function differences({ items, others }: Books): Promise<Difference[]> {
  const books: ClientBooks = Object.assign({}, ...(await files));
  const compare = (subject: string, theirs: unknown, read: () => unknown): Difference[] => {
    const [client, standin] = [written(read), written(() => theirs)];
    if (client === undefined) return [];
    return client === standin
      ? []
      : [{ subject, text: `${subject}: the client has ${client}, the stand-in ${standin}` }];
  };
  return [
    ...items.flatMap(({ id, type, num }) => {
      const subject = `item ${id}:${type}`;
      return compare(subject, num, books[subject] ?? (() => heldCount(id, type)));
    }),
    ...Object.entries(others).flatMap(([name, theirs]) =>
      compare(`book "${name}"`, theirs, books[name] ?? (() => 'no such book in test/books/')),
    ),
  ];
}

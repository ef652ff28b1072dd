/** Compares what the client holds with the stand-in's books. Runs in a test and in a page alike. */
import { heldCount } from '../../src/game/bag/items/holdings.ts';
import type { Books } from '../../standin/server/books.ts';

/**
 * What a file in `test/books/` exports as `books`: for each `book` of the stand-in, a function that reads the same from
 * the client. It returns undefined for what only a window asks for that hasn't opened. Things need no function, because
 * the client counts them alike; an exception has a line such as "item 1:19".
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
  /** The name of the thing or the book. */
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

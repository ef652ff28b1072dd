import { Table } from './Table.ts';

/** Some keys hold amounts that the game works out, so there is no end to them. */
const MOST_KNOWN = 5000;

/**
 * Remembers what follows from the design tables alone, for each key, until there are other tables. For questions that
 * red dots ask all the time:
 *
 *     const levelsOf = fromTables((quality: number) => Table.findArrByObj('mountLvConfig', { quality }));
 */
export function fromTables<Answer extends object | string | number | null>(ask: () => Answer): () => Answer;
export function fromTables<Key extends string | number, Answer extends object | string | number | null>(
  ask: (key: Key) => Answer,
): (key: Key) => Answer;
export function fromTables(ask: (key: unknown) => unknown) {
  const known = { edition: -1, answers: new Map<unknown, unknown>() };
  return (key: unknown) => {
    if (known.edition !== Table.edition || known.answers.size === MOST_KNOWN) {
      known.edition = Table.edition;
      known.answers.clear();
    }
    const there = known.answers.get(key);
    if (there !== undefined) return there;
    const answer = ask(key);
    known.answers.set(key, answer);
    return answer;
  };
}

/** Answers of a feature that is locked or empty. The type says what callers pass: `no<[heroId: number]>()`. */
export const no =
  <Given extends readonly unknown[] = []>() =>
  (..._: Given): boolean =>
    false;
export const zero =
  <Given extends readonly unknown[] = []>() =>
  (..._: Given): number =>
    0;
export const blank =
  <Given extends readonly unknown[] = []>() =>
  (..._: Given): string =>
    '';
export const empty =
  <Item, Given extends readonly unknown[] = []>() =>
  (..._: Given): Item[] => [];
export const none =
  <Answer, Given extends readonly unknown[] = []>() =>
  (..._: Given): Answer | undefined =>
    undefined;
/** For what is done, not asked. */
export const nothing =
  <Given extends readonly unknown[] = []>() =>
  (..._: Given): void => {};

const waiting = new WeakSet<object>();
/**
 * For what counts although its service isn't there yet: such a call waits for it. Not for state that the service
 * requests when it comes.
 */
export function later<Given extends readonly unknown[] = []>(): (..._: Given) => void {
  const ignore = nothing<Given>();
  waiting.add(ignore);
  return ignore;
}
export const isForLater = (answer: object): boolean => waiting.has(answer);

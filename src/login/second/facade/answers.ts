/** Answers for features that are locked or not loaded. The type says what callers pass: `no<[heroId: number]>()`. */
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
/** For calls that return nothing. */
export const nothing =
  <Given extends readonly unknown[] = []>() =>
  (..._: Given): void => {};

const waiting = new WeakSet<object>();
/**
 * For calls that mustn't be lost: they wait until their service is there. Not for state that the service requests by
 * itself when it comes.
 */
export function later<Given extends readonly unknown[] = []>(): (..._: Given) => void {
  const ignore = nothing<Given>();
  waiting.add(ignore);
  return ignore;
}
export const isForLater = (answer: object): boolean => waiting.has(answer);

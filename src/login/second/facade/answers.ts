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

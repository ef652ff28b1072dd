/** Two characters stand apart, so that they fill a button or a title. */
export const spaced = (words: string): string =>
  /^[\u4e00-\u9fff]{2}$/.test(words) ? `${words[0]} ${words[1]}` : words;

/** Signs of which several can make up one emoji. */
const OF_EMOJI = /[\u200d\u20e3\ufe0f\ud800-\udfff]/;
/** Older browsers have none. They take such an emoji apart. */
const segmenter = globalThis.Intl?.Segmenter && new Intl.Segmenter();

/** The letters as a reader counts them. */
export function lettersOf(text: string): Iterable<string> {
  if (!segmenter || !OF_EMOJI.test(text)) return text;
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}

/** As many whole letters as fit into so many units of a string's length. */
export function beginningOf(text: string, length: number): string {
  if (text.length <= length) return text;
  const end = segmenter?.segment(text).containing(length)?.index;
  return end === undefined ? text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '') : text.slice(0, end);
}

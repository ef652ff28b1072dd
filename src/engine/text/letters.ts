/** Signs of which several can make up one emoji. */
const OF_EMOJI = /[\u200d\u20e3\ufe0f\ud800-\udfff]/;
let segmenter: Intl.Segmenter | undefined;

/** Nothing for plain text, and in older browsers, which take emoji apart. Making a segmenter takes some ms. */
function segmentsOf(text: string): Intl.Segments | undefined {
  if (!globalThis.Intl?.Segmenter || !OF_EMOJI.test(text)) return undefined;
  segmenter ??= new Intl.Segmenter();
  return segmenter.segment(text);
}

/** The letters as a reader counts them. */
export function lettersOf(text: string): Iterable<string> {
  const segments = segmentsOf(text);
  return segments ? Array.from(segments, ({ segment }) => segment) : text;
}

/** As many whole letters as fit into so many units of a string's length. */
export function beginningOf(text: string, length: number): string {
  if (text.length <= length) return text;
  const end = segmentsOf(text)?.containing(length)?.index ?? length;
  return text.slice(0, end).replace(/[\uD800-\uDBFF]$/, '');
}

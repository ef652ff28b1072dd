/** Lists and maps that tables and replies carry as text: "id:type:num#id:type:num". Nothing here ever fails. */

type Text = string | number | undefined | null;

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** Whether a text column says something: "0" and the empty text are none. */
export const isGiven = (column: string | undefined): column is string => Boolean(column) && column !== '0';

const pieces = <T>(text: Text, element: string, piece: string, read: (piece: string) => T): T[][] =>
  isText(text) ? text.split(element).map((it) => it.split(piece).map(read)) : [];

/** Lists of numbers. An empty piece is 0, and one that isn't a number is NaN. */
export const ParseData = (text: Text): number[][] => pieces(text, '#', ':', Number);

/** One list of numbers. What isn't a text comes back as it is. */
export function ParseData1(text: string | undefined | null, separator?: string): number[];
export function ParseData1<T>(text: T, separator?: string): T;
export function ParseData1(text: unknown, separator = '#'): unknown {
  if (text === undefined || text === null || text === '' || !separator) return [];
  return typeof text === 'string' ? text.split(separator).map(Number) : text;
}

/**
 * The ids in a text that only lists what is claimed, bought or worn. They are whole numbers, so whatever stands between
 * them parts them: servers don't agree on a separator. 0 is an empty place, and computer players have negative ids.
 */
export const idsIn = (text: string | undefined | null): number[] =>
  text?.replace(/(\d)-/g, '$1 ').match(/-?\d+/g)?.map(Number) ?? [];

/** Lists of texts. */
export const ParseData2 = (text: Text): string[][] => pieces(text, '#', ':', String);

/** One list of texts; none when the text is empty. */
export const ParseData3 = (text: Text, separator = '#'): string[] => (isText(text) ? text.split(separator) : []);

/** Lists of numbers with separators of their own; null without a text. */
export const ParseData4 = (text: Text, element = '#', piece = ':'): number[][] | null =>
  isText(text) ? pieces(text, element, piece, Number) : null;

/** Lists of texts with separators of their own. */
export const ParseData5 = (text: Text, element = '#', piece = ':'): string[][] => pieces(text, element, piece, String);

/** Map entries of a reply as a record. The last one of a key counts. */
export const swichParm = <V>(
  entries: readonly { key: string | number; value: V }[] | undefined | null,
): Record<string, V> => Object.fromEntries((entries ?? []).map(({ key, value }) => [key, value]));

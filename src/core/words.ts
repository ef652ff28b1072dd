import { ParseData2 } from './parse.ts';

/** Chinese characters, as names may have them. */
const NAME_CHARACTER = /[\u4e00-\u9fa5]/g;

/** Length on the screen: 1 for a Chinese character, 0.6 for any other. */
export function getStrLength(text: string): number {
  const wide = text.match(/[\u4e00-\u9fff]/g)?.length ?? 0;
  // Whole numbers first, so that ten letters are exactly 6.
  return (wide * 10 + (text.length - wide) * 6) / 10;
}

/** Length of a name: 2 for a Chinese character, 1 for any other. */
export const nameLength = (name: string): number => name.length + (name.match(NAME_CHARACTER)?.length ?? 0);

/** A name has 4 to 12 places, of which a Chinese character takes two. */
export const fitsName = (name: string): boolean => nameLength(name) >= 4 && nameLength(name) <= 12;

/** Only Chinese characters, digits and plain letters. */
export const isPlainName = (name: string): boolean => /^[\u4e00-\u9fa50-9A-Za-z]*$/.test(name);

/** Blanks, and signs that nobody can see. */
const UNSEEN = /^[\s\p{Control}\p{Default_Ignorable_Code_Point}\u2800]*$/u;
/** What a player has typed, without the blanks around it; "" if nobody could see it. */
export const typedWords = (text: string): string => (UNSEEN.test(text) ? '' : text.trim());

/** The words of a coloured text without its colours. */
export const extractText = (source: string | undefined): string =>
  ParseData2(source)
    .map(([first = '', second]) => second ?? first)
    .join('');

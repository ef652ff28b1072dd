/**
 * The pages of the strategy guide. Their files begin with two lines of settings:
 *
 *     22,12,414f64,a54a04          size, line spacing, colour of the text, usual colour of keywords
 *     元宝@铜币=1b66b8;冒险        keywords, with a colour of their own or without
 *     *挂机                        a heading
 *     通关|冒险|可得|元宝|。       bars set off the words that may be keywords
 */
import { warnOnce } from '../../../engine/report.ts';

type Keywords = readonly (readonly [words: string, colour?: string | undefined])[];

export const PAGE_COLOUR = '414f64';
const HEADING = { mark: '*', colour: '2f6a88', larger: 4 } as const;
const USUAL = { size: 22, leading: 12 } as const;
const HEX_DIGITS = 6;

export function getTxtColor(word: string, keywords: Keywords, textColour: string, keywordColour: string): string {
  const bare = word.split('&nbsp;').find(Boolean) ?? word;
  const match = keywords.find(([words]) => words.trim().split('@').includes(bare));
  const colour = match ? match[1]?.trim() || keywordColour : textColour;
  if (colour.length !== HEX_DIGITS) warnOnce(`"${colour}" is no colour`);
  return colour;
}

/** The configured colour, or else the usual one, without "#". Only the first six digits of a colour count. */
export function getDefalutColor(usual: string, configured = ''): string {
  const digits = configured.trim().replace(/^#/, '');
  if (digits.length >= HEX_DIGITS) return digits.slice(0, HEX_DIGITS);
  if (digits) warnOnce(`"${configured}" is no colour`);
  return usual.replace(/^#/, '');
}

const linesOf = (page: string): string[] => page.trimEnd().split(/\r?\n/);
const settingsOf = (page: string): string[] => linesOf(page)[0]?.split(',') ?? [];

export const gongLueGetFontByText = (page: string): number => Number(settingsOf(page)[0]) || USUAL.size;
export const gongLueGetLeadingByText = (page: string): number => Number(settingsOf(page)[1]) || USUAL.leading;

/** Replaces the two signs that would end a piece of coloured text. */
const safe = (words: string): string => words.replaceAll(':', '：').replaceAll('#', '＃');

/** The page as coloured text with line breaks and sizes. */
export function gongLueGetHtmlByText(page: string): string {
  const [, listed = '', ...lines] = linesOf(page);
  const [, , forText, forKeywords] = settingsOf(page);
  const textColour = getDefalutColor(PAGE_COLOUR, forText);
  const keywordColour = getDefalutColor(textColour, forKeywords);
  const keywords = listed.split(';').map((pair) => {
    const [words = '', colour] = pair.split('=');
    return [words, colour] as const;
  });
  const piecesOf = (line: string): string[] => {
    if (line.startsWith(HEADING.mark)) {
      return [`${HEADING.colour}:${safe(line.slice(1))}:${gongLueGetFontByText(page) + HEADING.larger}`];
    }
    const words = line.split('|').filter(Boolean);
    return words.map((word) => `${getTxtColor(word, keywords, textColour, keywordColour)}:${safe(word)}`);
  };
  return lines.flatMap((line) => [...piecesOf(line), '<br>']).join('#');
}

import { ParseData2 } from '../../core/parse.ts';
import type { RichText } from '../../engine/RichText.ts';
import { escapeMarkup } from '../../engine/text/markup.ts';

/** What may follow "colour:words", by the kind of text. Every kind may also have a link. */
const further = {
  1: { lineBreak: true, size: false, room: false },
  2: { lineBreak: false, size: true, room: false },
  3: { lineBreak: false, size: false, room: true },
  4: { lineBreak: true, size: true, room: false },
} as const;
type Kind = keyof typeof further;

const LINE_BREAK = /^(\n|<br ?\/?>)$/;
const ROOM = /^(\s|&nbsp;)+$/;
const LINK = /^href=/;

const hex = (color: string): string => (color.startsWith('#') ? color : `#${color}`);
/** Markup for words. Only line breaks are kept as such. */
const wordsOf = (text: string): string => escapeMarkup(text).replace(/&lt;br ?\/?&gt;/g, '<br/>');

/**
 * Makes markup of the coloured texts of tables and features: "ff0000:red words#00ff00:green words". With `ownColour`,
 * all words have the colour of the element that shows them.
 */
export function getHtmlText(source: string | undefined, ownColour = false, kind: Kind = 1): string {
  const may = further[kind];
  return ParseData2(source)
    .map(([first = '', words, ...pieces]) => {
      if (words === undefined) return wordsOf(first);
      const ends = may.lineBreak && pieces.some((it) => LINE_BREAK.test(it));
      const room = may.room ? pieces.find((it) => ROOM.test(it)) : '';
      const style = {
        color: first && !ownColour ? hex(first) : undefined,
        size: may.size ? pieces.find(Number) : undefined,
        href: pieces.find((it) => LINK.test(it))?.replace(LINK, ''),
      };
      const text = ends ? words.replace(/\n$/, '') : words;
      return styled(wordsOf(text), style) + (room ?? '') + (ends ? '<br/>' : '');
    })
    .join('');
}

const escapeAttribute = (value = ''): string => escapeMarkup(value).replaceAll('"', '&quot;');

function styled(markup: string, style: Record<string, string | undefined>): string {
  const attributes = Object.entries(style).filter(([, value]) => value !== undefined);
  return `<font${attributes.map(([name, value]) => ` ${name}="${escapeAttribute(value)}"`).join('')}>${markup}</font>`;
}

/** Fills a rich text, which becomes as wide as its words. An empty text changes nothing. */
export function setHtmlTextShow(
  element: RichText,
  text: string | undefined,
  size: number,
  color: string,
  width = 400,
  wrap = true,
  ownColour = false,
  kind: Kind = 1,
  replace = false,
  replacements: Readonly<Record<string, string>> = {},
): void {
  if (!text) return;
  Object.assign(element, { fontSize: size, width, wordWrap: wrap, color: hex(color) });
  let markup = getHtmlText(text, ownColour, kind);
  for (const [key, value] of replace ? Object.entries(replacements) : []) {
    if (key && value) markup = markup.replace(key, () => value);
  }
  element.markup = markup;
  element.width = element.textWidth;
}

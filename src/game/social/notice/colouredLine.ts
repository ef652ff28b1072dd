/** Coloured lines, in the form in which servers send them and the device keeps them: "colour:words" joined by "#". */
import { escapeMarkup, withoutMarkup } from '../../../engine/text/markup.ts';
import { Contents } from '../../../ui/Contents.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';

/** A piece of a line. Its words show as they are, whoever has written them. */
export type Segment =
  | string
  | { player: string }
  /** A mode, a city, a number: whatever stands out. */
  | { place: string }
  | { name: string; quality: number }
  | { link: string }
  /** In a colour of its own, as six hexadecimal digits. */
  | { words: string; colour: string };

const palettes = {
  chat: { words: '414f64', player: '16702d', place: 'a54a04', link: '1b66b8', nameColumn: 0 },
  bar: { words: 'fff0cb', player: '98ff6a', place: 'fff000', link: '7fcbff', nameColumn: 1 },
};
type Ground = keyof typeof palettes;

/** Signs that mean something in a coloured line, and what stands for them in its words. */
const HIDDEN: Record<string, string> = { '&': '&amp;', '#': '&num;', ':': '&colon;', '<': '&lt;' };
const SHOWN: Record<string, string> = { amp: '&amp;', num: '#', colon: ':', lt: '&lt;' };

const piece = (colour: string, words: string): string =>
  `${colour}:${words.replace(/[&#:<]/g, (sign) => HIDDEN[sign] ?? sign).replace(/[\r\n]+/g, ' ')}`;

function write(segment: Segment, ground: Ground): string {
  const colours = palettes[ground];
  if (typeof segment === 'string') return piece(colours.words, segment);
  if ('player' in segment) return piece(colours.player, segment.player);
  if ('words' in segment) return piece(segment.colour, segment.words);
  if ('place' in segment) return piece(colours.place, segment.place);
  if ('link' in segment) return `${piece(colours.link, segment.link)}::href=1`;
  return piece(Contents.nameColour(segment.quality, colours.nameColumn).slice(1), segment.name);
}

/** Writes a line, in dark colours for the chat or in light ones for the bar at the top. */
export const colouredLine = (segments: readonly Segment[], ground: Ground): string =>
  segments.map((it) => write(it, ground)).join('#');

/** A line's markup for a rich text. If it doesn't begin with a colour, it is plain words, such as a server's notice. */
export function markupOfLine(line: string): string {
  if (!/^#?[0-9a-f]{6}:/i.test(line)) return escapeMarkup(line);
  return getHtmlText(line).replace(/&amp;(amp|num|colon|lt);/g, (entity, name: string) => SHOWN[name] ?? entity);
}

export const wordsOfLine = (line: string): string => withoutMarkup(markupOfLine(line));

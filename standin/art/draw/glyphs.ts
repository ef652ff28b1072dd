/** Glyphs of the bitmap fonts as pen strokes, so that no font file is needed. Each is 14 high on a line of 20. */
import { group, INK, line, n, Pic } from './paint.ts';
import { object } from './tile.ts';
import { written } from './words.ts';

/**
 * The stroke starts near x 0 and runs 14 units down from y 0, so digits of different widths share
 * one top and one foot.
 */
interface Glyph {
  /**
   * Extent of the pen path alone; glyphWidth adds 6 units of room for the thick rim.
   */
  width: number;
  /**
   * Path of the pen's middle line, not of an outline: glyph() strokes it twice at different widths
   * and never fills it.
   */
  stroke: string;
}
const pen = (width: number, stroke: string): Glyph => ({ width, stroke });

const PERCENT = pen(
  12,
  'M10,0L2,14M2.5,0C4,0 5,1.2 5,3C5,4.8 4,6 2.5,6C1,6 0,4.8 0,3C0,1.2 1,0 2.5,0ZM9.5,8C11,8 12,9.2 12,11C12,12.8 11,14 9.5,14C8,14 7,12.8 7,11C7,9.2 8,8 9.5,8Z',
);
const PLUS = pen(9, 'M4.5,3V12M0,7.5H9');
const YUAN = pen(12.5, 'M2,1.2H10.5M0,5.4H12.5M4.4,5.4C4.4,10 3,13 0,14M8.2,5.4V11.8C8.2,14 12.3,14.2 12.5,10.8');
const LEVEL = pen(13, 'M.5,0V14H6M6.5,4.5L9.7,14L13,4.5');

/**
 * Looked up by the character after the underscore. A character without an entry gives undefined at
 * run time, although the type promises a Glyph; glyphWidth and glyph() rely on that to switch to a
 * picture.
 */
const GLYPHS: Record<string, Glyph> = {
  0: pen(9, 'M4.5,0C7.9,0 9,3 9,7C9,11 7.9,14 4.5,14C1.1,14 0,11 0,7C0,3 1.1,0 4.5,0Z'),
  1: pen(6, 'M.5,3L4.5,0V14'),
  2: pen(9, 'M.4,3.6C.6,1.2 2.3,0 4.5,0C7,0 8.6,1.5 8.6,3.9C8.6,7.3 4,10 .3,14H9'),
  3: pen(
    9,
    'M.6,1.8C1.6,.6 3,0 4.5,0C7,0 8.5,1.3 8.5,3.4C8.5,5.5 6.6,6.6 4,6.6C7,6.6 9,8 9,10.3C9,12.7 7,14 4.4,14C2.5,14 1,13.3 0,12',
  ),
  4: pen(9.5, 'M6.7,14V0L0,9.7H9.5'),
  5: pen(9, 'M8.3,0H1.5L1,6C2,5.2 3.2,5 4.5,5C7.3,5 9,6.8 9,9.4C9,12.2 7.2,14 4.3,14C2.4,14 1,13.4 0,12.2'),
  6: pen(
    9,
    'M7.9,1.3C7.1,.4 6,0 4.9,0C1.5,0 0,3 0,8C0,12 1.8,14 4.6,14C7.2,14 9,12.2 9,9.6C9,7 7.3,5.4 4.8,5.4C2.5,5.4 .6,6.8 0,9',
  ),
  7: pen(9, 'M0,0H9C6,4.5 4,9 3.5,14'),
  8: pen(
    9,
    'M4.5,6.5C2,6.5 .6,5.2 .6,3.3C.6,1.3 2.2,0 4.5,0C6.8,0 8.4,1.3 8.4,3.3C8.4,5.2 7,6.5 4.5,6.5C7.3,6.5 9,8 9,10.2C9,12.5 7.2,14 4.5,14C1.8,14 0,12.5 0,10.2C0,8 1.7,6.5 4.5,6.5Z',
  ),
  9: pen(
    9,
    'M1.1,12.7C1.9,13.6 3,14 4.1,14C7.5,14 9,11 9,6C9,2 7.2,0 4.4,0C1.8,0 0,1.8 0,4.4C0,7 1.7,8.6 4.2,8.6C6.5,8.6 8.4,7.2 9,5',
  ),
  '+': PLUS,
  a: PLUS,
  '-': pen(8, 'M.5,7.5H7.5'),
  '*': pen(8, 'M.5,4.5L7.5,12M7.5,4.5L.5,12'),
  '.': pen(2, 'M1,13.6V13.8'),
  '%': PERCENT,
  // Letters that texts use as signs: slash, colon, ten thousand, a hundred million.
  x: pen(7, 'M0,14.5L7,-.5'),
  m: pen(2, 'M1,4.5V4.7M1,12V12.2'),
  w: pen(12, 'M0,.8H12M4.6,.8C4.6,6 3.6,11 .4,14M4.4,5.6H10.6C10.6,10.5 10.2,13 9,13.6C8.4,13.8 7.4,13.4 6.6,12.8'),
  y: pen(
    12.5,
    'M3.6,0C2.8,2.8 1.6,5 0,6.6M2.3,4.2V14M5.4,1.6H11L5.6,10.8C5,13 6.2,13.7 8.5,13.7C11.3,13.7 12.2,13 12.3,10.6',
  ),
  b: PERCENT,
  l: LEVEL,
  s: PLUS,
  j: PLUS,
  c: PLUS,
  k: PLUS,
};

/** Letters that stand for a small picture: combat power, ingots, mana. */
const SIGNS: Record<string, string> = { z: 'crossed-swords:gold', g: 'ingot', h: 'drop:blue' };
/** Letters that stand for a small picture in one font only, as font_character. */
const FONT_SIGNS: Record<string, string> = { '5_b': 'ingot', '8_z': 'voucher' };
/** Letters of one font that stand for a whole word: "第5章", "超值1200%". */
const FONT_WORDS: Record<string, string> = { '7_d': '第', '7_z': '章', '10_g': '超值' };
const CRITICAL = '暴击';

/**
 * `top` and `foot` are the two ends of the gradient inside the strokes, and `edge` colours the rim
 * around them.
 */
interface Tone {
  top: string;
  foot: string;
  edge: string;
}
const tone = (top: string, foot: string, edge: string): Tone => ({ top, foot, edge });

const WHITE = tone('#ffffff', '#dfe9f2', INK);
const GREEN = tone('#f4ffd8', '#7ed957', '#174d35');
const RED = tone('#ffe3d2', '#ff6a4a', '#6d1624');
const BLUE = tone('#e9fbff', '#62c4f2', '#173e6b');
const CRIT = tone('#ffffff', '#ffe27a', '#8a1f2a');

/** Fonts of the battle. */
const BATTLE: Record<string, Tone> = { 1: WHITE, 2: GREEN, 3: RED, 7: CRIT, b: CRIT, hd: BLUE };
/** Fonts of the screens, by their number. */
const SCREEN: readonly Tone[] = [
  WHITE,
  tone('#fffbe0', '#ffc23c', '#7a2a1a'),
  GREEN,
  RED,
  BLUE,
  tone('#f9ebff', '#c58af5', '#452370'),
  tone('#fff3c2', '#f0a93a', '#5c3312'),
  CRIT,
  tone('#ffffff', '#ffffff', INK),
  tone('#fff6c8', '#ffd24d', '#5a3414'),
  tone('#fff6c8', '#ffd24d', '#5a3414'),
];
/** Fonts for amounts of money, in which "y" is the sign for yuan. */
const MONEY_FONTS = ['8', '9'];

/** A glyph's file is called font_character, such as "8_5". */
const partsOf = (name: string): readonly [font: string, character: string] => {
  // The defaults cover a name without an underscore: "8" gives font "8" and an empty character.
  // Anything after a second underscore is dropped.
  const [font = '', character = ''] = name.split('_');
  return [font, character];
};

/**
 * Undefined means that no pen path fits and a small picture has to stand in. glyphWidth and
 * glyph() both ask here, so width and drawing agree on which case applies.
 */
function glyphOf(name: string): Glyph | undefined {
  // This test has to come before the table: "5_b" would otherwise find the percent sign that
  // GLYPHS holds under b, and its ingot would never be drawn.
  if (name in FONT_SIGNS) return undefined;
  const [font, character] = partsOf(name);
  // The same letter has two meanings: "8_y" gives the yuan sign, while "3_y" gives the y entry of
  // GLYPHS.
  return character === 'y' && MONEY_FONTS.includes(font) ? YUAN : GLYPHS[character];
}

/**
 * In this folder the ending wins over the table, so "1_b" is the critical mark there and a percent
 * sign elsewhere.
 */
const isCriticalMark = (folder: string, name: string): boolean => folder === 'Fight' && name.endsWith('_b');

/** Width on a line of 20. */
export function glyphWidth(folder: string, name: string): number {
  // The mark is drawn around x 22, the middle of these 44 units; change both together.
  if (isCriticalMark(folder, name)) return 44;
  const known = !FONT_WORDS[name] && glyphOf(name);
  // A digit 9 wide takes 15, and the yuan sign takes 19, as 18.5 is rounded up. A word takes 19
  // per character plus 3, so two characters need 41. A picture counts as one character and gets
  // 22.
  return known ? Math.ceil(known.width + 6) : 3 + 19 * (FONT_WORDS[name]?.length ?? 1);
}

function criticalMark(pic: Pic): string {
  const fill = pic.lin({ 0: '#ffe3a0', 1: '#f2604a' });
  const word = written(CRITICAL, 22, 10, { face: 'title', size: 19, fill, edge: '#6d1624', weight: 4 });
  // An empty result from written() is falsy, so the explosion picture then takes the place of the
  // word.
  return word || object(pic, 'bright-explosion:fire', 22, 10, 19, 40);
}

function wordMark(pic: Pic, word: string, width: number, { top, foot, edge }: Tone): string {
  const fill = pic.lin({ 0: top, 1: foot });
  return written(word, width / 2, 10, { face: 'title', size: 18, fill, edge, weight: 4 });
}

export function glyph(folder: string, name: string): string {
  const pic = new Pic();
  const width = glyphWidth(folder, name);
  if (isCriticalMark(folder, name)) return pic.end(width, 20, criticalMark(pic));
  const [font, character] = partsOf(name);
  // Screen fonts wrap around the 11 tones, so font 12 looks like font 1. A font that is not a
  // number gives NaN, finds nothing and falls back to white, as does a battle font without an
  // entry.
  const tones = (folder === 'Fight' ? BATTLE[font] : SCREEN[Number(font) % SCREEN.length]) ?? WHITE;
  if (FONT_WORDS[name]) return pic.end(width, 20, wordMark(pic, FONT_WORDS[name], width, tones));
  // Font words have been dealt with above, so undefined leaves only pictures: first the sign of
  // this one font, then the sign of the letter, then a star.
  const known = glyphOf(name);
  if (!known)
    return pic.end(width, 20, object(pic, FONT_SIGNS[name] ?? SIGNS[character] ?? 'round-star:gold', 11, 10, 18, 40));
  const { top, foot, edge } = tones;
  // These coordinates belong to the glyph before it is moved. The shift by 3 below turns -3 to 17
  // into 0 to 20, the full height of the line.
  const fill = pic.lin({ 0.1: top, 0.75: foot }, 0, -3, 0, 17, true);
  // The wide rim must come first. The narrower fill covers its middle and leaves (6.8 - 3.3) / 2 =
  // 1.75 of the edge colour on each side.
  const strokes = line(known.stroke, edge, 6.8) + line(known.stroke, fill, 3.3);
  return pic.end(width, 20, group(strokes, `translate(${n((width - known.width) / 2)} 3)`));
}

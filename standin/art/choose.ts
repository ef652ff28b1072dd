/** From the path of a picture to its drawing. */
import { type Drawing, KINDS, type Kind } from './kinds.ts';
import { LINES } from './paths.ts';
import { PAGE_TITLES, TITLES } from './titles.ts';

/** What layouts and design tables know of a picture whose name says nothing. */
export interface PictureHint {
  kind?: Kind;
  width?: number;
  height?: number;
  /** 1 green to 7 rainbow. */
  quality?: number;
  stars?: number;
  /** The word that is written in the picture. */
  word?: string;
  /** The icon in the picture with its surface, such as "present:red". */
  sign?: string;
  /** The number of the person who is drawn, where the name has another. */
  person?: number;
}

const ENDING = /\.\w+$/;
/** Endings that say nothing about what a picture shows. A ".jpg" does: it fills its place. */
const IDLE_ENDING = /\.(png|json|sk)$/;
const numbersIn = (name: string): number[] => (name.match(/\d+/g) ?? []).map(Number);

/** The kind of a picture whose path fits no line: a ".jpg" is a ground, poster or banner, anything else a thing. */
function kindOfUnknown(path: string, { width = 720, height = 1280 }: PictureHint): Kind {
  if (!/\.jpe?g$/i.test(path)) return 'thing';
  if (height >= 600) return 'panelGround';
  return width >= 2 * height ? 'poster' : 'banner';
}

function choose(path: string, name: string, hint: PictureHint): PictureHint & { kind: Kind } {
  const whole = path.replace(ENDING, '');
  const title = TITLES[whole];
  if (title) return { kind: 'lettering', word: title };
  const pageTitle = PAGE_TITLES[whole];
  if (pageTitle) return { kind: 'pageTitle', word: pageTitle };
  const shown = path.replace(IDLE_ENDING, '');
  const [, kind, details] = LINES.find(([pattern]) => pattern.test(shown)) ?? [];
  if (!kind) return { kind: kindOfUnknown(path, hint) };
  return { kind, ...(typeof details === 'function' ? details(numbersIn(name)) : details) };
}

/** A number that can be the side of a picture. */
const side = (length: number | undefined): number | undefined =>
  length !== undefined && length > 0 ? Math.min(2048, Math.ceil(length)) : undefined;

/** Kind, size and details of the picture at a path. The hint wins over what the name says. */
export function drawingFor(path: string, hint: PictureHint = {}): Drawing {
  const name = path.replace(/^.*\//, '').replace(ENDING, '');
  const folder = /^([^/]*)\//.exec(path)?.[1] ?? '';
  const chosen = hint.kind && hint.kind in KINDS ? { kind: hint.kind } : choose(path, name, hint);
  const { kind, quality, stars, word = '', sign = '', ...told } = { ...chosen, ...hint, kind: chosen.kind };
  const [width, height] = KINDS[kind].size({ name, folder, sign, width: side(told.width), height: side(told.height) });
  return { kind, name: told.person ? `hero${told.person}` : name, folder, width, height, quality, stars, word, sign };
}

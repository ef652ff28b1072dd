import { ObjectPool } from '../../core/ObjectPool.ts';
import { loader } from '../../engine/Loader.ts';
import { glyphPath } from './FntCMD.ts';
import { Img } from './Img.ts';

/**
 * Gives `glyphs` as many pictures as the text has characters. They are emptied if some characters have yet to load:
 * otherwise digits of the number before would still show.
 */
export function fitGlyphs(glyphs: Img[], font: string, text: string): void {
  while (glyphs.length > text.length) ObjectPool.push(glyphs.pop());
  while (glyphs.length < text.length) {
    const glyph = ObjectPool.pop(Img);
    glyph.mouseEnabled = false;
    glyphs.push(glyph);
  }
  if ([...text].every((char) => loader.isLoaded(glyphPath(font, char)))) return;
  for (const glyph of glyphs) glyph.skin = '';
}

/**
 * Loads the text's pictures as one group, so that they appear together: without one of its digits, a number would be
 * wrong. Then calls `done` with the path for each character, if they are still wanted.
 */
export function loadGlyphs(font: string, text: string, isWanted: () => boolean, done: (paths: string[]) => void): void {
  const paths = [...text].map((char) => glyphPath(font, char));
  loader.load(paths, {
    priority: 0,
    kind: 'picture',
    isWanted,
    done: (complete) => {
      if (!isWanted()) return;
      if (!complete) console.warn('位图文本有资源加载失败请检查!!!');
      done(paths);
    },
  });
}

/** Skeletons and frame animations for whatever path is asked: the file, and the picture that belongs to it. */
import { renderAsync } from '@resvg/resvg-js';
import type { FrameFile } from '../../../src/engine/FrameAnimation.ts';
import type { SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import { Pic } from '../draw/paint.ts';
import type { Picture } from '../pictures.ts';
import { filmOf } from './film.ts';
import { underAllNames } from './names.ts';
import { sheetOf, skeletonOf } from './rig.ts';
import { stillFrames, stillSkeleton } from './still.ts';
import { subjectAt } from './subjects.ts';

/** A frame animation as a skeleton, whose one part shows the frames in turn. */
function flipBook({ size: [width, height], interval, frames }: FrameFile): SkeletonFile {
  const action = { ms: interval * frames.length, keys: { 'film.frame': frames.flatMap((_, i) => [i * interval, i]) } };
  return { parts: [{ name: 'film', at: [-width / 2, -height / 2], frames }], actions: underAllNames(action) };
}

/** For a path that ends in ".sk". */
export function skeletonFile(path: string): SkeletonFile {
  const { name, subject } = subjectAt(path);
  if (!subject) return stillSkeleton(path);
  if ('film' in subject) return flipBook(frameFile(path));
  const rig = subject.rig(new Pic(), name);
  return skeletonOf(rig, sheetOf(rig));
}

/** For a path that ends in ".json". */
export function frameFile(path: string): FrameFile {
  const { name, subject } = subjectAt(path);
  if (!subject || !('film' in subject)) return stillFrames(path);
  const pic = new Pic();
  return filmOf(pic, subject.show(pic, name), subject.film).file;
}

/** The picture beside either file; nothing where an ordinary picture lies. */
export async function sheetPicture(path: string): Promise<Picture | undefined> {
  const { name, subject } = subjectAt(path);
  if (!subject) return undefined;
  const pic = new Pic();
  const sheet =
    'film' in subject ? filmOf(pic, subject.show(pic, name), subject.film).sheet : sheetOf(subject.rig(pic, name));
  const picture = await renderAsync(sheet.svg, { font: { loadSystemFonts: false } });
  return { type: 'image/png', body: picture.asPng(), scale: sheet.density };
}

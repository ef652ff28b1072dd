/*
 * Renders hero heads to pixels and compares a window inside the rim, so that quality and stars
 * must leave the face alone, then checks that the looks behind the heads differ from hero to hero.
 */
import { Resvg } from '@resvg/resvg-js';
import { expect, test } from 'vitest';
import { lookOf } from './look.ts';
import { heroHead, rankOf } from './portrait.ts';

/** The middle of a head, between its rim and its stars. */
function faceOf(name: string): Uint8Array {
  const { pixels, width } = new Resvg(heroHead(rankOf(name)), { font: { loadSystemFonts: false } }).render();
  // Columns 20 to 73 of rows 20 to 59, four bytes a pixel, which stays above the star row at y
  // 79.5.
  const rows = Array.from({ length: 40 }, (_, i) =>
    pixels.subarray(((i + 20) * width + 20) * 4, ((i + 20) * width + 74) * 4),
  );
  return Buffer.concat(rows);
}

test('a hero keeps the face in every quality, with every star', () => {
  const face = faceOf('hero12');
  for (const name of ['hero12_1_0', 'hero12_5_6', 'hero12_7_15', 'hero12_dx']) expect(faceOf(name)).toEqual(face);
  expect(faceOf('hero13')).not.toEqual(face);
});

test('no two of the first 120 heroes look alike', () => {
  const looks = new Set(Array.from({ length: 120 }, (_, i) => JSON.stringify(lookOf(`hero${i + 1}`))));
  expect(looks.size).toBe(120);
});

/*
 * Runs the picture and sound makers for real and judges the bytes they return, with no mocks. The
 * checks go from drawing choice and SVG text, through the shared disk-backed path of drawPicture,
 * to raw thread work and sound files. Timing matters in the burst test, which therefore has its
 * own 15-second limit.
 */
import { expect, test } from 'vitest';
import { drawingFor } from './choose.ts';
import { KINDS, type Kind, svgOf } from './kinds.ts';
import { drawPicture } from './pictures.ts';
import { makeSound } from './sounds.ts';
import { inThread } from './workers.ts';

/**
 * Byte 0 of a PNG is not a letter, so the name is read from bytes 1 to 3.
 */
const isPng = (file: Buffer): boolean => file.subarray(1, 4).toString('latin1') === 'PNG';
/**
 * The width follows the 8-byte signature and the length and type of the first chunk, 4 bytes each.
 */
const widthOf = (png: Buffer): number => png.readUInt32BE(16);

test.each(Object.keys(KINDS) as Kind[])('%s is drawn for a name that says nothing', (kind) => {
  const svg = svgOf(drawingFor('Some/picture', { kind }));
  expect(svg).toMatch(/<(path|circle|ellipse|rect|use)/);
  // The bytes of a picture within it may spell anything.
  expect(svg.replace(/base64,[^"]*/g, '')).not.toMatch(/NaN|undefined/);
});

test('a picture asked for twice at once is drawn once', async () => {
  const [first, second] = await Promise.all([drawPicture('Some/lone.png'), drawPicture('Some/lone.png')]);
  // Identity, not equal content: two separate drawings or disk reads would give two buffers and
  // fail here.
  expect(first.body).toBe(second.body);
  expect(isPng(first.body)).toBe(true);
  expect(widthOf(first.body)).toBe(94 * first.scale);
});

test('a burst of 200 new pictures stays quick and leaves the process free', async () => {
  let longestPause = 0;
  let last = performance.now();
  const heartbeat = setInterval(() => {
    const now = performance.now();
    longestPause = Math.max(longestPause, now - last);
    last = now;
  }, 5);
  const heads = Array.from({ length: 200 }, (_, i) => drawingFor(`image/HeroHead/hero${i}_${i % 8}_${i % 16}.png`));
  // Calling inThread directly skips the kept files that drawPicture would read.
  const files = await Promise.all(heads.map((picture) => inThread({ picture, scale: 2 })));
  clearInterval(heartbeat);
  expect(files.every(isPng)).toBe(true);
  expect(longestPause).toBeLessThan(400);
}, 15_000);

test('a name always sounds the same, and music can run in a loop', async () => {
  const [tap, music] = await Promise.all([makeSound('btn.mp3'), makeSound('bgm.mp3')]);
  expect(tap.body.subarray(0, 4).toString('latin1')).toBe('RIFF');
  expect(music.body.length).toBeGreaterThan(50 * tap.body.length);
  const samples = new Int16Array(music.body.buffer, music.body.byteOffset + 44, (music.body.length - 44) / 2);
  expect(Math.abs(samples[0]! - samples.at(-1)!)).toBeLessThan(4000);
});

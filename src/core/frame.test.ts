/*
 * Feeds encoded frames to `FrameReader` in various cuts and compares what comes out. Most tests
 * share one stream of three frames and turn the results into short strings with `told`, so that
 * order, kind, command and body are compared at once.
 */
import { expect, test } from 'vitest';
import { encodeFrame, FrameReader, MAX_BODY, type Received } from './frame';

const bytes = (...parts: Uint8Array[]): Uint8Array => Uint8Array.from(parts.flatMap((part) => [...part]));
const text = (value: string): Uint8Array => new TextEncoder().encode(value);

/**
 * One body of plain letters, one empty body and one of multi-byte characters, 39 bytes in all.
 */
const stream = bytes(
  encodeFrame(10002, 'push', text('player')),
  encodeFrame(10037, 'push'),
  encodeFrame(3800001, 'error', text('错误')),
);
const told = (received: Received[]): string[] =>
  received.map((one) =>
    one.outcome === 'frame' ? `${one.kind} ${one.command} ${new TextDecoder().decode(one.body)}` : one.outcome,
  );

test('a header is little-endian: length, command, kind', () => {
  // Length 2 fills four bytes, 0x12345 is sent as 45 23 01 00, and `reply` is 1, its place in the
  // list of kinds.
  expect([...encodeFrame(0x12345, 'reply', text('ab'))]).toEqual([2, 0, 0, 0, 0x45, 0x23, 1, 0, 1, 97, 98]);
});

test('frames arrive whole wherever the stream is cut, and bodies stay as they were', () => {
  for (let size = 1; size <= stream.length; size++) {
    const reader = new FrameReader();
    const received: Received[] = [];
    for (let at = 0; at < stream.length; at += size) received.push(...reader.read(stream.slice(at, at + size)));
    // Bodies are decoded only after the last chunk, so memory reused under a body already handed
    // out would show here as wrong text.
    expect(told(received)).toEqual(['push 10002 player', 'push 10037 ', 'error 3800001 错误']);
  }
});

test('a frame of an unknown kind is skipped', () => {
  const odd = encodeFrame(7, 'push', text('odd'));
  // Byte 8 holds the kind, and 9 lies beyond the four known ones. The length stays valid, which
  // lets the reader find the next frame.
  odd[8] = 9;
  expect(told(new FrameReader().read(bytes(odd, stream)))).toEqual([
    'unknownKind',
    ...told(new FrameReader().read(stream)),
  ]);
});

test('after a length out of range nothing more is read', () => {
  const reader = new FrameReader();
  const huge = encodeFrame(7, 'push');
  new DataView(huge.buffer).setUint32(0, MAX_BODY + 1, true);
  expect(told(reader.read(bytes(encodeFrame(8, 'push'), huge, stream)))).toEqual(['push 8 ', 'badLength']);
  // The reader stays broken across calls, even for a chunk that is valid by itself.
  expect(reader.read(stream)).toEqual([]);
});

test('a large frame in many small chunks takes no longer than its length asks', () => {
  const reader = new FrameReader();
  const large = encodeFrame(9, 'push', new Uint8Array(4_000_000));
  const start = performance.now();
  let frames = 0;
  // `subarray` makes views without copying, so the time measured is mostly the reader's own over
  // some 40,000 chunks.
  for (let at = 0; at < large.length; at += 100) frames += reader.read(large.subarray(at, at + 100)).length;
  expect(frames).toBe(1);
  // Copying all earlier chunks again with each new one would take some ten seconds on an idle machine.
  expect(performance.now() - start).toBeLessThan(4000);
});

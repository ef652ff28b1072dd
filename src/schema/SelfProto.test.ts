/*
 * Checks the client's decoder and encoder against a counterpart that plays the server. Sampled
 * records go through writeRecord into SelfProto.decode, and requests through SelfProto.encode into
 * readRequest, and have to come out equal. Handwritten bodies then cover what such a round trip
 * doesn't reach: omitted, repeated and unknown fields, and damaged data.
 */
import { describe, expect, test } from 'vitest';
import { readSchema } from '../../tools/schema/read';
import { sampler, seededRandom } from '../../tools/schema/sample';
import { readRequest, writeRecord, writeTables } from '../../tools/schema/server';
import { SelfProto } from './SelfProto';
import type { Decoded, Requests } from './types';

const schema = readSchema();
/**
 * The fixed seed makes each run draw the same samples, so a failure can be repeated. Sampler and
 * damage share this generator, so another draw anywhere changes the ones after it.
 */
const random = seededRandom(1);
const sample = sampler(schema, random);
/**
 * The client decodes everything but requests, which it only encodes.
 */
const decoded = schema.messages.filter(({ folder }) => folder !== 'requests').map(({ name }) => name as keyof Decoded);

test('every record arrives as the server wrote it', () => {
  for (const name of decoded) {
    const record = sample.record(name);
    expect(SelfProto.decode(writeRecord(name, record), name), name).toEqual(record);
  }
});

test('every request arrives as the client wrote it', () => {
  for (const { name } of schema.messages.filter(({ folder }) => folder === 'requests')) {
    // A request is named by one letter and its command number, and encode takes the number.
    const command = Number(name.slice(1)) as keyof Requests;
    const record = sample.record(name);
    // The copy is needed because encode fills missing fields into the object it gets, which would
    // change the record compared with.
    expect(readRequest(command, SelfProto.encode(command, { ...record })), name).toEqual(record);
  }
});

// Covers both ends of the signed 32-bit range and the step from 127 to 128, where a varint grows
// from one byte to two. Each count is read from a record of its own and from one nested in the
// tables.
test.each([0, 127, 128, -1, 2 ** 31 - 1, -(2 ** 31)])('the count %d survives', (num) => {
  expect(SelfProto.decode(writeRecord('IdNumIntInfo', { num }), 'IdNumIntInfo').num).toBe(num);
  expect(SelfProto.decode(writeTables({ gainGoldConfig: [{ num }] }), 'allConfig').gainGoldConfig[0]?.num).toBe(num);
});

// Amounts go beyond 32 bits: 2 ** 31 is the first that a signed 32-bit number can't hold, and
// MAX_SAFE_INTEGER the last up to which a number is exact for each integer.
test.each([2 ** 31, 2 ** 35, Number.MAX_SAFE_INTEGER, -1, -(2 ** 40)])('the amount %d survives', (num) => {
  expect(SelfProto.decode(writeRecord('IdNumInfo', { num }), 'IdNumInfo').num).toBe(num);
  expect(readRequest(10036, SelfProto.encode(10036, { clientTime: num })).clientTime).toBe(num);
});

// A plain field falls back to its empty value and a list to [], while the fields of S200010 are
// missing altogether, as toEqual({}) shows.
test('what a server leaves out is 0, "", false, an empty list or absent', () => {
  expect(SelfProto.decode(new Uint8Array(), 'S33523')).toMatchObject({ startTime: 0, order: false, commonAward: '' });
  expect(SelfProto.decode(new Uint8Array(), 'S200010')).toEqual({});
  expect(SelfProto.decode(new Uint8Array(), 'S1000258')).toEqual({ hero: [] });
});

// Known fields stand before and after the unknown ones. If one were skipped by a wrong length, num
// would be lost or misread.
test('fields of a newer server are skipped, whatever their wire type', () => {
  const group = [0x63, 0x08, 0x96, 0x01, 0x13, 0x14, 0x64];
  const newer = [0x50, 0x96, 0x01, 0x59, 1, 2, 3, 4, 5, 6, 7, 8, 0x5a, 2, 0x41, 0x42, 0x5d, 1, 2, 3, 4, ...group];
  expect(SelfProto.decode(new Uint8Array([8, 7, ...newer, 16, 9]), 'IdNumIntInfo')).toEqual({ id: 7, num: 9 });
});

test('the last of several values counts, and numbers of a list may be packed or not', () => {
  expect(SelfProto.decode(new Uint8Array([8, 1, 8, 2]), 'IdNumIntInfo').id).toBe(2);
  // lockMsg is field 2 of the reply.
  expect(SelfProto.decode(new Uint8Array([0x12, 2, 1, 2, 0x10, 3, 0x12, 1, 4]), 'S33341').lockMsg).toEqual([
    1, 2, 3, 4,
  ]);
});

// The missing fields go out as zeros and are also written into the sender's object. A key that the
// request doesn't know, such as relic, isn't sent but stays in the object.
test('a request sends every field and gives the missing ones back to its sender', () => {
  const fields = { heroId: 5, relic: 'kept for the reply' };
  expect([...SelfProto.encode(20102, fields)]).toEqual([8, 5, 16, 0, 24, 0]);
  expect(fields).toEqual({ heroId: 5, userEquipId: 0, targetLv: 0, relic: 'kept for the reply' });
});

describe('a broken body is an error', () => {
  test.each([
    ['cut short in a text', [0x0a, 3, 0x32, 5, 0x41]],
    ['cut short in a number', [0x0a, 2, 0x08, 0x80]],
    ['an endless number', [0x0a, 42, 0x08, ...Array<number>(41).fill(0xff)]],
    ['a record longer than the body', [0x0a, 0xff, 0xff, 0xff, 0xff, 0x07, 8, 1]],
    ['a text longer than its record', [0x0a, 3, 0x32, 5, 0x41, 0x41, 0x41, 0x41, 0x41]],
    ['a group that never closes', [0x7b, 0x7b, 0x7b]],
    ['a group that never began', [0x7c]],
    ['an unknown wire type', [0x7e]],
  ])('%s', (_, body) => {
    expect(() => SelfProto.decode(new Uint8Array(body), 'S1000258')).toThrow(/^S1000258 can't be read: /);
  });

  // Damage may still leave a readable body, so success is fine, too. An error has to carry the
  // decoder's own wording, so a stray TypeError fails the test.
  test('or, after damage at random, a record, and never a crash', () => {
    for (let round = 0; round < 20_000; round++) {
      const name = decoded[random(decoded.length)]!;
      const body = damage(writeRecord(name, sample.record(name)));
      try {
        SelfProto.decode(body, name);
      } catch (error) {
        expect((error as Error).message).toContain(`${name} can't be read: `);
      }
    }
  });
});

/**
 * Cuts about one body in four short and then overwrites one to four bytes, because the loop also
 * runs at zero. In an empty body the writes have no effect, as a typed array ignores an index
 * outside its range. slice copies, so the body passed in stays as it was.
 */
function damage(body: Uint8Array): Uint8Array {
  const cut = body.slice(0, random(4) === 0 ? random(body.length) : body.length);
  for (let hits = random(4); hits >= 0; hits--) cut[random(cut.length)] = random(256);
  return cut;
}

import { unzipSync } from 'fflate';
import type { Archive } from '../schema/types.ts';
import { ProtoUtil } from './ProtoUtil.ts';

const ENTRY = 'protoConfig';
/** Bytes that are decoded at a stretch. In between, the screen moves on. */
const CHUNK = 1 << 20;

/** In this thread: where a page's security policy forbids the library's worker, that would never answer. */
function unpack(zip: Uint8Array): Uint8Array {
  const entry = unzipSync(zip, { filter: ({ name }) => name === ENTRY })[ENTRY];
  if (!entry?.length) throw new Error(`It has nothing in an entry "${ENTRY}"`);
  return entry;
}

/** Stretches of whole rows. Each row is a tag, its length and so many bytes. */
function* chunks(bytes: Uint8Array): Generator<Uint8Array> {
  let start = 0;
  let at = 0;
  const varint = (): number => {
    let value = 0;
    for (let unit = 1; ; unit *= 128) {
      const byte = bytes[at++] ?? 0;
      value += (byte & 127) * unit;
      if (byte < 128) return value;
    }
  };
  while (at < bytes.length) {
    varint();
    const length = varint();
    at += length;
    if (at - start < CHUNK && at < bytes.length) continue;
    yield bytes.subarray(start, at);
    start = at;
  }
}

/** The design tables in a downloaded archive. Rejects when it can't be read to its end. */
export async function readArchive(zip: Uint8Array): Promise<Archive> {
  const tables: Record<string, object[]> = {};
  for (const chunk of chunks(unpack(zip))) {
    for (const [name, rows] of Object.entries(ProtoUtil.arrToMsg(chunk, 'allConfig')))
      tables[name] = tables[name]?.concat(rows) ?? rows;
    await new Promise((resolve) => setTimeout(resolve));
  }
  return tables as unknown as Archive;
}

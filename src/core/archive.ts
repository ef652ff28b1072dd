import { unzip } from 'fflate';
import type { Archive } from '../schema/types.ts';
import { ProtoUtil } from './ProtoUtil.ts';

const ENTRY = 'protoConfig';
/** Bytes that are decoded at a stretch. In between, the screen moves on. */
const SHARE = 1 << 20;

/** Another thread does it when there is much to unpack. */
function unpack(zip: Uint8Array): Promise<Uint8Array> {
  return new Promise((resolve, reject) => {
    unzip(zip, { filter: ({ name }) => name === ENTRY }, (error, files) => {
      const entry = files?.[ENTRY];
      if (entry?.length) resolve(entry);
      else reject(error ?? new Error(`It has nothing in an entry "${ENTRY}"`));
    });
  });
}

/** Stretches of whole rows. Each row is a tag, its length and so many bytes. */
function* shares(bytes: Uint8Array): Generator<Uint8Array> {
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
    if (at - start < SHARE && at < bytes.length) continue;
    yield bytes.subarray(start, at);
    start = at;
  }
}

/** The design tables in a downloaded archive. Rejects when it can't be read to its end. */
export async function readArchive(zip: Uint8Array): Promise<Archive> {
  const tables: Record<string, object[]> = {};
  for (const share of shares(await unpack(zip))) {
    for (const [name, rows] of Object.entries(ProtoUtil.arrToMsg(share, 'allConfig')))
      tables[name] = tables[name]?.concat(rows) ?? rows;
    await new Promise((resolve) => setTimeout(resolve));
  }
  return tables as unknown as Archive;
}

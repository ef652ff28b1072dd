import type { PbfReader } from 'pbf';
import type { Decoder } from './types';

// What the generated decoders are made of. A read beyond the end yields nonsense, which `done` finds.
export const int64 = (reader: PbfReader) => reader.readVarint(true);
export const int32 = (reader: PbfReader) => reader.readVarint(true) | 0;
export const sint32 = (reader: PbfReader) => reader.readSVarint() | 0;
export const bool = (reader: PbfReader) => reader.readVarint() !== 0;
export const double = (reader: PbfReader) => reader.readDouble();
export const string = (reader: PbfReader) => reader.readString();

export function nested<T>(reader: PbfReader, decode: Decoder<T>): T {
  const length = reader.readVarint();
  return decode(reader, reader.pos + length);
}

/** Numbers come packed or one by one. */
export function list(reader: PbfReader, tag: number, values: number[], read: (reader: PbfReader) => number): void {
  if ((tag & 7) !== 2) {
    values.push(read(reader));
    return;
  }
  const length = reader.readVarint();
  const end = reader.pos + length;
  while (reader.pos < end) values.push(read(reader));
  done(reader, end);
}

/** A record has to end where its length says. */
export function done(reader: PbfReader, end: number): void {
  if (reader.pos !== end) throw new Error(`a record ends at byte ${end}, but its fields lead to byte ${reader.pos}`);
}

const GROUP = 3;
const GROUP_END = 4;

export function skip(reader: PbfReader, tag: number): void {
  if ((tag & 7) !== GROUP) {
    reader.skip(tag);
    return;
  }
  for (let depth = 1; depth > 0; ) {
    const type = reader.readVarint() & 7;
    if (type === GROUP) depth += 1;
    else if (type === GROUP_END) depth -= 1;
    else reader.skip(type);
  }
}

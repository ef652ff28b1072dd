import type { PbfReader, PbfWriter } from 'pbf';
import type { Archive, Decoded, Requests } from '../../generated/schema/types';

export type * from '../../generated/schema/types';

export type TableName = keyof Archive;
/** A row of a design table: `Row<'heroConfig'>`. */
export type Row<Name extends TableName> = Archive[Name][number];

/** Reads from the reader's position up to `end`. */
export type Decoder<T> = (reader: PbfReader, end: number) => T;
/** Writes every field, and fills in those that the record lacks. */
export type Encoder<T> = (record: Partial<T>, writer: PbfWriter) => void;

export type Coders = { [Name in keyof Decoded]: Decoder<Decoded[Name]> } & {
  [Command in keyof Requests as `C${Command}`]: Encoder<Requests[Command]>;
};

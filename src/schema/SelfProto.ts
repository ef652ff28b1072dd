import { PbfReader, PbfWriter } from 'pbf';
import { coders } from '../../generated/schema/coders';
import type { Decoded, Decoder, Requests } from './types';

/** The whole body as the record of that name; a body that isn't one is an error and yields nothing. */
function decode<Name extends keyof Decoded>(body: Uint8Array, name: Name): Decoded[Name] {
  const read = coders[name] as Decoder<Decoded[Name]>;
  try {
    return read(new PbfReader(body), body.length);
  } catch (error) {
    throw new Error(`${name} can't be read: ${(error as Error).message}`);
  }
}

/** The body of a request. Missing fields are also added to `fields` itself, because the reply's handler reads them. */
function encode<Command extends keyof Requests>(command: Command, fields: Partial<Requests[Command]>): Uint8Array {
  const writer = new PbfWriter();
  coders[`C${command}`](fields, writer);
  return writer.finish();
}

/** Every record on the wire, by name. */
export const SelfProto = { ...coders, decode, encode };

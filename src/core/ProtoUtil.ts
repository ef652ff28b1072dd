import type { Decoded } from '../schema/types.ts';
import { encodeFrame } from './frame.ts';

interface Schema {
  encode(command: number, fields: object): Uint8Array;
  decode(body: Uint8Array, name: string): object;
}
let schema: Schema | undefined;

/** The decoders are a large script. It comes with the design tables, not with the first screen. */
export async function loadSchema(): Promise<void> {
  schema ??= (await import('../schema/SelfProto.ts')).SelfProto as Schema;
}

function loaded(): Schema {
  if (!schema) throw new Error('The schema has to be loaded first');
  return schema;
}

export const ProtoUtil = {
  /** The frame of a request. Without an encoder, its body is empty. */
  msgToArr(command: number, fields: object = {}): Uint8Array<ArrayBuffer> {
    return encodeFrame(command, 'request', `C${command}` in loaded() ? loaded().encode(command, fields) : undefined);
  },

  /** The same as text: all but records and lists, and the command as `head`. */
  msgToText(command: number, fields: object): Uint8Array<ArrayBuffer> {
    const plain = Object.entries(fields).filter(([, value]) => typeof value !== 'object');
    return new TextEncoder().encode(JSON.stringify({ ...Object.fromEntries(plain), head: command }));
  },

  /** The record in a body. Without a decoder, it is empty. */
  arrToMsg<Name extends string>(body: Uint8Array, name: Name): Name extends keyof Decoded ? Decoded[Name] : object {
    return (name in loaded() ? loaded().decode(body, name) : {}) as never;
  },
};

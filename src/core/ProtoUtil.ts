import { errorSink } from '../engine/report.ts';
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
  /** The frame of a request. */
  msgToArr(command: number, fields: object = {}): Uint8Array<ArrayBuffer> {
    if (!(`C${command}` in loaded())) throw new Error(`The schema has no message C${command}`);
    return encodeFrame(command, 'request', loaded().encode(command, fields));
  },

  /** A request as text: all fields but records and lists, and the command as `head`. */
  msgToText(command: number, fields: object): Uint8Array<ArrayBuffer> {
    const plain = Object.entries(fields).filter(([, value]) => typeof value !== 'object');
    return new TextEncoder().encode(JSON.stringify({ ...Object.fromEntries(plain), head: command }));
  },

  /** The record in a body. Without a decoder it is empty, and a body that says something is reported. */
  arrToMsg<Name extends string>(body: Uint8Array, name: Name): Name extends keyof Decoded ? Decoded[Name] : object {
    if (name in loaded()) return loaded().decode(body, name) as never;
    if (body.length > 0) errorSink.report(name, new Error(`The schema has no message for these ${body.length} bytes`));
    return {} as never;
  },
};

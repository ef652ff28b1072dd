// What a game server does with the records. For the stand-in and the tests: none of it is part of the client.
import type protobuf from 'protobufjs';
import type { Archive, Replies, Requests } from '../../src/schema/types';
import { readSchema } from './read';

/** A record as a server writes it: what it leaves out arrives as 0, "" or an empty list. */
export type Draft<T> = T extends (infer Item)[]
  ? Draft<Item>[]
  : T extends object
    ? { [K in keyof T]?: Draft<T[K]> }
    : T;

let root: protobuf.NamespaceBase | undefined;

function typeOf(name: string): protobuf.Type {
  root ??= readSchema().root.resolveAll();
  return root.lookupType(`game.${name}`);
}

export function writeRecord(name: string, record: object): Uint8Array {
  return typeOf(name).encode(record).finish();
}

/** The body of a reply or a push. */
export function writeReply<Command extends keyof Replies>(
  command: Command,
  record: Draft<Replies[Command]>,
): Uint8Array {
  return writeRecord(`S${command}`, record);
}

export function readRecord<Shape>(name: string, body: Uint8Array): Shape {
  const type = typeOf(name);
  return type.toObject(type.decode(body), { defaults: true, longs: Number }) as Shape;
}

export function readRequest<Command extends keyof Requests>(command: Command, body: Uint8Array): Requests[Command] {
  return readRecord(`C${command}`, body);
}

/** The bytes of the entry "protoConfig" in the archive of design tables. */
export function writeTables(tables: Draft<Archive>): Uint8Array {
  return writeRecord('allConfig', tables);
}

/*
 * Parses the `.proto` files into one shared protobufjs root and lists their messages and fields as
 * plain objects for the generators. The files go into that root one after another, and what each
 * adds is recognised by its place in the namespace `game`: behind the messages already listed.
 * Field types stay names, since nothing is resolved here.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import protobuf from 'protobufjs';

export const folders = ['records', 'tables', 'requests', 'replies'] as const;
export type Folder = (typeof folders)[number];

export interface Field {
  name: string;
  number: number;
  /** A scalar of the wire format or the name of a record. */
  type: string;
  repeated: boolean;
  comment: string | null;
}

export interface Message {
  name: string;
  folder: Folder;
  /** Path below the schema's folder, as an import names it. */
  file: string;
  comment: string | null;
  fields: Field[];
}

export interface SchemaFile {
  path: string;
  folder: Folder;
  imports: string[];
}

export interface Schema {
  root: protobuf.Root;
  files: SchemaFile[];
  messages: Message[];
}

const schemaFolder = fileURLToPath(new URL('../../src/schema/', import.meta.url));

export function sources(): Record<string, string> {
  // Folders come in their fixed order and names are sorted, so the generated text doesn't depend
  // on how the system lists a directory.
  const paths = folders.flatMap((folder) =>
    readdirSync(join(schemaFolder, folder))
      .filter((name) => name.endsWith('.proto'))
      .sort()
      .map((name) => `${folder}/${name}`),
  );
  return Object.fromEntries(paths.map((path) => [path, readFileSync(join(schemaFolder, path), 'utf8')]));
}

/** Reads `.proto` texts, given by their paths below the schema's folder. */
export function readSchema(texts = sources()): Schema {
  const root = new protobuf.Root();
  const files: SchemaFile[] = [];
  const messages: Message[] = [];
  for (const [path, text] of Object.entries(texts)) {
    const folder = path.split('/')[0] as Folder;
    // Taken before the parse: if earlier files gave 5 messages, this file's begin at index 5 of
    // the namespace.
    const known = messages.length;
    files.push({ path, folder, imports: parse(path, text, root).imports ?? [] });
    messages.push(...newMessages(root, known, path, folder));
  }
  return { root, files, messages };
}

function parse(path: string, text: string, root: protobuf.Root): protobuf.IParserResult {
  try {
    // Without `keepCase`, protobufjs would turn field names into camel case. The other option
    // makes it keep `//` comments too, which end up in the generated types.
    return protobuf.parse(text, root, { keepCase: true, alternateCommentMode: true });
  } catch (error) {
    throw new Error(`${path}: ${(error as Error).message}`);
  }
}

function newMessages(root: protobuf.Root, known: number, file: string, folder: Folder): Message[] {
  const game = root.get('game');
  if (!(game instanceof protobuf.Namespace)) throw new Error(`${file}: lacks "package game;"`);
  return game.nestedArray.slice(known).map((type) => {
    // Each entry of the namespace must become exactly one message, or the count in `known` would
    // no longer match the positions there.
    if (!(type instanceof protobuf.Type) || type.nestedArray.length > 0 || type.oneofsArray.length > 0)
      throw new Error(`${file}: ${type.name} may only hold plain fields`);
    return { name: type.name, folder, file, comment: type.comment, fields: type.fieldsArray.map(readField) };
  });
}

function readField(field: protobuf.Field): Field {
  const { name, id, type, repeated, comment } = field;
  return { name, number: id, type, repeated, comment };
}

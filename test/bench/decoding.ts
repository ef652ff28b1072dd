import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { pbjs } from 'protobufjs-cli';
import { SelfProto } from '../../src/schema/SelfProto';
import type { Decoded } from '../../src/schema/types';
import { readSchema } from '../../tools/schema/read';
import { sampler, seededRandom } from '../../tools/schema/sample';

const root = fileURLToPath(new URL('../../', import.meta.url));
const cache = join(root, '.cache', 'bench');

/** Milliseconds that our code and some other code take for the same work, and ours divided by the other's. */
export interface Line {
  name: string;
  ours: number;
  other: number;
  ratio: number;
}

export const sample = sampler(readSchema(), seededRandom(7));

interface StaticType {
  decode(body: Uint8Array): object;
  toObject(record: object, options: object): object;
}

/** The code that protobufjs makes out of the same files. */
export async function staticCode(files: string[]): Promise<Record<string, StaticType>> {
  mkdirSync(cache, { recursive: true });
  const target = join(cache, `${files[0]!.replaceAll('/', '-')}.mjs`);
  const leaveOut = ['create', 'encode', 'verify', 'delimited', 'comments'].map((part) => `--no-${part}`);
  const schema = join(root, 'src/schema');
  const options = ['-t', 'static-module', '-w', 'es6', '--keep-case', ...leaveOut, '-p', schema, '-o', target];
  await new Promise<void>((resolve, reject) => {
    pbjs.main([...options, ...files.map((file) => join(schema, file))], (error) => (error ? reject(error) : resolve()));
  });
  return (await import(pathToFileURL(target).href)).game;
}

export interface Body {
  name: keyof Decoded;
  bytes: Uint8Array;
}

const ROUNDS = 15;

/** Decodes with our code and with protobufjs, in turns, into plain records with all defaults. The median counts. */
export function compareDecoding(name: string, types: Record<string, StaticType>, written: Body[]): Line {
  // Plain arrays, as a browser gets them: for Node's own buffers, protobufjs has other code.
  const bodies = written.map((body) => ({ ...body, bytes: new Uint8Array(body.bytes) }));
  const ours: number[] = [];
  const other: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    ours.push(time(() => bodies.map((body) => SelfProto.decode(body.bytes, body.name))));
    other.push(
      time(() =>
        bodies.map((body) => {
          const type = types[body.name]!;
          return type.toObject(type.decode(body.bytes), { defaults: true, longs: Number });
        }),
      ),
    );
  }
  return { name, ours: middle(ours), other: middle(other), ratio: middle(ours) / middle(other) };
}

function time(work: () => unknown): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

const middle = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!;

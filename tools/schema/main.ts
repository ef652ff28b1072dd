/*
 * Turns the `.proto` sources into three generated files: type declarations, the coders'
 * JavaScript, and a declaration that gives those coders their type. All come from one schema, and
 * a schema with problems throws before any of them is written.
 */
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { writeGenerated } from '../generated';
import { problemsIn } from './check';
import { writeCoders } from './coders';
import { readSchema } from './read';
import { writeTypes } from './types';

const target = fileURLToPath(new URL('../../generated/schema/', import.meta.url));

/** Writes the types of all records and the code that reads and writes them. */
export async function generateSchema(): Promise<void> {
  const schema = readSchema();
  const problems = problemsIn(schema);
  if (problems.length > 0) throw new Error(problems.join('\n'));
  await writeGenerated(join(target, 'types.d.ts'), writeTypes(schema));
  await writeGenerated(join(target, 'coders.js'), writeCoders(schema));
  await writeGenerated(join(target, 'coders.d.ts'), "export const coders: import('../../src/schema/types').Coders;\n");
}

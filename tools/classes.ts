/** Tells the compiler which class stands behind each name that is registered. */
import { readdirSync, readFileSync } from 'node:fs';
import { writeGenerated } from './generated.ts';

/**
 * Matches only a call at the start of a line whose string and identifier are the same word, as in
 * `register('Bag', Bag);`. The first group is set for `registerView` alone.
 */
const ENTRY = /^register(View)?\('(\w+)', \2\);/gm;
const tables = ['Instances', 'Instances2', 'Views'] as const;

export interface Entry {
  table: (typeof tables)[number];
  name: string;
  path: string;
}

export const sourceFiles = (): string[] =>
  readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .map((file) => `src/${file.replaceAll('\\', '/')}`);

export const entriesOf = (path: string): Entry[] =>
  [...readFileSync(path, 'utf8').matchAll(ENTRY)].map(([, isView, name = '']) => {
    // A view goes into `Views` whichever folder it is in; only the other entries are split by
    // package.
    const table = isView ? 'Views' : path.startsWith('src/game2/') ? 'Instances2' : 'Instances';
    return { table, name, path };
  });

/**
 * For a view the table holds the class itself, for the others the type of an instance.
 */
const memberOf = ({ table, name, path }: Entry): string =>
  `    ${name}: ${table === 'Views' ? 'typeof ' : ''}import('../../${path}').${name};\n`;

export async function generateClasses(): Promise<void> {
  // Sorted, so that the order of the folders' listing doesn't change the output.
  const entries = sourceFiles()
    .flatMap(entriesOf)
    .sort((a, b) => a.name.localeCompare(b.name));
  const written = tables.map((table) => {
    const members = entries.filter((it) => it.table === table).map(memberOf);
    return `  interface ${table} {\n${members.join('')}  }\n`;
  });
  // The empty export makes the file a module, so that `declare module` extends the registry's
  // interfaces instead of declaring a new module.
  const text = `export {};\n\ndeclare module '../../src/core/registry.ts' {\n${written.join('')}}\n`;
  await writeGenerated('generated/classes/registry.d.ts', text);
}

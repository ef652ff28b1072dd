/** The services and views of all areas, as their sources name them. */
import { readdirSync, readFileSync } from 'node:fs';

export interface Entry {
  name: string;
  area: string;
  kind: 'service' | 'view';
}

const TABLE = /interface (Instances2?|Views) \{([^}]*)\}/g;

function entriesIn(file: string): Entry[] {
  const [floor = '', folder = ''] = file.split(/[\\/]/);
  const area = floor.startsWith('game') ? folder : 'frame';
  return [...readFileSync(`src/${file}`, 'utf8').matchAll(TABLE)].flatMap(([, table, members = '']) =>
    [...members.matchAll(/^ {4}(\w+):/gm)].map(([, name = '']) => ({
      name,
      area,
      kind: table === 'Views' ? 'view' : 'service',
    })),
  );
}

/** Every name that compiles in `getInstance` or `makeView`. */
export const declared: readonly Entry[] = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  .flatMap(entriesIn);

export const areasOf = (entries: readonly Entry[]): string[] => [...new Set(entries.map(({ area }) => area))].sort();

/** The services and views of all areas, as their sources name them. */
import { type Entry, entriesOf, sourceFiles } from '../../tools/classes.ts';

export interface Registered {
  name: string;
  area: string;
  kind: 'service' | 'view';
}

function describe({ table, name, path }: Entry): Registered {
  const [, floor = '', folder = ''] = path.split('/');
  return { name, area: floor.startsWith('game') ? folder : 'frame', kind: table === 'Views' ? 'view' : 'service' };
}

/** Every name that compiles in `getInstance` or `makeView`. */
export const declared: readonly Registered[] = sourceFiles().flatMap(entriesOf).map(describe);

export const areasOf = (entries: readonly Registered[]): string[] =>
  [...new Set(entries.map(({ area }) => area))].sort();

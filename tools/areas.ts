/** Joins the events and the texts of all areas into the tables that the game knows. */
import { existsSync, readdirSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { reportProblem, writeGenerated } from './generated.ts';

const COMMON_TEXTS = 'src/game/texts.ts';
/** Numbers below belong to `MsgCMDCore`. */
const FIRST_EVENT = 1000;

type Text = string | readonly string[];

/** The file of this name in each area; the common one, beside the areas, comes first. */
export const areaFiles = (name: 'events' | 'texts'): string[] =>
  ['src/game', 'src/game2']
    .filter((folder) => existsSync(folder))
    .flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => `${folder}/${file}`))
    .map((path) => path.replaceAll('\\', '/'))
    .filter((path) => path.endsWith(`/${name}.ts`) && path.split('/').length <= 4)
    .sort((a, b) => a.split('/').length - b.split('/').length || a.localeCompare(b));

async function readTables<T>(name: 'events' | 'texts'): Promise<Map<string, T>> {
  const tables = new Map<string, T>();
  for (const path of areaFiles(name)) {
    try {
      const table = ((await import(pathToFileURL(path).href)) as Record<string, T>)[name];
      if (!table) throw new Error(`exports no "${name}"`);
      tables.set(path, table);
    } catch (error) {
      reportProblem(path, error);
    }
  }
  return tables;
}

/** A name that two areas list is one event. */
export function numberEvents(lists: Iterable<readonly string[]>): Record<string, number> {
  const names = new Set([...lists].flat());
  return Object.fromEntries([...names].sort().map((name, i) => [name, FIRST_EVENT + i]));
}

/** A key may stand in several tables as long as its words are the same. */
export function joinTexts(tables: Map<string, Record<string, Text>>, report = reportProblem): Record<string, Text> {
  const joined: Record<string, Text> = {};
  const homes = new Map<string, string>();
  for (const [path, table] of tables) {
    for (const [key, text] of Object.entries(table)) {
      const home = homes.get(key);
      if (!home) {
        homes.set(key, path);
        joined[key] = text;
      } else if (JSON.stringify(text) !== JSON.stringify(joined[key])) {
        report(path, `${key} reads "${joined[key]}" in ${home}. Agree on its words, in ${COMMON_TEXTS}.`);
      }
    }
  }
  return joined;
}

const constants = (name: string, table: object): string =>
  `export const ${name} = ${JSON.stringify(table, null, 2)} as const;\n`;

/** Each text stands above its key, too, so that an editor shows it where the key is used. */
function textConstants(texts: Record<string, Text>): string {
  const entries = Object.entries(texts).map(([key, text]) => {
    const lines = [text].flat().join('\n').replaceAll('*/', '* /').split('\n');
    return `  /** ${lines.join('\n   *\n   * ')} */\n  ${JSON.stringify(key)}: ${JSON.stringify(text)},\n`;
  });
  return `export const TxtContents = {\n${entries.join('')}} as const;\n`;
}

export async function generateAreas(): Promise<void> {
  const events = numberEvents((await readTables<string[]>('events')).values());
  const texts = joinTexts(await readTables('texts'));
  await writeGenerated('generated/areas/events.ts', constants('MsgCMD', events));
  await writeGenerated('generated/areas/texts.ts', textConstants(texts));
}

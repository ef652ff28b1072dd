/** Joins what each area of the game brings: its events, its texts and its start. */
import { access, mkdir, readdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

const TARGET = 'generated/areas';
const PACKAGES = ['game', 'game2'] as const;

const exists = (path: string): Promise<boolean> =>
  access(path).then(
    () => true,
    () => false,
  );

async function areaFiles(folder: string, file: string): Promise<string[]> {
  const areas = await readdir(`src/${folder}`).catch(() => []);
  const paths = areas.sort().map((area) => `src/${folder}/${area}/${file}`);
  const there = await Promise.all(paths.map(exists));
  return paths.filter((_, i) => there[i]);
}

/** Joins the tables that the areas export under one name; a key stands in one area only. */
async function joinTables<T>(name: string): Promise<Record<string, T>> {
  const joined: Record<string, T> = {};
  for (const folder of PACKAGES) {
    for (const path of await areaFiles(folder, `${name}.ts`)) {
      const table = ((await import(pathToFileURL(path).href)) as Record<string, Record<string, T>>)[name];
      if (!table) throw new Error(`${path} exports no "${name}"`);
      for (const [key, value] of Object.entries(table)) {
        if (key in joined) throw new Error(`${path}: "${key}" stands in another area already`);
        joined[key] = value;
      }
    }
  }
  return joined;
}

function checkNumbers(events: Record<string, number>): void {
  const names = new Map<number, string>();
  for (const [name, number] of Object.entries(events)) {
    if (number < 1000) throw new Error(`Event ${name}: numbers below 1000 belong to the frame`);
    if (names.has(number)) throw new Error(`Events ${names.get(number)} and ${name} both have the number ${number}`);
    names.set(number, name);
  }
}

const constants = (name: string, table: object): string =>
  `export const ${name} = ${JSON.stringify(table, null, 2)} as const;\n`;

export async function generateAreas(): Promise<void> {
  const events = await joinTables<number>('events');
  checkNumbers(events);
  await mkdir(TARGET, { recursive: true });
  const write = (file: string, text: string) => writeFile(join(TARGET, file), text);
  await write('events.ts', constants('MsgCMD', events));
  await write('texts.ts', constants('TxtContents', await joinTables<string>('texts')));
  for (const folder of PACKAGES) {
    const starts = await areaFiles(folder, 'start.ts');
    const pending = folder === 'game' && (await exists('src/game/pending')) ? await readdir('src/game/pending') : [];
    const paths = [
      ...starts,
      ...pending.filter((file) => file.endsWith('.ts')).map((file) => `src/game/pending/${file}`),
    ];
    await write(`${folder}.ts`, `${paths.map((path) => `import '../../${path}';\n`).join('')}export {};\n`);
  }
}

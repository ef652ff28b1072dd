/** The design tables as the client downloads them. */
import { zipSync } from 'fflate';
import { writeTables } from '../../tools/schema/server.ts';
import type { PictureHint } from '../art/index.ts';
import { loadAreas } from './load.ts';
import { allTables, type Pictures, rowsOf, servedTables } from './tables.ts';

export async function makeArchive(hasGuide = true): Promise<Uint8Array> {
  await loadAreas();
  return zipSync({ protoConfig: writeTables(servedTables(hasGuide)) });
}

/** The small signs beside the amounts of currencies. Each shows the same as the currency's tile. */
function smallSigns(hints: Pictures): Pictures {
  const signs = rowsOf('currencyConfig').flatMap(({ type, currencyId, icon }) => {
    const sign = hints[icon]?.sign;
    const paths = ['PropIcon', 'smallIcon'].map((folder) => `image/${folder}/smallIcon${type}_${currencyId}.png`);
    return sign ? paths.map((path) => [path, { sign }]) : [];
  });
  return Object.fromEntries(signs);
}

/** What pictures that the tables name show: the quality of each thing, and what the areas' `pictures` say. */
export async function tablePictures(): Promise<Pictures> {
  const { pictures } = await loadAreas();
  const things = Object.values(allTables()).flat() as { icon?: unknown; quality?: unknown }[];
  const hints: Record<string, PictureHint> = {};
  for (const { icon, quality } of things) {
    if (typeof icon === 'string' && typeof quality === 'number') hints[icon] = { quality };
  }
  for (const [path, hint] of pictures.flatMap(Object.entries)) hints[path] = { ...hints[path], ...hint };
  return { ...smallSigns(hints), ...hints };
}

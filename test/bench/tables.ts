/*
 * Builds one large archive from sample rows, 400 for each table the schema names, and compares
 * ways of decoding it.
 */
import { readSchema } from '../../tools/schema/read';
import { writeTables } from '../../tools/schema/server';
import { compareDecoding, type Line, sample, staticCode } from './decoding';

const ROWS = 400;

/** Reading an archive of design tables of about 15 MB. */
export async function tables(): Promise<Line[]> {
  const archive = readSchema().messages.find(({ name }) => name === 'allConfig')!;
  const rows = Object.fromEntries(archive.fields.map(({ name, type }) => [name, sample.list(type, ROWS)]));
  const bytes = writeTables(rows);
  // Taken from the bytes written, so the label follows the schema and `ROWS`.
  const size = `${(bytes.length / 1e6).toFixed(1)} MB`;
  return [
    compareDecoding(`tables (${size})`, await staticCode(['tables/archive.proto']), [{ name: 'allConfig', bytes }]),
  ];
}

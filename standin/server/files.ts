/** Files of the project as HTTP answers. */
import { readFile } from 'node:fs/promises';
import { extname, resolve, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Reply } from './web.ts';

export const root = fileURLToPath(new URL('../..', import.meta.url));

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
};

/** The file below a folder of the project; nothing when there is none, or when the path leads out of the folder. */
export async function fileReply(folder: string, path: string): Promise<Reply | undefined> {
  const top = resolve(root, folder) + sep;
  const file = resolve(top, `.${sep}${path}`);
  const body = file.startsWith(top) ? await readFile(file).catch(() => undefined) : undefined;
  return body && { type: types[extname(file).toLowerCase()] ?? 'application/octet-stream', body };
}

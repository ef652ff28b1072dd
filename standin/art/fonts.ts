/** Finds the machine's Chinese fonts for the few pictures that hold words. Without one those show an ornament. */
import { existsSync, readdirSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';

const FOLDERS = [
  '/usr/share/fonts',
  '/usr/local/share/fonts',
  join(homedir(), '.fonts'),
  join(homedir(), '.local/share/fonts'),
  '/System/Library/Fonts',
  '/Library/Fonts',
  'C:/Windows/Fonts',
];
/** The best of each list is taken: one face for titles, one for captions. */
const TITLE = [/^NotoSerif(CJK|SC).*Bold\.(ttc|otf)$/i, /^Songti\.ttc$/i, /^STSong/i, /^simsun\.ttc$/i];
const CAPTION = [
  /^NotoSans(CJK|SC).*Bold\.(ttc|otf)$/i,
  /^PingFang\.ttc$/i,
  /^msyhbd\.ttc$/i,
  /^wqy-(microhei|zenhei)\.ttc$/i,
];

function filesIn(folder: string): string[] {
  if (!existsSync(folder)) return [];
  try {
    return readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file));
  } catch {
    return [];
  }
}

function best(files: readonly string[], wanted: readonly RegExp[]): string[] {
  const fileName = (file: string) => file.replace(/^.*[\\/]/, '');
  for (const pattern of wanted) {
    const found = files.find((file) => pattern.test(fileName(file)));
    if (found) return [found];
  }
  return [];
}

let found: string[] | undefined;

export function fontFiles(): string[] {
  if (!found) {
    const files = FOLDERS.flatMap(filesIn);
    found = [...best(files, TITLE), ...best(files, CAPTION)];
  }
  return found;
}

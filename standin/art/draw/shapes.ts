/** Outlines of the icons, read out of their package when the first is asked for. Each fills a box of 512 x 512. */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

interface IconSet {
  icons: Record<string, { body: string }>;
}

let outlines: Map<string, string> | undefined;

function readOutlines(): Map<string, string> {
  const file = createRequire(import.meta.url).resolve('@iconify-json/game-icons/icons.json');
  const { icons } = JSON.parse(readFileSync(file, 'utf8')) as IconSet;
  return new Map(Object.entries(icons).map(([name, icon]) => [name, icon.body]));
}

/** The outline of an icon as path data; an icon that the package lacks is empty. */
export function shape(icon: string): string {
  outlines ??= readOutlines();
  const body = outlines.get(icon) ?? '';
  return [...body.matchAll(/ d="([^"]*)"/g)].map((match) => match[1]).join('');
}

/** Outlines of the icons, read out of their package once. Each fills a box of 512 x 512. */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

interface IconSet {
  icons: Record<string, { body: string }>;
}

let icons: IconSet['icons'] | undefined;

/** Takes a moment, so a drawing thread does it before its first picture. */
export function readOutlines(): IconSet['icons'] {
  const file = createRequire(import.meta.url).resolve('@iconify-json/game-icons/icons.json');
  icons ??= (JSON.parse(readFileSync(file, 'utf8')) as IconSet).icons;
  return icons;
}

const STAND_IN = 'round-star';

/** The outline of an icon as path data. A star stands for one that the package lacks. */
export function shape(icon: string): string {
  const icons = readOutlines();
  const { body } = icons[icon] ?? icons[STAND_IN]!;
  return [...body.matchAll(/ d="([^"]*)"/g)].map((match) => match[1]).join('');
}

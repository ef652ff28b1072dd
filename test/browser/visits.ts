/** Which tours there are, and which of them share a page. */
import { readdir } from 'node:fs/promises';
import type { Tour } from './tour.ts';
import { type BrowserWindow, DESIGN_WINDOW } from './Visit.ts';

const TOURS = new URL('../tours/', import.meta.url);

export interface Chapter {
  name: string;
  tour: Tour;
  size: BrowserWindow;
}

async function chaptersOf(name: string): Promise<Chapter[]> {
  const tour: Tour = (await import(new URL(`${name}.ts`, TOURS).href)).default;
  if (!tour.windows) return [{ name, tour, size: DESIGN_WINDOW }];
  return Object.entries(tour.windows).map(([kind, size]) => ({ name: `${name}-${kind}`, tour, size }));
}

/** Tours for which this is equal share a page: those of an area whose set-ups differ in nothing but the player. */
function pageOf({ name, tour, size }: Chapter): string {
  const { as: _, level: __, has: ___, prepare: ____, play: _____, ...page } = tour;
  return tour.isFromOutside ? name : JSON.stringify([name.split('-')[0], size, page]);
}

/** The tours to play, by page, the longest visits first. "hero" also names "hero-stars"; no names stand for all. */
export async function chooseVisits(asked: readonly string[]): Promise<Chapter[][]> {
  const all = (await readdir(TOURS)).map((file) => file.replace(/\.ts$/, '')).sort();
  const names = all.filter((name) => !asked.length || asked.some((it) => `${name}-`.startsWith(`${it}-`)));
  if (!names.length) throw new Error(`There is no such tour, but: ${all.join(' ')}`);
  const chapters = (await Promise.all(names.map(chaptersOf))).flat();
  const pages = new Set(chapters.map(pageOf));
  const visits = [...pages].map((page) => chapters.filter((it) => pageOf(it) === page));
  return visits.sort((one, other) => other.length - one.length);
}

import type { Rows } from '../../area.ts';

const HIGHEST = 200;

/** Experience in all that a level takes. Each takes longer than the one before. */
export const experienceFor = (level: number): number => 50 * Math.round((level - 1) ** 2.2);

export function levelAt(experience: number): number {
  let level = 1;
  while (level < HIGHEST && experienceFor(level + 1) <= experience) level++;
  return level;
}

export const rows: Rows = {
  expConfig: Array.from({ length: HIGHEST }, (_, index) => ({
    id: index + 1,
    lv: index + 1,
    exp: experienceFor(index + 1),
    award: `1:1:${20 + index}`,
    open: '0',
  })),
};

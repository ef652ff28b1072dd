import type { Rows } from '../server/archive.ts';

const HIGHEST = 200;

/** Levels of the player: each takes longer than the one before. */
export const rows: Rows = {
  expConfig: Array.from({ length: HIGHEST }, (_, index) => ({
    id: index + 1,
    lv: index + 1,
    exp: 50 * Math.round(index ** 2.2),
    award: `1:1:${20 + index}`,
    open: '0',
  })),
};
